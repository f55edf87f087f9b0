/*
 * Makes TCP connections, takes them on the loopback address and lists the machine's network
 * interfaces, without blocking the loop's thread. Names are looked up on a shared worker;
 * everything else happens in poll, which the loop calls each turn. An outgoing connection passes
 * from resolving through connecting, one address after the other, to open, whereas an accepted one
 * starts open. Errors met while sending are only noted in _broken, and receive reports them from
 * the next poll, so that no callback runs inside a call by the owner.
 */
#include "runtime/devices/Socket.h"

#include <algorithm>
#include <cerrno>
#include <cstring>
#include <ifaddrs.h>
#include <net/if.h>
#include <netdb.h>
#include <netinet/in.h>
#include <netinet/tcp.h>
#include <poll.h>
#include <sys/socket.h>
#include <unistd.h>

#include "runtime/devices/Device.h"
#include "runtime/devices/Loop.h"
#include "runtime/devices/Worker.h"

namespace runtime {
namespace {

constexpr double StepLimit = 10000;           // ms for the look-up of a name, and for each address
constexpr std::size_t MostUnread = 4u << 20;  // the sender waits while nobody reads

/// Owns a file descriptor.
class Descriptor {
 public:
  explicit Descriptor(int number = -1) : _number(number) {}
  Descriptor(Descriptor&& other) noexcept : _number(std::exchange(other._number, -1)) {}
  // The argument is taken by value and swapped, so the descriptor held before is closed when the
  // argument goes out of scope.
  Descriptor& operator=(Descriptor other) noexcept {
    std::swap(_number, other._number);
    return *this;
  }
  ~Descriptor() {
    if (_number >= 0) ::close(_number);
  }
  int number() const { return _number; }
  explicit operator bool() const { return _number >= 0; }

 private:
  int _number;
};

// An address of either family, copied out of the look-up's result so that it outlives
// freeaddrinfo.
struct Address {
  sockaddr_storage data{};
  socklen_t size = 0;
  const sockaddr* get() const { return reinterpret_cast<const sockaddr*>(&data); }
};

// Runs on the worker's thread and therefore touches nothing of the socket. The family is left
// open, so both IPv4 and IPv6 addresses may come back. A failed look-up gives an empty list, which
// tryNextAddress turns into a failure.
std::vector<Address> resolve(const std::string& host, int port) {
  addrinfo wanted{}, *found = nullptr;
  wanted.ai_socktype = SOCK_STREAM;
  if (getaddrinfo(host.c_str(), std::to_string(port).c_str(), &wanted, &found) != 0) return {};
  std::vector<Address> addresses;
  for (addrinfo* entry = found; entry; entry = entry->ai_next) {
    Address& address = addresses.emplace_back();
    address.size = entry->ai_addrlen;
    std::memcpy(&address.data, entry->ai_addr, entry->ai_addrlen);
  }
  freeaddrinfo(found);
  return addresses;
}

class TcpSocket : public Socket {
 public:
  explicit TcpSocket(Ref<Worker> lookups) : _lookups(std::move(lookups)) {}
  TcpSocket(Ref<Worker> lookups, Descriptor connection) : TcpSocket(std::move(lookups)) {
    open(std::move(connection));
  }

  void connect(const std::string& host, int port) override {
    close();
    _received.clear();
    _state = State::Resolving;
    // Counted from here, so time spent queueing behind the look-ups of other sockets uses up the
    // limit too.
    _deadline = processTime() + StepLimit;
    Callback<std::vector<Address>> found{this, &TcpSocket::tryAddresses};
    _lookup = _lookups->start([host, port] { return resolve(host, port); }, found);
    Loop::instance().add({this, &TcpSocket::poll});
  }

  bool connected() const override { return _state == State::Open; }

  void close() override {
    // Lets receive notice that a handler closed or reopened the socket; connect counts as well,
    // since it calls this.
    ++_changes;
    drop();
  }

  void write(std::string_view bytes) override {
    if (_state != State::Open) return;
    _outgoing += bytes;
    flush();
  }

  std::string read() override { return std::exchange(_received, {}); }

 private:
  enum class State { Closed, Resolving, Connecting, Open };

