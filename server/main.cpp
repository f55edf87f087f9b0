/*
 * Opens two listening sockets, puts the game server on one and the web services on the other, and
 * then turns the event loop for as long as the process lives. The web side is told the game's port
 * and reports payments back through a callback, which stores them with the game's players.
 */
#include <chrono>
#include <iostream>
#include <thread>

#include "runtime/devices/Device.h"
#include "runtime/devices/Loop.h"
#include "server/GameServer.h"
#include "server/HttpServer.h"
#include "server/Web.h"

using runtime::make;
using runtime::Ref;

namespace {

constexpr const char* Usage =
    "stand_in_server GAME [GAME_PORT [WEB_PORT [FOLDER]]]\n"
    "Serves the game protocol, the web services and the resource host (the files of FOLDER)\n"
    "on the loopback address. Port 0 takes any free one; both are printed.\n"
    "GAME is the folder that the client starts from; the tables are read there.\n";

/// Port 0 where there is no such argument; nothing when it is no free port.
Ref<runtime::ServerSocket> listen(int argc, char** argv, int index) {
  std::string text = argc > index ? argv[index] : "0";
  // At most five digits keep `atoi` within an `int`; 65536 still passes here and falls to the
  // range check below.
  bool isPort = text.size() <= 5 && text.find_first_not_of("0123456789") == text.npos;
  int port = isPort ? std::atoi(text.c_str()) : -1;
  return port < 0 || port > 65535 ? nullptr : runtime::device<runtime::Network>()->listen(port);
}

}  // namespace

int main(int argc, char** argv) {
  auto gameListener = listen(argc, argv, 2), webListener = listen(argc, argv, 3);
  if (!gameListener || !webListener || argc < 2 || argc > 5) {
    std::cerr << (gameListener && webListener ? "" : "A port is taken, or no port.\n") << Usage;
    return 2;
  }
  auto game = make<server::GameServer>(gameListener, argv[1]);
  auto web = make<server::Web>(game->port(), argc > 4 ? argv[4] : "");
  // The lambdas hold `game` and `web` by reference, which works because `main` does not leave its
  // loop.
  web->paid = [&](const std::string& billId, int yuan) {
    game->players.paidBills.emplace(billId, yuan);
  };
  auto pages = make<server::HttpServer>(
      webListener, [&](const runtime::HttpRequest& request) { return web->answer(request); });
  // `endl` flushes, so a reader at the other end of a pipe gets the ports before the endless loop
  // begins.
  std::cout << "game 127.0.0.1:" << game->port() << "\nweb http://127.0.0.1:" << pages->port()
            << std::endl;

  constexpr double LongestRest = 5;  // ms; sockets are looked at in every turn
  runtime::Loop& loop = runtime::Loop::instance();
  while (true) {
    loop.turn();
    // A rest of 80 is cut to 5, while one of 2 stays 2.
    std::this_thread::sleep_for(
        std::chrono::duration<double, std::milli>(std::min(loop.rest(), LongestRest)));
  }
}
