#include "game/state/rules/QuickGuideUtil.h"

#include "game/state/Pages.h"
#include "game/state/player/UserModel.h"

namespace game {
namespace {

enum GearSlot { WeaponSlot = 1, HelmetSlot, ArmourSlot, JewelSlot, MountSlot, MagicItemSlot };

int recommendedEquip(int slot) {
  const double level = UserModel::getIns()->getAttributeValue(PlayerAttributeKeys::PLAYER_LEVEL);
  const auto row = LocalDataMgr::getCfg<GainEquipConfig>(level, "lv");
  if (!row || slot < WeaponSlot || slot > JewelSlot) return 0;
  return std::array{row->weapon, row->armet, row->armor, row->jewel}[slot - WeaponSlot];
}

int categoryOfSlot(int slot) {
  if (slot == MountSlot) return QuickGuideType::NONE_MOUNT;
  return slot == MagicItemSlot ? QuickGuideType::NONE_TREASURE : QuickGuideType::NONE_EQUIP;
}

}  // namespace

bool QuickGuideUtil::openLevelQuickGuideView(int type, int baseID, int pos) {
  const auto entries = LocalDataMgr::getAlikeCfgs<GainConfig>({type, baseID}, {"type", "baseID"});
  if (entries.empty()) return false;
  pages::whereToGet.open(entries.front(), pos);
  return true;
}

bool QuickGuideUtil::openLevelQuickGuideViewByEquipType(int equipType) {
  const int category = categoryOfSlot(equipType);
  if (!openLevelQuickGuideView(ItemType::EQUIP, recommendedEquip(equipType)))
    openLevelQuickGuideView(category, category);
  return false;
}

}  // namespace game
