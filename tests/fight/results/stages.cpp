/*
 * Follows campaign stages from the request for a wave to the return to the main scene.
 * waves().enter() sends a request, the test answers with a one-blow report, and the end of the
 * fight asks for the next wave or opens the result window. From there bonus, level-up and the way
 * back follow in a fixed order. Player and campaign data are shared, and sent() also empties the
 * list of requests, so it has to be called at the right moment.
 */
#include "fight/results/CampaignFightTest.h"
#include "fight/results/LevelBattleWin.h"
#include "game/state/player/LevelOpenMgr.h"
#include "support/PageSpies.h"

namespace support {
namespace {

using StageFight = CampaignFightTest;

TEST_F(StageFight, AsksForEachWaveAndRaisesTheStageAfterTheLast) {
  stage(ThreeWaves)->starLevel = 1;
  waves().enter(ThreeWaves, DungeonMode::NORMAL, DungeonType::NORMAL);
  // A stage is already under way, so this call must send nothing and leave the name of the first
  // one in place.
  waves().enter(1, DungeonMode::EASY, DungeonType::ELITE);  // refused
  EXPECT_EQ(waves().getLevelName(), "黑风寨主");
  for (int wave = 1; wave <= 3; ++wave) {
    // The request holds the stage, the mode and the wave. It has to be read before the wave is
    // fought, since the end of a won wave sends the next one.
    EXPECT_EQ(sent(), "701 12 2 " + std::to_string(wave));
    fightWave(true);
  }
  // A win in mode 2 lifts the stage from one star to two. The three waves together count as a
  // single attack.
  EXPECT_EQ(stage(ThreeWaves)->starLevel, 2);
  EXPECT_EQ(stage(ThreeWaves)->acttackTimes, 1);
  EXPECT_EQ(textAt("LevelBattleWin/silver"),
            std::to_string(LocalDataMgr::getCfg<PointConfig>(ThreeWaves)->silver2));
  EXPECT_EQ(waves().getLevelName(), "");
}

TEST_F(StageFight, ALossChangesNoStage) {
  waves().enter(ThreeWaves, DungeonMode::EASY, DungeonType::NORMAL);
  fightWave(false);
  // Neither number can be negative here, so a sum of 0 means that both are unchanged.
  EXPECT_EQ(stage(ThreeWaves)->starLevel + stage(ThreeWaves)->acttackTimes, 0);
  EXPECT_FALSE(shows("rebirth"));
  play("tap LevelBattleLoseWin/ok \n wait mainScene");
}

TEST_F(StageFight, AReviveGoesOnAtTheLostWaveAndAnEliteWinCountsOnce) {
  // The stage is entered at its third wave, so one more win is enough to finish it.
  waves().enter(1, DungeonMode::EASY, DungeonType::ELITE, 3);
  fightWave(false);
  // Throws away the request for the wave, so that an empty answer below means that the revive sent
  // nothing.
  sent();
  const double gold = attribute(Keys::GOLDEN);
  // With 49 gold the revive is refused in the client: a message appears and the server is not
  // asked. The old amount comes back before the second try.
  UserModel::getIns()->updateAttributeKeyByValue(Keys::GOLDEN, 49);
  play("tap rebirth \n tap AlertUI/确定 \n wait 金币不足");
  EXPECT_EQ(sent(), "");

  UserModel::getIns()->updateAttributeKeyByValue(Keys::GOLDEN, gold);
  play("tap rebirth \n tap AlertUI/确定");
  EXPECT_EQ(sent(), "710");
  // The test plays the server's part. The object that was sent along with the request carries the
  // step to take after a successful revive.
  unbox<Resurrection>(Value(connector->lastClientData))->revived();
  // The request names wave 3 again: the revive goes on where the fight was lost and not at the
  // beginning.
  EXPECT_EQ(sent(), "705 1 1 3");
  EXPECT_FALSE(shows("LevelBattleLoseWin"));

  waves().playReport(oneBlow(true));
  // The same report comes a second time while the first is playing. The attack counters below
  // would show 2 if it were accepted.
  fightWave(true);  // the same answer again
  EXPECT_EQ(campaign()->playerDungeonVO()->eliteAttacks, 1);
  EXPECT_EQ(campaign()->getEliteInfoAtks(1), 1);
  EXPECT_TRUE(shows("LevelBattleWin"));
}

TEST_F(StageFight, ARefusedWaveLeavesTheSceneAndBlocksNothing) {
  stage(TwoWaves)->starLevel = 1;
  DialogueModel::instance()->updatePointInfo(stage(TwoWaves));
  campaign()->levelQuickGuideCallBackFun = [] {};
  // The stage has two waves. The first is won, and the refusal comes while the second is awaited,
  // with the fight scene still open.
  waves().enter(TwoWaves, DungeonMode::EASY, DungeonType::NORMAL);
  fightWave(true);
  waves().waveRefused();
  play("wait mainScene");
  // The refusal also has to clear the story's stage and the way back to the window that the player
  // came from, or both would act on a later fight.
  EXPECT_EQ(DialogueModel::instance()->pointId(), 0);
  EXPECT_FALSE(campaign()->levelQuickGuideCallBackFun);
  // Removes the requests of the refused stage, so that the next check sees the new one. It is sent
  // only if the refusal has ended the old run.
  sent();
  waves().enter(1, DungeonMode::EASY, DungeonType::NORMAL);
  EXPECT_EQ(sent(), "701 1 1 1");
}

// Takes the place of the bonus window and just keeps its closing step, so the test can run that
// step itself and see what comes next.
struct BonusStandIn : Window {
  BonusStandIn(const Gains&, const Callback<>& closed) : closed(closed) {}
  const Callback<> closed;
};

TEST_F(StageFight, TheChainAfterAVictory) {
  constexpr int Normal = DungeonType::NORMAL, Elite = DungeonType::ELITE;
  // The order is bonus, level-up, then the way back. An elite stage leads back to its list, unless
  // the player came from whereToGet, which then opens in its place.
  const struct {
    int type;
    bool bonus, levelUp, fromWhereToGet;
    std::vector<std::string> windows;
  } cases[] = {
      {Normal, false, false, false, {}},
      {Normal, true, false, false, {"bonusReward"}},
      {Normal, false, true, false, {"levelUp"}},
      {Normal, true, true, true, {"bonusReward", "levelUp", "whereToGet"}},
      {Elite, false, true, false, {"levelUp", "eliteStageList 1"}},
      {Elite, false, false, true, {"whereToGet"}},
  };
  PageSpies spies;
  spies.watch<pages::eliteStageList>();
  // The binding of the page is global. It is kept here and put back at the end, since later tests
  // need the real window.
  const auto boundBefore = pages::bonusReward;
  pages::bonusReward.bind<BonusStandIn>();
  campaign()->levelEliteListWinData.updateBaseID(1);

  for (const auto& each : cases) {
    SCOPED_TRACE(&each - cases);
    std::vector<std::string> windows;
    // The flag serves as the number of gains, 0 or 1, and without a gain no bonus window may
    // appear.
    waves().setGains({}, Gains(each.bonus, make<RewardData>()));
    campaign()->levelQuickGuideCallBackFun =
        each.fromWhereToGet ? Callback<>([&] { windows.push_back("whereToGet"); }) : Callback<>();
    UserModel::getIns()->levelUp = each.levelUp;
    // The elite stage begins at wave 3 and the normal one at wave 1, so in both one victory is the
    // last.
    waves().enter(1, DungeonMode::EASY, each.type, each.type == Elite ? 3 : 1);
    fightWave(true);
    play("tap LevelBattleWin/ok");
    if (const auto window = pages::bonusReward.view().as<BonusStandIn>()) {
      windows.push_back("bonusReward");
      // Closes the window before running its closing step, so the chain goes on with the bonus out
      // of the way.
      window->close();
      window->closed();
    }
    if (each.levelUp) {
      // The level-up still belongs to the fight scene; the scene is left after its button is
      // tapped.
      EXPECT_TRUE(onFightScene());
      windows.push_back("levelUp");
      play("tap ok");
    }
    play("gone FightScene");
    // The spies are read after the scene is gone, because the list of elite stages opens on the
    // way home.
    std::ranges::copy(spies.take(), std::back_inserter(windows));
    EXPECT_EQ(windows, each.windows);
    EXPECT_TRUE(atHome());
    Managers::windows().closeAllWindow();
  }
  pages::bonusReward = boundBefore;
}

TEST_F(StageFight, ALevelUpsWayToAFeatureLeavesTheFightForGood) {
  for (const auto& [level, feature] : {std::pair{8, "聊天"}, {40, "五行阵"}}) {
    UserModel::getIns()->updateAttributeKeyByValue(Keys::PLAYER_LEVEL, level);
    // The manager has to take up the level that was just set, or the window would not list the
    // feature opened at it.
    LevelOpenMgr::instance().init();
    UserModel::getIns()->levelUp = true;
    campaign()->levelQuickGuideCallBackFun = [] {};
    waves().enter(1, DungeonMode::EASY, DungeonType::NORMAL);
    fightWave(true);
    const std::string row(feature);
    play("tap LevelBattleWin/ok \n scroll LevelUpSysWin/list to " + row + "/go");
    play("tap " + row + "/go \n gone FightScene");
    EXPECT_TRUE(atHome()) << feature;
    // The feature's own window must be open now, and the way back must be forgotten so that it
    // cannot open on top later.
    EXPECT_FALSE(Managers::windows().openWinows().empty()) << feature;
    EXPECT_FALSE(campaign()->levelQuickGuideCallBackFun) << feature;
    Managers::windows().closeAllWindow();
  }
}

// The player is at level 60 with 7 experience and has just risen. The gain is reckoned at the old
// level: 6 × (10 + 59) = 414. The bar therefore starts 414 short of the end of level 59 and, two
// seconds later, shows 7 of level 60.
TEST_F(StageFight, TheBarFillsTheOldLevelBeforeItShowsTheNew) {
  const auto needed = [](int level) { return LocalDataMgr::getCfg<ExpConfig>(level)->exp; };
  UserModel::getIns()->updateAttributeKeyByValue(Keys::PLAYER_EXP, 7);
  pages::stageWon.open({.baseID = 1, .type = DungeonType::NORMAL, .mode = 1, .hasRisen = true});
  const int gain = 6 * (10 + 59);
  EXPECT_EQ(textAt("exp"), std::to_string(gain));
  EXPECT_EQ(textAt("expTxt"), std::to_string(needed(59) - gain) + "/" + std::to_string(needed(59)));
  run(2000);
  EXPECT_EQ(textAt("expTxt"), "7/" + std::to_string(needed(60)));
}

TEST_F(StageFight, OnlyALevelThatTheFightHasBroughtIsItsOwn) {
  // The flag alone does not prove that this fight raised the level. In the first pass the level
  // stays 60, in the second it becomes 61 after enter(). Both gains belong to level 60, so both
  // show 6 × (10 + 60) = 420; trusting the flag would give 414 in the first.
  UserModel::getIns()->levelUp = true;  // by a fruit, and not told yet
  for (const int level : {60, 61}) {
    waves().enter(1, DungeonMode::EASY, DungeonType::NORMAL);
    // The level is set after enter(), as a rise during the fight would do it, so the level at the
    // start must have been noted there.
    UserModel::getIns()->updateAttributeKeyByValue(Keys::PLAYER_LEVEL, level);
    fightWave(true);
    EXPECT_EQ(textAt("LevelBattleWin/exp"), std::to_string(6 * (10 + 60))) << level;
    Managers::windows().closeAllWindow();
    // The fight scene has to be left as well as the windows before the next stage can begin from
    // the usual place.
    SceneMgr::instance().back();
  }
}

// A victory of another feature: it fills the window with a name and three figures of its own in
// place of those of a campaign stage.
class TrialVictory : public LevelBattleWin {
 public:
  explicit TrialVictory(std::string name) : LevelBattleWin({.totalStar = 3}), _name(name) {}

 private:
  void updateInfo() override { showInfo(_name, 1, 2, 3); }
  const std::string _name;
};

TEST_F(StageFight, AnotherFeaturesVictoryOnlyCloses) {
  Managers::windows().open<TrialVictory>("试炼");
  EXPECT_EQ(textAt("levelName"), "试炼");
  EXPECT_FALSE(shows("mode"));
  // No campaign run stands behind this window, so its button just closes it and starts no chain of
  // further windows.
  play("tap ok \n gone levelName");
}

}  // namespace
}  // namespace support
