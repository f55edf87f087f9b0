/*
 * Receives the server's answers to the mail commands through handlers that `regist` ties to them.
 */
#pragma once

#include "game/state/Answer.h"

namespace features::mail {

class MailController : public Controller {
 protected:
  void regist() override;

 private:
  void listMailInfosHandler(const Answer& answer);
  void handlerMailHandler(const Answer& answer);
};

}  // namespace features::mail
