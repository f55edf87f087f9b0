#pragma once

#include <filesystem>

#include "net/ShortlinkSocket.h"
#include "net/SocketMgr.h"
#include "server/GameServer.h"
#include "server/Web.h"
#include "support/MemoryNetwork.h"
#include "support/ScriptedHttp.h"

namespace support {

/// The folder that the target `resources` fills, beside the running program.
inline std::string packedGame() {
  return std::filesystem::read_symlink("/proc/self/exe").parent_path() / "game";
}

/// The client's outside world for the time of a test, all of it in memory: the network with the
/// stand-in game server in it, and the web services.
class StandIn {
 public:
  StandIn() {
    game = runtime::make<server::GameServer>(network->listen(0), packedGame());
    web = runtime::make<server::Web>(game->port(), "");
    web->paid = [this](const std::string& billId, int yuan) {
      game->players.paidBills.emplace(billId, yuan);
    };
    runtime::device<runtime::Network>() = network;
    runtime::device<runtime::HttpClient>() = runtime::make<Http>(web);
  }
  ~StandIn() {
    runtime::device<runtime::Network>() = _networkBefore;
    runtime::device<runtime::HttpClient>() = _httpBefore;
  }
  StandIn(const StandIn&) = delete;

  /// Gives the socket manager a connector to the game server, as the login road does.
  runtime::Ref<net::ShortlinkSocket> connect() {
    auto connector = runtime::make<net::ShortlinkSocket>("127.0.0.1", game->port());
    core::Managers::sockets().setConnector(connector);
    core::Managers::sockets().setSilentState(false);
    core::Managers::sockets().setCloseState(false);
    return connector;
  }

  const runtime::Ref<MemoryNetwork> network = runtime::make<MemoryNetwork>();
  runtime::Ref<server::GameServer> game;
  runtime::Ref<server::Web> web;

 private:
  /// Has every request answered in the next turn.
  struct Http : ScriptedHttp {
    explicit Http(runtime::Ref<server::Web> web) : web(std::move(web)) {}
    runtime::Ref<runtime::HttpTransfer> start(const runtime::HttpRequest& request, Done done,
                                              Progress progress) override {
      ScriptedHttp::start(request, std::move(done), std::move(progress));
      runtime::Loop::instance().after(0, [web = web, transfer = transfers.back()] {
        runtime::HttpAnswer answer = web->answer(transfer->request);
        answer.ok() ? transfer->answer(answer.content) : transfer->fail();
      });
      return std::exchange(transfers, {}).back();
    }
    const runtime::Ref<server::Web> web;
  };

  const runtime::Ref<runtime::Network> _networkBefore = runtime::device<runtime::Network>();
  const runtime::Ref<runtime::HttpClient> _httpBefore = runtime::device<runtime::HttpClient>();
};

}  // namespace support
