#pragma once

#include "runtime/devices/Http.h"
#include "runtime/devices/Socket.h"

namespace server {

using runtime::Ref;

/// Takes HTTP requests and lets a function answer them; where that fails, the page is not found.
class HttpServer : public runtime::Counted {
 public:
  using Answer = std::function<runtime::HttpAnswer(const runtime::HttpRequest&)>;

  HttpServer(Ref<runtime::ServerSocket> listener, Answer answer);
  ~HttpServer() override;

  int port() const { return _listener->port(); }

 private:
  class Connection;

  void accept(const Ref<runtime::Socket>& socket);

  Ref<runtime::ServerSocket> _listener;
  Answer _answer;
  std::vector<Ref<Connection>> _connections;
};

}  // namespace server
