/*
 * Shows the goods waiting in the reward centre and claims them singly or all at once. The
 * constructor asks for the list and meanwhile draws what is already known; updateData draws again
 * when either of the two reward topics comes in.
 */
#include "features/gifts/GiftView.h"

#include "features/gifts/GiftRows.h"
#include "game/state/Pages.h"
#include "game/state/goods/GoodsTypes.h"
#include "game/state/goods/items/ItemRequests.h"
#include "game/widgets/goods/Cells.h"
#include "game/widgets/lists/Lists.h"
#include "net/commands/BagCmd.h"

namespace features::gifts {

void GiftComp::show(const Ref<RewardEntity>& entry) {
  const int days = daysLeft(*entry, Managers::maintimes().time());
  skin().text("itemName")->setText(RewardSourceType::getNameByType(entry->type, entry->info));
  skin().text("times")->setText(std::to_string(days) + "天");
  rewardsIn(skin(), "rewards")->show(entry->reward);
}

void GiftComp::claim() {
  // A list of one id, through the same request that claimAll uses for many.
  ItemRequests::claimRewards({row()->id});
}

GiftView::GiftView() {
  centreModal(*_skin.root());
  _skin.closeButton("close");
  _skin.button("all", {this, &GiftView::claimAll});
  // The list must exist before update is called below.
  _list = listIn<GiftComp>(_skin, "list", GiftRowGap);
  request(BagCmd::LIST_REWARD_CENTER);
  update();
}

void GiftView::updateData(const Topics& typeStack) {
  if (typeStack.containsAny(
          {UpdateType::UPDATE_RECEIVE_REWARD_CENTER, UpdateType::UPDATE_LIST_REWARD_CENTER})) {
    update();
  }
}

void GiftView::update() {
  // One reading serves the rows, the count, the note for an empty centre and the pale button, so
  // they agree with each other.
  const std::vector<Ref<RewardEntity>> entries = waitingRewards();
  _list->updateData(listOf(entries));
  _skin.text("giftNum")->setText(std::to_string(entries.size()));
  _skin.show("desc", entries.empty());
  _skin.button("all")->setPale(entries.empty());
}

// Takes the ids from the waiting entries and not from the rows on display, then closes the page
// without waiting for an answer.
void GiftView::claimAll() {
  std::vector<int> ids;
  for (const Ref<RewardEntity>& entry : waitingRewards()) ids.push_back(entry->id);
  ItemRequests::claimRewards(ids);
  pages::rewardCentre.close();
}

}  // namespace features::gifts
