/*
 * Stores what the server answers about the VIP packs in the models and then tells the pages.
 * Failed answers are dropped before anything is touched. A purchase brings new totals and goods
 * but not the pack's id, which is read from the request that was sent.
 */
#include "features/shop/VipController.h"

#include "features/shop/ShownItem.h"
#include "game/state/Pages.h"
#include "game/state/campaign/DungeonModel.h"
#include "game/state/device/AnalyticsMgr.h"
#include "game/state/goods/items/ItemModel.h"
#include "game/state/player/UserModel.h"
#include "game/state/shop/ShopRequests.h"
#include "game/state/shop/VipModel.h"
#include "net/commands/VipCmd.h"

namespace features::shop {
namespace {

// The gold spent is what the player still holds in `UserModel` less the new total: 500 held and a
// total of 380 report 120. No gold among the totals, or no drop in it, reports nothing.
void reportPackPrice(const std::vector<Ref<AttributeVO>>& totals) {
  auto gold = std::ranges::find(totals, int(PlayerAttributeKeys::GOLDEN), &AttributeVO::key);
  if (gold == totals.end()) return;
  const double spent = UserModel::getIns()->getAttributeValue((*gold)->key) - (*gold)->value;
  if (spent > 0) AnalyticsMgr::instance().OnPurchase("购买vip礼包", 1, spent);
}

}  // namespace

void VipController::regist() {
  registHandle(VipCmd::BUY_VIP_GIFTBAG, &VipController::BUY_VIP_GIFTBAG);
  registHandle(VipCmd::GET_VIP_BUGINFO, &VipController::GET_VIP_BUGINFO);
}

void VipController::GET_VIP_BUGINFO(const Answer& answer) {
  if (!answer.succeeded()) return;
  const Ref<VipModel> model = VipModel::instance();
  model->vipLiBaosInfo(answer.pairs(1));
  // Set before the pages are told; from now on the packs tab draws from the model instead of
  // asking again.
  model->vipLiBaoReqSended = true;
  DungeonModel::ins()->buyChallengeTimes = answer.integer(2);
  model->updateVipLiBaoInfo();
}

void VipController::BUY_VIP_GIFTBAG(const Answer& answer) {
  if (!answer.succeeded()) return;
  const auto totals = answer.records<AttributeVO>(1);
  // Must run before `storeTotals`, which would overwrite the old gold and make the difference 0.
  reportPackPrice(totals);
  storeTotals(totals);
  ItemModel::instance()->updateGoodsChange(answer.records<GoodsChangeVO>(2));
  ItemModel::instance()->updateUserItem(answer.records<UserItem>(3));

  auto sent = answer.sent<BuyVipGift>();
  // Without the request the goods are already stored, but no window opens and no count goes up.
  if (!sent) return;
  pages::goodsReceived.open({shownItem(sent->giftId, 1)}, {});
  const Ref<VipModel> model = VipModel::instance();
  // The count is raised here by one, so a pack bought twice before now stands at 3.
  model->vipLiBaosInfo({{sent->giftId, model->getVipLibaoCountById(sent->giftId) + 1}});
  model->updateVipLiBaoBuy(sent->giftId);
}

}  // namespace features::shop
