/*
 * Checks the rules of the alliance buildings on two levels. The first tests call the reward and
 * purchase calculations directly, with hand-made configs and a prepared AllianceModel. The others
 * play scripts of taps and waits against a running game, and set or read the server's state
 * between scripts. The steps of a script depend on each other, since a wait has to see its text
 * before the next tap makes sense.
 */
#include "features/alliance/buildings/BuildingRules.h"
#include "game/state/player/UserModel.h"
#include "server/Alliances.h"
#include "support/GameTest.h"

namespace {

using namespace features::alliance;
using namespace game;

using AllianceOffers = support::TablesTest;

TEST_F(AllianceOffers, ATaskPaysTheHallsBonusCutAndTheTopicsMultiple) {
  // The shown fund includes the hall's bonus with the fraction cut, and the total doubles it when
  // the topic equals the task's type 1. At level 3 the bonus is 15 percent: 33 gives 37.95, so 37.
  // The 100 at that level must give 115, although 100 * 1.15 in doubles lies just below it and
  // would be cut to 114.
  struct Case {
    int fund, hallLevel, topic, shown, total;
  };
  // A level without a config row gives no bonus instead of failing: 33 stays 33.
  constexpr int NoSuchLevel = 99;
  for (const Case& each : {Case{100, 4, 1, 120, 240}, Case{33, 3, 2, 37, 37},
                           Case{100, 3, 2, 115, 115}, Case{33, NoSuchLevel, 1, 33, 66}}) {
    AllianceTaskConfig task;
    task.type = 1;
    task.fund = each.fund;
    const TaskReward reward = taskReward(task, each.hallLevel, each.topic);
    EXPECT_EQ(reward.fund, each.shown);
    EXPECT_EQ(reward.total(), each.total);
  }
}

TEST_F(AllianceOffers, PurchasesGoByTitleAndNeverBelowNone) {
  const Ref<AllianceModel> model = AllianceModel::instance();
  AllianceShopConfig article;
  article.id = 7;
  article.leaderBuys = 9;
  article.viceBuys = 6;
  article.normalBuys = 3;
  article.totalAmount = 10;
  // The first map counts what all members bought, the second what the player bought: 10 - 8 leaves
  // 2 in stock, and 5 count against the player's own limit.
  model->updateShopList({{7, 8}}, {{7, 5}});
  EXPECT_EQ(stockLeft(article), 2);
  // While the player's title is unknown, nothing can be bought.
  EXPECT_EQ(purchasesLeft(article), 0);
  // With 5 bought, the limits 9, 6 and 3 leave 4, 1 and -2, which is raised to 0. The leader's 4
  // exceeds the stock of 2, so stock is a separate check.
  for (const auto [title, left] : {std::pair{1, 4}, {2, 1}, {3, 0}}) {
    auto self = make<AllianceMemberVO>();
    self->playerId = UserModel::getIns()->playerId;
    self->allianceTitle = title;
    model->updateMember({self});
    EXPECT_EQ(purchasesLeft(article), left) << title;
  }
}

struct AllianceBuildings : support::GameTest {
  server::Alliance& alliance() { return server::allianceOf(player()); }
};

TEST_F(AllianceBuildings, AFundEqualToThePriceOffersTheUpgradeAndRefusesIt) {
  // At exactly the price the button still works but the server declines, so the level below must
  // remain 3.
  alliance().fund = 12000;
  play("open alliance \n tap LV3/upBtn \n tap 确定 \n wait 仙盟资金不足");
  EXPECT_EQ(alliance().levels[BuildingType::ALLIANCE_SHOP], 3);
}

TEST_F(AllianceBuildings, AnUpgradeRestocksTheTabThatWasHiddenMeanwhile) {
  // The snap tab is in front during the upgrade, so the other tab has to show level 4 when it
  // returns. A second upgrade is barred because no building may rise above the main hall.
  play(R"(open alliance
          tap LV3/buildBtn
          tap shopBtn
          wait 商店3级
          tap snapBtn
          tap upBtn
          wait 还可以提升1级
          tap upgradeBtn
          wait 不能高于主城等级
          disabled upgradeBtn
          tap closeBtn
          tap shopBtn
          wait 商店4级)");
}

TEST_F(AllianceBuildings, WhoJumpsStraightIntoTheShopCanBuy) {
  ASSERT_FALSE(AllianceModel::instance()->mySelf());
  // The member list, and with it the title that sets the purchase limit, arrives three seconds
  // late. The shop must cope with opening before it.
  play(R"(fault LIST_ALLIANCE_MEMBER_INFO late 3s
          open allianceShop
          tap AllianceSnapRender:1/swopBtn
          leave
          wait 剩余购买次数：1)");
}

TEST_F(AllianceBuildings, ALeaderWhoJumpsStraightIntoTheAltarHasAllButtons) {
  ASSERT_FALSE(AllianceModel::instance()->mySelf());
  // Nobody has loaded the members yet, so the altar itself must learn the player's title before it
  // can show the leader's buttons.
  play(R"(open allianceAltar
          wait AllianceTitleComp/upBtn
          wait comBtn
          tap studyBtn
          wait AltarStudyRender)");
}

TEST_F(AllianceBuildings, TheRankingsCountdownGoesOnIntoTheNextDay) {
  // The waits match the beginning of a time: the last ten seconds before midnight, then the first
  // ten of the new day. The longer patience covers the minute between.
  play(R"(open alliance
          tap AllianceBuildingComp:1/buildBtn
          clock 23:59
          patience 2m
          wait "距离结算：00:00:0"
          wait "距离结算：23:59:5")");
}

TEST_F(AllianceBuildings, SharesStayWithinThePotAndAreGrantedAsShown) {
  play(R"(server alliance-levels 10
          server alliance-fill 10
          open alliance
          tap comBtn
          tap welfareBtn
          tap AllianceViceWelfareComp:2/addBtn)");
  EXPECT_EQ(textAt("leaderGoldTF"), "10");  // there is no second vice leader
  // Holding the button repeats it, and it has to stop once the pot of 10 is used up.
  play("hold AllianceViceWelfareComp:1/addBtn 3s");
  EXPECT_EQ(textAt("leaderGoldTF"), "0");
  // One tap returns a single piece to the leader. The rest shows that it does not go on repeating
  // after the release.
  play("tap AllianceViceWelfareComp:1/minusBtn \n rest 1s");
  const std::string own = textAt("leaderGoldTF");
  EXPECT_EQ(own, "1");
  // Read before granting, so that the gain can be compared with the leader's share of 1 on screen.
  const int before = player().value(PlayerAttributeKeys::GOLDEN);
  play("tap 发放 \n wait 福利已发放");
  EXPECT_EQ(player().value(PlayerAttributeKeys::GOLDEN), before + 1);
  EXPECT_EQ(textAt("AllianceViceWelfareComp:1/countTF"), "0");
}

}  // namespace
