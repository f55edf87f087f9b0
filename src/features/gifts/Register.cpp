/*
 * Binds three page handles to this feature's view classes; only the types are handed over, no view
 * is made.
 */
#include "features/gifts/Register.h"

#include "features/gifts/GiftGroupView.h"
#include "features/gifts/GiftView.h"
#include "features/gifts/LoginGiftWin.h"
#include "game/state/Pages.h"

namespace features::gifts {

void registerGifts() {
  pages::rewardCentre.bind<GiftView>();
  pages::welfareGifts.bind<GiftGroupView>();
  pages::loginGift.bind<LoginGiftWin>();
}

}  // namespace features::gifts
