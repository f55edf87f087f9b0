/*
 * Answers the packets of game clients with the handlers that the features register by command. A
 * request is decoded by its pact, tied to the player of its session and answered; the answer is
 * encoded and scheduled, and the pushes queued meanwhile follow it. Faults set for a command can
 * refuse, delay, repeat or drop its answer. What goes to a client passes through sendLate, which
 * keeps the order behind a packet that holds up the connection, and then through send. Named hooks
 * run by words, outside of any packet, use the player of the latest request.
 */
#include "server/GameServer.h"

#include <sstream>
#include <stdexcept>

#include "net/commands/HeroCmd.h"
#include "runtime/devices/Device.h"
#include "runtime/devices/Loop.h"
#include "runtime/objects/Report.h"

namespace server {

namespace {

/// Wherever an answer begins with a 16-bit number, that is its result.
bool hasResult(const Pact* pact) {
  return pact && !pact->empty() && pact->front().wire == Wire::Short;
}

}  // namespace

GameServer::GameServer(Ref<ServerSocket> listener, const std::string& gameFolder)
    : _tables(readTables(gameFolder)), _listener(std::move(listener)) {
  for (const Feature& feature : features()) {
    // If two features list the same command, the later one answers it.
    for (const Row& row : feature.answers) answers[row.cmd] = row.answer;
  }
  _listener->onConnection({this, &GameServer::accept});
}

void GameServer::accept(const Ref<runtime::Socket>& socket) {
  // Closed connections are dropped only here, when the next client comes, so the list may hold
  // some until then.
  std::erase_if(_connections, [](const auto& connection) { return !connection->open(); });
  _connections.push_back(make<Connection>(socket, Connection::Receive{this, &GameServer::receive}));
}

void GameServer::receive(Connection& connection, const Packet& packet) {
  const net::Pact* pact = _pacts.getSendPact(packet.cmd);
  if (!pact) return runtime::reportError("no such command: " + std::to_string(packet.cmd));
  Bytes payload(packet.payload);
  Ref<List> data = net::PactDecoder().decode(payload, *pact);
  const OwnTables tables = useTables();
  asked.insert(packet.cmd);
  _latestSession = packet.session;
  Request request{data ? data : make<List>(), players.ofSession(packet.session), players};
  request.player.catchUp();

  auto found = faults.find(packet.cmd);
  Fault fault = found == faults.end() ? Fault() : found->second;
  // A fault code needs a result field to travel in; without one the command is answered as usual.
  const bool refused = fault.code && hasResult(_pacts.getReceivePact(packet.cmd));
  const int level = request.player.level();
  // A refusal by fault skips the handler, so the request changes nothing through it.
  Ref<List> fields = refused ? list(*fault.code) : answer(packet.cmd, request);
  // The main card has grown with the player, which no answer lists as a gain
  if (request.player.level() > level)
    request.pushTo(request.player, HeroCmd::LIST_HEROS, list(0, list(request.player.mainCard())));
  // Encoded once, before the wait, so each copy carries the same bytes whatever changes until it
  // is sent.
  const Packet packed{packet.sn, packet.cmd, encode(packet.cmd, fields)};
  fault.delay += request.delay;
  // No copies means that the client gets no answer; two mean that it gets the same one twice.
  for (int left = fault.copies; left > 0; --left)
    sendLate(fault, Weak<Connection>(&connection), packed);
  sendPushes();
}

Ref<List> GameServer::answer(int cmd, Request& request) {
  auto found = answers.find(cmd);
  try {
    // A command without a handler gets an empty list, and the features still hear of it below.
    const Ref<List> fields = found == answers.end() ? make<List>() : found->second(request);
    for (const Feature& feature : features()) {
      if (feature.served) feature.served(request, cmd);
    }
    return fields;
  } catch (const Refusal& refusal) {
    // A refusal thrown by a `served` hook replaces the finished answer too. What was changed
    // before the throw is not undone.
    return hasResult(_pacts.getReceivePact(cmd)) ? list(refusal.code) : make<List>();
  }
}

bool GameServer::run(const std::string& words) {
  std::istringstream stream(words);
  std::string name;
  stream >> name;
  auto rest = make<List>();
  for (std::string word; stream >> word;) rest->push(word);

  for (const Feature& feature : features()) {
    // The first feature that has a hook of this name runs it, and later ones are not asked.
    auto found = feature.hooks.find(name);
    if (found == feature.hooks.end()) continue;
    const OwnTables tables = useTables();
    Request request{rest, players.ofSession(_latestSession), players};
    try {
      found->second(request);
    } catch (const Refusal&) {
      // Pushes queued before the refusal stay in the queue until the next sendPushes.
      return false;
    }
    sendPushes();
    return true;
  }
  return false;
}

void GameServer::sendPushes() {
  // Empties the queue as it takes it, so that no push is sent by two calls.
  for (const Players::Push& push : std::exchange(players.pushes, {})) {
    const Packet packet{0, push.cmd, encode(push.cmd, push.fields)};
    for (const Ref<Connection>& connection : _connections) {
      // A connection is known by the session of its latest request, so one that has sent none yet
      // still has 0.
      if (push.onlyTo && *push.onlyTo != connection->session()) continue;
      sendLate({.delay = push.delay}, connection, packet);
    }
  }
}

void GameServer::sendLate(const Fault& fault, const Weak<Connection>& connection,
                          const Packet& packet) {
  constexpr double Apart = 0.01;  // ms, so that no rounding turns the order round
  const Ref<Connection> open = connection.lock();
  if (!open) return;
  const double now = runtime::processTime();
  double due = now + fault.delay;
  // With `busyUntil` at 500, a packet due at 400 moves to 500.01 and so does `busyUntil`; the next
  // one goes to 500.02. A delay that does not hold up the connection and ends after `busyUntil`
  // leaves it alone, so later packets may overtake.
  if (fault.holdsUp || due <= open->busyUntil)
    open->busyUntil = due = std::max(due, open->busyUntil + Apart);
  // The timer keeps a weak reference, so a waiting packet does not keep a closed connection alive.
  Loop::instance().after(due - now, {this, &GameServer::send, connection, packet});
}

std::string GameServer::encode(int cmd, const Ref<List>& fields) const {
  const net::Pact* found = _pacts.getReceivePact(cmd);
  if (!found) throw std::logic_error("no such command: " + std::to_string(cmd));
  // A copy, as the cuts below apply to this one answer and not to the shared pact.
  net::Pact pact = *found;
  // The marker ends an answer early and is not sent itself: two fields and the marker cut the pact
  // to two.
  if (fields && !fields->items.empty() && fields->items.back().as<NothingMore>())
    pact.resize(fields->size() - 1);
  if (hasResult(found) && fields && fields->size() == 1 && fields->at(0).integer() < 0)
    pact.resize(1);  // refused
  Bytes payload;
  net::PactEncoder().encode(payload, fields, pact);
  return payload.content();
}

void GameServer::send(const Weak<Connection>& connection, const Packet& packet) {
  Ref<Connection> open = connection.lock();
  if (!open) return;
  open->send(packet, cutFrames);
  // Compares for equality, so the connection closes right after the frame with that number.
  if (open->sent() == closeAfter) open->close();
}

void GameServer::push(int cmd, const Ref<List>& fields) {
  // Goes to each connection at once, without passing through the queue of `players`.
  const Packet packet{0, cmd, encode(cmd, fields)};
  for (const Ref<Connection>& connection : _connections) sendLate({}, connection, packet);
}

}  // namespace server
