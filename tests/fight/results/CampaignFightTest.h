#pragma once

#include <gmock/gmock.h>

#include "fight/replay/ReplayTest.h"
#include "fight/results/DungeonFightMgr.h"
#include "game/state/campaign/DungeonUtil.h"
#include "game/state/player/UserModel.h"
#include "game/state/story/DialogueModel.h"
#include "support/NotingConnector.h"

namespace support {

/// The veteran at the start of the campaign, with a server that only listens: the test brings the
/// reports.
class CampaignFightTest : public ReplayTest {
 protected:
  static constexpr int Chapter = 2, TwoWaves = 6, ThreeWaves = 12;
  using Keys = PlayerAttributeKeys;

  void SetUp() override {
    ReplayTest::SetUp();
    Managers::sockets().setConnector(connector);
    auto chapter = make<DungeonInfo>();
    chapter->baseID = Chapter;
    campaign()->updateDungeonInfo({chapter});
    campaign()->setPlayerDungeonVO(make<PlayerDungeon>());
    DungeonModel::Stages stages;
    for (int id = 1; id <= ThreeWaves; ++id) {
      stages.push_back(make<PointInfo>());
      stages.back()->baseID = id;
    }
    campaign()->updatePointInfo(Chapter, stages, false);
  }

  static Ref<DungeonModel> campaign() { return DungeonModel::ins(); }
  static Ref<PointInfo> stage(int id) { return campaign()->getPointInfoByBaseID(id); }
  static DungeonFightMgr& waves() { return DungeonFightMgr::instance(); }
  static double attribute(int key) { return UserModel::getIns()->getAttributeValue(key); }
  static bool onFightScene() { return FightSceneVar && FightSceneVar->stage(); }
  static bool atHome() { return pages::mainScene.shown(); }

  static Ref<FightReport> oneBlow(bool win) {
    return ReportBuilder(troop(1), troop(1)).act(1, Cut).hit(51, win ? 1000 : 1).finish(win);
  }
  /// Answers the wave that was asked for, and waits for its end or a dialogue.
  void fightWave(bool win) {
    waves().playReport(oneBlow(win));
    awaitPause();
  }
  void awaitPause() {
    await([this] { return !driver.fighting() || pages::dialogue.shown(); });
    run(400);
  }
  /// The last request since the last call, with all its values.
  std::string sent() {
    if (connector->sent.empty()) return "";
    std::string request = std::to_string(std::stoi(std::exchange(connector->sent, {}).back()));
    for (std::size_t i = 0; connector->lastData && i < connector->lastData->size(); ++i)
      request += " " + connector->lastData->at(i).text();
    return request;
  }

  const Ref<NotingConnector> connector = make<NotingConnector>();
};

}  // namespace support
