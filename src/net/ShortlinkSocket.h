#pragma once

#include <deque>

#include "net/IConnector.h"
#include "net/NetDataHub.h"
#include "net/NetResponder.h"

namespace net {

/// The connection to the game server, opened when there is something to send. A new connector is
/// silent and closed until its maker ends both states.
class ShortlinkSocket : public IConnector {
 public:
  /// After a failure it tries again `maxReconnect` times, each time waiting twice as long.
  ShortlinkSocket(std::string serverHost, int serverPort, int maxReconnect = 3);

  void setCloseState(bool state) override { _closeState = state; }
  void setSilentState(bool state) override { _silentState = state; }
  void connect() override;
  void disconnect() override;
  void send(int cmd, Ref<List> data = nullptr, Value clientData = {}, bool showLoading = true,
            int sn = 0) override;
  void setReceive(Receive callback) override { _receive = std::move(callback); }
  void updateSessionId(int id) override { _netDataHub.setSessionId(id); }
  void connectAfterBroken() override;
  void resendTimeouts() override { _responder->resendTimeouts(); }
  void destroy() override;

 private:
  void sendQueue();
  void connected();
  void failed();
  void reconnect();
  void update();
  void distribute(int cmd, int sn, const Ref<List>& data);

  const std::string _serverHost;
  const int _serverPort;
  const int _maxReconnect;
  int _reconnectCount = 0;
  bool _silentState = true, _closeState = true;
  bool _brokenLink = false;  // given up: requests are only queued
  std::deque<Ref<SendPacket>> _sendQueue;
  Ref<NetResponder> _responder;
  NetDataHub _netDataHub;
  Receive _receive;
  Ref<runtime::Socket> _socket;
};

}  // namespace net
