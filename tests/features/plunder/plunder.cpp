/*
 * Tests plundering from the chip page through the target list, the fight and the card draw back to
 * one of the two pages. The fixture prepares the player on the server and logs in again, so that
 * the client starts from the changed state. After a robbery the client's models are compared with
 * the server's player, which shows that answers were applied exactly once. Other tests cover the
 * target list's cache, the skip rule, the shield, the order of treasures and the controls the
 * guide asks for.
 */
#include <gmock/gmock.h>

#include "features/plunder/RobPage.h"
#include "game/state/Pages.h"
#include "game/state/goods/treasures/TreasureModel.h"
#include "game/state/player/UserModel.h"
#include "game/state/plunder/RobUtil.h"
#include "game/state/rules/OpenPageUtil.h"
#include "game/widgets/numbers/RollingDoubleNumber.h"
#include "net/commands/RobCmd.h"
#include "support/GameTest.h"
#include "support/Toasts.h"

namespace features::plunder {
namespace {

constexpr int Qilin = 5501, LackingChip = 5516;

struct Plunder : support::GameTest {
  void openTargets() {
    play("open plunder \n tap RobChipItemBox/0 \n tap robBtn \n wait 江湖散人");
  }
  // Leaves the server's player one point short of the level's experience, so the next gain raises
  // the level. The login afterwards brings the value to the client, which is why this has to come
  // before openTargets.
  void comeCloseToNextLevel() {
    player().attributes[PlayerAttributeKeys::PLAYER_EXP] =
        LocalDataMgr::getCfg<ExpConfig>(player().level())->exp - 1;
    play("login veteran");
  }
  // Takes equipment and hero levels away on the server and recounts before the login, so that the
  // client receives the lowered fighting capacity.
  void loseAllStrength() {
    player().userEquipList.clear();
    for (const Ref<Hero>& hero : player().heroList) hero->level = 1;
    player().recount();
    play("login veteran");
  }
  static int chipsOwned() {
    return TreasureModel::getInstance()->getChipCountByBaseId(LackingChip);
  }
  std::string shownTreasure() { return textAt("RobImgRender/nameTF"); }
  // A missed or doubled answer would leave the client's chips or one of these attributes apart
  // from the server's.
  void expectModelsLikeServer() {
    EXPECT_EQ(chipsOwned(), player().count(ItemType::TREASURE_CHIP, LackingChip));
    for (int key :
         {PlayerAttributeKeys::SILVER, PlayerAttributeKeys::NAI_LI, PlayerAttributeKeys::PLAYER_EXP,
          PlayerAttributeKeys::ENERGY, PlayerAttributeKeys::FIGHTING_CAPACITY})
      EXPECT_EQ(UserModel::getIns()->getAttributeValue(key), player().value(key)) << key;
  }
};

// One way through a robbery: skips ticks the box for leaving out the fight, getsChip says whether
// the won card round also brings the chip.
struct Road {
  bool skips;
  std::string target;
  bool wins, getsChip;
  bool levelsUp = false;
};
struct PlunderRoad : Plunder, testing::WithParamInterface<Road> {};

// The script branches with the road. Without the skip box the fight scene opens and has to be cut
// short; a card is drawn after a win alone; a level gained puts its window in front of the result.
// A gained chip leads back to the chip page, anything else to the targets, which then have to be
// left by hand.
TEST_P(PlunderRoad, EndsAtTheChipOrAtTheTargets) {
  const Road road = GetParam();
  if (road.levelsUp) comeCloseToNextLevel();
  if (!road.wins) loseAllStrength();
  openTargets();
  if (road.skips) play("tap check");
  play("scroll list to " + road.target + "\n tap " + road.target + "/robBtn");
  if (!road.skips) play("tap skipBtn");
  if (road.wins) play("tap RobDrawCardComp:1");
  if (road.levelsUp) play("wait LevelUpWin \n tap LevelUpWin/ok \n rest 1s");
  EXPECT_EQ(shows("FightScene"), !road.skips);  // until the result itself is confirmed
  play("tap okBtn \n rest 1s");
  EXPECT_EQ(shows("RobListPage"), !road.getsChip);
  // The bool compares as 0 or 1: the account starts without this chip and may gain one.
  EXPECT_EQ(chipsOwned(), road.getsChip);
  expectModelsLikeServer();
  if (!road.getsChip) play("tap RobListPage/returnBtn");
  // The lacking chip is the sixth, so the counter reads 6/6 with it and 5/6 without.
  play(road.getsChip ? "wait \"6/6\"" : "wait \"5/6\"");
  EXPECT_EQ(dynamic_cast<RollingDoubleNumber&>(*sight().find("RollingDoubleNumber").at(0)).value(),
            player().value(PlayerAttributeKeys::NAI_LI));
  EXPECT_EQ(shownTreasure(), "碧焰麒麟");
}

// The target settles the outcome: 江湖散人 gives up the chip, 燕归来 is beaten without one, and 独孤客 wins
// once the player's strength is gone. The last two rows show that a defeat can raise the level as
// well.
INSTANTIATE_TEST_SUITE_P(
    Robberies, PlunderRoad,
    testing::Values(Road{false, "江湖散人", true, true}, Road{true, "江湖散人", true, true},
                    Road{false, "燕归来", true, false}, Road{true, "燕归来", true, false},
                    Road{false, "独孤客", false, false}, Road{true, "独孤客", false, false},
                    Road{false, "江湖散人", true, true, true},
                    Road{true, "燕归来", true, false, true},
                    Road{false, "独孤客", false, false, true},
                    Road{true, "独孤客", false, false, true}));

TEST_F(Plunder, ACompoundSelectsItsIconAndAFrameLaterTheLastRobbedMount) {
  play("open plunder \n tap RobRender:2");
  const auto scene = pages::plunder.view().as<RobPage>();
  // For V8_2 the page returns the list row of the given treasure, whose selected state is read
  // here.
  const auto isSelected = [&](int treasureId) {
    return scene->switchFun("V8_2", std::to_string(treasureId)).as<ListRenderBase>()->selected();
  };
  RobModel::instance()->currentRobChipId = LackingChip;
  RobModel::instance()->updateConfig = LocalDataMgr::getCfg<TreasureConfig>(5301);
  scene->updateData({UpdateType::UPDATE_TREASURE_CHIP_COMPOUND});
  // The compounded 5301 is selected at once and updateConfig is used up. A frame later the
  // selection goes to 5501, the mount to which the current chip 5516 belongs.
  EXPECT_TRUE(isSelected(5301));
  EXPECT_FALSE(RobModel::instance()->updateConfig);
  run();
  EXPECT_TRUE(isSelected(Qilin));
}

TEST_F(Plunder, ADoubledAnswerIsFoughtOnceAndLosesNothing) {
  openTargets();
  support::Toasts toasts;
  play("fault RobCmd::ROB doubled \n tap 江湖散人/robBtn \n tap skipBtn \n wait RobBattleWin");
  EXPECT_EQ(chipsOwned(), 1);
  EXPECT_THAT(toasts.take(), testing::IsEmpty());  // no second replay was tried
  expectModelsLikeServer();
}

TEST_F(Plunder, TargetsAreKeptForTheirOwnChipOnly) {
  openTargets();
  play("fault LIST_ROB_TARGETS refused \n tap RobListPage/returnBtn");
  // New lists are refused from here on, so the targets of 5516 can come from the kept list alone.
  // Chip 5415 is asked for twice, because its failed first request must not let the old list pass
  // as its own.
  for (auto [chip, isListed] : {std::pair(LackingChip, true), {5415, false}, {5415, false}}) {
    pages::plunderTargets.open(chip);
    run();
    EXPECT_EQ(shows("江湖散人"), isListed) << chip;
    pages::plunderTargets.close();
  }
}

TEST_F(Plunder, SkippingNeedsItsVipLevel) {
  // One below the level 3 that the message names, so the tick is turned down and the flag stays
  // off.
  UserModel::getIns()->updateAttributeKeyByValue(PlayerAttributeKeys::VIP_LEVEL, 2);
  openTargets();
  play("tap check \n wait VIP3可跳过战斗");
  EXPECT_FALSE(RobModel::instance()->getSkipFight());
}

TEST_F(Plunder, TheShieldRunsOutOnTheScreen) {
  play("open plunder \n tap avoidBtn \n tap itemBox2 \n wait 免战中 \n clock +5h \n gone 免战中");
  EXPECT_EQ(textAt("cdTF"), "");
}

TEST_F(Plunder, TheSelectionOutlivesTheSceneButNotTheTab) {
  OpenPageUtil::enterRob({6421, pages::TreasureTab::TREASURE});
  play("wait 九州鼎 \n tap homepage \n open plunder \n rest 1s");
  EXPECT_EQ(shownTreasure(), "九州鼎");
  // Leaving the scene kept 九州鼎, but going to the mounts and back starts the tab afresh with 玲珑宝塔.
  play("tap mountBtn \n tap fabaoBtn");
  EXPECT_EQ(shownTreasure(), "玲珑宝塔");
}

TEST_F(Plunder, ListsOwnedTreasuresBeforeTheStandingOnes) {
  const auto listed = [] {
    std::vector<int> ids;
    for (const auto& row : RobUtil::getShowTreasureChipByType(Chiptype::MOUNT))
      ids.push_back(row->id);
    return ids;
  };
  // With show at 0 a mount is listed only if a chip of it is owned. That is why 5101 and 5202
  // still appear below, while 5302, 5401, 5402 and 5501 do not.
  for (int id : {5101, 5202, 5302, 5401, 5402, 5501})
    LocalDataMgr::getCfg<TreasureConfig>(id)->show = 0;
  TreasureModel::Chips chips;
  // Five stacks make three entries: 5911 and 5912 both count for 5901, and 6111 adds no mount. The
  // standing 5301 and 5201 follow the owned ones.
  for (int baseId : {5111, 5221, 5911, 5912, 6111}) {
    const Ref<TreasureChip> stack = chips.emplace_back(make<TreasureChip>());
    stack->id = stack->baseId = baseId;
    stack->amount = 1;
  }
  TreasureModel::getInstance()->updateTreasureChip(chips);
  EXPECT_EQ(listed(), (std::vector{5202, 5901, 5101, 5301, 5201}));
}

TEST_F(Plunder, TheGuideFindsItsControls) {
  play("open plunder \n wait 碧焰麒麟");
  const auto scene = pages::plunder.view().as<RobPage>();
  EXPECT_TRUE(scene->switchFun("V8_2", std::to_string(Qilin)));
  EXPECT_TRUE(scene->switchFun("V8_7", ""));
  // V8_3 wants a treasure and a chip position joined by an underscore: 5301 alone and position 9
  // find nothing, 5301_2 does. The page then shows that treasure a frame later.
  EXPECT_FALSE(scene->switchFun("V8_3", "5301"));
  EXPECT_FALSE(scene->switchFun("V8_3", "5301_9"));
  EXPECT_TRUE(scene->switchFun("V8_3", "5301_2"));
  run();
  EXPECT_EQ(shownTreasure(), "踏雪乌骓");
}

TEST_F(Plunder, AShieldHoldsWhoseAnswerWasLost) {
  play("open plunder \n gone 免战中 \n fault AVOID_ROB_USE_ITEM never \n tap avoidBtn");
  // The first request took effect although its answer was lost, so the repeated one is refused.
  // The shield must show all the same.
  play("tap itemBox1 \n rest 11s \n fault AVOID_ROB_USE_ITEM refused \n tap 重发 \n wait 免战中");
}

}  // namespace
}  // namespace features::plunder
