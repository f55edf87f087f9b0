/*
 * Checks how the user model reacts when attributes are stored: rises in level, VIP level and
 * fighting capacity, the recovery of energy, the flags for waiting things, the chosen server and
 * the shown hero. The first value of an attribute is what the login brings and counts as no rise;
 * later values are compared with the one before. Recovery depends on the energy, its maximum and
 * the time at which the current period began.
 */
#include "game/state/Pages.h"
#include "game/state/device/AnalyticsMgr.h"
#include "game/state/goods/rewards/PropertyChangeData.h"
#include "game/state/player/HabitMgr.h"
#include "game/state/player/PlayerTest.h"
#include "support/PageSpies.h"

namespace game {
namespace {

using core::Managers;
using testing::ElementsAre;
using testing::IsEmpty;

struct Player : PlayerTest {
  void store(int key, double value) { user->updateAttributeKeyByValue(key, value); }

  const Ref<UserModel> user = UserModel::getIns();
};

int fightSpeed() {
  return HabitMgr::instance().getHabitById(HabitType::FIGHT_SPEED).integer();
}

TEST_F(Player, RisesOnlyFromAKnownLevel) {
  struct Levels : Analytics {
    void setAccountLevel(int level) override { told.push_back(level); }
    std::vector<int> told;
  };
  auto levels = make<Levels>();
  AnalyticsMgr::instance().setAnalytics(levels);
  const std::vector heroes{hero(7, 2), hero(1, 1)};
  own(heroes);

  // No level was known before, so this is no rise, but the main hero at index 1 already takes the
  // level over.
  store(Keys::PLAYER_LEVEL, 20);  // the login
  EXPECT_FALSE(user->levelUp);
  EXPECT_EQ(heroes[1]->level, 20);
  EXPECT_THAT(sent(), IsEmpty());

  store(Keys::PLAYER_LEVEL, 17);
  store(Keys::PLAYER_LEVEL, 18);
  EXPECT_TRUE(user->levelUp);
  EXPECT_EQ(fightSpeed(), 2);
  // The hero at index 2 keeps its own level.
  EXPECT_EQ(heroes[0]->level, 0);
  EXPECT_THAT(sent(), IsEmpty());
  store(Keys::PLAYER_LEVEL, 20);
  // The same level again is not reported to the analytics, yet the request goes out once more.
  store(Keys::PLAYER_LEVEL, 20);  // still to be told
  EXPECT_THAT(sent(), ElementsAre("654 waits", "654 waits"));
  EXPECT_THAT(levels->told, ElementsAre(18, 20));
  EXPECT_EQ(fightSpeed(), 3);

  // The shared manager would otherwise keep this test's recorder.
  AnalyticsMgr::instance().setAnalytics(make<Analytics>());
}

TEST_F(Player, HasAllTheExperienceWhereNoLevelFollows) {
  for (const auto& [level, needed] : {std::pair{99, 62766}, {100, 0}})
    tables.add("ExpConfig", {{"id", level}, {"exp", needed}});
  tables.fill();
  store(Keys::PLAYER_EXP, 588);
  // Level 100 needs 0 and level 101 has no row; both give the player's own experience, so a bar
  // shows as full.
  for (const auto& [level, needed] : {std::pair{99, 62766}, {100, 588}, {101, 588}})
    EXPECT_EQ(experienceNeededAt(level), needed) << level;
}

TEST_F(Player, NoticesOtherRisesToo) {
  support::PageSpies spies;
  spies.watch<pages::propertyChange>(
      [](const std::vector<PropertyChangeData>& changes) { return changes.front().value; });
  store(Keys::VIP_LEVEL, 3);
  store(Keys::FIGHTING_CAPACITY, 0);
  EXPECT_EQ(fightSpeed(), 0);
  EXPECT_THAT(spies.take(), IsEmpty());
  // A fall and a new rise: now the speed follows, which the first 3 did not cause.
  store(Keys::VIP_LEVEL, 2);
  store(Keys::VIP_LEVEL, 3);
  store(Keys::FIGHTING_CAPACITY, 500);  // a stored 0 is a value like any other
  EXPECT_EQ(fightSpeed(), 3);
  EXPECT_THAT(spies.take(), ElementsAre("propertyChange 500"));
}

TEST_F(Player, RecoversEnergyAPointAtATimeUpToTheMaximum) {
  store(Keys::ENERGY, 28);  // without a maximum nothing recovers
  steps.run(400000, 1000);
  EXPECT_EQ(value(Keys::ENERGY), 28);

  store(Keys::MAX_ENERGY, 30);
  // 300 of 360 seconds are over. The point is still missing after 58 seconds and there after 61;
  // the next is due at 420, between the checks at 419 and 422.
  user->updateTime(Managers::maintimes().time() - 300000, 0);
  steps.run(58000, 100);
  EXPECT_EQ(value(Keys::ENERGY), 28);
  steps.run(3000, 100);
  EXPECT_EQ(value(Keys::ENERGY), 29);
  steps.run(358000, 100);
  EXPECT_EQ(value(Keys::ENERGY), 29);
  steps.run(3000, 100);
  EXPECT_EQ(value(Keys::ENERGY), 30);
  steps.run(800000, 1000);
  EXPECT_EQ(value(Keys::ENERGY), 30);

  store(Keys::ENERGY, 20);  // spending begins a full period
  EXPECT_EQ(user->getRecoverTime(Keys::ENERGY), Managers::maintimes().time());
  user->updateTime(Managers::maintimes().time() - 360000, 0);  // a period that is over already
  steps.run(800000, 1000);
  EXPECT_EQ(value(Keys::ENERGY), 20);

  const double paused = Managers::maintimes().time();
  store(Keys::ENERGY, 20);
  // Three whole periods give three points, and the begin moves by just those three, so the
  // remaining 100 seconds count towards the next point.
  steps.clock->time += 3 * 360000 + 100000;  // the machine slept
  steps.run(100);
  EXPECT_EQ(value(Keys::ENERGY), 23);
  EXPECT_EQ(user->getRecoverTime(Keys::ENERGY), paused + 3 * 360000);
  steps.clock->time += 24 * 3600000;
  steps.run(100);
  // A day would bring 240 points, but the maximum holds.
  EXPECT_EQ(value(Keys::ENERGY), 30);

  store(Keys::ENERGY, 29);
  steps.run(180000, 1000);
  store(Keys::ENERGY, 30);  // bought; then the level brings a higher maximum
  store(Keys::MAX_ENERGY, 32);
  // The 180 seconds before the purchase still count: with these 182 the period of 360 is over.
  steps.run(182000, 1000);
  EXPECT_EQ(value(Keys::ENERGY), 31);
}

TEST_F(Player, TellsWhatWaits) {
  user->updateState(0b10000000001);
  EXPECT_TRUE(user->getStateByType(StateType::REWARD_CENTER));
  EXPECT_FALSE(user->getStateByType(StateType::FIGHT_MAIL));
  EXPECT_THAT(sent(), ElementsAre("1501"));
  user->changeState(StateType::FIGHT_MAIL, true);
  EXPECT_TRUE(user->getStateByType(StateType::FIGHT_MAIL));
  user->updateState(0);
  // The new state replaces the old one as a whole, including the flag set singly above.
  for (int type : StateType::StateArray) EXPECT_FALSE(user->getStateByType(type)) << type;
}

TEST_F(Player, ChoosesTheProposedServerWithTheLogin) {
  auto login = make<LoginVerifyData>();
  for (const char* id : {"3", "2", "2", "1"}) {
    login->serverDataList.push_back(make<ServerInfoData>());
    login->serverDataList.back()->serverId = id;
  }
  login->defaultsid = "2";
  user->setLoginVerifyData(login);
  // Of two servers with the same id, the later one is chosen.
  EXPECT_EQ(user->serverInfo(), login->serverDataList[2]);
  login->defaultsid = "9";
  user->setLoginVerifyData(login);
  // An unknown proposal falls back to the first server.
  EXPECT_EQ(user->serverInfo(), login->serverDataList[0]);
  user->setLoginVerifyData(nullptr);
  EXPECT_EQ(user->serverInfo(), nullptr);
  EXPECT_EQ(user->account(), "");
}

TEST_F(Player, IsShownAsAHeroWhoIsOwned) {
  user->setUserIcon(7);
  own({hero(2, 1), hero(7, 0)});
  // Index 0 does not matter here: owning the hero is enough.
  EXPECT_EQ(user->userIcon(), 7);
  own({hero(2, 1)});
  // Hero 7 is gone, so the hero at index 1 takes its place.
  EXPECT_EQ(user->userIcon(), 2);
  own({hero(2, 1), hero(7, 0)});
  EXPECT_EQ(user->userIcon(), 2);  // which is the choice now
  user->updatePlayerSex();
  EXPECT_EQ(user->sex, 2);
}

}  // namespace
}  // namespace game
