#include "game/state/alliance/AllianceUtil.h"
#include "home/buttons/RedDots.h"
#include "support/GameTest.h"

namespace home {
namespace {

/// What a day has used up is there again on the next, also where it has been in view since before.
struct OpenOverMidnight : support::GameTest {
  void passMidnight() { play("clock 23:59:50 \n rest 45s"); }
};

TEST_F(OpenOverMidnight, LimitsAndPricesBecomeTheNewDays) {
  const struct {
    std::string page, before, after;
  } pages[] = {
      {"open shop \n tap itemBtn \n tap 仙露/buyBtn \n tap add10Btn \n tap minusBtn \n tap okBtn "
       "\n "
       "leave \n tap 仙露/buyBtn",
       "wait ShopBuyWin/goldTF/90",
       "wait countTF/1 \n wait ShopBuyWin/goldTF/20 \n tap add10Btn \n wait countTF/8 \n tap okBtn "
       "\n leave"},
      {"open shop \n tap itemBtn \n tap quickBuyBtn \n tap 仙露/addBtn",
       "wait QuickBuyWin/goldTF/0", "tap 仙露/addBtn \n wait QuickBuyWin/goldTF/20 \n leave"},
      {"open escort \n tap transportBtn \n tap EscortWin/refreshBtn", "wait EscortWin/costTF/5",
       "wait EscortWin/costTF/0 \n tap EscortWin/closeBtn"},
      {"server alliance-levels 10 \n server alliance-fill 100 \n open alliance \n rest 1s \n tap "
       "comBtn \n tap welfareBtn \n tap seekBtn \n rest 1s \n tap AllianceViceWelfareComp:1/addBtn",
       "wait 今日可发放：0次", "wait 今日可发放：1次 \n wait AllianceViceWelfareComp:1/countTF/1"},
  };
  for (const auto& [page, before, after] : pages) {
    play(page + "\n" + before);
    passMidnight();
    play(after);
  }
}

TEST_F(OpenOverMidnight, DealtCardsLieStillAndStayChosen) {
  play(
      "open estateCards \n server next-deal 1_1_2_2_2|5_2_5_1_4 \n tap drawBtn \n wait changeBtn "
      "\n "
      "tap card2 \n wait card2/chosen \n clock 23:59:50");
  for (int second = 0; second < 45; ++second) play("rest 1s \n gone sticks");
  play("wait card2/chosen \n tap changeBtn \n wait costTF/10 \n gone card2/chosen");
}

TEST_F(OpenOverMidnight, TheSecretStoreTakesGoldAgain) {
  constexpr int Token = 2004;
  player().pay({server::item(Token, player().count(ItemType::ITEM, Token))});
  // Late enough that the store does not renew itself by midnight
  play("login veteran \n clock 23:30 \n open hall \n tap 神秘商店 \n rest 1s");
  while (!shows("QuickGuideWin")) play("tap MysteryShopView/refresh \n rest 500");
  play("leave");
  passMidnight();
  const int gold = player().value(server::Keys::GOLDEN);
  play("tap MysteryShopView/refresh \n rest 500 \n agree");
  EXPECT_LT(player().value(server::Keys::GOLDEN), gold);
}

TEST_F(OpenOverMidnight, TheAllianceCallsAgain) {
  const Ref<AllianceModel> used = AllianceModel::instance();
  used->taskTimes = AllianceConstant::DAILY_TASK_COUNT;
  used->deityBeast()->strollTimes = AllianceUtil::getAllianceBossCfg()->stroll;
  used->deityBeast()->isFeed = true;
  EXPECT_FALSE(RedDots::alliance());
  passMidnight();
  EXPECT_TRUE(RedDots::alliance());
}

}  // namespace
}  // namespace home
