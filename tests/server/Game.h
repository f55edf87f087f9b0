/*
 * Gives the server tests a connected client that takes part in nothing but keeps a record of each
 * message. SetUp registers one handler for each command of the table and then connects. From there
 * send passes a request on, ask also lets time run and picks the answer out of the record, and the
 * helpers for the veteran look up the server's player to compare or change it directly.
 */
#pragma once

#include "net/Cmd.h"
#include "support/ManagedTest.h"
#include "support/StandIn.h"

namespace server {

/// A client without handlers of its own, connected to the stand-in server.
struct Game : support::ManagedTest {
  void SetUp() override {
    for (int cmd : table.commands()) {
      core::Managers::sockets().registHandle(
          core::TestKeys::lib(), cmd,
          [this, cmd](const net::Message& message) { heard.push_back({cmd, message}); });
    }
    connector = world.connect();
  }

  void send(int cmd, const Ref<List>& data = nullptr) { core::Managers::sockets().send(cmd, data); }
  /// The fields of the answer, which must come at once.
  Ref<List> ask(int cmd, const Ref<List>& data = nullptr) {
    heard.clear();
    send(cmd, data);
    steps.run(50);
    const auto answer = std::ranges::find(heard, cmd, &Heard::cmd);
    return answer != heard.end() ? answer->message.serverData() : runtime::make<List>();
  }
  std::vector<int> commandsHeard() const {
    std::vector<int> commands;
    for (const Heard& each : heard) commands.push_back(each.cmd);
    return commands;
  }
  static Ref<List> newPlayer(const char* account, const char* name, int sex) {
    return list(account, name, "4", 1, sex);
  }

  /// The veteran, who sends from here on.
  Player& playVeteran() {
    Player& player = veteran();
    core::Managers::sockets().updateSessionId(player.id);
    return player;
  }
  Player& veteran() {
    auto entries = ask(net::UserCmd::FETCH_PLAYERS, list(Players::VETERAN, "4", 1))->at(0).list();
    return world.game->players.ofSession(entries->at(0).as<LoginVO>()->id);
  }

  struct Heard {
    int cmd;
    net::Message message;
  };

  support::StandIn world;
  const net::CmdProxy table;
  Ref<net::ShortlinkSocket> connector;
  std::vector<Heard> heard;
};

}  // namespace server
