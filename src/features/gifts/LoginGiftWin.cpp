#include "features/gifts/LoginGiftWin.h"

#include "features/gifts/GiftRows.h"
#include "game/widgets/lists/Lists.h"

namespace features::gifts {

LoginGiftWin::LoginGiftWin() {
  centreModal(*_skin.root());
  _skin.closeButton("close");
  const Gifts gifts = loginGifts();
  listIn<ActivityLoginGiftComp>(_skin, "list", GiftRowGap)
      ->updateData(listOf(gifts), placeOfToday(gifts));
}

}  // namespace features::gifts
