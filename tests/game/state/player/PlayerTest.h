/*
 * Gives player tests a common ground: rules and texts in tables, the net commands, a connector
 * that notes what is sent, and a fixed server time. Derived fixtures call SetUp first, then put
 * their own callbacks into the links. A test typically feeds in an answer and compares what sent,
 * toasts and value report afterwards.
 */
#pragma once

#include <gmock/gmock.h>

#include "core/models/ControllerMgr.h"
#include "core/time/MaintimeMgr.h"
#include "core/views/SceneMgr.h"
#include "game/state/Links.h"
#include "game/state/goods/heroes/HeroModel.h"
#include "game/state/player/UserController.h"
#include "game/state/player/UserModel.h"
#include "game/state/rules/Register.h"
#include "net/Register.h"
#include "net/SocketMgr.h"
#include "net/commands/UserCmd.h"
#include "support/NotingConnector.h"
#include "support/ScreenTest.h"
#include "support/Tables.h"
#include "support/Toasts.h"

namespace game {

/// A player in front of a server that only listens, with the heroes that the test gives.
struct PlayerTest : support::ScreenTest {
  void SetUp() override {
    net::registerNet();
    registerCommonRules();
    for (auto [id, value] : {std::pair{11, 360},
                             {12, 600},
                             {67, 20},
                             {213, 5},
                             {246, 18},
                             {247, 20},
                             {248, 3},
                             {288, 60},
                             {289, 15}}) {
      tables.add("KeyConfig", {{"id", id}, {"val", value}});
    }
    // The text of an id is the id itself, so a test can name the expected message by its number.
    for (int id : {12502, 12503, 12504, 12505, 12506, 12507}) {
      tables.add("LanguageConfig", {{"id", id}, {"desc", std::to_string(id)}});
    }
    for (int id : {-1, -5, -52, -2201}) {
      tables.add("ErrorCfg", {{"errorID", id}, {"errorInfo", "error " + std::to_string(id)}});
    }
    for (int id : {1, 2, 7}) tables.add("RoleConfig", {{"id", id}});
    tables.fill();
    // The connector is in place before the controller exists, so nothing sent from here on escapes
    // the notes.
    core::Managers::sockets().setConnector(connector);
    core::Managers::controllers().getInstance<UserController>();
    core::Managers::maintimes().update(ServerStart);
  }
  void TearDown() override {
    ScreenTest::TearDown();
    // Tests put callbacks that capture the fixture into the links; left there, they would point to
    // a destroyed object.
    links() = _links;
  }

  // Empties the notes too, so a check sees just what was sent since the previous one.
  std::vector<std::string> sent() { return std::exchange(connector->sent, {}); }
  // The base serves as the id as well, so two heroes of one base would share an id.
  static Ref<records::Hero> hero(int base, int index) {
    auto made = make<records::Hero>();
    made->id = made->base = base;
    made->index = index;
    return made;
  }
  static void own(const std::vector<Ref<Hero>>& heroes) {
    HeroModel::instance()->setListHeros(heroes);
  }
  double value(int key) const { return UserModel::getIns()->getAttributeValue(key); }

  static constexpr double ServerStart = 1394000000000;
  using Keys = PlayerAttributeKeys;
  support::Tables tables;
  const Ref<support::NotingConnector> connector = make<support::NotingConnector>();
  support::Toasts toasts;

 private:
  // Copied while the fixture is constructed, before SetUp can replace a link.
  Links _links = links();
};

}  // namespace game
