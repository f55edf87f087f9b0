/*
 * Feeds server times into the game clock and starts the heartbeat poll on the first server-time
 * answer.
 */
#include "net/SystemController.h"

#include "core/time/MaintimeMgr.h"
#include "net/PollMgr.h"
#include "net/commands/SystemCmd.h"

namespace net {

void SystemController::regist() {
  registHandle(SystemCmd::HEART_BEAT, &SystemController::heart_beat);
  registHandle(SystemCmd::GET_SERVER_TIME, &SystemController::get_server_time);
  registHandle(SystemCmd::PUSH_RESET, &SystemController::push_reset);
  registHandle(SystemCmd::PUSH_RELOAD, &SystemController::push_reload);
}

// A missing list counts as 0, and a time of 0 or less never reaches the clock.
void SystemController::heart_beat(const Message& message) {
  Ref<List> data = message.serverData();
  double serverTime = data ? data->at(0).number() : 0;
  if (serverTime > 0) core::Managers::maintimes().update(serverTime);
}

void SystemController::get_server_time(const Message& message) {
  heart_beat(message);
  // exchange() returns the old flag, so later answers still set the clock but register no second
  // poll.
  if (std::exchange(_beating, true)) return;
  PollMgr::instance().registPoll(SystemConst::HEAT_BEAT_TIME, SystemCmd::HEART_BEAT, nullptr, {},
                                 false);
}

// Clearing the flag lets the next server-time answer start the poll again.
void SystemController::destroy() {
  PollMgr::instance().removePoll(SystemCmd::HEART_BEAT);
  _beating = false;
}

}  // namespace net
