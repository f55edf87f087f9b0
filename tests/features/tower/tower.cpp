/*
 * Plays the tower from its entrance through fights, bonuses and rewards to the end of a run, and
 * checks the rules behind it. Most of the play goes through the views, with server commands that
 * set the layer or force a defeat; resumeAt() puts the player into the middle of a run.
 * EveryBonusMakesTheTroopStronger asks the server's handlers directly, and the last tests call the
 * layer, level and offer rules without a view.
 */
#include "features/tower/TowerOffers.h"
#include "game/state/Pages.h"
#include "game/state/player/UserModel.h"
#include "game/state/tower/TowerUtil.h"
#include "net/commands/TowerCmd.h"
#include "records/FightReport.h"
#include "support/GameTest.h"

namespace features::tower {
namespace {

struct Tower : support::GameTest {
  static PlayerTower& record() { return *TowerModel::instance()->playerTower(); }
  // The layer given is the last one cleared, so the next victory clears layer + 1. The new login
  // lets the client read the changed record, and fight3 shows that the fights can be tapped.
  void resumeAt(int layer) {
    play("server tower-layer " + std::to_string(layer) + "\n login veteran");
    TowerUtil::openTowerView();
    play("wait fight3");
  }
};

// In these cases layers divisible by 5 pay score and those divisible by 3 sell a bonus: 3 and 5 do
// one each, 7 neither and 15 both.
struct Road {
  int layer;
  bool paysScore, sellsBonus;
};
struct TowerRoad : Tower, testing::WithParamInterface<Road> {};

TEST_P(TowerRoad, LeadsFromAVictoryToTheNextLayer) {
  const Road road = GetParam();
  resumeAt(road.layer - 1);
  play("tap fight2 \n tap skipBtn \n tap ok");
  // The score is four for each layer, 20 at layer 5 and 60 at layer 15. Where both stops are due
  // the reward comes first, so the order of these two steps matters.
  if (road.paysScore)
    play("wait TowerRewardView/" + std::to_string(road.layer * 4) + "\n tap reward");
  if (road.sellsBonus) play("tap TowerAttributeComp:1/Button");
  play("wait TowerFightView/fight1");
  EXPECT_EQ(record().layer, road.layer);
  // The victory brings 6 stars. A bonus takes 3 of them from the stars to spend, 6 - 3 = 3, but
  // leaves the total as it was.
  EXPECT_EQ(record().totalStars, 6);
  EXPECT_EQ(record().stars, road.sellsBonus ? 3 : 6);
}

INSTANTIATE_TEST_SUITE_P(Layers, TowerRoad,
                         testing::Values(Road{3, false, true}, Road{5, true, false},
                                         Road{7, false, false}, Road{15, true, true}));

TEST_F(Tower, BonusesThatCannotBePaidArePassedBy) {
  // The run resumes without stars to pay with, so the bonus page must show its notice and lead on
  // to the fights.
  resumeAt(3);
  pages::towerBonus.visit();
  play("wait 剩余星数不足 \n tap 确定 \n wait TowerFightView");
}

TEST_F(Tower, TheStartingBonusIsAskedForOnceAndHoldsNobody) {
  // After the first choice the second entry goes straight to the fights. The new login makes the
  // client ask again, but the choice of atk ends in a notice, and the player still reaches the
  // fights with the blood bonus of 12% and no attack bonus.
  play(R"(open tower
          tap fight
          tap blood
          wait fight1
          tap back
          tap fight
          wait fight1
          # A login does not tell that it is spent
          login veteran
          open tower
          tap fight
          tap atk
          tap 确定
          wait fight1
          tap back
          tap fight
          wait fight1)");
  EXPECT_EQ(textAt("bloodPer"), "12%");
  EXPECT_EQ(textAt("attackPer"), "0%");
}

TEST_F(Tower, ARunIsUsedUpWhenItBegins) {
  // The player leaves at the choice of the starting bonus without a fight, and the hub must
  // already count the run as used.
  play("open tower \n tap fight \n wait TowerAttributeView \n open trials");
  play("wait item_3/countTxt/2");
}

TEST_F(Tower, ItsButtonIsPaleOnceTheLastRunHasEnded) {
  play("open tower");
  // The button is checked again in the middle of a run. In the last one no runs are left, yet it
  // must stay lit so that the player can go back in; it turns pale after the defeat and is lit
  // again the next day.
  for (int runs = constant(ConstantType::TOWER_CHALLENGE_TIMES); runs > 0; --runs) {
    play(R"(lit fight
            tap fight
            tap blood
            wait fight1
            tap back
            lit fight
            tap fight
            server tower-lose
            tap fight1
            tap skipBtn
            tap ok
            tap reFight
            wait TowerMainView)");
  }
  play("wait 今日剩余：0次 \n pale fight \n clock +1d \n lit fight");
}

TEST_F(Tower, ANewRunShowsItsOwnTeams) {
  const auto teams = [] {
    std::vector<std::vector<int>> heroes;
    for (const auto& team : TowerModel::instance()->towerTargetArr)
      heroes.push_back(team->heroBaseIds);
    return heroes;
  };
  play("open tower \n tap fight \n tap blood \n wait fight3");
  const auto first = teams();
  // One victory moves the run on to the teams of the next layer before it is lost. The new run
  // must show those of the first layer again, not the ones left over.
  play("tap fight1 \n tap skipBtn \n tap ok \n wait TowerFightView \n server tower-lose");
  play("tap fight1 \n tap skipBtn \n tap ok \n tap reFight \n wait TowerMainView");
  play("tap fight \n tap blood \n wait fight3");
  EXPECT_EQ(teams(), first);
}

TEST_F(Tower, EveryBonusMakesTheTroopStronger) {
  const server::OwnTables tables = gameServer().useTables();
  // Calls the server's handler for a command with the player's own data, past the client and its
  // views.
  const auto ask = [&](int cmd, const Ref<List>& data) {
    server::Request request{data, player(), gameServer().players};
    return gameServer().answers.at(cmd)(request);
  };
  for (int bonus : {1, 2, 3}) {
    // The run is reset for each bonus, so that the choice is open again and the earlier bonus does
    // not count towards the next result.
    ask(TowerCmd::RESET_CHANENGE, list());
    ask(TowerCmd::ENTER_TOWER, list(2));
    ask(TowerCmd::SELECT_TEMP_ATTRIBUTE, list(bonus));
    const auto report = ask(TowerCmd::CHALLENGE_TOWER, list(1))->at(4).as<FightReport>();
    EXPECT_GT(report->attackFightingCapacity,
              player().value(PlayerAttributeKeys::FIGHTING_CAPACITY))
        << bonus;
  }
}

TEST_F(Tower, FollowsTheRunWhenAFightWasSentTwice) {
  resumeAt(6);
  // The server takes the first fight but its answer is held back, so sending again fights the next
  // layer: 6 + 2 = 8, with 6 stars for each victory, 12 in all. The client has to follow the
  // server's record instead of adding one.
  play("fault CHALLENGE_TOWER never \n tap fight2 \n rest 11s \n mend \n tap 重发 \n tap skipBtn");
  play("tap ok \n wait TowerFightView/starNum/12");
  EXPECT_EQ(record().layer, 8);
}

TEST_F(Tower, WhoOutgrowsItInMidRunIsLedToTheHub) {
  resumeAt(1);
  play("server tower-lose \n tap fight1 \n tap skipBtn \n wait TowerLoseWin");
  // The level rises after the run has begun, so the way back from the defeat can no longer lead
  // into the tower and must end at the hub.
  UserModel::getIns()->updateAttributeKeyByValue(PlayerAttributeKeys::PLAYER_LEVEL,
                                                 constant(ConstantType::TOWER_MAX_LV));
  play("tap ok \n wait 后续难度尚未开放 \n wait trials");
}

TEST_F(Tower, ALateExchangeStillBringsGoodsAndCounts) {
  // The answer comes after 40 seconds and the test rests for 45, so goods and counts must be
  // booked even that late.
  play("open tower \n tap treasure \n fault TOWER_SWOP_GOODS late 40s \n tap convertBtn:1");
  play("rest 45s");
  EXPECT_EQ(UserModel::getIns()->getAttributeValue(PlayerAttributeKeys::TOWER_SCORE), 320);
  ASSERT_EQ(record().swopInfo.size(), 1u);
  EXPECT_EQ(record().swopInfo[0]->totalAmount, 1);
}

TEST_F(Tower, CountsTheLayersToTheNextScore) {
  struct Case {
    int cleared, top, asked;
    std::string text;
  };
  // The count runs from the layer asked for, or from the cleared one if that is 0, to the next
  // layer divisible by 5. From 8 it is 10 - 8 = 2, from 7 it is 3, and at 5 or 10 the reward layer
  // is reached. A top layer of 12 moves the goal to 15, so from 4 it is 15 - 4 = 11.
  for (const Case& each : {Case{7, 0, 8, "再登2层获得积分40"},
                           {3, 12, 4, "再登11层获得积分20"},
                           {7, 0, 0, "再登3层获得积分40"},
                           {4, 0, 5, "已到达奖励层"},
                           {10, 0, 0, "已到达奖励层"}}) {
    record().layer = each.cleared;
    record().topLayer = each.top;
    EXPECT_EQ(TowerUtil::rewardLayerStr(each.asked), each.text);
  }
  // Level 40 already belongs to the second type, while 0 and 201 lie outside the types and give 0.
  for (auto [level, type] : {std::pair(0, 0), {39, 1}, {40, 2}, {201, 0}})
    EXPECT_EQ(TowerUtil::getTypeByLv(level), type) << level;
}

struct TowerShop : support::TablesTest {};

TEST_F(TowerShop, ListsOneOfferOfEachSlot) {
  struct Case {
    int level;
    std::map<int, int> bought;
    std::vector<int> listed;
  };
  // Offers 1 and 2 share a slot, as do 7 and 8. Offer 7 is listed at level 70 but not at 60, where
  // 8 takes its place. One purchase of 1 or 7 brings up the other of the pair, two of 1 or 8 leave
  // the slot empty, and offer 3 stays even after nine.
  for (const Case& each : {Case{60, {}, {1, 3, 4, 5, 6, 8}},
                           {70, {}, {1, 3, 4, 5, 6, 7}},
                           {70, {{1, 1}, {7, 1}}, {2, 3, 4, 5, 6, 8}},
                           {60, {{1, 2}, {3, 9}, {8, 2}}, {3, 4, 5, 6}}}) {
    std::vector<Ref<TowerSwopInfo>> counts;
    for (auto [id, total] : each.bought) {
      counts.emplace_back(make<TowerSwopInfo>())->swopId = id;
      counts.back()->totalAmount = total;
    }
    std::vector<int> listed;
    for (const TowerOffer& offer :
         listOffers(LocalDataMgr::getAllCfgsByName<TowerSwopConfig>(), counts, each.level))
      listed.push_back(offer.config->id);
    EXPECT_EQ(listed, each.listed);
  }
}

}  // namespace
}  // namespace features::tower
