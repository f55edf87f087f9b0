/*
 * Plays fights through the shared driver and checks that the scene comes to rest in the state that
 * the report gives. A report is built from a seed or by ReportBuilder, wrapped by mandOf(), begun
 * with start() or driver.play(), run or skipped, and compared by expectEnded(). The results list
 * tells whether a fight has come to its end. Scene, timeline, pools and links are global, so many
 * tests leave the fight at the end of a pass and count what came back before the next one starts.
 */
#include <random>

#include "core/views/SceneMgr.h"
#include "data/LoadingMgr.h"
#include "data/tables/Configs.h"
#include "fight/replay/FightUtil.h"
#include "fight/replay/Links.h"
#include "fight/replay/ReplayTest.h"
#include "fight/replay/Showcase.h"
#include "fight/replay/effects/FightFlip.h"
#include "fight/replay/figures/RoleGrave.h"
#include "game/state/Links.h"
#include "game/state/Pages.h"
#include "support/Toasts.h"

namespace {

using namespace support;

/// How many objects wait in a pool: those that a copy of it hands out and that outlive the copy.
template <class T>
int idleIn(Pool<T> copy, int most) {
  // Asking for more than the pool holds does no harm: the surplus objects are made for the copy
  // alone and add nothing to the count.
  int idle = 0;
  for (int taken = 0; taken < most; ++taken) {
    // The strong reference is gone at the end of this statement. An object that the real pool
    // still holds stays alive and counts 1, one that was made just now dies and counts 0. Holding
    // a Ref here would count both kinds.
    const Weak<T> object = copy.getIns();
    idle += object.alive();
  }
  return idle;
}

class Replay : public ReplayTest {
 protected:
  // The link is global and outlives the test, while the function that the story test puts there
  // refers to that test's local variables. Left in place, it would be called with dead references
  // by a later fight.
  ~Replay() override { fight::links().checkTrrigger = nullptr; }

  /// Up to six of any heroes a side.
  static Ref<FightReport> seededFight(std::uint32_t seed, bool withAid) {
    // The generator is made anew from the seed, so a seed that SCOPED_TRACE names gives the same
    // fight again. The order of the draws matters: one more draw anywhere changes the heroes that
    // follow.
    std::mt19937 random(seed);
    const auto heroes = LocalDataMgr::getAllCfgsByName<RoleConfig>();
    const auto choose = [&](int count) {
      // Both sides are led by hero 1 for an odd seed and by hero 401 for an even one. The rest are
      // drawn with repetition, so a hero may stand in a troop twice.
      std::vector<int> ids{seed % 2 ? 1 : 401};
      while (std::ssize(ids) < count) ids.push_back(heroes[random() % heroes.size()]->id);
      return server::troopOfRoles(ids, 20);
    };
    // Without an aid the attackers are 1 to 6. With one, six are chosen and the last is split off:
    // five begin the fight and the sixth comes as the aid. He has to be copied before pop_back()
    // removes him.
    server::Troop attack = choose(withAid ? 6 : 1 + random() % 6), aid;
    if (withAid) aid = {attack.back()}, attack.pop_back();
    // The defenders are 3 to 6, drawn after the attackers from the same generator.
    return server::fightOut(attack, choose(3 + random() % 4), {.seed = seed, .aid = aid});
  }