  // While open, flush comes before receive so that an error in sending is reported in the same
  // turn. Before that the loop is hurried, and a passed deadline leads to the next address; during
  // a look-up there is none yet, so the attempt fails and drop cancels the look-up.
  void poll() {
    if (_state == State::Open) {
      flush();
      receive();
      return;
    }
    Loop::instance().hurry();
    if (processTime() > _deadline) {
      tryNextAddress();
    } else if (_state == State::Connecting) {
      checkConnection();
    }
  }

  void tryAddresses(std::vector<Address> addresses) {
    _addresses = std::move(addresses);
    tryNextAddress();
  }

  // Starts on the first remaining address that does not fail at once and leaves the outcome to
  // checkConnection. Assigning _descriptor closes the socket of the attempt before. With no
  // address left the socket is closed before _failed is called, so the handler may connect again.
  void tryNextAddress() {
    _state = State::Connecting;
    _deadline = processTime() + StepLimit;
    while (!_addresses.empty()) {
      Address address = _addresses.front();
      _addresses.erase(_addresses.begin());
      _descriptor = Descriptor(::socket(address.data.ss_family,
                                        SOCK_STREAM | SOCK_NONBLOCK | SOCK_CLOEXEC, IPPROTO_TCP));
      if (!_descriptor) continue;
      // Even a connection made at once waits for the next poll to be announced, like one in
      // progress.
      if (::connect(_descriptor.number(), address.get(), address.size) == 0) return;
      if (errno == EINPROGRESS) return;
    }
    drop();
    _failed();
  }

  void checkConnection() {
    pollfd state{_descriptor.number(), POLLOUT, 0};
    // A wait of 0 ms only asks. The socket becomes writable when the attempt succeeds and also
    // when it fails; SO_ERROR tells which.
    if (::poll(&state, 1, 0) <= 0) return;
    int error = 0;
    socklen_t size = sizeof error;
    getsockopt(_descriptor.number(), SOL_SOCKET, SO_ERROR, &error, &size);
    if (error != 0) return tryNextAddress();
    open(std::move(_descriptor));
    _connected();
  }

  void open(Descriptor connection) {
    _descriptor = std::move(connection);
    int on = 1;  // requests are small and should leave at once
    setsockopt(_descriptor.number(), IPPROTO_TCP, TCP_NODELAY, &on, sizeof on);
    // A living peer acknowledges what it gets, even if it answers slowly
    unsigned patience = 20000;  // ms
    // Data unacknowledged for that long makes the kernel end the connection, and the next send or
    // recv meets the error.
    setsockopt(_descriptor.number(), IPPROTO_TCP, TCP_USER_TIMEOUT, &patience, sizeof patience);
    _state = State::Open;
    _broken = false;
    Loop::instance().add({this, &TcpSocket::poll});
  }

  // Sends until the kernel takes no more and keeps the rest for later polls: of 10 bytes with 6
  // taken before EAGAIN, 4 stay in _outgoing. An interrupted call counts as 0 bytes sent and is
  // repeated.
  void flush() {
    std::size_t sent = 0;
    while (sent < _outgoing.size() && !_broken) {
      // Without MSG_NOSIGNAL, writing to a connection that the peer has closed would raise
      // SIGPIPE, which by default ends the process.
      ssize_t count = ::send(_descriptor.number(), _outgoing.data() + sent, _outgoing.size() - sent,
                             MSG_NOSIGNAL);
      if (count < 0 && errno == EAGAIN) break;
      if (count < 0 && errno != EINTR) _broken = true;  // told by the next poll
      sent += std::max<ssize_t>(count, 0);
    }
    _outgoing.erase(0, sent);
  }

  /// What arrived before the end of a connection is delivered first. By then the socket is closed,
  /// so that whoever answers opens a new connection; the old one's failure no longer matters to
  /// them.
  void receive() {
    std::size_t before = _received.size();
    bool ended = !takeBytes();
    bool failed = _broken;
    if (ended || failed) drop();
    // Read before _data is called: if its handler reconnects, _changes goes from, say, 3 to 4, and
    // _failed is not called for the old connection.
    int changes = _changes;
    if (_received.size() > before) _data();
    if (failed && changes == _changes) _failed();
  }

