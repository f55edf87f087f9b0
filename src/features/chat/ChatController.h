#pragma once

#include "game/state/Answer.h"

namespace features::chat {

/// What the request that sends a message carries along.
struct SentLine {
  int channel;
  std::string text;
};

class ChatController : public Controller {
 protected:
  void regist() override;

 private:
  void sendMessageHandler(const Answer& answer);
  void recentMessagesHandler(const Answer& answer);
  void pushChatMessageHandler(const Answer& push);
};

}  // namespace features::chat