  void leaveAndExpectAllBack() {
    // The fight has to be left before counting, since figures that are still on the scene are not
    // waiting in a pool. It may already have been left by other means;
    // LeavingAtAnyMomentCallsNobodyBack calls this after the scene's own exit.
    driver.exit();
    EXPECT_EQ(FightTimelineVar->numAnimate(), 0);
    // Each pool is asked for as many objects as its limit. A figure that was not returned makes
    // the count too small by one.
    EXPECT_EQ(idleIn(FightRolePoolVar, FightGlobals::ROLES), FightGlobals::ROLES);
    EXPECT_EQ(idleIn(FightDeadPoolVar, FightGlobals::GRAVES), FightGlobals::GRAVES);
    EXPECT_EQ(idleIn(FightEffectPoolVar, FightGlobals::EFFECTS), FightGlobals::EFFECTS);
    EXPECT_EQ(idleIn(FightFlipPoolVar, FightGlobals::FLIPS), FightGlobals::FLIPS);
  }
};

// The seed also chooses the conditions: every fourth fight has an aid, every fifth begins with a
// march, and the second argument of mandOf() goes 2, 3, 1 and round again. Twenty-four seeds bring
// these together in many combinations.
TEST_F(Replay, SeededFightsEndInTheirFinalStateAtEverySpeed) {
  for (std::uint32_t seed = 1; seed <= 24; ++seed) {
    SCOPED_TRACE(seed);
    const Ref<FightReport> report = seededFight(seed, seed % 4 == 0);
    // The greater fighting capacity wins, and a tie goes to the attackers.
    EXPECT_EQ(report->win, report->attackFightingCapacity >= report->defenseFightingCapacity);
    // The side that lost is counted: the defenders after a win, the attackers after a defeat. A
    // report with a survivor there would contradict its own result.
    EXPECT_EQ(FightUtil::numSurvivor(*report, report->win ? TroopType::DFEN : TroopType::CHLLG), 0);
    const Ref<FightMand> mand = mandOf(report, 1 + seed % 3);
    mand->marchBefore = seed % 5 == 0;
    start(mand);
    finish();
    expectEnded(*report);
    if (seed % 2) leaveAndExpectAllBack();  // the others are followed on the same scene
  }
}

TEST_F(Replay, ANumberMakesWayForTheNextOverTheSameFighter) {
  start(mandOf(showcase()));
  // The numbers need a running scene, so the test waits until fighter 6 stands on it.
  await([] { return FightSceneVar->getRole(6) != nullptr; });
  constexpr Point Place{320, 300}, Elsewhere{120, 300};
  // One number stands at the place that will be taken again, the other 200 to the left as a
  // control that nothing should push.
  const Ref<FightFlip> first = FightFlip::at(Place), other = FightFlip::at(Elsewhere);
  for (const Ref<FightFlip>& flip : {first, other})
    flip->flipNum(SymbolType::MINUS, 225, Colors::YELLOW);
  // Both numbers get the same eight frames, so a difference between them afterwards can come only
  // from the newcomer.
  for (int frame = 0; frame < 8; ++frame) first->frameHandler(), other->frameHandler();
  // The newcomer is 3 to the right of the first, which shows that being near is enough and the
  // points need not be equal.
  const Ref<FightFlip> second = FightFlip::at({Place.x + 3, Place.y});
  for (const Ref<FightFlip>& flip : {first, other}) flip->frameHandler();
  // A smaller y is higher up: the first number has moved above its place, while the control and
  // the newcomer are still at y 300.
  EXPECT_LT(first->y(), Place.y);
  EXPECT_EQ(other->y(), Elsewhere.y);
  EXPECT_EQ(second->y(), Place.y);
}

TEST_F(Replay, ASkipAtAnyMomentEndsInTheFinalState) {
  const Ref<FightReport> report = showcase();
  report->foreignAidInfos.front()->attacks = 0;  // a skip brings in no aid that is still to come
  // The loop has no upper bound of its own. It tries 0, 140, 280 and so on until the fight is over
  // before the moment of the skip, so it covers the whole length of the fight however long that
  // is.
  for (double moment = 0;; moment += 140) {
    SCOPED_TRACE(moment);
    start(mandOf(report));
    await([] { return FightSceneVar->getRole(6) != nullptr; });
    run(moment);
    // A result before the skip means that the fight has ended by itself, and there is nothing left
    // to skip.
    if (!results.empty()) break;
    driver.skipFight();
    finish();
    expectEnded(*report);
    leaveAndExpectAllBack();
  }
}

TEST_F(Replay, ASkipDuringTheTitleDropsTheLoad) {
  const Ref<FightReport> report = seededFight(7, false);
  start(mandOf(report));
  // Nothing runs between start() and the skips. The second call checks that a repeated skip is
  // harmless as well.
  driver.skipFight();
  driver.skipFight();
  finish();
  // A load that had survived the skip would get three more seconds to show itself. After them the
  // attack count must still be 0 and no loading may be current.
  run(3000);
  expectEnded(*report);
  EXPECT_EQ(driver.fightAttack(), 0);
  EXPECT_FALSE(Managers::loadings().currentLoading());
}

TEST_F(Replay, LeavingAtAnyMomentCallsNobodyBack) {
  const Ref<FightReport> report = showcase();
  // Twenty-five moments are tried, from 0 to 7920. With the march switched on, the early ones can
  // fall before the first blow.
  for (double moment = 0; moment < 8000; moment += 330) {
    SCOPED_TRACE(moment);
    const Ref<FightMand> mand = mandOf(report);
    mand->marchBefore = true;
    start(mand);
    run(moment);
    // The scene is left through the scene manager and not through the driver, which has to notice
    // by itself that its fight is gone.
    SceneMgr::instance().exit();
    EXPECT_FALSE(driver.fighting());
    leaveAndExpectAllBack();
    // A fight that was left reports no result. A callback that came late would show up here.
    EXPECT_TRUE(results.empty());
  }
  // After so many broken-off fights the same report must still play to its end.
  replay(report);
  expectEnded(*report);
}

TEST_F(Replay, HidesTheWindowsThatItBeganUnder) {
  play("open heroInfo \n open whereToGet");
  // Two windows are open when the fight starts. The third is opened during the fight and must
  // show, although the other two are hidden.
  start(mandOf(showcase()));
  play("wait FightRole \n open rules");
  EXPECT_TRUE(shows("DeclareDetailView"));
  play("leave");  // the backdrop goes along
  EXPECT_FALSE(shows("PartnerInfoView") || shows("QuickGuideWin"));
  play("wait FightRole \n open heroInfo \n wait PartnerInfoView");  // but who is asked for shows
  // Going back ends the fight scene, and the hidden windows return; the script then finds and
  // leaves them one after the other.
  SceneMgr::instance().back();
  play("wait QuickGuideWin \n leave \n wait PartnerInfoView \n leave \n leave");
}

TEST_F(Replay, AFullWindowCoversAllOfIt) {
  start(mandOf(showcase()));
  play("wait FightRole \n open heroInfo \n wait PartnerInfoView");
  EXPECT_EQ(pages::heroInfo.view()->bounds().y, 0);  // no news run above the window
  play("leave");
}

TEST_F(Replay, ARestartInTheMiddleLeavesAWorkingEngine) {
  start(mandOf(showcase()));
  run(3000);
  // The restart comes in the middle of the fight. It has to take the driver's fight and the scene
  // with it, and the player must log in again before the next replay.
  game::links().restart();
  EXPECT_FALSE(driver.fighting() || FightSceneVar);
  play("login veteran");
  const Ref<FightReport> report = showcase();
  replay(report);
  expectEnded(*report);
}

TEST_F(Replay, OddFightsEndInTheirFinalState) {
  // Fighters are numbered by side: 1 and up are the attackers, 51 and up the defenders. Being a
  // map, the cases run in the alphabetical order of their names and not in the order written here.
  const std::map<std::string, std::function<void(ReportBuilder&)>> cases{
      {"no rounds", [](ReportBuilder&) {}},
      {"killed by a buff that leaves with a motion",
       [](ReportBuilder& fight) {
         fight.act(51, Cut).hit(1, 10).buff(1, 1, 1).act(1, Cut).tick(1, 1000, 0).talent(2, -5);
         // finish() hands out the report, which is then changed in place: fightInfos[1] is the
         // turn of fighter 1, who gets his skill although the buff kills him. The loop below calls
         // finish() again and needs the same actions for this change to count.
         fight.finish(true)->roundInfos[0]->fightInfos[1]->skillId = Cut;
       }},
      {"killed by the first of two counters",
       [](ReportBuilder& fight) {
         // One sweep strikes two defenders, and the first one's counter of 1000 is meant to kill
         // the attacker.
         fight.act(1, Sweep).anger(3).hit(51, 10).counter(1000).hit(52, 10);
         const auto& hits = fight.finish(true)->roundInfos[0]->fightInfos[0]->damageInfos;
         // The second hit shares the first one's counter, so a blow that kills arrives once more
         // at a fighter who is already dead.
         hits[1]->fightBackAttrChanges = hits[0]->fightBackAttrChanges;
       }},
      {"healing himself",
       [](ReportBuilder& fight) { fight.act(51, Shot).hit(1, 500).act(1, Heal).cure(1, 200); }},
      {"killing himself",
       [](ReportBuilder& fight) { fight.act(1, Combo).hit(1, 1000).hit(51, 30); }},
      {"a team skill that kills its own",
       [](ReportBuilder& fight) { fight.teamSkill(1, TeamStorm).hit(1, 1000).hit(2, 1000); }},
      {"a team skill without a row",
       [](ReportBuilder& fight) { fight.teamSkill(51, 7777).hit(1, 300); }},
      {"an aid right after a team skill",
       [](ReportBuilder& fight) {
         // The aid enters between the team skill and the next action, with no ordinary action
         // before him to wait for.
         fight.teamSkill(1, TeamStorm)
             .hit(51, 5)
             .aid(TroopType::CHLLG, troop(1, 401))
             .act(1, Storm)
             .hit(52, 70);
       }},
      {"a long run of actions without any animation",
       [](ReportBuilder& fight) {
         // The first 15000 actions share a round, the other 15000 open a round each. With nothing
         // to animate, a player that started each action from inside the previous one would use up
         // the stack.
         for (int action = 0; action < 30000; ++action)
           (action < 15000 ? fight : fight.newRound()).act(1, 0);
       }},
  };
  for (const auto& [name, write] : cases) {
    SCOPED_TRACE(name);
    // Each case gets a builder of its own, three against three, so no case sees the actions of
    // another.
    ReportBuilder fight(troop(3), troop(3));
    write(fight);
    const Ref<FightReport> report = fight.finish(true);
    replay(report);
    expectEnded(*report);
  }
}

TEST_F(Replay, WhoComesDeadStaysInHisPlace) {
  constexpr int Dead = 2;
  ReportBuilder fight(troop(3), troop(1));
  fight.teamSkill(1, TeamStorm).hit(51, 5);
  const Ref<FightReport> report = fight.finish(true);
  // Fighter 2 is the second of the attackers, hence the index Dead - 1. His life is set to 0 after
  // the report is built, so he is dead before the first action.
  for (const Ref<AttributeVO>& attribute : report->attackTroop[Dead - 1]->attrs) {
    if (attribute->key == PlayerAttributeKeys::HP) attribute->value = 0;
  }
  // ASSERT_TRUE returns from this function alone and not from the test, which is why the function
  // must return nothing.
  const auto expectHim = [](int hp, double brightness) {
    const Ref<FightRole> role = FightSceneVar->getRole(Dead);
    ASSERT_TRUE(role);
    EXPECT_EQ(role->hp(), hp);
    EXPECT_EQ(role->colorTransform().redMultiplier, brightness);
    EXPECT_TRUE(role->visible() && role->place() == role->home());
  };
  // With 0 he is watched in steps of 100 until the fight ends and must stay dim at 0.3. With 300
  // the fight is skipped, and the final result brings him back to life at full brightness.
  for (const int finalHp : {0, 300}) {
    report->finalResults[Dead - 1]->hp = finalHp;
    start(mandOf(report));
    while (finalHp == 0 && results.empty()) run(100), expectHim(0, 0.3);
    if (finalHp > 0) driver.skipFight();
    finish();
    expectHim(finalHp, finalHp > 0 ? 1 : 0.3);
    driver.exit();
  }
  // Now the report has no final result for him at all. After a skip he must keep the 0 and the dim
  // colour that he came with.
  report->finalResults.erase(report->finalResults.begin() + Dead - 1);
  start(mandOf(report));
  driver.skipFight();
  finish();
  expectHim(0, 0.3);
}

TEST_F(Replay, FaultyPlayRowsStillLandTheWholeHit) {
  // This is the table's own row and not a copy, so what the functions below write is what the
  // replay reads.
  const Ref<PlaySkillConfig> row = LocalDataMgr::getCfg<PlaySkillConfig>(Storm);
  // This is a copy by value. It is laid over the row before each change, so that the changes do
  // not add up: the sixth one runs with the sound triggles again.
  const PlaySkillConfig sound = *row;
  const std::vector<std::function<void()>> faults{
      [&] { row->triggles = ""; },
      [&] { row->triggles = "3_1|3_1"; },
      [&] { row->triggles = "3_1|500_1"; },
      [&] { row->triggles = "3|5_x"; },
      [&] { row->triggles = "3_0", row->skillEffectType = SkillEffectType::BLOW; },
      [&] { row->skillEffectType = 9, row->walkAction = 9; },
      [&] { row->chargeActionId = 0; },
  };
  for (std::size_t index = 0; index < faults.size(); ++index) {
    SCOPED_TRACE(index);
    *row = sound;
    faults[index]();
    // The report is the same for each row: 333 for the first defender and 1000 for the second.
    // However the row splits the hit, the ends must agree with these sums.
    const Ref<FightReport> report =
        ReportBuilder(troop(1), troop(2)).act(1, Storm).hit(51, 333).hit(52, 1000).finish(true);
    replay(report);
    expectEnded(*report);
  }
}

TEST_F(Replay, ReportsOfNonsenseEndToo) {
  for (std::uint32_t seed = 1; seed <= 6; ++seed) {
    SCOPED_TRACE(seed);
    std::mt19937 random(seed);
    // One value in four is replaced by a number from 0 to below - 1. The second draw is made only
    // then, so the sequence depends on the earlier outcomes but is the same for the same seed.
    const auto spoil = [&](int& value, int below) {
      if (random() % 4 == 0) value = random() % below;
    };
    const Ref<FightReport> report = seededFight(seed, true);
    report->background = 999;
    for (const Ref<FightUnit>& unit : report->defenseTroop)
      spoil(unit->baseId, 9), spoil(unit->position, 7), spoil(unit->status, 4);
    for (const Ref<TeamSkillInfo>& team : report->teamSkillInfos) spoil(team->index, 60);
    for (const Ref<RoundInfo>& round : report->roundInfos) {
      for (const Ref<FightInfo>& action : round->fightInfos) {
        // Numbers below 60 include real fighters such as 1 and 51 as well as many that nobody has,
        // such as 30.
        spoil(action->index, 60), spoil(action->skillId, 620);
        for (const Ref<SkillDamageInfo>& hit : action->damageInfos)
          spoil(hit->index, 8), spoil(hit->state, 4096);
      }
    }
    const Ref<FightMand> mand = mandOf(report);
    mand->marchBefore = true;
    driver.play(mand);
    // The limit of 600 steps keeps a fight that never ends from hanging the test; the check of the
    // results below then fails instead.
    for (int seconds = 0; driver.fighting() && seconds < 600; ++seconds) run(1000);
    // The results add up over the seeds, so after the third fight there must be three: one for
    // each, neither missing nor doubled.
    EXPECT_EQ(results.size(), seed);
    leaveAndExpectAllBack();
  }
  // Missing files are to be expected with such numbers. A report that begins with any other word
  // fails the test.
  for (const std::string& report : walker().takeReports())
    EXPECT_TRUE(report.starts_with("missing ")) << report;
}

TEST_F(Replay, TheStoryIsAskedAtEveryMomentAndWaitedFor) {
  std::vector<std::string> asked;
  Callback<> goOn;
  // The question is written down as five numbers and the answer is held back, so the test decides
  // when the fight may go on.
  fight::links().checkTrrigger = [&](const DialogueTrigger& at, Callback<> callBack) {
    asked.push_back(StringUtil::replaceWidthPoundSign(
        "#1 #2 #3 #4 #5", int(at.triggerType), at.value2, at.value3, at.value4, int(at.isWin)));
    goOn = callBack;
  };
  ReportBuilder fight(troop(1), troop(1));
  fight.act(1, Cut)
      .hit(51, 1)
      .aid(TroopType::DFEN, troop(2))
      .teamSkill(1, TeamStorm)
      .newRound()
      .act(51, 0);
  const Ref<FightMand> mand = mandOf(fight.finish(false));
  mand->fightIndex = 2;
  driver.play(mand);
  while (results.empty()) {
    await([&] { return bool(goOn); });
    const std::size_t before = asked.size();
    // Two seconds pass without an answer. A fight that did not wait would have asked its next
    // question by then.
    run(2000);
    ASSERT_EQ(asked.size(), before);
    // The stored answer is emptied before it is called. The call may lead straight to the next
    // question, and emptying it afterwards would throw that one's answer away.
    std::exchange(goOn, {})();
  }
  // The second number is the fightIndex of 2. The last is 1 until the fight is over and turns 0
  // with the final question, since the report was finished as a defeat.
  EXPECT_EQ(asked,
            (std::vector<std::string>{"3 2 -1 -1 1", "5 2 0 -1 1", "5 2 1 -1 1", "7 2 1 1 1",
                                      "7 2 1 2 1", "5 2 2 -1 1", "5 2 3 -1 1", "4 2 -1 -1 0"}));

  // A dialogue of a fight that was left does not move the next one on
  driver.play(mandOf(fight.finish(false)));
  await([&] { return bool(goOn); });
  // The answer is kept unused while its fight is left and another begins.
  const Callback<> stale = std::exchange(goOn, {});
  driver.exit();
  driver.play(mandOf(fight.finish(false)));
  // The second fight's question is taken and not answered, so that fight has to stand still from
  // here on. If the old answer moved it, a new question would fill goOn again.
  await([&] { return bool(std::exchange(goOn, {})); });
  stale();
  run(3000);
  EXPECT_FALSE(goOn);
}

TEST_F(Replay, LetsEverybodySkipAFightThatGoesOnAndOn) {
  const Ref<FightReport> report = showcase();
  report->foreignAidInfos.front()->attacks = 0;
  const std::vector<Ref<RoundInfo>> rounds = report->roundInfos;
  auto endless = make<RoundInfo>();
  for (int attack = 0; attack < 600; ++attack) {
    auto nothing = make<FightInfo>();
    // The idle attacks need a fighter who exists, so they borrow the one who acts first in the
    // real rounds.
    nothing->index = rounds.front()->fightInfos.front()->index;
    endless->fightInfos.push_back(nothing);
  }
  struct Case {
    int totalRounds;
    std::vector<Ref<RoundInfo>> before;
  };
  // In the first case an empty round is put in front of a fight that allows one round. In the
  // second, 600 idle attacks come first with 30 rounds allowed, so the number of attacks has to
  // open the skip.
  for (const Case& each : {Case{1, {make<RoundInfo>()}}, Case{30, {endless}}}) {
    SCOPED_TRACE(each.totalRounds);
    report->roundInfos = each.before;
    // The real rounds follow the filling, so the report's final state is still the right one.
    report->roundInfos.insert(report->roundInfos.end(), rounds.begin(), rounds.end());
    const Ref<FightMand> mand = mandOf(report);
    mand->skipAble = false;
    mand->totalRounds = each.totalRounds;
    start(mand);
    driver.skipFight();
    EXPECT_EQ(driver.fightState(), FightState::PLAYING);
    // The condition itself presses skip at each look and stops when a press has worked.
    await([&] {
      driver.skipFight();
      return driver.fightState() != FightState::PLAYING;
    });
    // In the long round the skip opens at 500 attacks or later, in the other case before that.
    EXPECT_EQ(driver.fightAttack() >= 500, each.totalRounds == 30);
    finish();
    expectEnded(*report);
    leaveAndExpectAllBack();
  }
}

TEST_F(Replay, RefusesASecondFightAndAForbiddenSkip) {
  Toasts toasts;
  const Ref<FightReport> report = showcase();
  const Ref<FightMand> mand = mandOf(report);
  mand->skipAble = false;
  start(mand);
  // Neither the second fight nor the skip may disturb the running one: both give a toast, in this
  // order, and the first fight still ends as reported.
  driver.play(mandOf(report));
  driver.skipFight();
  EXPECT_EQ(toasts.take(), (std::vector<std::string>{"战报播放正在进行中，此次播放失败!!!",
                                                     "当前战斗不能跳过！"}));
  finish();
  expectEnded(*report);
}

}  // namespace
