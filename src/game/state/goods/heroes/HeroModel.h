#pragma once

#include "game/state/goods/GoodsConfigs.h"
#include "game/state/goods/Owned.h"

namespace game {

/// The player's hero cards and hero chips. It writes the lineup's two tables from each card's
/// place.
class HeroModel : public Model {
 public:
  static Ref<HeroModel> instance();

  /// Every card, also one that the hero table lacks.
  const ById<Hero>& heroHash() const { return _heroes; }
  /// The cards that the hero table has, in the order of `sortHero`.
  const Ids& listHeros() const { return _listHeros; }
  void setListHeros(const std::vector<Ref<Hero>>& heros);
  Ref<Hero> getHeroById(double heroId) const { return _heroes.getValue(heroId); }
  Ref<Hero> getMainRoleCard() const;

  /// A card takes the place of the held one of its id, which sees no later change.
  void updateHeroInfos(const std::vector<Ref<Hero>>& heros, bool showTip = true);
  void updateHeroInfos(const Ref<Hero>& hero, bool showTip = true);
  /// The same, and shows the fates that each card has lost and gained.
  void updateHeroAndFates(const std::vector<Ref<Hero>>& heros);
  void removeHero(const Ids& ids);
  /// The cards lose all their growth.
  void resetHero(const Ids& ids);

  bool isMainRoleCard(double heroId) const;
  bool cardIdInArrange(double heroId) const;
  bool cardIdInPartner(double heroId) const;
  /// Whether the fate is active.
  bool refineRateByCardId(const Ref<Hero>& hero, int fateId) const;
  int getHeroCountByBaseId(int baseId) const { return heroCountByBaseId(baseId); }
  /// Without `inBattle` only the cards that hold no slot.
  int heroCountByBaseId(int baseID, bool inBattle = true, const Ids& noIds = {}) const;
  /// Below 0 when the first card goes first: the main card, the lineup, the partners, then the
  /// best.
  int sortHero(double aId, double bId) const;

  /// The stacks of chips, first those that make a card.
  const Ids& listHeroClips() const { return _listHeroClips; }
  void setListHeroClips(const std::vector<Ref<HeroChip>>& chips);
  /// The stacks that make a card.
  const Ids& listCombineClips() const { return _listCombineClips; }
  Ref<HeroChip> getHeroChipById(double heroChipId) const { return _chips.getValue(heroChipId); }
  int heroClipCountByBaseId(int baseID) const;
  int getChipCountById(double heroChipId) const;
  void updateHeroChips(const std::vector<Ref<HeroChip>>& chips);
  /// Takes what one card needs off each of these stacks.
  void removeHeroChip(const Ids& ids);
  void removeHeroChip(const GoodsChanges& changes);

  /// The formation cards on the three columns, 0 for none; empty until the server has told.
  const std::vector<int>& elementsIds() const { return _elementsIds; }
  void setElementsIds(std::vector<int> ids);
  /// The formation cards that are opened. None is ever closed again.
  const std::vector<int>& elementsOpenIds() const { return _elementsOpenIds; }
  void addOpenElements(const std::vector<int>& ids);

  // What the screens share
  Ids heroNewList;                ///< cards that came since the hero list was last closed
  Ids strengthRoleSelectArr;      ///< cards chosen as food
  int totalExp = 0;               ///< what they give
  int selectedElementsIndex = 0;  ///< the formation card that is chosen
  int elementsChangeIndex = 0;    ///< for this column, 0 to 2

  /// The hero list, on its tab of cards (0) or chips (1).
  void showHeroViw(int type = 0, bool forceRefresh = false);
  /// Shows a card that was made of chips.
  void heroCombine(const Ref<Hero>& hero);

  void updateHerosTip() {
    updateData({UpdateType::UPDATE_TIP_HERO_POP, UpdateType::UPDATE_TIP_POP_MENU});
  }
  void updateHeros() { updateData({UpdateType::UPDATE_HERO_LIST_HEROS}); }
  void updateHeroClips() { updateData({UpdateType::UPDATE_HERO_LIST_HEROCLIPS}); }
  void strengthRoleSelect() { updateData({UpdateType::UPDATE_HERO_STRENGTH_ROLE_SELECT}); }
  void updateStrengthRoleSelect() {
    updateData({UpdateType::UPDATE_HERO_STRENGTH_ROLE_SELECT_CARD});
  }
  void updateStrengthRoleResp() { updateData({UpdateType::UPDATE_HERO_STRENGTH_ROLE_RESP}); }
  void updateStrengthWakanResp() { updateData({UpdateType::UPDATE_HERO_STRENGTH_WAKAN_RESP}); }
  void updateHeroPhaseResp() { updateData({UpdateType::UPDATE_HERO_PHASE_UP_RESP}); }
  void updateDataElementsInfo() { updateData({UpdateType::UPDATE_ELEMENTS_INFOS}); }
  void updateDataElementsOpen() { updateData({UpdateType::UPDATE_ELEMENTS_OPEN}); }
  void updateDataElementsSetting() { updateData({UpdateType::UPDATE_ELEMENTS_SETTING}); }
  void updateDataHeroElementsStrength() { updateData({UpdateType::UPDATE_HERO_ELEMENTS_RESP}); }

  void destroy() override;

 private:
  /// What storing some cards has brought about.
  struct Merged {
    bool unsorted = false, gained = false;
  };

  void merge(const Ref<Hero>& hero, Merged& merged);
  int slotOf(double heroId) const;
  void sortHeros();
  void storeChip(const Ref<HeroChip>& chip);
  void checkCombine(const HeroChip& chip);
  void sortChips();

  ById<Hero> _heroes;
  ById<HeroChip> _chips;
  Ids _listHeros, _listHeroClips, _listCombineClips;
  std::vector<int> _elementsIds, _elementsOpenIds;
};

}  // namespace game
