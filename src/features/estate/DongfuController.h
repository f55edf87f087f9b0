/*
 * Declares the handlers that regist binds to the estate's commands, each named like its command.
 * The class adds no fields of its own: what an answer brings goes into the shared models, and what
 * the request knew travels with the answer.
 */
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

  // The maze
  void GET_PLAYER_MAZE_INFO(const Answer& answer);
  void PLAYER_DICE(const Answer& answer);

  // The servant town
  void GET_UNDERTOWN_INFO(const Answer& answer);
  void FRESH_TARGET_ENSLAVE(const Answer& answer);
  void ENSLAVE_TARGET(const Answer& answer);
  void LOOK_AFTER_ME(const Answer& answer);
  void REVOLT(const Answer& answer);
  void SEEK_HELP(const Answer& answer);
  void FIGHT_FOR_FRIENDS(const Answer& answer);
  void PUSH_INFO_FOR_HELP(const Answer& answer);
  void SEEK_FRIEND_FIGHTER(const Answer& answer);
  // Run by PUSH_INFO_FOR_HELP, and again by the timer that it sets itself.
  void offerToHelp();
  // The way out when the slot of a single fruit can't be told.
  void loadTreeAnew();
};

}  // namespace features::estate
