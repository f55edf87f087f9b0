/*
 * Fills the login gift list once from the gifts read at construction; gift or activity news then
 * passes the same gifts and a fresh reading to stampReceived().
 */
#include "features/gifts/LoginGiftWin.h"

#include "game/widgets/lists/Lists.h"

namespace features::gifts {

LoginGiftWin::LoginGiftWin() {
  centreModal(*_skin.root());
  _skin.closeButton("close");
  _list = listIn<ActivityLoginGiftComp>(_skin, "list", GiftRowGap);
  _list->updateData(listOf(_gifts), placeOfToday(_gifts));
}

void LoginGiftWin::updateData(const Topics& typeStack) {
  if (typeStack.containsAny({UpdateType::UPDATE_GIFT_INFO, UpdateType::UPDATE_ACTIVITY_INFO})) {
    stampReceived(*_list, _gifts, loginGifts());
  }
}

}  // namespace features::gifts
