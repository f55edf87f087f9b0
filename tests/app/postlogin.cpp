/*
 * Checks what LoginMgr does between a login and the first screen: the requests it sends, the
 * habits it applies and the page it opens. SetUp prepares a player, two chapters, the tables and a
 * plain main scene; the connector then records requests and the spies record chapter pages. Some
 * effects show only after time is moved with steps.run(). Links, devices and singletons are shared
 * with other tests, which is why TearDown puts several of them back.
 */
#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "app/LoginMgr.h"
#include "app/Releaser.h"
#include "core/ActiveStateMgr.h"
#include "core/sound/SoundManager.h"
#include "core/views/SceneMgr.h"
#include "game/guide/GuideMgr.h"
#include "game/state/Links.h"
#include "game/state/Pages.h"
#include "game/state/Register.h"
#include "game/state/campaign/DungeonUtil.h"
#include "game/state/player/HabitMgr.h"
#include "game/state/player/UserModel.h"
#include "game/state/tasks/DailyTaskModel.h"
#include "net/CmdReqMgr.h"
#include "net/SocketMgr.h"
#include "runtime/devices/Loop.h"
#include "support/Alert.h"
#include "support/Folders.h"
#include "support/NotingConnector.h"
#include "support/PageSpies.h"
#include "support/ScreenTest.h"
#include "support/Tables.h"

namespace {

using namespace app;
using core::make;
using core::Managers;
using core::Ref;
using game::PlayerAttributeKeys;
using game::UserModel;
using testing::ElementsAre;
using testing::IsEmpty;

struct PlainScene : Scene {};

/// A player of level 20, whom features 126 (escort) and 141 (fruit tree) are open to.
struct PostLogin : support::ScreenTest {
  void SetUp() override {
    game::registerState();
    runtime::device<Releaser>() = Releaser::standard();
    // Feature 126 opens at exactly the player's level 20 and 139 one level later, so both sides of
    // the limit are covered.
    for (auto [id, level] :
         {std::pair{126, 20}, {141, 1}, {139, 21}, {140, 30}, {142, 30}, {295, 5}}) {
      tables.add("KeyConfig", {{"id", id}, {"val", level}});
    }
    // The guide test gets from stage 301 to chapter 3 through this row.
    tables.add("PointConfig", {{"id", 301}, {"dungeonId", 3}});
    tables.fill();
    pages::mainScene.bind<PlainScene>();
    Managers::sockets().setConnector(connector);
    const Ref<UserModel> user = UserModel::getIns();
    user->playerName = "云中君";
    user->updateAttributeKeyByValue(PlayerAttributeKeys::PLAYER_LEVEL, 20);
    for (int id : {2, 3}) {
      auto chapter = make<DungeonInfo>();
      chapter->baseID = id;
      DungeonModel::ins()->updateDungeonInfo({chapter});
      DungeonModel::ins()->updatePointInfo(id, {make<PointInfo>()});
    }
    spies.watch<pages::chapter>([](const pages::Chapter& shown) { return shown.dungeon->baseID; });
  }
  void TearDown() override {
    ScreenTest::TearDown();
    game::links() = _gameLinks;
    runtime::Loop::instance().setFrameRate(30);
    runtime::device<Releaser>() = nullptr;
  }
  // Takes the requests and leaves an empty list, so an expectation covers what was sent since the
  // one before.
  std::vector<std::string> sent() { return std::exchange(connector->sent, {}); }
  static bool isOnPlainScene() {
    return core::SceneMgr::instance().currentScene().as<PlainScene>() != nullptr;
  }

  support::Tables tables;
  support::Folders folders;
  const Ref<support::NotingConnector> connector = make<support::NotingConnector>();
  support::PageSpies spies;

