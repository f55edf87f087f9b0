/*
 * Plays the campaign through its screens: sweeps, single attacks, stored fights, chapter maps,
 * star boxes and bought attacks. Scripts bring the game into a state, some tests call DungeonUtil
 * or send commands directly, and then DungeonModel and the totals in UserModel are compared with
 * the server's player. Several tests hold answers back or refuse them to see that nothing is lost
 * or left blocked. The last one checks the sweep counts on the tables alone.
 */
#include "features/campaign/CampaignRules.h"
#include "game/state/Answer.h"
#include "game/state/campaign/DungeonUtil.h"
#include "game/state/player/UserModel.h"
#include "net/commands/DungeonCmd.h"
#include "support/GameTest.h"

namespace features::campaign {
namespace {

using Keys = PlayerAttributeKeys;

class CampaignScreens : public support::GameTest {
 protected:
  // The expected amounts are not written down anywhere; the server's player is the measure, so a
  // test holds whatever the fights happened to pay.
  void expectTotalsOfTheServer() {
    for (int key : {Keys::GOLDEN, Keys::SILVER, Keys::PLAYER_EXP, Keys::ENERGY}) {
      EXPECT_EQ(UserModel::getIns()->getAttributeValue(key), player().value(key)) << key;
    }
  }
};

TEST_F(CampaignScreens, ASweepGivesItsBonusAndCountsItsFights) {
  play("open dropStage \n tap 扫荡10次 \n wait LevelAtksRewardWin");
  // Compared while the reward window is still open: the goods must be in the totals before the
  // player confirms anything.
  expectTotalsOfTheServer();
  play("tap LevelAtksRewardWin/ok \n tap bonusReward/ok");
  EXPECT_EQ(DungeonModel::ins()->getPointInfoByBaseID(6)->acttackTimes, 10);
}

TEST_F(CampaignScreens, AQuestionAnsweredTooLateCostsNothing) {
  play("open dropStage \n tap 扫荡10次 \n tap LevelAtksRewardWin/ok \n tap bonusReward/ok");
  // Taken after the sweep, which leaves the stage cooling down and so makes the next attempt ask
  // for gold.
  const int gold = player().value(Keys::GOLDEN);
  // The question is answered after its reason has gone, here because the wait is over and below
  // because a new day has begun. Agreeing must not pay for what is free by then.
  play("open dropStage \n tap atks/btn \n wait 确定 \n rest 70s \n tap 确定");  // has cooled down
  play("open dropStage \n tap atk \n wait 确定 \n clock +12h \n tap 确定");     // the next day's
                                                                                // attacks
  play("rest 1s");
  EXPECT_EQ(player().value(Keys::GOLDEN), gold);
}

TEST_F(CampaignScreens, StagesThatNoScreenAskedForAreFollowedQuietly) {
  play("open dropStage \n rest 500");
  const Ref<PointInfo> stage = DungeonModel::ins()->getPointInfoByBaseID(6);
  const int chapter = LocalDataMgr::getCfg<PointConfig>(6)->dungeonId;
  // A wrong count is planted on purpose. The answer must write the server's 0 into the same
  // object, so that whoever holds the stage sees the change; a new object would fail the
  // comparison above.
  stage->acttackTimes = 9;
  requestQuietly(DungeonCmd::LOAD_POINT_INFO, chapter);
  play("rest 500");
  EXPECT_EQ(DungeonModel::ins()->getPointInfoByBaseID(6), stage);
  EXPECT_EQ(stage->acttackTimes, 0);
}

TEST_F(CampaignScreens, AStoredFightIsReplayedAndLeadsBack) {
  // Each fight must end on the mail page, which was opened first. The three requests carry
  // different data, or none, about the fight they belong to.
  const auto watch = [this] { play("tap skipBtn \n wait 播放完毕 \n tap 确定 \n wait MailView"); };
  play("open mail");
  requestWith(StoredReport{FightReportType::Normal_Level, 6, DungeonMode::EASY},
              DungeonCmd::GET_FIGHT_REPORT, 1);
  watch();
  requestWith(StoredReport{FightReportType::Activity_BloodWar}, DungeonCmd::GET_FIGHT_REPORT, 1);
  watch();
  request(DungeonCmd::TEST_FIGHT, 1);
  watch();
}

TEST_F(CampaignScreens, BoughtEliteAttacksStartTheStagesCountAnew) {
  constexpr int Stage = 1;
  const Ref<DungeonModel> model = DungeonModel::ins();
  play("open eliteStage");
  model->updateEliteInfoAtksTimes(Stage, 3);
  // Plays the server for this command: it takes 20 gold from the server's player and reports the
  // balance left. Without the payment there the comparison of totals at the end could not hold.
  gameServer().answers[DungeonCmd::BUY_ELITE_POINT_AMOUNT] = [](server::Request& request) {
    request.player.pay(Keys::GOLDEN, 20);
    return list(0, request.player.value(Keys::GOLDEN));
  };
  requestWith(Stage, DungeonCmd::BUY_ELITE_POINT_AMOUNT, Stage);
  run();
  EXPECT_EQ(model->getEliteInfoAtks(Stage), 0);
  EXPECT_EQ(model->playerDungeonVO()->vipBuyEliteAmount, 1);
  expectTotalsOfTheServer();
}

TEST_F(CampaignScreens, AWindowWhoseStageNeverComesGoesAway) {
  pages::dropStage.open(nullptr, 6);
  // Makes sure the window really opened; otherwise the empty list after the rest would prove
  // nothing.
  ASSERT_TRUE(pages::dropStage.view());
  play("rest 11s");
  EXPECT_TRUE(Managers::windows().openWinows().empty());
}

TEST_F(CampaignScreens, AChaptersMapMovesUnderAFingerOnItsPath) {
  play("open newestChapter \n rest 1s");
  const auto tile = sight().find("漩涡").at(0);
  const double top = tile->toStage({}).y;
  // The finger goes down by 100, and the tile must follow by exactly that much. Its position was
  // taken after a rest, when the map no longer moved by itself.
  play("drag 320 546 0 100");
  EXPECT_EQ(tile->toStage({}).y, top + 100);
}

TEST_F(CampaignScreens, TheLastChapterIsToldApartFromOneWhoseBossIsUnbeaten) {
  for (const auto& [won, told] : {std::pair{"23", "必须先打败本关boss"}, {"60", "已是最后一章"}}) {
    // The progress is set before the login, so the model is loaded with it. Each round logs in
    // anew and does not depend on the one before.
    play("server campaign-progress " + std::string(won) + " 0 \n login veteran");
    play("open newestChapter \n tap starBox/close \n tap next \n wait " + std::string(told));
  }
}

TEST_F(CampaignScreens, AClaimedBoxIsNoLongerDue) {
  const Ref<DungeonInfo> chapter = CampaignRules::chapter(4);
  DungeonUtil::openLevelSelectView(chapter);
  play("tap starBox/reward \n tap GetItemPage/okBtn");
  // The status is a set of bits, and the first box sets the lowest one.
  EXPECT_EQ(chapter->rewardStatus, 1);
  EXPECT_FALSE(StarBox::firstDue(*chapter));
  expectTotalsOfTheServer();
}

TEST_F(CampaignScreens, AStageWindowWaitsForItsRecordAndGivesWayToTheNext) {
  DungeonUtil::openLevelInfoWin(nullptr, 38);  // its chapter is never loaded
  // The later request replaces the one for stage 38. Nothing shows until chapter 4 is loaded with
  // the record of stage 26, and then its window must appear, not the earlier one.
  DungeonUtil::openLevelInfoWin(nullptr, 26);
  run();
  EXPECT_FALSE(shows("LevelComp"));
  DungeonUtil::loadPointInfo(4);
  play("wait LevelComp");
  EXPECT_EQ(textAt("levelName"), LocalDataMgr::getCfg<PointConfig>(26)->name);
}

TEST_F(CampaignScreens, ANewStarCountsForTheDestinyAndARepeatedWinDoesNot) {
  const int before = player().stars;
  // The order matters: the win in NORMAL brings the new star, and the one in EASY adds none. The
  // total is therefore before + 1 after both rounds.
  for (int mode : {DungeonMode::NORMAL, DungeonMode::EASY}) {
    DungeonUtil::loadPointInfo(4);
    run();
    DungeonUtil::openLevelInfoWin(DungeonModel::ins()->getPointInfoByBaseID(26), 26);
    play("patience 3m \n tap LevelComp:" + std::to_string(mode) + "/atk \n tap LevelBattleWin/ok");
    EXPECT_EQ(player().stars, before + 1);
  }
  expectTotalsOfTheServer();
}

TEST_F(CampaignScreens, SweepsFillTheExtraRewardWhichIsGivenOnce) {
  const Ref<DungeonInfo> chapter = CampaignRules::chapter(3);
  DungeonUtil::openLevelSelectView(chapter);
  DungeonUtil::openLevelInfoWin(DungeonModel::ins()->getPointInfoByBaseID(14), 14);
  play("tap 扫荡10次 \n tap LevelAtksRewardWin/ok \n tap bonusReward/ok \n wait \"20/20\"");
  play("tap PassLevelAnt \n tap GetItemPage/okBtn");
  // Four bits are set once the extra reward has been taken, and its full counter must be gone so
  // that it cannot be claimed again.
  EXPECT_EQ(chapter->rewardStatus, 0b1111);
  EXPECT_FALSE(shows("\"20/20\""));
  expectTotalsOfTheServer();
}

TEST_F(CampaignScreens, ProgressOutOfStepLeadsOutOfTheChapterAndBlocksNothing) {
  play("open chapter \n open plainStage \n fault ATTACK_POINT refused -305 \n tap atk");
  play("wait 副本进度异常 \n tap 确定 \n gone LevelSelectView");
  // After the refusal the same attack must start normally, so the failed one may leave no lock
  // behind.
  play("mend \n open plainStage \n tap atk \n wait FightScene");
}

TEST_F(CampaignScreens, ASweepThatWasSentAgainLosesNoGoods) {
  play("open dropStage \n fault BATCH_ATTACK_POINT late 12s \n tap 扫荡10次 \n tap 重发");
  // The last rest lets the answer to the first request arrive as well. Whatever the server gave
  // for either must be in the totals.
  play("tap LevelAtksRewardWin/ok \n tap bonusReward/ok \n rest 12s");
  expectTotalsOfTheServer();
}

using CampaignRule = support::TablesTest;

TEST_F(CampaignRule, SweepsAtMostTenOfTheAttacksLeft) {
  struct Case {
    int used, tries, shown;
  };
  PointInfo stage;
  stage.baseID = 1;  // twenty a day
  // Of twenty attacks, 2 used leave 18, cut to 10; 13 used leave 7. Beyond the limit the result is
  // 0, not negative, and the shown number falls back to 10 when none is left.
  for (const Case& sample : {Case{2, 10, 10}, {13, 7, 7}, {20, 0, 10}, {25, 0, 10}}) {
    stage.acttackTimes = sample.used;
    EXPECT_EQ(CampaignRules::sweepTries(stage), sample.tries) << sample.used;
    EXPECT_EQ(CampaignRules::shownSweepTries(stage), sample.shown) << sample.used;
  }
}

}  // namespace
}  // namespace features::campaign
