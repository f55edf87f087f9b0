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
    pages::hall.visit(hallTabs().back());
  }
};

TEST_F(HallWheel, ThePrizeWaitsForTheRollButNotForAPageThatIsLeft) {
  openWheel();
  const int before = held();
  play("tap onceBtn \n rest 500");
  EXPECT_EQ(held(), before);
  play("tap homepage \n gone DailyActView");
  EXPECT_EQ(held(), before + 5);
}

TEST_F(HallWheel, AnAnswerAfterThePageHasGoneIsApplied) {
  openWheel();
  const int before = held();
  play("fault ACTIIVTY_LOTTERY late 3s \n tap onceBtn");
  pages::mainScene.visit();
  run(4000);
  EXPECT_EQ(held(), before + 5);
}

TEST_F(HallWheel, AnAnswerAfterItsTimeOutBringsThePrizeAndIsCounted) {
  openWheel();
  const int before = held();
  play("fault ACTIIVTY_LOTTERY late \n tap onceBtn \n rest 16s");
  EXPECT_EQ(Wheel(*hallTabs().back().detail).spins, 1);
  EXPECT_EQ(held(), before + 5);
}

}  // namespace
}  // namespace features::hall
