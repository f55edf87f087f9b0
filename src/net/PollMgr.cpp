/*
 * Keeps at most one repeating send per command, as a counted Poll in _polls together with a timer
 * bound to it. Both are put in place by registPoll() and taken away by removePoll().
 */
#include "net/PollMgr.h"

#include "core/ActiveStateMgr.h"
#include "core/time/SimpleTimer.h"
#include "net/SocketMgr.h"

namespace net {

using core::Managers;

void PollMgr::registPoll(double delay, int cmd, Ref<List> sendData, Value clientData, bool execute,
                         int times) {
  removePoll(cmd);
  auto poll = make<Poll>();
  poll->cmd = cmd;
  poll->sendData = std::move(sendData);
  poll->clientData = std::move(clientData);
  _polls.put(cmd, poll);
  if (execute) poll->send();
  Managers::timers().add({poll, &Poll::send}, delay, times);
}

void PollMgr::Poll::send() {
  // A turn that falls into the background is dropped and not made up for later.
  if (core::ActiveStateMgr::instance().activeState() != core::ActiveStateType::ACTIVATE) return;
  Managers::sockets().send(cmd, sendData, clientData, false);
}

void PollMgr::removePoll(int cmd) {
  if (Ref<Poll> poll = _polls.remove(cmd)) Managers::timers().remove({poll, &Poll::send});
}

bool PollMgr::contains(int cmd) const {
  Ref<Poll> poll = _polls.getValue(cmd);
  // A poll with limited turns stays in _polls after its last one, so the timer has to be asked as
  // well.
  return poll && Managers::timers().contains({poll, &Poll::send});
}

void PollMgr::cleanup() {
  _polls.eachKey([&](int cmd) { removePoll(cmd); });
}

}  // namespace net
