/*
 * Declares the handlers for the server's answers about friends; they are private and are reached
 * through the commands that regist binds them to.
 */
#pragma once

#include "game/state/Answer.h"

namespace features::friends {

class FriendController : public Controller {
 protected:
  // A new handler gets no answers until it is registered here.
  void regist() override;

 private:
  void deleteHandler(const Answer& answer);
  void applyHandler(const Answer& answer);
  void listHandler(const Answer& answer);
  void recommendHandler(const Answer& answer);
  void messageHandler(const Answer& answer);

  void listGiftsHandler(const Answer& answer);
  void sendGiftHandler(const Answer& answer);
  void takeGiftHandler(const Answer& answer);
  void takeAllGiftsHandler(const Answer& answer);
};

}  // namespace features::friends
