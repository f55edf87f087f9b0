/*
 * Declares one private handler for each treasure command. They receive nothing but the answer, so
 * whatever a handler must know about the request has to travel with that answer.
 */
#pragma once

#include "game/state/goods/GoodsController.h"

namespace game {

/// The answers about treasures and their chips.
class TreasureController : public GoodsController {
 protected:
  void regist() override;

 private:
  void LIST_TREASURE(const Answer& answer);
  void LIST_TREASURECHIP(const Answer& answer);
  void TREASURE_STRENG(const Answer& answer);
  void TREASURE_REFINE(const Answer& answer);
  void USER_DRESS_TREASURE(const Answer& answer);
  void USER_DISBOARD_TREASURE(const Answer& answer);
  void TREASURE_CHIP_COMPOUND(const Answer& answer);
};

}  // namespace game
