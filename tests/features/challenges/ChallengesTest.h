#pragma once

#include <gmock/gmock.h>

#include "game/state/activities/ActivityModel.h"
#include "game/state/activities/ActivityRequests.h"
#include "game/state/player/UserModel.h"
#include "net/commands/ActivityCmd.h"
#include "support/GameTest.h"
#include "support/NotingConnector.h"

namespace features::challenges {

/// The veteran in the whole game; from then on the test plays the server.
class ChallengesTest : public support::GameTest {
 protected:
  using Cmd = ActivityCmd;
  using Keys = PlayerAttributeKeys;
  using Sent = std::vector<std::string>;

  void SetUp() override {
    GameTest::SetUp();
    Managers::sockets().setConnector(_connector);
  }

  /// To the last request.
  void answer(int cmd, const Ref<List>& fields) {
    _connector->answer(cmd, fields, Value(_connector->lastClientData));
  }
  /// With nothing of what was sent: a second answer.
  void answerLate(int cmd, const Ref<List>& fields) { _connector->answer(cmd, fields); }
  /// The commands about activities since the last call, each with its first argument.
  Sent sent() {
    Sent commands;
    for (const std::string& line : std::exchange(_connector->sent, {})) {
      if (line.starts_with("13")) commands.push_back(line.substr(0, line.find(" waits")));
    }
    return commands;
  }

  static Ref<ActivityModel> model() { return ActivityModel::ins(); }
  static double attribute(int key) { return UserModel::getIns()->getAttributeValue(key); }

 private:
  const Ref<support::NotingConnector> _connector = make<support::NotingConnector>();
};

}  // namespace features::challenges
