/*
 * Starts a request's one-shot timer and, on destruction, stops it and lets go of the request's
 * data.
 */
#include "net/SendPacket.h"

#include "core/time/SimpleTimer.h"

namespace net {

using core::Managers;

void SendPacket::wait(TimeoutCall timeoutCall) {
  _timeoutCall = std::move(timeoutCall);
  Managers::timers().add({this, &SendPacket::timeout}, TIMEOUT, 1);
}

// Client data that is still needed must be copied out beforehand, as
// NetResponder::respondRequest() does.
void SendPacket::destroy() {
  Managers::timers().remove({this, &SendPacket::timeout});
  _timeoutCall = nullptr;
  _data = nullptr;
  _clientData = nullptr;
}

}  // namespace net
