#pragma once

#include "game/state/goods/rules/Properties.h"

namespace game {

struct FateConfig;

/// A hero's active fates before and after a change.
struct FateChange {
  double heroId = 0;
  std::vector<int> before, after;
};

/// For each fate the base ids that it names.
using FateGroups = std::vector<std::vector<int>>;

/// A fate is a bond that is active while its partners stand in the lineup and its gear is worn. The
/// server tells the active ones of every real player.
struct FateUtil {
  /// Works out the active fates of a lineup that came without them, by hero id.
  static std::map<double, std::vector<int>> heroFate(const Heroes& heroArr,
                                                     const Equips& equipArr = {},
                                                     const Treasures& treasureArr = {});
  /// The same, stored in the heroes.
  static void updateHeroFate(const Heroes& heroArr, const Equips& equipArr = {},
                             const Treasures& treasureArr = {});
  /// The fates that a card can have, in the order of its row.
  static std::vector<int> cardFates(int heroBaseId);

  /// Tells which fates were lost and gained, and what that changes.
  static void showRefineChangeTip(const std::vector<FateChange>& refineArr);
  /// The description with the names of those partners and that gear in green which are present.
  static std::string replaceDescByBaseIds(const Ref<FateConfig>& cfg, std::string desc,
                                          const std::vector<int>& heroBaseIds,
                                          const std::vector<int>& equipBaseIds = {},
                                          const std::vector<int>& treasureBaseIds = {});
  /// Adds a fate's ratios under the keys 101 to 104, in whole per cent.
  static void updateFateProperty(AttributeSum& dic, int fateId);

  static int battleFateActiveCount();
  static int partnerFateActiveCount();

  /// The gear that the card's fates name; `type` is `ItemType::EQUIP` or `TREASURE`.
  static FateGroups canActivateFateEquipBaseId(int heroBaseId, int type);
  /// The partners that the fates of these heroes name, one hero left out.
  static FateGroups canActivateFateHeroBaseId(const std::vector<double>& battleHero,
                                              double noHeroId);
  /// Whether an active fate of the hero hangs on that gear.
  static bool isFateEquip(const Ref<Hero>& hero, int equipBaseId);
  static bool isFateTreasure(const Ref<Hero>& hero, int treasureBaseId);
};

}  // namespace game
