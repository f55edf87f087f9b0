/*
 * Finds the entry of the where-to-get table for some goods, opens its window and prepares the
 * texts of its head. Entries are either for particular goods or for a whole category, and an empty
 * equipment slot tries the first kind before the second. For a fight the window is closed and a
 * callback left in DungeonModel, which reopenLevelQuickGuideWin later runs.
 */
#include "game/state/rules/QuickGuideUtil.h"

#include "game/state/Pages.h"
#include "game/state/campaign/DungeonModel.h"
#include "game/state/goods/GoodsConfigs.h"
#include "game/state/goods/items/AllItemUtil.h"
#include "game/state/player/UserModel.h"
#include "game/state/rules/OpenPageUtil.h"

namespace game {
namespace {

// The numbers are the slots' main types, and recommendedEquip counts its array from WeaponSlot, so
// the first four must stay in a row.
enum GearSlot { WeaponSlot = 1, HelmetSlot, ArmourSlot, JewelSlot, MountSlot, MagicItemSlot };

int recommendedEquip(int slot) {
  const int level = playerLevel();
  const auto row = LocalDataMgr::getCfg<GainEquipConfig>(level, "lv");
  if (!row || slot < WeaponSlot || slot > JewelSlot) return 0;
  // The array follows the slots and not the fields of GainEquipConfig: slot 2 takes index 1, which
  // is armet. Mounts, magic items and levels without a row have already returned 0.
  return std::array{row->weapon, row->armet, row->armor, row->jewel}[slot - WeaponSlot];
}

int categoryOfSlot(int slot) {
  if (slot == MountSlot) return QuickGuideType::NONE_MOUNT;
  // Any slot other than the last two counts as equipment.
  return slot == MagicItemSlot ? QuickGuideType::NONE_TREASURE : QuickGuideType::NONE_EQUIP;
}

bool isCategory(int type) {
  // Tests a range, so a new category must lie between these two ends to be recognised.
  return type >= QuickGuideType::NONE_CARD && type <= QuickGuideType::NONE_MOUNT;
}

/// What chips make.
struct Whole {
  std::string name;
  std::optional<int> chips = {};  ///< that it takes, where they are all of one kind
};

// Gives nothing for goods that are not chips. For a treasure's chip the number stays unset, since
// its chips are of different kinds and one total would mislead.
std::optional<Whole> madeOf(int type, const GoodsFacts& goods) {
  if (type == ItemType::CARD_CHIP) {
    const auto role = goods.cfg.as<RoleConfig>();
    return Whole{role->name, role->chips};
  }
  if (type == ItemType::EQUIP_CHIP) {
    const auto piece = goods.cfg.as<EquipConfig>();
    return Whole{piece->name, piece->chips};
  }
  if (const auto chip = goods.cfg.as<TreasureChipConfig>())
    return Whole{AllItemUtil::facts(ItemType::TREASURE, chip->treasureId).name};
  return {};
}

}  // namespace

bool QuickGuideUtil::openLevelQuickGuideView(int type, int baseID, int pos) {
  const auto entries = LocalDataMgr::getAlikeCfgs<GainConfig>({type, baseID}, {"type", "baseID"});
  if (entries.empty()) return false;
  // If several entries match, the first one is shown.
  OpenPageUtil::openInFront(pages::whereToGet, entries.front(), pos);
  return true;
}

bool QuickGuideUtil::openLevelQuickGuideViewByEquipType(int equipType) {
  const int category = categoryOfSlot(equipType);
  // Tries the piece that suits the player's level, then the general entry. That one has the
  // category as both its type and its baseID, hence the same value twice.
  if (!openLevelQuickGuideView(ItemType::EQUIP, recommendedEquip(equipType)))
    openLevelQuickGuideView(category, category);
  return false;
}

QuickGuideData QuickGuideUtil::handlerLevelQuickGuideData(const GainConfig& row) {
  constexpr int ChipsName = 22001, GoodsName = 22002, CategoryQuality = 5;
  // A category has no goods behind it, so name and picture come from the entry itself, and there
  // is no count.
  if (isCategory(row.type)) {
    return {.name = row.name,
            .iconPath = "resource/img/quickguide/" + std::to_string(row.baseID) + ".img",
            .starLevel = CategoryQuality};
  }
  const GoodsFacts goods = AllItemUtil::facts(row.type, row.baseID);
  if (!goods.cfg || row.type == ItemType::ICON) return {};

  const std::optional<Whole> whole = madeOf(row.type, goods);
  std::string name = whole ? textOf(ChipsName, whole->name) : textOf(GoodsName, goods.name);
  // Attributes keep the plain name; other goods are coloured by their quality.
  if (row.type != ItemType::PROPERTY) name = StringUtil::setHtmlString(name, goods.color());
  std::string num = "已拥有" + std::to_string(AllItemUtil::getItemCount(row.type, row.baseID));
  // With 12 chips of the 30 needed this reads "已拥有12/30"; other goods show the count alone.
  if (whole && whole->chips) num += "/" + std::to_string(*whole->chips);
  return {name, goods.desc, goods.source, num, goods.quality};
}

void QuickGuideUtil::closeLevelQuickGuideWin() {
  if (pages::whereToGet.shown()) pages::whereToGet.close();
}

void QuickGuideUtil::closeLevelQuickGuideWinForBattle() {
  if (const auto window = pages::whereToGet.view().as<IQuickGuideWin>()) {
    // The entry and the position are read while the window is still open. The callback holds these
    // and not the window, so it works after the window has gone. If no window is open, a callback
    // from earlier stays in place.
    DungeonModel::ins()->levelQuickGuideCallBackFun = [entry = window->config(),
                                                       pos = toInt32(window->listPosition())] {
      openLevelQuickGuideView(entry->type, entry->baseID, pos);
    };
  }
  closeLevelQuickGuideWin();
}

bool QuickGuideUtil::reopenLevelQuickGuideWin() {
  // A copy, since the window clears the model's when it opens
  const Callback<> reopen = DungeonModel::ins()->levelQuickGuideCallBackFun;
  reopen();
  // Asks the copy, because the model's own callback may be empty by now.
  return !!reopen;
}

}  // namespace game
