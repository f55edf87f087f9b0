#pragma once

#include "game/state/goods/GoodsConfigs.h"
#include "game/state/goods/GoodsTypes.h"
#include "game/state/goods/Owned.h"

namespace game {

/// The player's war souls, and how far the hunt for them has come.
class MuhonModel : public Model {
 public:
  using Muhons = std::vector<Ref<Muhon>>;

  static Ref<MuhonModel> instance();

  const ById<Muhon>& muhonHash() const { return _muhons; }
  /// In the order of `sortMuhon`, like every list of souls below.
  const Ids& muhonList() const { return _muhonList; }
  void setMuhonList(const Muhons& muhons);
  /// In the order of their arrival.
  const Ids& huntMuhonIdsArr() const { return _huntIds; }
  /// Adds or replaces, and raises no topic.
  void updateMuhon(const Muhons& muhons);
  void removeMuhonByIds(const Ids& delArr);
  void updateHeroMohon(double newHeroId, double preHeroId) {
    passGear(_muhons, newHeroId, preHeroId);
  }
  /// Below 0 when the first soul goes first: those that are worn, then the best.
  int sortMuhon(double aId, double bId) const;

  Ref<Muhon> getMuhonById(double id) const { return _muhons.getValue(id); }
  int getMuhonCount() const { return _muhons.length(); }
  /// Without `dress` none that is worn.
  int getCountByBaseId(int baseId, bool dress = true) const;
  Muhons getMuhons() const;
  Muhons getHeroMuhonById(double heroId) const;
  Muhons getMuhonByAttr(int attr) const;
  /// What the hero could bear in the slot of `curMuhon`, or in an empty one; also others' souls.
  Muhons getMuhonCanDressByHero(const Ref<Hero>& hero, const Ref<Muhon>& curMuhon) const;
  // All that are worn
  Muhons getBattleHeroMuhons() const;
  int getBattleHeroMuhonsTotalLevel() const;
  int getBattleHeroMuhonsTotalQuality() const;

  // The hunt
  int muhonChipCount() const { return _chipCount; }
  void setMuhonChipCount(int count);
  int muhonQuility = -1;  ///< the realm that is reached; -1 until the server has told
  int vipUsedTimes = 0;
  bool canCallOrangeMuhon = false, canCallPurpleMuhon = false;
  HashMap<int, int> muhonStarCount;  ///< by realm
  bool oneMuhonMove = false;         ///< a hunt that the screen has not played yet
  int muhonHuntType = 0;             ///< the last hunt's `HuntType`
  Muhons muhonHuntResult;
  /// Ten hunts at once get a window for their result.
  void updateHuntView();

  // Strengthening
  Ref<Muhon> strengthMuhon;
  Ids strengthSelectedIds;                 ///< the food, in the order in which it was chosen
  std::vector<int> strengthSelectedStars;  ///< the qualities of which all are chosen
  /// Goes to the screen that strengthens this soul.
  void updateStrengthView(const Ref<Muhon>& info);
  void updateStrengthSelected() { updateData({UpdateType::UPDATE_MUHON_STRENGTH_SELECTED}); }
  void updateStrengthSelectedStar(std::vector<int> arr);

  /// Goes to that tab of the war souls' scene, once the player's level allows.
  void showMuhonView(int type);

  void updateMuhonList() { updateData({UpdateType::UPDATE_MUHON_LIST}); }
  void updateMuhonInfo() { updateData({UpdateType::UPDATE_MUHON_INFO}); }
  void updateMuhonTip() { updateData({UpdateType::UPDATE_TIP_MUHON_POP}); }

  void destroy() override;

 private:
  template <class Test>
  Muhons muhonsWhere(Test test) const;

  ById<Muhon> _muhons;
  Ids _muhonList, _huntIds;
  int _chipCount = 0;
};

}  // namespace game
