#pragma once

#include "features/gifts/GiftRows.h"

namespace features::gifts {

/// The gifts for logging in on seven days in a row. Its rows change only by their own claims.
class LoginGiftWin : public Window, public ICareData {
 public:
  LoginGiftWin();
  void updateData(const Topics& typeStack) override;

 private:
  Skin _skin{*this, "Activity.LoginGiftView"};
  const Gifts _gifts = loginGifts();
  Ref<VList> _list;
};

}  // namespace features::gifts
