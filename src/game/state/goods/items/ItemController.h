#pragma once

#include "game/state/Answer.h"

namespace game {

/// The answers about the bag and the reward centre.
class ItemController : public Controller {
 protected:
  void regist() override;

 private:
  void LIST_GOODS(const Answer& answer);
  void USE_ITEM(const Answer& answer);
  void SELL_ITEMS(const Answer& answer);
  void LIST_REWARD_CENTER(const Answer& answer);
  void RECEIVE_REWARD_CENTER(const Answer& answer);
};

}  // namespace game
