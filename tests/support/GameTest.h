#pragma once

#include <gtest/gtest.h>

#include "server/GameServer.h"
#include "support/Errors.h"
#include "support/walking/Walker.h"

namespace support {

/// Base of tests that need the whole game: the packed tables, skins and pictures, the stand-in
/// server, stepped time, and the veteran logged in. Whatever is reported or missing fails the test.
///
///     TEST_F(Shop, TakesThePriceThatItShows) {
///       play("open shop \n tap 体力丹/buyBtn \n tap okBtn");
///       EXPECT_EQ(player().attributes[server::Golden], …);
///     }
class GameTest : public testing::Test {
 protected:
  /// Any other account is a newcomer's; with none the program is not started yet.
  explicit GameTest(std::string account = "veteran") : _account(std::move(account)) {}
  ~GameTest() override {
    _walker.reset();
    failOnErrors();
  }

  void SetUp() override {
    if (!_account.empty()) play("login " + _account);
  }
  void TearDown() override {
    for (const std::string& report : walker().takeReports()) ADD_FAILURE() << report;
  }

  /// The steps of a walk, one a line. One that fails ends the test.
  void play(const std::string& steps) { walker().play(steps); }
  /// Lets time pass; by default enough for an answer to arrive and for views to redraw.
  void run(double ms = 200) { walker().run(ms); }
  /// Whether what a path means is in view now.
  bool shows(const std::string& path) { return !sight().find(path).empty(); }
  /// The text of what a path means; empty when that does not show or is no text.
  std::string textAt(const std::string& path) {
    const walking::Sight::Nodes found = sight().find(path);
    const runtime::TextField* field = found.empty() ? nullptr : walking::fieldOf(*found.front());
    return field ? field->text() : "";
  }

  server::GameServer& gameServer() { return walker().server(); }
  /// What the server knows of who is logged in. The client learns of changes by the next login.
  server::Player& player() { return walker().player(); }
  walking::Walker& walker() { return *_walker; }
  walking::Sight sight() { return walking::Sight(walker().stage()); }

 private:
  static std::string folderName() {
    const testing::TestInfo& test = *testing::UnitTest::GetInstance()->current_test_info();
    return std::string(test.test_suite_name()) + "." + test.name();
  }

  const std::string _account;
  std::optional<walking::Walker> _walker{std::in_place, folderName()};
};

/// Base of tests of rules and models: the whole game is registered and the packed tables are
/// filled, but nothing is started, shown or logged in.
class TablesTest : public GameTest {
 protected:
  TablesTest() : GameTest("") { walker().loadTables(); }
};

}  // namespace support
