#pragma once

#include "core/models/Controller.h"
#include "net/Message.h"

namespace net {

/// How often some commands are polled, in milliseconds.
struct SystemConst {
  static constexpr double HEAT_BEAT_TIME = 90000;
  static constexpr double POLL_REWARD_CENTER = 180000;  ///< the player's state
  static constexpr double POLL_NOTICE = 300000;         ///< the strip of broadcasts
};

/// Sets the server clock, and keeps it right with a heartbeat once the game has begun.
class SystemController : public core::Controller {
 public:
  void destroy() override;

 protected:
  void regist() override;

 private:
  void heart_beat(const Message& message);
  void get_server_time(const Message& message);
  void push_reset() {}
  void push_reload() {}

  bool _beating = false;
};

}  // namespace net
