#pragma once

#include "game/state/Answer.h"

namespace features::arena {

/// Takes the answers of the arena into its model, and starts the fight of a challenge.
class ArenaController : public Controller {
 protected:
  void regist() override;

 private:
  void LOAD_ARENA_INFO(const Answer& answer);
  void LIST_TARGETS(const Answer& answer);
  void ATTACK_TARGET(const Answer& answer);
  void SWOP_GOODS(const Answer& answer);
  void LIST_LUCK_RANK(const Answer& answer);
  void LIST_RANK(const Answer& answer);
  void UPDATE_ANNOUNCE(const Answer& answer);
};

}  // namespace features::arena
