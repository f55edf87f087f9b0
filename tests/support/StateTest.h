#pragma once

#include <gmock/gmock.h>

#include "core/models/ControllerMgr.h"
#include "game/state/Answer.h"
#include "game/state/Pages.h"
#include "game/state/Register.h"
#include "game/state/player/UserModel.h"
#include "net/Register.h"
#include "support/NotingConnector.h"
#include "support/PageSpies.h"
#include "support/ScreenTest.h"
#include "support/Tables.h"
#include "support/Toasts.h"

namespace support {

/// Base of tests of a model, its rules and its controller, with the few rows that the test writes
/// and a server that only listens.
class StateTest : public ScreenTest {
 protected:
  using Keys = game::PlayerAttributeKeys;
  static constexpr double Now = 1394000000000;  ///< 5 March 2014, 14:13:20 on the server
  static constexpr int Refused = -2;            ///< its toast is "refused"

  StateTest() {
    net::registerNet();
    game::registerState();
    core::Mobile::initTimezone(-8 * 3600000);
    core::Managers::sockets().setConnector(connector);
    core::Managers::maintimes().update(Now);
    core::Managers::guis().open<Listener>(core::LayerType::MENU);
    rows("ErrorCfg", {"errorID", "errorInfo"}, {{Refused, "refused"}});
  }

  /// Adds rows to a table, and fills the tables anew.
  void rows(const char* table, const std::vector<const char*>& columns,
            const std::vector<std::vector<core::Value>>& cells) {
    for (const auto& line : cells) {
      Tables::Row row;
      for (std::size_t i = 0; i < line.size(); ++i) row.emplace_back(columns[i], line[i]);
      tables.add(table, row);
    }
    tables.fill();
  }
  void constants(const std::vector<std::vector<core::Value>>& cells) {
    rows("KeyConfig", {"id", "val"}, cells);
  }

  static void setAttribute(int key, double value) {
    game::UserModel::getIns()->updateAttributeKeyByValue(key, value, false);
  }
  static double attribute(int key) { return game::UserModel::getIns()->getAttributeValue(key); }

  /// Answers the last request.
  void answer(int cmd, const core::Ref<core::List>& fields) {
    connector->answer(cmd, fields, core::Value(connector->lastClientData));
  }
  /// With nothing of what was sent: a second answer.
  void answerLate(int cmd, const core::Ref<core::List>& fields) { connector->answer(cmd, fields); }

  // Those since the last call
  std::vector<std::string> sent() { return std::exchange(connector->sent, {}); }
  std::vector<std::string> topics() {
    steps.frame();
    return std::exchange(core::Managers::guis().getGuiByClass<Listener>()->heard, {});
  }

  Tables tables;
  Toasts toasts;
  PageSpies spies;
  const core::Ref<NotingConnector> connector = core::make<NotingConnector>();

 private:
  struct Listener : core::Gui, core::ICareData {
    void updateData(const core::Topics& typeStack) override {
      for (const auto& topic : typeStack) heard.emplace_back(topic);
    }
    std::vector<std::string> heard;
  };
};

}  // namespace support
