#pragma once

#include <set>

#include "core/utilities/HashMap.h"
#include "net/IConnector.h"
#include "net/SendPacket.h"

namespace net {

/// The connector's memory: which requests wait for an answer and which waited too long. It also
/// times the attempts to connect, and shows the player that something is waited for.
class NetResponder : public runtime::Counted, public core::IDestroy {
 public:
  explicit NetResponder(IConnector* connector) : _connector(connector) {}

  /// Has the connector connect after some milliseconds, unless an attempt is already under way.
  void startConnect(double delay = 0);
  /// The attempt has ended, one way or the other.
  void stopConnect();

  /// The number is a new request's from now on.
  void forget(int sn) { _repeated.erase(sn); }
  /// The request is about to be written.
  void waitRespond(const Ref<SendPacket>& sendPkt);
  /// Something with this serial number has arrived: gives the client data of the request that it
  /// answers, late or not. That one need not be sent again; a second answer finds nothing.
  Value respondRequest(int cmd, int sn);
  void resendTimeouts();

  /// Tells the player that the device has no network; `sure` is called when that was read.
  static void alertOffline(Callback<> sure);

  void destroy() override;

 private:
  void connect();
  void timeout(const Ref<SendPacket>& sendPkt);
  Ref<SendPacket> takeTimeout(int sn);
  /// A later request's answer was here first, or another one to the same request. What is asked for
  /// without the waiting indicator overtakes nothing.
  bool mayBeOutdated(int sn) const;
  void hideLoading();

  IConnector* _connector;  // nothing once this is destroyed
  core::HashMap<int, Ref<SendPacket>> _waiting;
  std::vector<Ref<SendPacket>> _timeouts;
  std::set<int> _repeated;  // numbers that were answered or sent again: more than one answer comes
  int _newestAnswered = 0;
  bool _connecting = false;
};

}  // namespace net
