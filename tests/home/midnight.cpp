/*
 * Lets midnight pass over a running game and checks that what the day had used up is there again.
 * The scenarios bring a page or a model into its spent state, move the clock to shortly before
 * midnight and let it run on. Then they look at the page, the server's player or the shared
 * models. The steps are scripts for play(), one command a line.
 */
#include "game/state/activities/ActivityModel.h"
#include "game/state/activities/ActivityUtil.h"
#include "game/state/alliance/AllianceUtil.h"
#include "home/buttons/RedDots.h"
#include "support/GameTest.h"

namespace home {
namespace {

/// What a day has used up is there again on the next, also where it has been in view since before.
struct OpenOverMidnight : support::GameTest {
  // Ten seconds to midnight and 45 of rest end at 00:00:35, which leaves the new day 35 seconds to
  // arrive.
  void passMidnight() { play("clock 23:59:50 \n rest 45s"); }
};

TEST_F(OpenOverMidnight, LimitsAndPricesBecomeTheNewDays) {
  const struct {
    // The page script leaves its window open, before confirms the spent state, and after reads the
    // same window once midnight has passed. In the shop, adding ten to 1 stops at 8.
    std::string page, before, after;
  } pages[] = {
      {R"(open shop
          tap itemBtn
          tap 仙露/buyBtn
          tap add10Btn
          tap minusBtn
          tap okBtn
          leave
          tap 仙露/buyBtn)",
       "wait ShopBuyWin/goldTF/90", R"(wait countTF/1
                                       wait ShopBuyWin/goldTF/20
                                       tap add10Btn
                                       wait countTF/8
                                       tap okBtn
                                       leave)"},
      {R"(open shop
          tap itemBtn
          tap quickBuyBtn
          tap 仙露/addBtn)",
       "wait QuickBuyWin/goldTF/0", R"(tap 仙露/addBtn
                                       wait QuickBuyWin/goldTF/20
                                       leave)"},
      {R"(open escort
          tap transportBtn
          tap EscortWin/refreshBtn)",
       "wait EscortWin/costTF/5", R"(wait EscortWin/costTF/0
                                     tap EscortWin/closeBtn)"},
      {R"(server alliance-levels 10
          server alliance-fill 100
          open alliance
          rest 1s
          tap comBtn
          tap welfareBtn
          tap seekBtn
          rest 1s
          tap AllianceViceWelfareComp:1/addBtn)",
       "wait 今日可发放：0次", R"(wait 今日可发放：1次
                                  wait AllianceViceWelfareComp:1/countTF/1)"},
  };
  for (const auto& [page, before, after] : pages) {
    // The rounds share one game, so the first three scripts end by closing their windows for the
    // next.
    play(page + "\n" + before);
    passMidnight();
    play(after);
  }
}

TEST_F(OpenOverMidnight, DealtCardsLieStillAndStayChosen) {
  play(R"(open estateCards
          server next-deal 1_1_2_2_2|5_2_5_1_4
          tap drawBtn
          wait changeBtn
          tap card2
          wait card2/chosen
          clock 23:59:50)");
  // Looking once a second catches a new deal that a single rest of 45s could miss, as its sticks
  // might be gone by the end.
  for (int second = 0; second < 45; ++second) play("rest 1s \n gone sticks");
  play("wait card2/chosen \n tap changeBtn \n wait costTF/10 \n gone card2/chosen");
}

TEST_F(OpenOverMidnight, TheSecretStoreTakesGoldAgain) {
  constexpr int Token = 2004;
  // Without tokens the refresh has to be paid in gold, which the last line measures.
  player().pay({server::item(Token, player().count(ItemType::ITEM, Token))});
  // Late enough that the store does not renew itself by midnight
  play("login veteran \n clock 23:30 \n open hall \n tap 神秘商店 \n rest 1s");
  while (!shows("QuickGuideWin")) play("tap MysteryShopView/refresh \n rest 500");
  play("leave");
  passMidnight();
  // Read after midnight, so that gold spent by the earlier refreshes does not count.
  const int gold = player().value(server::Keys::GOLDEN);
  play("tap MysteryShopView/refresh \n rest 500 \n agree");
  EXPECT_LT(player().value(server::Keys::GOLDEN), gold);
}

TEST_F(OpenOverMidnight, DailyChallengesAreOpenAtOnceAndByTheNewDaysList) {
  const auto use = [] {
    auto record = make<DailyActivityInfo>();
    record->activityId = ActivityType::ACTIVITY_SLIVER;
    record->amount = 2;
    ActivityModel::ins()->updateDailyInfo({record});
    EXPECT_EQ(ActivityUtil::challengesLeft(record->activityId), 0);
  };
  use();
  play("open resourceTrials \n gone silver/tipMC \n clock 23:59:59 \n rest 2s");
  play("wait silver/tipMC/2");
  use();  // as by an answer of the old day
  // The late answer has put the count back to 0, and within this time it has to return to 2.
  play("rest 45s");
  EXPECT_EQ(ActivityUtil::challengesLeft(ActivityType::ACTIVITY_SLIVER), 2);
}

TEST_F(OpenOverMidnight, TheAllianceCallsAgain) {
  const Ref<AllianceModel> used = AllianceModel::instance();
  used->taskTimes = AllianceConstant::DAILY_TASK_COUNT;
  used->deityBeast()->strollTimes = AllianceUtil::getAllianceBossCfg()->stroll;
  used->deityBeast()->isFeed = true;
  // Proves that nothing else lights the dot, so that its return after midnight comes from the
  // renewed day.
  EXPECT_FALSE(RedDots::alliance());
  passMidnight();
  EXPECT_TRUE(RedDots::alliance());
}

}  // namespace
}  // namespace home
