/*
 * Checks what surrounds a replay: speed, the right to skip, layout, marches, the files to load and
 * keep, and the run of several waves. Most tests set the shared player or campaign data, play the
 * smallest possible fight and look at the mand, the scene or the resource cache. For waves,
 * MultiFightLogic asks for a report, the test supplies it, and the end of the fight leads to the
 * next request or to the end. Player data and the remembered speed are shared, so the order of
 * cases matters in places.
 */
#include "core/SystemMgr.h"
#include "data/AntData.h"
#include "data/ResourceMgr.h"
#include "fight/replay/FightMandUtil.h"
#include "fight/replay/MultiFightLogic.h"
#include "fight/replay/ReplayTest.h"
#include "fight/replay/loading/FightCache.h"
#include "fight/replay/loading/ReportAnalysis.h"
#include "fight/replay/scene/FightLayoutUtil.h"
#include "game/state/campaign/DungeonModel.h"
#include "game/state/player/UserModel.h"
#include "support/Toasts.h"
#include "ui/players/AntDataMgr.h"

namespace {

using namespace support;

struct FightRules : ReplayTest {
  // Level and VIP level are written to the shared user model and stay until they are set again.
  static void become(int level, int vip) {
    UserModel::getIns()->updateAttributeKeyByValue(PlayerAttributeKeys::PLAYER_LEVEL, level);
    UserModel::getIns()->updateAttributeKeyByValue(PlayerAttributeKeys::VIP_LEVEL, vip);
  }
  // No action is added, so the fight is over almost at once and ends as win says. The defender is
  // hero 106, whose files can be told from those of the own troop.
  static Ref<FightReport> brief(bool win = true) {
    return ReportBuilder(troop(1), troop(1, 106)).finish(win);
  }
};

TEST_F(FightRules, SpeedGradesOpenWithLevelOrVipAndAreRemembered) {
  struct Case {
    int level, vip;
    std::vector<int> rates;  // at the start, and after each press
    std::vector<std::string> toasts;
  };
  const std::string second = "角色10级开启二倍速", third = "角色40级或VIP2开启三倍速";
  // The cases build on one another. The first leaves 50 behind, and the second starts with it and
  // goes round to 30. The third finds 50 remembered but closed at level 10 with VIP 1, so it
  // starts at 30; its second press gives the toast and falls back to 30.
  for (const Case& each : std::vector<Case>{{40, 0, {30, 40, 50}, {}},
                                            {10, 2, {50, 30, 40, 50}, {}},
                                            {10, 1, {30, 40, 30}, {third}},
                                            {9, 1, {30, 30, 30}, {second, second}}}) {
    become(each.level, each.vip);
    start(FightMandUtil::createFightMand(brief()));
    Toasts toasts;
    std::vector rates{FightTimelineVar->fps()};
    // The button is pressed until there are as many rates as the case expects: three rates mean
    // two presses.
    while (rates.size() < each.rates.size())
      driver.quick(), rates.push_back(FightTimelineVar->fps());
    EXPECT_EQ(rates, each.rates) << each.level;
    EXPECT_EQ(toasts.take(), each.toasts);
    driver.exit();
  }
}

TEST_F(FightRules, StagesAreSkippedWhenEarned) {
  // Level 59 and VIP 3 are each one short of what would open the skip by themselves.
  become(59, 3);
  const auto stage = make<PointInfo>();
  stage->starLevel = 2;
  // The function returns nothing where a skip is allowed and otherwise the text for the player.
  // Two stars are enough for mode 2 but not for mode 3.
  EXPECT_FALSE(FightMandUtil::levelSkipCondition(stage, 2));
  EXPECT_EQ(FightMandUtil::levelSkipCondition(stage, 3), "VIP4或角色60级可跳过战斗");

  const auto campaign = make<PlayerDungeon>();
  DungeonModel::ins()->setPlayerDungeonVO(campaign);
  campaign->elitePointInfos.clear();
  for (int id : {3, 5}) {
    // The reference is to the new object and not to its slot in the list, so it stays valid when
    // the list grows.
    ElitePointInfo& elite = *campaign->elitePointInfos.emplace_back(make<ElitePointInfo>());
    elite.baseID = id;
    elite.starLevel = 2;
  }
  const auto skips = [](int id, int mode) {
    return FightMandUtil::createEliteFightMand(id, mode, nullptr)->skipAble;
  };
  // Stars alone do not decide. Stages 3 and 5 both have two, yet 3 may be skipped in mode 2 and 5
  // not even in mode 1, while 6 may be skipped with no entry in the list.
  EXPECT_TRUE(skips(3, 2) && skips(6, 3));
  EXPECT_FALSE(skips(3, 3) || skips(4, 1) || skips(5, 1));
  become(59, 4);
  EXPECT_TRUE(skips(5, 1));
}

TEST_F(FightRules, ATallScreenIsFilledUpToALimit) {
  // A height of 1136 is used in full; 1138 is over the limit and falls back to 960.
  for (const auto [deviceHeight, rootHeight] : {std::pair{960, 960}, {1136, 1136}, {1138, 960}}) {
    Mobile::initDevice(640, deviceHeight);
    start(mandOf(brief()));
    // The attackers are placed from the bottom: fighter 1 stands at 660 on a root of 960 and at
    // 836 on one of 1136. The defenders are placed from the top and do not move.
    EXPECT_EQ(FightSceneVar->getRole(1)->home(), (Point{145, rootHeight - 300.0}));
    EXPECT_EQ(FightLayoutUtil::getDfenPoint(6), (Point{495, 160}));
    driver.exit();
    // Leaving the fight is followed by this call to bring the root height back to 960 for the
    // other scenes.
    FightLayoutUtil::revertLayout();
    EXPECT_EQ(Mobile::rootHeight(), 960);
  }
  // The device size is global, so the usual one is set again for the tests that follow.
  Mobile::initDevice(640, 960);
}

TEST_F(FightRules, WavesMarchAsFarAsTheBackgroundReaches) {
  for (const auto [wave, marches, top] :
       {std::tuple{1, true, -400}, {2, true, 0}, {3, false, 0}, {4, false, 0}}) {
    const Ref<FightReport> report = brief();
    const Ref<FightMand> mand = mandOf(report);
    // The march is asked for in each wave. The replay takes the request back in the mand itself
    // where the background has no more room.
    mand->marchBefore = true;
    mand->fightIndex = wave;
    start(mand);
    finish();
    expectEnded(*report);
    EXPECT_EQ(mand->marchBefore, marches);
    // The background is the lowest child. It stands at -400 after the first wave and at 0 after
    // the second, so the later waves have nowhere left to march.
    EXPECT_EQ(FightSceneVar->childAt(0)->y(), top);
    EXPECT_EQ(report->defenseTroop[0]->status, 0);
  }
}

TEST_F(FightRules, TheCloseUpOfAnAidIsLoadedAfterATeamSkill) {
  ReportBuilder fight(troop(1), troop(1, 402));
  fight.act(51, Storm)
      .hit(1, 1)
      .teamSkill(1, TeamStorm)
      .aid(TroopType::CHLLG, troop(2, 401))
      .act(2, Combo)
      .hit(51, 1);
  // The list is taken by value, because the analysis is a temporary that is gone after this line.
  const Paths files = ReportAnalysis(*fight.finish(true)).last.temp;
  const auto has = [&](const std::string& picture) {
    return std::ranges::count(files, "resource/img/" + picture + ".img");
  };
  EXPECT_TRUE(has("card/401/4") && has("card/401/1") && has("fight/skill/111"));
  // Hero 402 acts too, but before the team skill and without Combo, so his close-up must not be in
  // the list.
  EXPECT_FALSE(has("card/402/1") || has("fight/skill/112"));
}

TEST_F(FightRules, TheShieldOfABlockedHitIsLoadedForATeamSkillToo) {
  const Paths shield = AntDataMgr::instance().getMateralPathList(AntDataSpace::DEFENCE, 1);
  // The test has to stop here if the list is empty, since front() below would be undefined.
  ASSERT_FALSE(shield.empty());
  for (const int state : {0, EffectState::mark(EffectState::BLOCK)}) {
    ReportBuilder fight(troop(1), troop(1));
    fight.teamSkill(1, TeamStorm).hit(51, 1, state);
    const Paths files = ReportAnalysis(*fight.finish(true)).last.temp;
    // The blocked hit brings the shield's file exactly once, the plain hit not at all.
    EXPECT_EQ(std::ranges::count(files, shield.front()), state ? 1 : 0);
  }
}

TEST_F(FightRules, TheOwnTroopsFilesOutlastAFight) {
  const auto cached = [](const std::string& picture) {
    // The collection comes first, so a file counts as cached only if something still holds on to
    // it.
    Managers::systems().forceGC();
    return Managers::resources().contains("resource/img/" + picture + ".img");
  };
  replay(brief());
  EXPECT_TRUE(cached("fight/scene/1"));
  driver.exit();
  // After the exit the own hero's card is kept for the next fight, while the opponent's card and
  // the scene's picture are let go.
  EXPECT_TRUE(cached("card/301/4"));
  EXPECT_FALSE(cached("card/106/4") || cached("fight/scene/1"));

  // A fight with another own troop replaces what was kept: the card of 301 goes and that of 107
  // takes its place, until clearCache() drops it too.
  replay(ReportBuilder(troop(1, 107), {}).finish(true));
  driver.exit();
  EXPECT_FALSE(cached("card/301/4"));
  FightCache::clearCache();
  EXPECT_FALSE(cached("card/107/4"));
  EXPECT_TRUE(cached("plate/1"));
}

// Stands in for the feature that owns the waves. Requests and the final result become words in
// noted, and the test hands over the reports itself, so the order of calls can be read from one
// string.
struct NotingWaves : MultiFightLogic {
  using MultiFightLogic::enterFight;
  void sendSwoopCMD() override { noted += "ask " + std::to_string(fightIndex()) + ", "; }
  Ref<FightMand> createMand(const Ref<FightReport>& report) override {
    return FightMandUtil::createFightMand(report);
  }
  void multiFightEnd(bool isWin) override { noted += isWin ? "won" : "lost"; }
  std::string noted;
};

TEST_F(FightRules, WavesFollowEachOtherUntilTheFirstDefeat) {
  for (const auto& [first, wins, noted] :
       {std::tuple{1, std::vector{true, true, true}, "ask 1, ask 2, ask 3, won"},
        {2, {false}, "ask 2, lost"}}) {
    const auto waves = make<NotingWaves>();
    waves->enterFight(3, first);
    for (bool win : wins) {
      // While the waves are under way, a second enterFight() must be ignored. If 9 were taken
      // over, the next note would no longer fit.
      waves->enterFight(9, 9);
      waves->playReport(brief(win));
      // The second report arrives while the first is playing and has the opposite result, so
      // taking it would change the notes.
      waves->playReport(brief(!win));
      // The end of a won fight asks for the next wave, as long as there is one. Three wins of
      // three give three requests and "won", a defeat ends the run at once.
      await([this] { return !driver.fighting(); });
    }
    EXPECT_EQ(waves->noted, noted);
    EXPECT_FALSE(waves->isFighting());
  }
}

TEST_F(FightRules, AWaveThatFailsBlocksNoLaterOne) {
  const auto waves = make<NotingWaves>();
  waves->enterFight(2, 1);
  // Three failures follow: the request fails, the fight is left halfway, and the driver is busy
  // with another fight. After each of the first two the next enterFight() must ask again, hence
  // three requests and neither "won" nor "lost".
  waves->requestFailed();

  waves->enterFight(2, 1);
  waves->playReport(brief());
  driver.exit();

  start(mandOf(brief()));
  waves->enterFight(2, 1);
  waves->playReport(brief());  // the driver is busy
  EXPECT_FALSE(waves->isFighting());
  EXPECT_EQ(waves->noted, "ask 1, ask 1, ask 1, ");
}

}  // namespace
