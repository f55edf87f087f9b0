#pragma once

#include "runtime/devices/Socket.h"
#include "runtime/formats/Bytes.h"

namespace server {

using runtime::Ref;

/// A request, an answer or a push, its fields still in bytes.
struct Packet {
  int sn = 0;  ///< 0 for a push
  int cmd = 0;
  std::string payload;
  std::uint32_t session = 0;  ///< travels in requests only
};

/// The server's end of one client's connection: frames in and out. A client that sends anything but
/// right frames is reported and loses the connection.
class Connection : public runtime::Counted {
 public:
  using Receive = runtime::Callback<Connection&, const Packet&>;

  Connection(Ref<runtime::Socket> socket, Receive receive);

  bool open() const { return _socket->connected(); }
  void close() { _socket->close(); }

  /// `cut` holds back the second half of the frame for a tenth of a second.
  void send(const Packet& packet, bool cut = false);
  int sent() const { return _sent; }                  ///< frames so far
  std::uint32_t session() const { return _session; }  ///< of its latest request
  double busyUntil = -1;  ///< in process time, when something holds it up

 private:
  void take();
  void takeFrame(runtime::Bytes frame);
  void refuse(const std::string& reason);
  void sendHeld();

  Ref<runtime::Socket> _socket;
  Receive _receive;
  runtime::Bytes _received;
  std::string _held;
  int _sent = 0;
  std::uint32_t _session = 0;
};

}  // namespace server
