/*
 * Checks how GiftTips turns config rows and the claims kept in ActivityModel into the states
 * WAITING, DUE and ALL_CLAIMED.
 */
#include "game/state/activities/ActivityModel.h"
#include "game/state/activities/GiftTips.h"
#include "support/StateTest.h"

namespace game {
namespace {

struct GiftDots : support::StateTest {
  using State = GiftTips::State;
  const Ref<ActivityModel> model = ActivityModel::ins();
};

TEST_F(GiftDots, TellOfLevelGiftsThatAreReachedAndUnclaimed) {
  rows("LevelRewardConfig", {"id", "level"}, {{1, 10}, {2, 20}});
  // Level 10 reaches row 1, which asks for 10, but not row 2, which asks for 20.
  setAttribute(Keys::PLAYER_LEVEL, 10);
  EXPECT_EQ(GiftTips::level(), State::WAITING);  // the server has not told yet
  model->playerActivity = make<PlayerActivity>();
  EXPECT_EQ(GiftTips::level(), State::DUE);
  model->playerActivity->levelRewards = {1};
  EXPECT_EQ(GiftTips::level(), State::WAITING);
  // The order of the ids does not matter, nor that level 20 is still out of reach.
  model->playerActivity->levelRewards = {2, 1};
  EXPECT_EQ(GiftTips::level(), State::ALL_CLAIMED);
}

TEST_F(GiftDots, CountEachKindOfLoginDaysForItsOwnGifts) {
  rows("KaiFuRewardConfig", {"id"}, {{1}, {2}});
  rows("ContinueLoginRewardConfig", {"id"}, {{1}, {2}});
  model->playerActivity = make<PlayerActivity>();
  model->playerActivity->kaifuReward = model->playerActivity->dailyReward = {1};
  // Gift 1 is claimed for both kinds: two login days make gift 2 due, while one continuous day
  // leaves it waiting.
  model->loginDays = 2;
  model->cLoingDays = 1;
  EXPECT_EQ(GiftTips::opening(), State::DUE);
  EXPECT_EQ(GiftTips::continuousLogin(), State::WAITING);
}

TEST_F(GiftDots, TellOfTheOnlineGiftFromItsTimeOn) {
  rows("OnlineGiftConfig", {"id", "onlineTime"}, {{1, 60}});
  model->onLineAwardTime = Now;
  model->onLineTime = 59;
  EXPECT_EQ(GiftTips::online(), State::WAITING);
  model->onLineTime = 60;
  EXPECT_EQ(GiftTips::online(), State::DUE);
  // Holding the id of the last row counts as everything claimed.
  model->onLineAwardId = 1;
  EXPECT_EQ(GiftTips::online(), State::ALL_CLAIMED);
}

}  // namespace
}  // namespace game
