/*
 * Draws the rows of gifts and sends their claims. A claim's callback carries the gift it was made
 * for, so the answer marks that gift even if the row has since been given another. Online gifts
 * differ: their request takes no callback, and fallDue makes the row claimable.
 */
#include "features/gifts/GiftRows.h"

#include "game/widgets/goods/Cells.h"
#include "game/widgets/lists/RowParts.h"

namespace features::gifts {

void stampReceived(VList& list, const Gifts& shown, const Gifts& now) {
  constexpr auto Received = Gift::State::RECEIVED;
  for (int place = 0; place < std::min(std::ssize(shown), std::ssize(now)); ++place) {
    // Both lists are matched by place, so they must hold the same gifts in the same order. The
    // exchange stamps and tests at once, so a gift that was already stamped is not drawn again.
    if (now[place]->state == Received && std::exchange(shown[place]->state, Received) != Received)
      list.updateItem(place, box(shown[place]));
  }
}

void ActivityGiftBaseComp::show(const Ref<Gift>& gift) {
  skin().text("info")->setHtmlText(gift->title);
  rewardsIn(skin(), "rewards")->show(gift->rewards);
  showClaim(skin(), "btn", "giftState", gift->state == Gift::State::CLAIMABLE,
            gift->state == Gift::State::RECEIVED);
}

/// By now the row may stand for another gift.
void ActivityGiftBaseComp::setBtnState(const Ref<Gift>& gift, Gift::State state) {
  gift->state = state;
  if (gift == row()) show(gift);
}

void ActivityGiftBaseComp::claim() {
  _send(row()->id, {this, &ActivityGiftBaseComp::setBtnState, row(), Gift::State::RECEIVED});
}

ActivityOnlineGiftComp::ActivityOnlineGiftComp()
    : ActivityGiftBaseComp("Activity.OnlineGiftComp",
                           [](int, Callback<>) { ActivityRequests::claimOnlineGift(); }) {}

void ActivityOnlineGiftComp::show(const Ref<Gift>& gift) {
  ActivityGiftBaseComp::show(gift);
  // Clears the clock of the gift that this row showed before; ticks write to the first row only.
  showTime("");
}

void ActivityOnlineGiftComp::fallDue() {
  if (row()) setBtnState(row(), Gift::State::CLAIMABLE);
}

}  // namespace features::gifts
