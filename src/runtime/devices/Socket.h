#pragma once

#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "runtime/objects/Callback.h"

namespace runtime {

/// One end of a TCP connection. Its callbacks come from the loop, never from within a call.
class Socket : public Counted {
 public:
  /// Opens a connection; a present one is closed first, and what it left unread is dropped.
  virtual void connect(const std::string& host, int port) = 0;
  /// Whether bytes can be written. The other side closing the connection ends this without a call.
  virtual bool connected() const = 0;
  virtual void close() = 0;

  /// Sends as fast as the connection takes it; without one the bytes are dropped.
  virtual void write(std::string_view bytes) = 0;
  /// Takes all bytes that have arrived.
  virtual std::string read() = 0;

  void onConnected(Callback<> call) { _connected = std::move(call); }
  void onData(Callback<> call) { _data = std::move(call); }
  /// The connection could not be made, or broke.
  void onFailed(Callback<> call) { _failed = std::move(call); }

 protected:
  Callback<> _connected, _data, _failed;
};

/// Takes connections from this machine only.
class ServerSocket : public Counted {
 public:
  virtual int port() const = 0;
  /// Called with every new connection, which lives as long as somebody holds it.
  void onConnection(Callback<const Ref<Socket>&> call) { _connection = std::move(call); }

 protected:
  Callback<const Ref<Socket>&> _connection;
};

struct NetworkInterface {
  std::string name;
  bool active = false;
  bool loopback = false;
};

class Network : public Counted {
 public:
  static Ref<Network> standard();

  virtual Ref<Socket> socket() = 0;
  /// Port 0 takes any free one. Nothing when the port is taken.
  virtual Ref<ServerSocket> listen(int port) = 0;
  /// Nothing where the system cannot list them.
  virtual std::optional<std::vector<NetworkInterface>> interfaces() = 0;
};

}  // namespace runtime
