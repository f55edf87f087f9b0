/*
 * Numbers the chat commands; the push is SEND_MESSAGE's number negated.
 */
#pragma once

namespace net {

struct ChatCmd {
  enum : int {
    PUSH_CHAT_MESSAGE = -1201,
    SEND_MESSAGE = 1201,
    RECENT_MESSAGES = 1202,
  };
};

}  // namespace net
