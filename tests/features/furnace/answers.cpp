/*
 * Feeds answers to the furnace's smelting and rebirth requests and checks three things: which
 * callback of the BoilerHolder is told, what changes in the player's goods, and which result
 * window opens. The goods are booked as soon as the answer arrives, whereas the window may wait
 * for finish(). Spies note the windows in place of real ones, and time moves only through
 * steps.run().
 */
#include "features/furnace/BoilerController.h"
#include "features/furnace/BoilerRequest.h"
#include "game/state/goods/equipment/EquipModel.h"
#include "game/state/goods/rewards/RewardData.h"
#include "support/StateTest.h"

namespace {

using namespace features::furnace;
using namespace game;
using testing::ElementsAre;
using testing::IsEmpty;

/// The player has 100 gold, no silver, and the pieces 1 and 2 at level 9.
struct FurnaceAnswers : support::StateTest {
  static constexpr int Equip = RebirthAndRefineType::EQUIP;

  FurnaceAnswers() {
    // The pieces below use baseId 7, so its configuration is written first.
    rows("EquipConfig", {"id"}, {{7}});
    Managers::controllers().getInstance<BoilerController>();
    // Writes each gain as type and amount, so 500 of type 2 reads "2_500 ".
    auto listed = [](const Gains& gains) {
      std::string all;
      for (const Ref<RewardData>& gain : gains)
        all += std::to_string(gain->type) + "_" + Value(gain->changeNum).text() + " ";
      return all;
    };
    spies.watch<pages::smeltResult>(listed);
    spies.watch<pages::rebirthResult>(listed);
    spies.watch<pages::goodsReceived>();
    setAttribute(Keys::GOLDEN, 100);
    for (int id : {1, 2}) {
      auto piece = make<UserEquip>();
      piece->id = id;
      piece->baseId = 7;
      piece->heroId = 0;
      piece->equipLevel = 9;
      EquipModel::getInstance()->updateUserEquip(piece);
    }
  }
  // Builds an accepted answer: code 0, then the attributes by key.
  static Ref<List> success(const std::map<int, int>& totals) {
    auto rewards = make<RewardsVO>();
    for (auto [key, value] : totals) {
      rewards->attrs.push_back(make<AttributeVO>());
      rewards->attrs.back()->key = key;
      rewards->attrs.back()->value = value;
    }
    return list(0, rewards);
  }
  static Ref<UserEquip> piece(double id) {
    return EquipModel::getInstance()->equipHash().getValue(id);
  }

  std::vector<std::string> told;
  const Ref<BoilerHolder> holder =
      make<BoilerHolder>([this] { told.push_back("done"); }, [this] { told.push_back("failed"); });
};

// The view is told at once, and the piece and silver are settled, but no window may open even
// after the fire time. Only finish() brings it.
TEST_F(FurnaceAnswers, OnlyTheWindowOfASmeltWaitsForTheFire) {
  requestSmelting(Equip, {1}, holder);
  answer(1101, success({{Keys::SILVER, 500}}));
  EXPECT_THAT(told, ElementsAre("done"));
  EXPECT_FALSE(piece(1));
  EXPECT_TRUE(piece(2));
  EXPECT_EQ(attribute(Keys::SILVER), 500);
  steps.run(BoilerHolder::FIRE_TIME);
  EXPECT_THAT(spies.take(), IsEmpty());
  holder->finish();
  EXPECT_THAT(spies.take(), ElementsAre("smeltResult 2_500 "));
}

TEST_F(FurnaceAnswers, ARebirthListsThePieceAndTakesTheWholeCostOnce) {
  requestRebirth(Equip, 1, 12.5, holder);
  answer(1101, success({{Keys::GOLDEN, 3}, {Keys::SILVER, 500}}));
  EXPECT_EQ(piece(1)->equipLevel, 0);
  // 100 gold less 12.5 stands as 88. The 3 under GOLDEN in the answer neither replaces this nor
  // appears among the gains.
  EXPECT_EQ(attribute(Keys::GOLDEN), 88);
  holder->finish();
  // Long enough for the window to come by itself, as it does in the next test; after finish() it
  // must not come twice, nor may the cost be taken again.
  steps.run(5000);
  EXPECT_THAT(spies.take(), ElementsAre("rebirthResult 2_500 3_1 "));
  EXPECT_EQ(attribute(Keys::GOLDEN), 88);
}

TEST_F(FurnaceAnswers, TheWindowComesAlsoWhenTheViewNeverFinishes) {
  requestRebirth(Equip, 1, 10, holder);
  answer(1101, success({}));
  // Without finish(), a rebirth window opens within two seconds.
  steps.run(2000);
  EXPECT_THAT(spies.take(), ElementsAre("rebirthResult 3_1 "));
}

TEST_F(FurnaceAnswers, ARefusalFreesTheView) {
  requestSmelting(Equip, {1}, holder);
  answer(1101, list(Refused));
  EXPECT_THAT(told, ElementsAre("failed"));
  EXPECT_THAT(toasts.take(), ElementsAre("refused"));
  // The piece was not given up in advance, so a refusal has nothing to restore.
  EXPECT_TRUE(piece(1));
}

// No request or holder belongs to this answer. Its silver is still booked, and the general window
// reports it instead of a smelting result.
TEST_F(FurnaceAnswers, ASecondSuccessGivesItsGoods) {
  answerLate(1101, success({{Keys::SILVER, 500}}));
  EXPECT_EQ(attribute(Keys::SILVER), 500);
  EXPECT_THAT(spies.take(), ElementsAre("goodsReceived"));
}

}  // namespace
