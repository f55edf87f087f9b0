#pragma once

#include <string>
#include <string_view>

namespace app {

/// What differs between the places where the program runs. It comes from one JSON file, which holds
/// only what is not as here:
///
///     {"webApi": "https://api.game.example", "resources": "https://content.game.example",
///      "game": "/opt/game", "storage": "/var/lib/game", "window": [640, 960],
///      "channel": {"developerId": 7, "gameId": 12, "gameName": "群英谱", "account": "somebody"}}
struct Settings {
  /// Scheme and host; without a scheme it is https.
  std::string webApi = "https://127.0.0.1";
  std::string resources = "https://127.0.0.1";

  std::string game = ".";                 ///< the folder that the program came with
  std::string storage;                    ///< the one for what it keeps
  int windowWidth = 0, windowHeight = 0;  ///< the window's shape; 0 fills the screen

  bool log = false;  ///< a development build writes its log to the error stream

  // What the distribution channel knows the game by
  int developerId = 0, gameId = 0;
  std::string gameName = "群英谱";
  std::string account;  ///< logs in without a question, where the channel's SDK is a stand-in

  /// False, and nothing changes, when the text is no JSON object.
  bool read(std::string_view json);
};

Settings& settings();

}  // namespace app
