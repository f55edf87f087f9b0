/*
 * Plays the lucky wheel through its buttons against the sample server. The tests look at the
 * moments between a spin's answer and the end of its roll: what the page may show early, what
 * arrives meanwhile, and what happens when the answer itself is late.
 */
#include "features/hall/wheel/Wheel.h"

#include "features/hall/HallTabs.h"
#include "game/state/goods/items/ItemModel.h"
#include "support/GameTest.h"

namespace features::hall {
namespace {

class HallWheel : public support::GameTest {
 protected:
  static constexpr int FirstPrize = 2019;
  static int held() { return ItemModel::instance()->getItemCountByBaseId(FirstPrize); }
  void openWheel() {
    run();
    // Takes the last tab of the hall for the wheel, so the sample activities must keep it there.
    pages::hall.visit(hallTabs().back());
  }
};

TEST_F(HallWheel, TheGoldThatIsShownWaitsForTheRollAndNothingElseDoes) {
  openWheel();
  play("tap onceBtn \n gone GetItemPage \n tap GetItemPage/okBtn");  // the free spin
  const std::string before = textAt("RankTurnTableRank/goldTF");
  play("tap onceBtn \n rest 500 \n agree");
  // The spin is paid for, but the page keeps the old gold until the prize window is confirmed.
  EXPECT_EQ(textAt("RankTurnTableRank/goldTF"), before);
  play("tap GetItemPage/okBtn");
  EXPECT_EQ(textAt("RankTurnTableRank/goldTF"),
            std::to_string(player().value(server::Keys::GOLDEN)));
  EXPECT_NE(textAt("RankTurnTableRank/goldTF"), before);
}

TEST_F(HallWheel, APaymentThatComesWhileItTurnsIsKept) {
  openWheel();
  play("tap onceBtn \n rest 500 \n server give 2_1_250 \n tap GetItemPage/okBtn \n agree");
}

TEST_F(HallWheel, TheRankingListsThePlayerAsSoonAsTheScoreSuffices) {
  openWheel();
  play("server wheel-results 10 \n tap onceBtn \n rest 10s \n tap RankTurnTableTenWin/okBtn");
  EXPECT_EQ(textAt("RankTurnTableRank/rankTF"), "3");
  play("wait 3. " + player().name);
}

TEST_F(HallWheel, TheButtonIsPaleOnceNoSpinIsLeft) {
  openWheel();
  // Five rounds of ten use up all 50 spins. The button must still be lit before each round.
  for (int spins = 0; spins < 50; spins += 10) {
    play(R"(lit onceBtn
            server wheel-results 10
            tap onceBtn
            rest 10s
            tap RankTurnTableTenWin/okBtn)");
  }
  play("wait \"50/50\" \n pale onceBtn");
}

TEST_F(HallWheel, AnAnswerAfterItsTimeOutBringsThePrizeAndIsCounted) {
  openWheel();
  const int before = held();
  // The rest outlasts the wait for the answer, so the prize comes in after the request was given
  // up.
  play("fault ACTIIVTY_LOTTERY late \n tap onceBtn \n rest 30s");
  EXPECT_EQ(Wheel(*hallTabs().back().detail).spins, 1);
  EXPECT_EQ(held(), before + 5);
}

}  // namespace
}  // namespace features::hall
