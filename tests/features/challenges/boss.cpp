/*
 * Checks the world boss activity in its rules, its requests and its pages, against a clock the
 * tests set and server answers they write themselves. The screen tests put a state into the model
 * with tellState(), open the page with visit(), let time pass with run() or a script, and compare
 * what was sent, what the model holds and which toasts appeared. A look at sent() or actions()
 * covers what has gone out since the look before, so the order of these looks matters. BossMusic
 * stands apart: it only plays scripts and listens to the sound device.
 */
#include "ChallengesTest.h"
#include "data/types/HabitType.h"
#include "features/challenges/boss/BossRules.h"
#include "game/state/Pages.h"
#include "game/state/player/HabitMgr.h"
#include "runtime/devices/Device.h"
#include "runtime/devices/Sound.h"
#include "support/Toasts.h"

namespace features::challenges {
namespace {

class WorldBoss : public ChallengesTest {
 protected:
  static constexpr int MaxHp = 10000;

  // The clock counts in milliseconds, hence the factor for the seconds. The tests write the time
  // after midnight as hour 24, so 24:30 is the opening at half past midnight.
  static void clockShows(int hour, int minute, int second = 0) {
    Managers::maintimes().update(ActivityUtil::timeDate(hour, minute) + second * 1000);
  }
  // Starts over with a new PlayerBoss each time, so whatever a test changed in the old record is
  // gone afterwards. The leading 0 in the answer means success; refusals elsewhere carry a
  // negative number there.
  void tellState(int hp, int status = 0) {
    const auto record = make<PlayerBoss>();
    record->status = status;
    answerLate(Cmd::LOAD_BOSS_INFO, list(0, record, 1, MaxHp, hp, 0));
  }
  /// With the new total of damage. It has no report, so it counts as lost.
  static Ref<List> attacked(int damage) {
    // The fifth value is the player's total so far, not the damage of this one attack; the 10
    // behind it comes back as the last number of BossResult.
    return list(0, 500, 0, 0, damage, 10, 0, Value(), list(), 4, 0, 0);
  }
  void visit() {
    HabitMgr::instance().setHabitById(HabitType::BOSS_IGNORE_REPORT, true, false);
    pages::worldBoss.visit();
    play("wait ActivityBossView");
  }
  /// Those that are no poll of the feed.
  Sent actions() {
    // Polls go out by the clock, so their number depends on how long a test runs. Without them the
    // exact lists can be compared.
    Sent commands = sent();
    std::erase(commands, "1359");
    return commands;
  }
};

TEST_F(WorldBoss, ThePhaseFollowsTheClockAndTheHitPoints) {
  struct Case {
    int minute, hp;
    BossPhase::Kind kind;
    int until;
  };
  constexpr ClockWindow Window{20, 0, 30};
  // Minutes count from 20:00. At minute 1 a boss without hit points is still spawning, until
  // minute 2; from then on zero or less means dead until the window closes at minute 30. After
  // that the next change is the opening of the following day, 24 * 60 minutes after this one.
  constexpr Case Cases[] = {
      {-1, 5, BossPhase::WAITING, 0},       {0, 5, BossPhase::FIGHTING, 30},
      {1, 0, BossPhase::SPAWNING, 2},       {2, -3, BossPhase::DEAD, 30},
      {30, 5, BossPhase::WAITING, 24 * 60},
  };
  for (const Case& each : Cases) {
    Managers::maintimes().update(Window.after(each.minute));
    const BossPhase phase = BossRules::phase(Window, each.hp, Window.start());
    EXPECT_EQ(phase.kind, each.kind) << each.minute;
    EXPECT_EQ(phase.until, Window.after(each.until)) << each.minute;
    EXPECT_FALSE(phase.isStale);
  }
}

TEST_F(WorldBoss, TheRankingPlacesEachPlayerOnce) {
  std::vector<Ref<BossRankPlayer>> entries;
  constexpr int Own = 9;
  // Pairs of player and rank. Player 1 comes twice, players 1 and 6 both claim rank 1, the ranks
  // -1 and 99 are out of range, and the own entry has done no damage.
  for (auto [id, rank] : {std::pair{1, 1}, {1, 2}, {3, 0}, {4, -1}, {5, 99}, {6, 1}, {Own, 7}}) {
    const auto& entry = entries.emplace_back(make<BossRankPlayer>());
    entry->playerId = id;
    entry->rank = rank;
    entry->totalDamage = id == Own ? 0 : 100;
  }
  const BossRanking ranking = BossRules::ranking(entries, Own);
  // Player 6 takes the first row from player 1, whose second entry does not fill row two, so that
  // row stays null. Player 3 has rank 0 and stands third, where the list had him. The own entry
  // gets no row but is still found as own.
  EXPECT_EQ(ranking.rows, (std::vector<Ref<BossRankPlayer>>{entries[5], nullptr, entries[2]}));
  EXPECT_EQ(ranking.own, entries.back());
  EXPECT_EQ(BossRules::shareText(250, 10000), "2.500%");
  EXPECT_EQ(BossRules::shareText(250, 0), "0.000%");
}

TEST_F(WorldBoss, YesterdaysRecordIsDroppedAtTheOpening) {
  constexpr int AllFlags = 15;
  // The old record has all its flags set and the boss has hit points left, so only the passing of
  // the opening can explain that the record vanishes.
  tellState(5000, AllFlags);
  clockShows(24, 29, 57);
  visit();
  EXPECT_EQ(sent(), Sent{"1351"});
  // The visit begins three seconds before 24:30 and the script waits for the view that follows the
  // opening. Neither tap may send an attack, because there is no record to attack with; 1352 is
  // all that goes out.
  play("wait ActivityBossOpenView \n tap attackBtn \n tap autoBtn \n rest 2s");
  EXPECT_EQ(actions(), Sent{"1352"});
  EXPECT_FALSE(model()->playerBoss);
}

TEST_F(WorldBoss, AsksEveryFiveSecondsUntilItHasSpawned) {
  clockShows(24, 30);
  tellState(0);
  visit();
  // 3.5 seconds are too short for the first question and 5.5 seconds in all are enough, which
  // brackets the interval of five.
  run(3500);
  EXPECT_EQ(sent(), Sent{"1351"});
  run(2000);
  EXPECT_THAT(sent(), testing::Contains("1352"));
  tellState(MaxHp);
  run(8000);
  const Sent asked = sent();  // with what the change of day asks for
  EXPECT_EQ(std::ranges::count(asked, "1359"), 1);
  EXPECT_EQ(std::ranges::count(asked, "1352"), 0);
}

TEST_F(WorldBoss, AutomaticAttacksFollowTheRevivalWait) {
  struct Step {
    std::function<void()> happens;
    double then;
    Sent sends;
  };
  // The steps build on each other, so their order is fixed. An answered attack is followed by 30
  // silent seconds and the next attack within one more. The refusal -314 keeps the automatic going
  // after a similar wait, -301 switches it off, and a second tap on the button ends it before
  // another attack leaves.
  const Step steps[] = {
      {[&] { play("tap autoBtn"); }, 600, {"1361 true", "1355 0"}},
      {[&] { answer(Cmd::ATTACK_BOSS, attacked(100)); }, 30000, {}},
      {[] {}, 1000, {"1355 0"}},
      {[&] { answer(Cmd::ATTACK_BOSS, list(-314)); }, 29000, {"1352"}},
      {[] {}, 2000, {"1355 0"}},
      {[&] { answer(Cmd::ATTACK_BOSS, list(-301)); }, 5000, {"1361 false"}},
      {[&] { play("tap autoBtn"); }, 600, {"1361 true", "1355 0"}},
      {[&] { play("tap autoBtn"); }, 5000, {"1361 false"}},
  };
  tellState(MaxHp);
  visit();
  for (const Step& step : steps) {
    step.happens();
    run(step.then);
    EXPECT_EQ(actions(), step.sends) << "step " << &step - steps;
  }
  // Of all the answers in the steps only one brought damage, so just its 100 are missing.
  EXPECT_EQ(model()->bossHP, MaxHp - 100);
}

TEST_F(WorldBoss, ItsFightIsNotReplayedUnderAWindow) {
  tellState(MaxHp);
  visit();
  // visit() has set BOSS_IGNORE_REPORT, therefore ignoreBtn is tapped first. The damage window
  // must be open before the answer arrives, since that is the case under test.
  play("tap ignoreBtn \n tap autoBtn \n rest 600 \n tap damageBtn");
  ActivityRequests::attackBoss(AttackBossType::NORMAL);
  answer(Cmd::ATTACK_BOSS, attacked(100));
  play("wait 造成伤害100");
  EXPECT_TRUE(pages::worldBoss.shown());
}

TEST_F(WorldBoss, TheFeedPollsSpreadsItsLinesAndEndsWithTheBoss) {
  tellState(MaxHp);
  visit();
  answer(Cmd::GET_DAMAGE_LIST, list(-2));
  run(10500);
  EXPECT_EQ(sent(), (Sent{"1359", "1359"})) << "also after a refusal";

  const auto hit = make<BossDamageInfo>();
  // Four hits arrive in one answer and are passed on one after another: after 2.7 seconds two are
  // still waiting in the model. The 3001 is the boss's new hit points.
  answer(Cmd::GET_DAMAGE_LIST, list(0, 3001, 0, 0, list(hit, hit, hit, hit)));
  run(2700);
  EXPECT_EQ(model()->bossDamageInfo.size(), 2u);
  EXPECT_EQ(textAt("progressTxt"), "3001/10000");

  // This refusal means the end of the boss. In the following 20 seconds no poll may go out, and
  // the hits still waiting are thrown away.
  answer(Cmd::GET_DAMAGE_LIST, list(-311));
  run(20000);
  EXPECT_EQ(sent(), Sent{"1351"});
  EXPECT_TRUE(model()->bossDamageInfo.empty());
}

TEST_F(WorldBoss, EachActionTellsTheFirstReasonAgainstIt) {
  struct Case {
    bool (*check)();
    std::function<void(PlayerBoss&)> state;
    int text;
  };
  const double soon = Managers::maintimes().time() + 1;
  const int cap = ActivityUtil::boss()->inspireMaxAttack;
  // The case that takes away the silver has to stay last. tellState() renews the boss and the
  // record but not the player's silver, so a silver inspire after it would fail its first check.
  const Case cases[] = {
      {&BossRules::checkPaidAttack, [](auto&) { model()->bossHP = -1; }, 2014},
      {&BossRules::checkGoldInspire, [](auto&) { model()->playerBoss = nullptr; }, 2015},
      {[] { return BossRules::checkAttack(true); }, [=](auto& own) { own.revivalTime = soon; },
       2016},
      {&BossRules::checkGoldInspire, [=](auto& own) { own.addAttack = cap; }, 2018},
      {&BossRules::checkSilverInspire, [=](auto& own) { own.addAttack = cap; }, 2018},
      {&BossRules::checkSilverInspire, [=](auto& own) { own.silverInspireTime = soon; }, 2019},
      {&BossRules::checkSilverInspire,
       [](auto&) { UserModel::getIns()->updateAttributeKeyByValue(Keys::SILVER, 0); }, 2020},
  };
  support::Toasts toasts;
  for (const Case& each : cases) {
    tellState(MaxHp);
    // The check must pass on the fresh state first; this shows that the refusal below comes from
    // the one change of the case, and that passing leaves no toast.
    EXPECT_TRUE(each.check()) << each.text;
    each.state(*model()->playerBoss);
    EXPECT_FALSE(each.check()) << each.text;
    EXPECT_EQ(toasts.take(), std::vector{textOf(each.text)});
  }
}

TEST_F(WorldBoss, AFailedInspireRaisesThePriceAndAutomaticAttackStaysPaid) {
  tellState(MaxHp);
  const int first = BossRules::goldInspirePrice(*model()->playerBoss);
  ActivityRequests::inspire(true);
  // The second value, 0, tells that the inspire failed. The price still goes up, but by one step
  // only, although the answer arrives twice.
  answer(Cmd::INSPIRE_GOLD, list(0, 0, 480));
  answerLate(Cmd::INSPIRE_GOLD, list(0, 0, 480));  // the same once more
  EXPECT_EQ(BossRules::goldInspirePrice(*model()->playerBoss),
            first + ActivityUtil::boss()->inspireCostGoldAdd);

  // Once paid for, the automatic attack costs nothing more, also after it has been switched off
  // again.
  for (bool wanted : {true, false}) {
    ActivityRequests::setAutoAttack(wanted);
    answer(Cmd::UPDATE_AUTO_ATTACK, list(0, 460));
    EXPECT_EQ(model()->autoAttack(), wanted);
    EXPECT_EQ(BossRules::autoAttackPrice(), 0);
  }
}

TEST_F(WorldBoss, AnUntoldResultShowsOnceOnEitherPanel) {
  support::Toasts toasts;
  tellState(0);
  model()->playerBossResult = BossResult{100, 20, 10};
  model()->needShowTip = true;
  visit();
  EXPECT_EQ(toasts.take(), std::vector{textOf(2023, 100, 20, 10)});
  // The first showing was on the panel without a boss. Now the boss lives, the other panel opens
  // and the page is visited anew, and the result must not be told a second time.
  tellState(MaxHp);
  play("wait ActivityBossOpenView \n open mainScene");
  visit();
  EXPECT_THAT(toasts.take(), testing::IsEmpty());
}

TEST_F(WorldBoss, AnOvertakenAttackDoesNotUndoTheLaterOne) {
  tellState(MaxHp);
  // Totals only grow, so an answer with 100 after one with 250 is the older of the two and must
  // not lower the total or heal the boss.
  for (int total : {250, 100}) {
    ActivityRequests::attackBoss(AttackBossType::ATTACK);
    answer(Cmd::ATTACK_BOSS, attacked(total));
  }
  EXPECT_EQ(model()->playerBoss->totalDamage, 250);
  EXPECT_EQ(model()->bossHP, MaxHp - 250);
  EXPECT_EQ(sent(), (Sent{"1355 1", "1355 1", "1352"}));
}

TEST_F(WorldBoss, APaidAttackSetsNoWaitAndCountsOnce) {
  tellState(MaxHp);
  ActivityRequests::attackBoss(AttackBossType::ATTACK);
  answer(Cmd::ATTACK_BOSS, attacked(100));
  EXPECT_EQ(model()->playerBossResult, (BossResult{100, 0, 10}));
  EXPECT_FALSE(model()->playerBoss->revivalTime > 0);

  // The same total once more adds nothing to the result, sets no wait and asks for nothing
  // further.
  answerLate(Cmd::ATTACK_BOSS, attacked(100));
  EXPECT_EQ(model()->playerBossResult, (BossResult{100, 0, 10}));
  EXPECT_FALSE(model()->playerBoss->revivalTime > 0);
  EXPECT_EQ(sent(), (Sent{"1355 1", "1352"}));
}

class BossMusic : public support::GameTest {
 protected:
  /// What plays for ever. Its length tells one music from another, also when it was loaded anew.
  static double music() {
    for (const Ref<SoundChannel>& channel : device<SoundOutput>()->playing()) {
      // The length separates music from the short sounds that may play at the same time.
      if (channel->sound()->length() > 10000) return channel->sound()->length();
    }
    return 0;
  }
};

TEST_F(BossMusic, LastsThroughHisFights) {
  const double home = music();
  play("clock 00:31 \n open worldBoss \n wait ActivityBossOpenView \n rest 1s");
  const double boss = music();
  EXPECT_NE(boss, home);
  // The fight needs more time than a script normally waits, hence the patience. The music is
  // compared during the fight, after its result and back at home.
  play("patience 3m \n tap attackBtn \n wait FightRole \n rest 1s");
  EXPECT_EQ(music(), boss);
  play("wait 造成伤害 \n rest 1s");
  EXPECT_EQ(music(), boss);
  play("open mainScene \n rest 1s");
  EXPECT_EQ(music(), home);
}

}  // namespace
}  // namespace features::challenges
