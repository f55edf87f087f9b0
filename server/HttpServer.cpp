/*
 * Answers HTTP requests that come over sockets. An accepted socket gets a connection, which
 * gathers what arrives until head and body are complete, hands them to the answer function and
 * writes back what it returns. The server's list keeps the connections alive.
 */
#include "server/HttpServer.h"

#include "runtime/objects/Numbers.h"

namespace server {

using runtime::HttpAnswer;
using runtime::HttpRequest;

namespace {

constexpr std::size_t MostRequestBytes = 1u << 20;

/// How long the body behind a head is to be.
double bodyLength(std::string_view head) {
  // The leading line break ties the name to the start of a header line. Without the header the
  // length is 0, and the request is complete with its head.
  constexpr std::string_view Name = "\r\nContent-Length:";
  std::size_t found = head.find(Name);
  return found == head.npos ? 0 : runtime::textToNumberPrefix(head.substr(found + Name.size()));
}

std::string answerText(const HttpAnswer& answer) {
  return std::string(answer.ok() ? "HTTP/1.1 200 OK" : "HTTP/1.1 404 Not Found") +
         "\r\nConnection: close\r\nContent-Length: " + std::to_string(answer.content.size()) +
         "\r\n\r\n" + answer.content;
}

}  // namespace

/// Answers one request. The client ends the connection, once it has read everything.
class HttpServer::Connection : public runtime::Counted {
 public:
  Connection(Ref<runtime::Socket> socket, Answer answer)
      : _socket(std::move(socket)), _answer(std::move(answer)) {
    _socket->onData({this, &Connection::take});
  }
  bool open() const { return _socket->connected(); }

 private:
  void take() {
    _received += _socket->read();
    std::size_t head = _received.find("\r\n\r\n");
    if (_received.size() > MostRequestBytes) return _socket->close();
    if (head == std::string::npos) return;
    std::string body = _received.substr(head + 4);
    // What has come so far stays in `_received`, and the next data continues it.
    if (double(body.size()) < bodyLength(_received.substr(0, head))) return;

    std::size_t method = _received.find(' ');
    // Without a second space in the head, the target ends with the head. "GET /a HTTP/1.1" gives
    // "/a".
    std::size_t target = std::min(_received.find(' ', method + 1), head);
    HttpRequest request{_received.substr(method + 1, target - method - 1),
                        _received.substr(0, method), std::move(body)};
    _received.clear();
    _socket->write(answerText(_answer(request)));
  }

  Ref<runtime::Socket> _socket;
  Answer _answer;
  std::string _received;
};

HttpServer::HttpServer(Ref<runtime::ServerSocket> listener, Answer answer)
    : _listener(std::move(listener)), _answer(std::move(answer)) {
  _listener->onConnection({this, &HttpServer::accept});
}

HttpServer::~HttpServer() = default;

void HttpServer::accept(const Ref<runtime::Socket>& socket) {
  // Closed connections stay listed until another one arrives.
  std::erase_if(_connections, [](const auto& connection) { return !connection->open(); });
  _connections.push_back(runtime::make<Connection>(socket, _answer));
}

}  // namespace server