 private:
  // Copied while the fixture is constructed, thus before SetUp calls registerState(), and put back
  // in TearDown.
  game::Links _gameLinks = game::links();
};

TEST_F(PostLogin, AsksForAllThatTheFirstScreensNeed) {
  LoginMgr::requestPreData();
  EXPECT_THAT(
      sent(),
      ElementsAre("2 waits", "212", "2501 waits", "1004", "703 waits", "704 2 waits", "704 3 waits",
                  "2001 waits", "2007 waits", "1916 waits", "1373 waits",
                  "209 1,2,3,4,5,80,16,17,50,6,19,9,54,7,8,52,53,26,20,25,21,23,24,22,10,27 "
                  "waits"));
}

TEST_F(PostLogin, RefreshesWhatIsOpenAndThenPolls) {
  core::ActiveStateMgr::instance().init();
  tables.add("DailyTaskRewardConfig", {{"id", 1}});
  tables.fill();
  LoginMgr::initGameMgrs();
  EXPECT_THAT(sent(), ElementsAre("2201 waits", "901", "2901"));
  // The poll is due at three minutes: nothing has been sent after 179900 ms, and one 207 is there
  // after 180100 ms.
  steps.run(179900, 100);
  EXPECT_THAT(sent(), IsEmpty());
  steps.run(200, 100);
  EXPECT_THAT(sent(), ElementsAre("207"));

  // After this call and the reward below, a second start sends 2201 alone; 901 and 2901 are left
  // out.
  net::CmdReqMgr::instance().setCmdReq(901);
  game::DailyTaskModel::instance()->updateGetTaskReward(1);
  LoginMgr::initGameMgrs();
  EXPECT_THAT(sent(), ElementsAre("2201 waits"));
}

TEST_F(PostLogin, AppliesTheHabitsOnceTheyAreRead) {
  // {habit_key_7: 40, habit_key_5: true}, of the account without a name
  folders.put("storage/database/%/habit.vkq",
              "\x0A\x0B\x01\x17habit_key_7\x04\x28\x17habit_key_5\x03\x01");
  LoginMgr::initGameMgrs();
  // The scene waits until the habits are read: it is not there right after the call, but it is
  // after 100 ms.
  EXPECT_FALSE(isOnPlainScene());
  steps.run(100);
  EXPECT_TRUE(isOnPlainScene());
  EXPECT_EQ(runtime::Loop::instance().frameRate(), 40);
  EXPECT_TRUE(core::SoundManager::instance().muted());
  // TearDown resets the frame rate but not the sound, so the test has to unmute the shared
  // SoundManager itself.
  core::SoundManager::instance().setMuted(false);
}

TEST_F(PostLogin, KeepsTheFrameRateWithinWhatTheSettingsOffer) {
  // Rates outside the range are drawn to its ends: 0.001 becomes 20 and 1e9 becomes 40.
  for (const auto& [kept, taken] : {std::pair{0.001, 20}, {1e9, 40}}) {
    game::HabitMgr::instance().setHabitById(data::HabitType::FRAME_RATE, kept, false);
    LoginMgr::initGameMgrs();
    steps.run(100);
    EXPECT_EQ(runtime::Loop::instance().frameRate(), taken);
  }
}

TEST_F(PostLogin, ResumesWhereTheGuideLeads) {
  auto placesOf = [&](const char* compName, const char* compValue) {
    // Each call gives row 100 other values and sets the guide to that step before the start is
    // played again.
    tables.add("GuideConfig", {{"id", 100}, {"compName", compName}, {"compValue", compValue}});
    tables.fill();
    GuideMgr::instance().initStepID(100);
    LoginMgr::initGameMgrs();
    return spies.take();
  };
  // 301 leads through PointConfig to dungeon 3. 999 has no row there, so no page opens and the
  // plain scene is entered instead.
  EXPECT_THAT(placesOf("levelComp", "301"), ElementsAre("chapter 3"));
  EXPECT_THAT(placesOf("rewardBox", ""), ElementsAre("chapter 2"));
  EXPECT_FALSE(isOnPlainScene());
  EXPECT_THAT(placesOf("levelComp", "999"), IsEmpty());  // no such stage
  EXPECT_TRUE(isOnPlainScene());
}

TEST_F(PostLogin, LeadsFromThePrologueIntoTheCampaign) {
  LoginMgr::handlerAtkPointHandler();
  EXPECT_THAT(sent(), ElementsAre("2201 waits", "901"));
  EXPECT_THAT(spies.take(), ElementsAre("chapter 2"));
}

}  // namespace
