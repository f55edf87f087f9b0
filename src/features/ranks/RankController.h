/*
 * Declares a handler for each ranking command. The override of regist ties them to their commands,
 * and they pass results on through the model, not to a view.
 */
#pragma once

#include "game/state/Answer.h"

namespace features::ranks {

/// Takes the ranking boards into their model.
class RankController : public Controller {
 protected:
  void regist() override;

 private:
  void LIST_LEVEL_RANK(const Answer& answer);
  void LIST_FIGTH_CAPCITY_RANK(const Answer& answer);
  void LIST_ALLIANCE_ACTIVE_RANK(const Answer& answer);
  void LIST_DUNGEON_RANK(const Answer& answer);
  void LIST_BLOODWAR_RANK(const Answer& answer);
  void GET_PLAYER_RANK(const Answer& answer);
};

}  // namespace features::ranks
