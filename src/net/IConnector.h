#pragma once

#include "net/Message.h"
#include "runtime/objects/Event.h"

namespace net {

class SocketEvent : public runtime::Event {
 public:
  explicit SocketEvent(std::string type, Value data = {})
      : Event(std::move(type)), data(std::move(data)) {}

  /// The connector has given up reconnecting.
  static constexpr const char* BROKEN_LINK = "brokenlink";
  /// No answer in time; the data lists command id, serial number and arguments of the request.
  static constexpr const char* REQUEST_TIMEOUT = "request_timeout";

  const Value data;
};

/// Carries commands to the game server and back. Sends `SocketEvent`s.
class IConnector : public runtime::EventDispatcher, public core::IDestroy {
 public:
  using Receive = Callback<int, const Message&>;

  /// While closed or silent, everything sent is dropped.
  virtual void setCloseState(bool state) = 0;
  virtual void setSilentState(bool state) = 0;

  virtual void connect() = 0;
  virtual void disconnect() = 0;
  /// Serial number 0 takes the next one; any other sends a request again.
  virtual void send(int cmd, Ref<List> data = nullptr, Value clientData = {},
                    bool showLoading = true, int sn = 0) = 0;
  /// Who gets every message, with its command id.
  virtual void setReceive(Receive callback) = 0;
  /// The id that every later request carries.
  virtual void updateSessionId(int id) = 0;

  /// Connects at once, also after `BROKEN_LINK`.
  virtual void connectAfterBroken() = 0;
  virtual void resendTimeouts() = 0;
};

}  // namespace net
