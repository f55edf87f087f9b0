/*
 * Feeds hand-made answers into the activity requests and checks what the models keep. A test sends
 * a request, then answer() replies with the data that went with it, while answerLate() replies
 * without, as a second or belated answer would come. In both cases the new balances must be
 * stored, but callbacks, counts and follow-up commands belong to the first reply only.
 */
#include "ChallengesTest.h"
#include "features/challenges/daily/AcitivityFightMgr.h"
#include "features/challenges/daily/ActivityDailyFightInfoView.h"
#include "server/fights/Fight.h"

namespace features::challenges {
namespace {

class ActivityAnswers : public ChallengesTest {
 protected:
  // The value is the new balance, not a gain: a reward built with 7 leaves the attribute at 7.
  static Ref<RewardsVO> totalOf(int key, int value) {
    const auto rewards = make<RewardsVO>();
    rewards->attrs = {server::attributeOf(key, value)};
    return rewards;
  }
  // The fight is really computed by the server code, with the outcome forced by win. The tables
  // are held in a variable until it is done.
  Ref<FightReport> reportOf(bool win) {
    const auto tables = gameServer().useTables();
    return server::fightOut(server::troopOf(player()), server::troopOfMonsters({10001}, 1),
                            {.win = win});
  }
  // Brings the activity in through the normal answer. The model keeps this very object, so the
  // tests can read later changes from the returned reference.
  Ref<ActivityDetail> listActivity(int id, int type) {
    const auto detail = make<ActivityDetail>();
    detail->activityId = id;
    detail->type = type;
    answerLate(Cmd::LOAD_CUSTOM_ACTIVITY2, list(0, list(detail)));
    return detail;
  }
};

TEST_F(ActivityAnswers, AGiftIsNotedOnce) {
  int claimed = 0;
  model()->playerActivity->kaifuReward.clear();
  ActivityRequests::claimKaiFuGift(3, [&] { ++claimed; });
  // A refused claim notes nothing and does not call back; the accepted one after it does both. The
  // late third answer only sets the silver, so the count stays at 1.
  answer(Cmd::KAIFU_REWARD, list(-2));
  answer(Cmd::KAIFU_REWARD, list(0, make<RewardsVO>()));
  EXPECT_EQ(model()->playerActivity->kaifuReward, std::vector{3});
  answerLate(Cmd::KAIFU_REWARD, list(0, totalOf(Keys::SILVER, 7)));
  EXPECT_EQ(claimed, 1);
  EXPECT_EQ(attribute(Keys::SILVER), 7);
}

TEST_F(ActivityAnswers, ClaimsAndRanksAreWrittenIntoTheActivity) {
  const auto wheel = listActivity(5, ActivityType::ROULETTE_RANK);
  for (auto [id, tier] : {std::pair{5, 1}, {6, 2}, {5, 10}}) {
    ActivityRequests::claimTier(id, tier);
    answer(Cmd::RECEIVE_CUSTOM_ACTIVITY_REWARD, list(0, make<RewardsVO>()));
  }
  // Tier 2 was claimed for activity 6 and must not appear here. Tiers are appended in the order of
  // their claims.
  EXPECT_EQ(wheel->received, "_1_10");
  // The rank is the second field: it is added if absent and replaced if present, and the fields
  // behind it stay.
  for (auto [before, after] : {std::pair{"0", "0_4"}, {"0_9_2_1", "0_4_2_1"}}) {
    wheel->values = before;
    answer(Cmd::LIST_ACTIVITY_RANK, list(0, list(), 5, 4));
    EXPECT_EQ(wheel->values, after);
  }
}

TEST_F(ActivityAnswers, AWheelShowsWhatIsStoredAlready) {
  const auto drew = [](int key) {
    // The key doubles as the gold balance, which gives each answer its own figure and shows which
    // one was stored last.
    return list(0, server::attributeOf(Keys::GOLDEN, key), totalOf(key, 7), list(3));
  };
  std::vector<int> slots;
  const auto spin = [&] {
    ActivityRequests::drawLottery(5, [&](const std::vector<int>& drawn) { slots = drawn; });
  };
  spin();
  answer(Cmd::ACTIIVTY_LOTTERY, drew(Keys::SILVER));
  EXPECT_EQ(slots, std::vector{3});
  EXPECT_EQ(attribute(Keys::SILVER), 7);
  answerLate(Cmd::ACTIIVTY_LOTTERY, drew(Keys::PRESTIGE));
  EXPECT_EQ(attribute(Keys::PRESTIGE), 7);
  EXPECT_EQ(attribute(Keys::GOLDEN), Keys::PRESTIGE);

  spin();
  answer(Cmd::ACTIIVTY_LOTTERY, list(-2));
  // The slots still held 3 from the first spin, so an empty list proves that the refusal was
  // reported to the caller as well.
  EXPECT_TRUE(slots.empty());
}

TEST_F(ActivityAnswers, ALateEntryStartsNothingAndARefusedWaveFreesTheSequence) {
  // Nobody asked to enter, so only the gold may be stored and no wave may be sent.
  answerLate(Cmd::ENTER_DAILY_ACTIVITY, list(0, 480));
  EXPECT_EQ(attribute(Keys::GOLDEN), 480);
  EXPECT_EQ(sent(), Sent{});
  ActivityRequests::enterChallenge(ActivityType::ACTIVITY_HORSE, 1, true);
  answer(Cmd::ENTER_DAILY_ACTIVITY, list(0, 460));
  // The entry itself and the first wave, which its answer sets off.
  EXPECT_EQ(sent(), (Sent{"1315 4", "1316 1"}));
  answer(Cmd::CHALLENGE_DAILY_ACTIVITY, list(-2));
  EXPECT_FALSE(AcitivityFightMgr::instance().isFighting());
}

TEST_F(ActivityAnswers, AWaveCountsWhenItIsWonOrPaysByDamage) {
  struct Case {
    int id, mode;
    bool win;
    int amount, bestMode;
  };
  constexpr int Silver = ActivityType::ACTIVITY_SLIVER, Horse = ActivityType::ACTIVITY_HORSE;
  // The rows build on each other and must keep their order. Silver counts even when lost. For
  // Horse a win in mode 2 counts, a defeat in mode 3 changes nothing, and a win in mode 1 raises
  // the amount to 2 but keeps the best mode at 2.
  constexpr Case Cases[] = {{Silver, 1, false, 1, 0},
                            {Horse, 2, true, 1, 2},
                            {Horse, 3, false, 1, 2},
                            {Horse, 1, true, 2, 2}};
  for (const Case& each : Cases) {
    ActivityRequests::fightWave({each.id, each.mode}, 1);
    answer(Cmd::CHALLENGE_DAILY_ACTIVITY, list(0, reportOf(each.win), make<RewardsVO>(), list()));
    const auto info = model()->getDailyActilityById(each.id);
    ASSERT_TRUE(info);
    EXPECT_EQ(std::pair(info->amount, info->mode), std::pair(each.amount, each.bestMode));
  }
}

TEST_F(ActivityAnswers, HealingTakesNothingFromTheDamageThatIsPaid) {
  const auto overlay =
      Managers::windows().open<ActivityDailyFightInfoView>(ActivityType::ACTIVITY_SLIVER, 0);
  // Only losses are added up: 600 + 600 = 1200, where a plain sum would give 950.
  for (const int change : {-600, 250, -600}) overlay->newDamage(change);
  run();
  EXPECT_EQ(textAt("damageTxt"), "累计伤害：1200");
}

TEST_F(ActivityAnswers, AWavesDamageCountsOnceHoweverOftenItComes) {
  const Ref<FightReport> report = reportOf(true);
  report->attackTotalDamage = 1000;
  const Ref<List> wave = list(0, report, make<RewardsVO>(), list());
  ActivityRequests::enterChallenge(ActivityType::ACTIVITY_SLIVER, 1, false);
  answer(Cmd::ENTER_DAILY_ACTIVITY, list(0, 460));
  ActivityRequests::fightWave({ActivityType::ACTIVITY_SLIVER, 1}, 1);
  answer(Cmd::CHALLENGE_DAILY_ACTIVITY, wave);
  // The same wave again, without the request's data. Adding its damage a second time would give
  // 2000.
  answerLate(Cmd::CHALLENGE_DAILY_ACTIVITY, wave);
  EXPECT_EQ(model()->dailyTotalDamage, 1000);
}

TEST_F(ActivityAnswers, AWonDemonFightCountsOnceHoweverOftenItIsReplayed) {
  ActivityRequests::challengeWhiteDemon(1);
  // Sets the state the fight starts from, so the numbers at the end can be traced to this one win.
  model()->updateWhiteDemon(0, 1);
  answer(Cmd::CHALLENGE_WHITE_DEMON, list(0, reportOf(true), make<RewardsVO>()));
  // Waiting for the victory window to go before it comes again makes sure that the second one is
  // from the replay. The progress must still have moved by a single step.
  play(
      "patience 2m \n wait 识破了第二次变化 \n tap replayBtn \n gone EscortBattleWin \n wait "
      "EscortBattleWin");
  EXPECT_EQ(model()->whiteDemonProcess(), 2);
  EXPECT_EQ(model()->isAttackWhiteDemon(), 1);
}

}  // namespace
}  // namespace features::challenges
