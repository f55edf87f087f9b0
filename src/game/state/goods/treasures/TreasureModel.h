#pragma once

#include "game/state/goods/GoodsConfigs.h"
#include "game/state/goods/GoodsTypes.h"
#include "game/state/goods/Owned.h"

namespace game {

/// The player's mounts and magic items, worn or in the bag, and the chips that make them.
class TreasureModel : public Model {
 public:
  using Treasures = std::vector<Ref<Treasure>>;
  using Chips = std::vector<Ref<TreasureChip>>;

  static Ref<TreasureModel> getInstance();

  const ById<Treasure>& treasureHash() const { return _treasures; }
  Ref<Treasure> getTreasure(double id) const { return _treasures.getValue(id); }
  bool hasTreasureById(double id) const { return _treasures.containsKey(id); }
  /// Without `includeHero` none that is worn.
  int getTreasureCountByBaseId(int baseId, bool includeHero = true) const;
  /// The treasures that take room in the bag.
  int getTreasureCount() const;
  /// A full bag is told to the player, who can go and tidy it.
  bool isFull(bool tipViewShow = true) const;

  /// With `refresh` the list is all that the player has.
  void updateTreasure(const Treasures& treasures, bool refresh = true, bool sendUpdate = true);
  void updateTreasure(const Ref<Treasure>& treasure);
  /// Raises "UPDATE_USER_EQUIP".
  void deleteTreasure(const Ids& ids);
  /// The treasure loses all its growth.
  void resetTreasureById(double id);
  void updateHeroTreasure(double newHeroId, double preHeroId) {
    passGear(_treasures, newHeroId, preHeroId);
  }

  const ById<TreasureChip>& treasureChipHash() const { return _chips; }
  int getChipCountByBaseId(int baseId) const;
  int getChipCountById(double id) const;
  /// With `dispose` the list is all that the player has.
  void updateTreasureChip(const Chips& chips, bool dispose = true, bool sendUpdate = true);
  void addTreasureChip(const Chips& chips) { updateTreasureChip(chips, false); }
  void updateGoodsChange(const GoodsChanges& chipArr) { changeChipCounts(_chips, chipArr); }
  void deleteChip(const Ids& ids);
  /// Takes one chip from every stack of that treasure.
  void updateChipCompound(int treasureBaseId);
  void updateCompoundChip() { updateData({UpdateType::UPDATE_TREASURE_CHIP_COMPOUND}); }

  // The treasures that are chosen as food. One joins them; a list takes their place.
  const ById<Treasure>& getStrengthTreasure() const { return _food; }
  bool hasStrengthTreasure(double id) const { return _food.containsKey(id); }
  void updateStrengthTreasure(const Ref<Treasure>& treasure);
  void updateStrengthTreasure(const Treasures& treasures);
  void deleteStrengthTreasure(const Treasures& treasures);
  void clearStrengthTreasure(bool update = false);

  /// How many refinements a command brought; the screen that plays them takes that once.
  void saveRefineSult(int cmd, int value);
  int getRefineResult(int key) { return _refineResults.remove(key); }

  bool isCMDReq = false;      ///< the first list has come; before it no treasure is new
  Ids newTreasures;           ///< treasures that came since the bag was last closed
  bool treasureTips = false;  ///< there is something new to look at
  void updatePop() { updateData({UpdateType::UPDATE_TIP_POP_MENU}); }

  void destroy() override;

 private:
  void store(const Ref<Treasure>& treasure);

  ById<Treasure> _treasures, _food;
  ById<TreasureChip> _chips;
  HashMap<int, int> _refineResults;
};

}  // namespace game
