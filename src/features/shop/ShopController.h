#pragma once

#include "game/state/Answer.h"

namespace features::shop {

/// Takes the answers about purchases in the shop and about the secret store.
class ShopController : public Controller {
 protected:
  void regist() override;

 private:
  void BUY_SHOP_ITEMS(const Answer& answer);
  void QUICK_BUY(const Answer& answer);
  void PERSON_BUY_INFO(const Answer& answer);
  void GET_SECRETSTORE_INFO(const Answer& answer);
  void SWOP_ITEMS(const Answer& answer);
};

}  // namespace features::shop
