/*
 * Checks how the power check rates an item against a reference value and how it words a player's
 * rank. Both are plain calculations, tested without a running game.
 */
#include "features/power/DetectIngResultData.h"
#include "features/power/DetectReadyView.h"
#include "support/GameTest.h"

namespace features::power {
namespace {

TEST(PowerCheck, ScoresAnItemAgainstItsReference) {
  struct Case {
    int current, best, status, score, progress;
    bool listed;
  };
  const auto row = make<DetectCapacityDescConfig>();
  row->rate = 1000;
  // The score is current * 1000 / best, so 81 of 100 gives 810, and progress counts full tenths up
  // to 10. The status rises just above 10, 50 and 80 percent. An item beyond its reference, or
  // with a reference of 0, gets status 4 and is not listed; a waiting one scores 0 but stays
  // listed.
  for (const Case& one : {Case{81, 100, 3, 810, 8, true}, Case{80, 100, 2, 800, 8, true},
                          Case{51, 100, 2, 510, 5, true}, Case{50, 100, 1, 500, 5, true},
                          Case{11, 100, 1, 110, 1, true}, Case{10, 100, 0, 100, 1, true},
                          Case{150, 100, 4, 1500, 10, false}, Case{7, 0, 4, 70, 0, false},
                          Case{DetectIngResultData::WAITING, 100, 0, 0, 0, true}}) {
    const auto item = make<DetectIngResultData>(row, 100);
    item->curResult = one.current;
    item->bestResult = one.best;
    EXPECT_EQ(std::tuple(item->tipStatus(), item->curScore(), item->progress(), item->isShow()),
              std::tuple(one.status, one.score, one.progress, one.listed))
        << one.current << " of " << one.best;
  }
  EXPECT_EQ(make<DetectIngResultData>(row, 0)->rate, 0);
}

// One less than the rank, up to 500; rank 0 means unknown.
TEST(PowerCheck, CountsThePlayersAbove) {
  for (const auto& [rank, words] :
       std::map<int, std::string>{{0, "未知"}, {1, "0"}, {501, "500"}, {502, "500+"}})
    EXPECT_EQ(playersAbove(rank), words);
}

}  // namespace
}  // namespace features::power
