#pragma once

#include <deque>
#include <filesystem>
#include <set>

#include "game/Words.h"

namespace server {
class GameServer;
struct Player;
}  // namespace server
namespace support {
class StandIn;
}

namespace walking {

using namespace game;

/// What ends a walk.
struct Failure : std::runtime_error {
  using runtime_error::runtime_error;
};

std::filesystem::path buildFolder();

/// The whole program in one process, for as long as this exists: the packed game, an empty storage,
/// the stand-in server in memory, stepped time and seeded chance. Nothing is drawn until somebody
/// asks the stage.
class Session {
 public:
  enum class Outside {
    InMemory,
    AsInSettings,  ///< real sockets to a server that runs elsewhere, at the pace of real time
  };
  explicit Session(Outside outside = Outside::InMemory);
  ~Session();

  /// In place of a start: fills the tables and lets frames run, without a screen.
  void loadTables();
  /// Starts the program as its icon does, unless it runs already.
  void launch();
  /// From wherever the program is into the game. A new account gets a player and skips the
  /// prologue.
  void login(const std::string& account, bool guided = false);
  bool isLoggedIn() const;

  void run(double ms);
  /// Lets time pass until the condition holds; false when it did not within that time.
  bool runUntil(const std::function<bool()>& condition, double ms);
  /// Moves the server's clock and the client's at once, as if the phone had slept.
  void jump(double ms);
  /// What chance decides from here on is the same after each call.
  void renewChance();

  Stage& stage() const { return *_stage; }
  support::StandIn& standIn() const;
  server::GameServer& server() const;
  /// What the server knows of who is logged in.
  server::Player& player() const;
  /// The class of the scene that the last `login` led to.
  const ClassInfo* home() const { return _home; }

  /// The errors and missing things that were reported since the last call.
  std::vector<std::string> takeReports() { return std::exchange(_reports, {}); }
  /// The last lines of the log.
  const std::deque<std::string>& log() const { return _log; }

 private:
  struct Devices;

  void noteLine(const std::string& line);
  void noteMissing(const std::string& kind, const std::string& name);
  void awaitLogin(const std::function<bool()>& condition, const std::string& what);

  std::unique_ptr<Devices> _devices;
  Ref<Stage> _stage;
  const ClassInfo* _home = nullptr;
  bool _launched = false;
  int _newcomers = 0;
  std::vector<std::string> _reports;
  std::deque<std::string> _log;
};

}  // namespace walking
