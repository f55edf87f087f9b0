#include "server/GameServer.h"

#include <stdexcept>

#include "runtime/devices/Loop.h"
#include "runtime/objects/Report.h"

namespace server {

using runtime::Bytes;
using runtime::Callback;
using runtime::make;
using runtime::Weak;

GameServer::GameServer(Ref<runtime::ServerSocket> listener) : _listener(std::move(listener)) {
  _listener->onConnection({this, &GameServer::accept});
}

void GameServer::accept(const Ref<runtime::Socket>& socket) {
  std::erase_if(_connections, [](const auto& connection) { return !connection->open(); });
  _connections.push_back(make<Connection>(socket, Connection::Receive{this, &GameServer::receive}));
}

void GameServer::receive(Connection& connection, const Packet& packet) {
  const net::Pact* pact = _pacts.getSendPact(packet.cmd);
  if (!pact) return runtime::reportError("no such command: " + std::to_string(packet.cmd));
  Bytes payload(packet.payload);
  Ref<List> data = net::PactDecoder().decode(payload, *pact);
  Request request{data ? data : make<List>(), players.ofSession(packet.session), players};

  auto found = faults.find(packet.cmd);
  const Fault fault = found == faults.end() ? Fault() : found->second;
  Ref<List> fields = fault.code ? list(*fault.code) : answer(packet.cmd, request);
  const Packet packed{packet.sn, packet.cmd, encode(packet.cmd, fields)};
  Callback<> send{this, &GameServer::send, Weak<Connection>(&connection), packed};
  for (int left = fault.copies; left > 0; --left) {
    runtime::Loop::instance().after(request.delay + fault.delay, send);
  }
}

Ref<List> GameServer::answer(int cmd, Request& request) const {
  auto found = answers.find(cmd);
  return found == answers.end() ? make<List>() : found->second(request);
}

std::string GameServer::encode(int cmd, const Ref<List>& fields) const {
  const net::Pact* found = _pacts.getReceivePact(cmd);
  if (!found) throw std::logic_error("no such command: " + std::to_string(cmd));
  const net::Pact& pact = *found;
  // Wherever an answer begins with a 16-bit number, that is its result.
  bool refused = !pact.empty() && pact[0].wire == runtime::Wire::Short && fields &&
                 fields->at(0).integer() < 0;
  Bytes payload;
  net::PactEncoder().encode(payload, fields, refused ? net::Pact{pact[0]} : pact);
  return payload.content();
}

void GameServer::send(const Weak<Connection>& connection, const Packet& packet) {
  Ref<Connection> open = connection.lock();
  if (!open) return;
  open->send(packet, cutFrames);
  if (open->sent() == closeAfter) open->close();
}

void GameServer::push(int cmd, const Ref<List>& fields) {
  const Packet packet{0, cmd, encode(cmd, fields)};
  for (const Ref<Connection>& connection : _connections) send(connection, packet);
}

}  // namespace server
