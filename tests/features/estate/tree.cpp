/*
 * Plays the fruit tree: growth over time, picking, the fruit window and the badges on the estate
 * buttons. Each test starts with the tree open and a ripe fruit shown, and stages() reads the
 * slots from DongfuModel. Growth is tested by moving the clock, lost or repeated answers by faults
 * on the pick request.
 */
#include "features/estate/tree/DongfuFruitBtnComp.h"
#include "game/state/estate/DongfuConstant.h"
#include "game/state/estate/DongfuModel.h"
#include "home/buttons/RedDots.h"
#include "net/commands/DongfuCmd.h"
#include "support/GameTest.h"

namespace features::estate {
namespace {

struct FruitTree : support::GameTest {
  void SetUp() override {
    // The base has to be set up before any step can be played.
    GameTest::SetUp();
    play("open estate \n wait 已成熟");
  }
  static std::vector<int> stages() {
    std::vector<int> all;
    for (const Ref<Fruit>& fruit : DongfuModel::instance()->fruitList())
      all.push_back(fruit->amount);
    return all;
  }
};

TEST_F(FruitTree, EverySlotGoesOnWhenSeveralPeriodsHaveEnded) {
  EXPECT_EQ(stages(), (std::vector{5, 4, 3, 2, 1}));
  // The tree is left first, so the three hours pass while its screen is closed.
  play("open mainScene \n clock +3h \n open estate \n rest 2s");
  // Each slot is one stage further, except the first, which is already ripe at 5.
  EXPECT_EQ(stages(), (std::vector{5, 5, 4, 3, 2}));
  for (const auto& [slot, clock] :
       {std::pair{"seed2", "已成熟"}, {"seed3", "01:59:5"}, {"seed4", "59:5"}, {"seed5", "29:5"}})
    EXPECT_TRUE(textAt(std::string(slot) + "/timeTF").starts_with(clock)) << slot;
  EXPECT_EQ(textAt("seed6/descTF"), "LV70或VIP9");
}

TEST_F(FruitTree, AFruitThatDoesNotGrowIsAskedForAtDoubledGaps) {
  const auto lastAnswer = [] {
    return CmdReqMgr::instance().getCmdReqTime(DongfuCmd::GET_FRUIT_INFO);
  };
  play("server tree-stuck \n clock +11m \n rest 1s");
  std::vector<long> gaps;
  // Sampled once a second, a changed answer time marks a new answer. exchange() hands back the
  // previous time while storing the new one, so a move from 5000 to 15000 is noted as 10.
  double before = lastAnswer();
  for (int second = 0; second < 80; ++second) {
    run(1000);
    if (const double now = lastAnswer(); now != before)
      gaps.push_back(std::lround((now - std::exchange(before, now)) / 1000));
  }
  // These add up to 70 of the 80 seconds; a further gap of 80 would not fit.
  EXPECT_EQ(gaps, (std::vector<long>{10, 20, 40}));
}

TEST_F(FruitTree, APickWhoseAnswerWasLostLeavesNoDeadFruit) {
  // The server picks the fruit but its answer is lost. Sending again must then lead to the
  // replanted slot, not leave the old ripe fruit standing.
  play(
      "fault PICKORDISCARD_FRUIT never \n tap seed1 \n tap getBtn \n rest 11s \n mend \n tap 重发");
  play("rest 4s \n gone DongfuFruitInfoWin \n wait seed5/timeTF");
  std::vector<int> held = stages();
  EXPECT_EQ(held.size(), 5u);
  EXPECT_EQ(std::ranges::count(held, 5), 0) << "the ripe one was picked";
}

TEST_F(FruitTree, APickReplantsItsSlotHoweverItIsAnswered) {
  int picks = 5;
  for (const auto& [slot, fault] : {std::pair{"seed1", "late"}, {"seed2", "doubled"}}) {
    play(std::string("fault PICKORDISCARD_FRUIT ") + fault + "\n tap " + slot +
         "\n tap getBtn \n rest 16s");
    // Only the late answer runs into the time-out and its prompt; the doubled one arrives in time.
    if (shows("AlertUI")) play("tap 重发");
    play("wait GetItemPage \n rest 1s \n agree");
    EXPECT_FALSE(shows("DongfuFruitInfoWin"));
    play("mend \n leave");
    EXPECT_EQ(textAt("getTimeTF"), "今日剩余采摘：" + std::to_string(--picks));
    play(std::string("tap ") + slot + "\n wait 青果LV.1 \n tap closeBtn");
  }
  // Slot 2 stood at stage 4, so an unripe fruit is replanted at 1 just like the ripe one. A
  // doubled answer uses up one pick, not two.
  EXPECT_EQ(stages(), (std::vector{1, 1, 3, 2, 1}));
}

TEST_F(FruitTree, TheWindowKeepsItsFruitWhileAnotherGrows) {
  play("tap seed2 \n clock +11m \n wait 长到了");
  // The message was about another slot. The window must go on showing slot 2, whose remaining time
  // has fallen by the 11 minutes.
  EXPECT_EQ(textAt("typeTF"), "灵气果LV.4");
  EXPECT_TRUE(textAt("cdTF").starts_with("01:48:"));
}

TEST_F(FruitTree, WithoutDewTheWindowTellsWhereToGetIt) {
  // Pays the entire stock, so the window has to show 0 of 1.
  player().pay({server::item(DongfuConstant::XIAN_LU,
                             player().count(ItemType::ITEM, DongfuConstant::XIAN_LU))});
  play(
      "login veteran \n open estate \n wait 已成熟 \n tap seed2 \n wait \"0/1\" \n tap urgeBtn \n "
      "wait whereToGet \n gone DongfuFruitInfoWin");
}

TEST_F(FruitTree, ABadgeHoldsTwoDigits) {
  auto* entry = dynamic_cast<DongfuFruitBtnComp*>(sight().find("cardBtn").at(0));
  // The cast gives null for another type, and going on would dereference it.
  ASSERT_TRUE(entry);
  for (const auto& [count, shown] : {std::pair{100, "..."}, {99, "99"}, {-2, "0"}}) {
    entry->setCount(count);
    EXPECT_EQ(textAt("cardBtn/countTxt"), shown);
  }
}

TEST_F(FruitTree, TheRedDotStandsForAnyUseThatIsLeft) {
  using home::RedDots;
  EXPECT_EQ(RedDots::EstateLimits::now().picks, 5);
  // Every later call sets a single field, so none of the uses can hide behind another.
  EXPECT_FALSE(RedDots::estate({}));
  EXPECT_TRUE(RedDots::estate({.picks = 1}));
  EXPECT_TRUE(RedDots::estate({.offerings = 1}));
  EXPECT_TRUE(RedDots::estate({.throws = 1}));
  EXPECT_TRUE(RedDots::estate({.conquests = 9}));
}

TEST_F(FruitTree, TheWindowGoesWithTheTree) {
  play("open estate \n tap seed2 \n wait DongfuFruitInfoWin");
  play("open maze \n gone DongfuFruitInfoWin");
}

}  // namespace
}  // namespace features::estate