  /// False when the other side has closed the connection.
  bool takeBytes() {
    char part[16384];
    // Tested before each part, so up to 16383 bytes more than the limit can pile up. At the limit
    // nothing is read, not even the end of the connection, until the owner calls read.
    while (_received.size() < MostUnread) {
      ssize_t count = ::recv(_descriptor.number(), part, sizeof part, 0);
      if (count == 0) return false;
      if (count < 0 && errno == EINTR) continue;
      if (count < 0) {
        _broken = _broken || errno != EAGAIN;
        return true;
      }
      _received.append(part, std::size_t(count));
    }
    return true;
  }

  // Ends whatever is under way and forgets unsent bytes, but leaves _received, which can still be
  // read after closing. Cancelling look-up 0 does nothing, as the worker numbers its jobs from 1.
  void drop() {
    _state = State::Closed;
    _descriptor = Descriptor();
    _lookups->cancel(std::exchange(_lookup, 0));
    _addresses.clear();
    _outgoing.clear();
    Loop::instance().remove({this, &TcpSocket::poll});
  }

  State _state = State::Closed;
  Descriptor _descriptor;
  Ref<Worker> _lookups;
  int _lookup = 0;
  std::vector<Address> _addresses;  // still to be tried
  double _deadline = 0;
  std::string _outgoing, _received;
  bool _broken = false;
  int _changes = 0;  // how often the owner opened or closed it
};

class TcpServer : public ServerSocket {
 public:
  TcpServer(Ref<Worker> lookups, Descriptor listener)
      : _lookups(std::move(lookups)), _listener(std::move(listener)) {
    Loop::instance().add({this, &TcpServer::poll});
  }

  int port() const override {
    sockaddr_in address{};
    socklen_t size = sizeof address;
    getsockname(_listener.number(), reinterpret_cast<sockaddr*>(&address), &size);
    // Asked of the system, because a server told to listen on port 0 learns its real port only by
    // binding.
    return ntohs(address.sin_port);
  }

 private:
  void poll() {
    int flags = SOCK_NONBLOCK | SOCK_CLOEXEC;
    // The listener does not block, so this takes all waiting connections and ends when accept4
    // returns -1. The flags are needed because Linux does not pass the listener's non-blocking
    // mode on to accepted sockets.
    while (Descriptor arrived{accept4(_listener.number(), nullptr, nullptr, flags)}) {
      _connection(make<TcpSocket>(_lookups, std::move(arrived)));
    }
  }

  Ref<Worker> _lookups;
  Descriptor _listener;
};

class TcpNetwork : public Network {
 public:
  Ref<Socket> socket() override { return make<TcpSocket>(_lookups); }

  Ref<ServerSocket> listen(int port) override {
    Descriptor listener(::socket(AF_INET, SOCK_STREAM | SOCK_NONBLOCK | SOCK_CLOEXEC, IPPROTO_TCP));
    int on = 1;  // a server that starts again need not wait for old connections to time out
    setsockopt(listener.number(), SOL_SOCKET, SO_REUSEADDR, &on, sizeof on);
    sockaddr_in address{};
    address.sin_family = AF_INET;
    address.sin_port = htons(std::uint16_t(port));
    address.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
    auto* any = reinterpret_cast<const sockaddr*>(&address);
    // Also covers a socket that could not be created, since binding descriptor -1 fails.
    if (bind(listener.number(), any, sizeof address) != 0) return nullptr;
    if (::listen(listener.number(), SOMAXCONN) != 0) return nullptr;
    return make<TcpServer>(_lookups, std::move(listener));
  }

  std::optional<std::vector<NetworkInterface>> interfaces() override {
    ifaddrs* first = nullptr;
    if (getifaddrs(&first) != 0) return std::nullopt;
    std::vector<NetworkInterface> interfaces;
    for (ifaddrs* entry = first; entry; entry = entry->ifa_next) {  // one for each of its addresses
      // An interface with an IPv4 and an IPv6 address is listed more than once; its first entry
      // decides.
      if (std::ranges::count(interfaces, entry->ifa_name, &NetworkInterface::name)) continue;
      bool active = (entry->ifa_flags & IFF_UP) && (entry->ifa_flags & IFF_RUNNING);
      interfaces.push_back({entry->ifa_name, active, (entry->ifa_flags & IFF_LOOPBACK) != 0});
    }
    freeifaddrs(first);
    return interfaces;
  }

 private:
  Ref<Worker> _lookups = make<Worker>();  // for all sockets: ending it waits for a look-up
};

}  // namespace

Ref<Network> Network::standard() {
  return make<TcpNetwork>();
}

}  // namespace runtime
