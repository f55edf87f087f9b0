#pragma once

#include <set>

#include "net/CmdProxy.h"
#include "server/Connection.h"
#include "server/Tables.h"
#include "server/answers/Answers.h"

namespace server {

/// What goes wrong with the answers to a command.
struct Fault {
  std::optional<int> code;  ///< the result, whatever was asked; for answers that have one
  double delay = 0;         ///< in milliseconds
  int copies = 1;           ///< 0: no answer at all
  bool holdsUp = false;     ///< nothing overtakes it, as if the line were slow
};

/// Answers the game protocol by the client's own command table, the directions swapped. It is test
/// equipment: a login proves nothing.
///
///     auto server = make<GameServer>(device<Network>()->listen(0), "build/release/game");
///     server->faults[HeroCmd::HERO_PHASE] = {.delay = 11000};
class GameServer : public runtime::Counted {
 public:
  /// `gameFolder` has the packed files of the game, and in them the tables.
  GameServer(Ref<ServerSocket> listener, const std::string& gameFolder);

  int port() const { return _listener->port(); }
  /// To everybody who is connected; the fields are given as in an answer.
  void push(int cmd, const Ref<List>& fields = runtime::make<List>());

  /// Runs a hook of a feature for the player who sent the latest request, as "give 2_1_500". False
  /// when no feature has a hook of that name, or it is refused.
  bool run(const std::string& words);
  /// For whoever calls the players' operations from outside an answer: they need the tables.
  OwnTables useTables() { return OwnTables(_tables); }

  Players players;
  ServerClock* const clock = &players.clock;
  std::map<int, Answer> answers;  ///< by command; a test may put in its own
  std::map<int, Fault> faults;    ///< by command, until taken out again
  std::set<int> asked;            ///< the commands that came since it was emptied
  bool cutFrames = false;         ///< every frame arrives in two pieces
  int closeAfter = 0;             ///< frames until a connection is closed, 0 for never

 private:
  void accept(const Ref<runtime::Socket>& socket);
  void receive(Connection& connection, const Packet& packet);
  Ref<List> answer(int cmd, Request& request);
  std::string encode(int cmd, const Ref<List>& fields) const;
  void sendPushes();
  void sendLate(const Fault& fault, const runtime::Weak<Connection>& connection,
                const Packet& packet);
  void send(const runtime::Weak<Connection>& connection, const Packet& packet);

  LocalDataMgr::Tables _tables;
  std::uint32_t _latestSession = 0;
  Ref<runtime::ServerSocket> _listener;
  std::vector<Ref<Connection>> _connections;
  net::CmdProxy _pacts;
};

}  // namespace server
