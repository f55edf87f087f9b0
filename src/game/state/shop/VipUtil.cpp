/*
 * Answers what a VIP level allows and gives, from the VIP table and the player's attributes. Gifts
 * and packs are items, whose contents are found through the drop table.
 */
#include "game/state/shop/VipUtil.h"

#include "core/utilities/Split.h"
#include "game/state/goods/rewards/RewardsUtil.h"
#include "game/state/player/UserModel.h"
#include "game/state/shop/RechargeModel.h"
#include "game/state/shop/VipModel.h"

namespace game {

int VipUtil::level() {
  return playerHas(PlayerAttributeKeys::VIP_LEVEL);
}

int VipUtil::rechargeTotal() {
  return playerHas(PlayerAttributeKeys::RECHARGE_AMOUNT);
}

std::vector<Ref<VIPConfig>> VipUtil::levels() {
  auto rows = LocalDataMgr::getAllCfgsByName<VIPConfig>();
  // Sorted here, so that callers can walk the levels upwards.
  sortBy(rows, &VIPConfig::id);
  return rows;
}

int VipUtil::getMaxVip() {
  auto rows = LocalDataMgr::getAllCfgsByName<VIPConfig>();
  return rows.empty() ? 0 : std::ranges::max(rows, {}, &VIPConfig::id)->id;
}

int VipUtil::getBackResOpenLV() {
  // Of the rows marked with 1 the lowest id counts; with none marked the result is 0.
  auto rows = LocalDataMgr::getAlikeCfg<VIPConfig>(1, "backResources");
  return rows.empty() ? 0 : std::ranges::min(rows, {}, &VIPConfig::id)->id;
}

std::vector<RewardVO> VipUtil::getVipReward(int vip) {
  auto row = LocalDataMgr::getCfg<VIPConfig>(vip == OWN_LEVEL ? level() : vip);
  if (!row) return {};
  const bool isFirst = RechargeModel::instance()->playerRecharge->firstRecharge;
  // While the first recharge is pending, its gift replaces that of whichever level was asked for.
  return contentsOf(isFirst ? FIRST_RECHARGE_GIFT_ID : row->itemID);
}

bool VipUtil::isSoldOut(const VIPConfig& level) {
  return VipModel::instance()->getVipLibaoCountById(level.giftId) >= level.totalAmount;
}

std::vector<RewardVO> VipUtil::contentsOf(int packId) {
  auto gift = LocalDataMgr::getCfg<ItemConfig>(packId);
  // Two steps: the item's actionValue is the id of the drop row, and that holds the rewards. If
  // either is lacking, the list is empty.
  auto drop = gift ? LocalDataMgr::getCfg<DropConfig>(gift->actionValue) : nullptr;
  if (!drop) return {};
  return RewardsUtil::handlerRewards(drop->rewards);
}

int VipUtil::getVipAddBuyItemCount(int vip, int baseId) {
  auto row = LocalDataMgr::getCfg<VIPConfig>(vip);
  if (!row) return 0;
  int count = 0;
  for (const auto& entry : splitEntries(row->goods, 2)) {
    // An entry of 2003 and 5 gives 5 for item 2003; if an item is named twice, the last entry
    // counts.
    if (entry[0] == baseId) count = entry[1];
  }
  return count;
}

void VipUtil::setVipLevel(const Ref<Clip>& movie) {
  // Frames count from 1, so level 0 shows frame 1; a level beyond the badge's frames shows the
  // last.
  if (movie) movie->gotoAndStop(std::min(level() + 1, movie->totalFrames()));
}

}  // namespace game
