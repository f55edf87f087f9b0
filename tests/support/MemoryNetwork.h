/*
 * Joins the sockets of one process through strings, so that a test needs no system network.
 * Writing and closing only leave marks on the other end; connecting, arriving bytes and failures
 * are handled when the loop polls an end. Ends and servers are held weakly, so the network keeps
 * none of them alive.
 */
#pragma once

#include <map>

#include "runtime/devices/Loop.h"
#include "runtime/devices/Socket.h"

namespace support {

/// A network within the test: a socket reaches whatever listens on its port, under any host name,
/// and each step takes one turn of the loop. Where nothing listens, connecting fails.
class MemoryNetwork : public runtime::Network {
 public:
  runtime::Ref<runtime::Socket> socket() override { return runtime::make<End>(this); }

  runtime::Ref<runtime::ServerSocket> listen(int port) override {
    if (port == 0) port = ++_lastPort;
    // The map holds servers weakly, so a port is free again once its server is gone, even though
    // the entry stays.
    if (_servers[port].alive()) return nullptr;
    auto server = runtime::make<Server>(port);
    _servers[port] = server;
    return server;
  }

  std::optional<std::vector<runtime::NetworkInterface>> interfaces() override { return present; }

  /// Ends every connection with a failure on both sides.
  void breakConnections() { ++_breaks; }

  std::optional<std::vector<runtime::NetworkInterface>> present = {
      {{"lo", true, true}, {"wlan0", true, false}}};

 private:
  struct Server : runtime::ServerSocket {
    explicit Server(int port) : number(port) {}
    int port() const override { return number; }
    using ServerSocket::_connection;
    const int number;
  };

  class End : public runtime::Socket {
   public:
    explicit End(MemoryNetwork* network) : _network(network) {}
    ~End() override { close(); }

    void connect(const std::string&, int port) override {
      close();
      _received.clear();
      // Must follow close, which sets the port back to 0. The attempt itself waits for the next
      // poll.
      _port = port;
      runtime::Loop::instance().add({this, &End::poll});
    }
    bool connected() const override { return _open; }
    void close() override {
      runtime::Ref<End> other = _other.lock();
      // The peer may have connected elsewhere since, and then its new link must not be ended.
      if (other && other->_other.get() == this) other->_ended = true;
      _other = nullptr;
      _arriving.clear();
      _open = _ended = false;
      _port = 0;
      runtime::Loop::instance().remove({this, &End::poll});
    }
    void write(std::string_view bytes) override {
      if (runtime::Ref<End> other = _other.lock(); other && _open) other->_arriving += bytes;
    }
    std::string read() override { return std::exchange(_received, {}); }

   private:
    void open(End* other) {
      _other = other;
      _open = true;
      // An end opened at count 0 fails once the network stands at 1, while one opened after that
      // starts with 1 and lives on.
      _breaks = _network->_breaks;
      runtime::Loop::instance().add({this, &End::poll});
    }

    void poll() {
      if (!_open) return reach();
      bool failed = _breaks != _network->_breaks, ended = _ended;
      std::string arrived = std::exchange(_arriving, {});
      _received += arrived;
      // Closing keeps what was received, so bytes written just before the peer closed can still be
      // read in the data callback, where connected is already false.
      if (failed || ended) close();
      if (!arrived.empty()) _data();
      if (failed) _failed();
    }

    void reach() {
      auto found = _network->_servers.find(std::exchange(_port, 0));
      auto server = found == _network->_servers.end() ? nullptr : found->second.lock();
      if (!server) {
        close();
        return _failed();
      }
      auto other = runtime::make<End>(_network.get());
      open(other.get());
      // Both ends are open before either side is told, so the server can write from its callback.
      other->open(this);
      server->_connection(other);
      _connected();
    }

    runtime::Ref<MemoryNetwork> _network;
    runtime::Weak<End> _other;
    std::string _arriving, _received;
    int _port = 0;
    int _breaks = 0;
    bool _open = false, _ended = false;
  };

  std::map<int, runtime::Weak<Server>> _servers;
  int _lastPort = 10000;
  int _breaks = 0;
};

}  // namespace support
