#pragma once

#include "game/state/goods/GoodsConfigs.h"
#include "game/state/goods/GoodsTypes.h"
#include "game/state/goods/Owned.h"

namespace game {

/// What one attempt at refining a piece brought.
struct RefineResult {
  bool raised = false;  ///< the piece has one refinement more
  int progress = 0;     ///< its new `successRate`
  int grade = 0;        ///< 1 normal, 2 critical, more is super
};

/// The player's equipment, worn or in the bag, and the chips that make equipment.
class EquipModel : public Model {
 public:
  static Ref<EquipModel> getInstance();

  const ById<UserEquip>& equipHash() const { return _equips; }
  Ref<UserEquip> getEquip(double id) const { return _equips.getValue(id); }
  bool hasEquipById(double id) const { return _equips.containsKey(id); }
  Ref<EquipConfig> getEquipCfg(int baseId) const {
    return LocalDataMgr::getCfg<EquipConfig>(baseId);
  }
  /// Any piece of that `EquipType`.
  Ref<UserEquip> getEequipByMainType(int mainType) const;
  /// The pieces that take room in the bag.
  int getEquipCount() const;
  /// Without `includSelf` not the piece `id`, without `incluHero` none that is worn.
  int getEquipCountByBaseId(int baseId, bool includSelf = true, double id = Unset,
                            bool incluHero = true) const;
  /// A full bag is told to the player, who can go and tidy it.
  bool isFull(bool tipViewShow = true) const;

  /// With `refresh` the list is all that the player has.
  void updateUserEquip(const std::vector<Ref<UserEquip>>& equips, bool refresh = true,
                       bool sendUpdate = true);
  void updateUserEquip(const Ref<UserEquip>& equip);
  void deleteEquip(const Ids& ids);
  /// The piece loses all its growth.
  void resetEquipById(double id);
  void updateHeroEquip(double newHeroId, double preHeroId) {
    passGear(_equips, newHeroId, preHeroId);
  }

  const ById<EquipChip>& equipChipHash() const { return _chips; }
  int getChipCountByBaseId(int baseId) const;
  int getChipCountById(double id) const;
  bool hasCompoundEquip() const;
  /// With `dispose` the list is all that the player has.
  void updateEquipChip(const std::vector<Ref<EquipChip>>& chips, bool dispose = true,
                       bool sendUpdate = true);
  void updateEquipChip(const Ref<EquipChip>& chip);
  void updateGoodsChange(const GoodsChanges& chipArr) { changeChipCounts(_chips, chipArr); }
  /// Takes the chips of one piece from a stack, and what that lacks from the others of its kind.
  void spendChips(double stackId, int count);

  // The last answers' results, each taken once by the screen that plays it
  using LevelSteps = std::vector<int>;
  using RefineSteps = std::vector<RefineResult>;
  void saveEquipResult(LevelSteps steps);
  void saveEquipResult(RefineSteps steps);
  template <class Steps>
  std::optional<Steps> getEquipResult() {
    return std::exchange(std::get<std::optional<Steps>>(_results), {});
  }

  bool isCMDReq = false;        ///< the first list has come; before it no piece is new
  Ids newEquips;                ///< pieces that came since the bag was last closed
  bool equipTip = false;        ///< there is something new to look at
  bool equipChipTips = false;   ///< some chips make a piece
  Ref<EquipChip> compoundChip;  ///< the stack last compounded, until the list has followed
  void updatePop() { updateData({UpdateType::UPDATE_TIP_POP_MENU}); }

  void destroy() override;

 private:
  void storeChip(const Ref<EquipChip>& chip);

  ById<UserEquip> _equips;
  ById<EquipChip> _chips;
  std::tuple<std::optional<LevelSteps>, std::optional<RefineSteps>> _results;
};

}  // namespace game
