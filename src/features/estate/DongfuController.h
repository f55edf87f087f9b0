#pragma once

#include "game/state/Answer.h"

namespace features::estate {

/// Takes the answers of the estate's four games.
class DongfuController : public Controller {
 protected:
  void regist() override;

 private:
  // The fruit tree
  void LOAD_TREE_INFO(const Answer& answer);
  void GET_FRUIT_INFO(const Answer& answer);
  void PICKORDISCARD_FRUIT(const Answer& answer);
  void FAST_GROW(const Answer& answer);

  // The card game
  void LOAD_OFFERING_GUI(const Answer& answer);
  void START_DRAWING(const Answer& answer);
  void GET_CARD_REWARD(const Answer& answer);
  void CHANGE_HAND_PATTERNS(const Answer& answer);
};

}  // namespace features::estate
