#pragma once

#include "game/state/Answer.h"

namespace features::shop {

/// Takes the answers about the VIP packs.
class VipController : public Controller {
 protected:
  void regist() override;

 private:
  void GET_VIP_BUGINFO(const Answer& answer);
  void BUY_VIP_GIFTBAG(const Answer& answer);
};

}  // namespace features::shop
