/*
 * Checks stable ordering with comparisons that answer in flags or in signed numbers, first through
 * sorted on a constant vector, then through sort in place. Contradictory or throwing comparisons
 * must still leave a permutation of the input. sortBy adds ordering by several keys, where a later
 * key counts only when the earlier ones tie.
 */
#include "core/utilities/Sort.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>
#include <random>
#include <stdexcept>

#include "runtime/objects/Ref.h"

namespace core {
namespace {

using testing::ElementsAre;

struct Card : runtime::Counted {
  Card(int id, int level, double power) : id(id), level(level), power(power) {}
  int id, level;
  double power;
};

TEST(Sort, TakesFlagsAndNumbersAndKeepsTheOrderOfEqualItems) {
  const std::vector<int> items{31, 12, 11, 32, 21, 13};
  EXPECT_THAT(sorted(items, [](int a, int b) { return a / 10 < b / 10; }),
              ElementsAre(12, 11, 13, 21, 31, 32));
  // A negative answer puts a first: for 31 and 21 it is (2 - 3) * 0.1 = -0.1. Cut to an int that
  // would be 0, a tie, so the fraction has to survive.
  EXPECT_THAT(
      sorted(items,
             [](int a, int b) { return (std::trunc(b / 10.0) - std::trunc(a / 10.0)) * 0.1; }),
      ElementsAre(31, 32, 21, 12, 11, 13));
  // Never 0: "after it when greater, else before it"
  EXPECT_THAT(sorted(items, [](int a, int b) { return a / 10 > b / 10 ? 1 : -1; }),
              ElementsAre(12, 11, 13, 21, 31, 32));
}

TEST(Sort, LosesNothingWhateverTheComparisonSays) {
  std::mt19937 random(1);
  std::vector<int> all(1000);
  std::iota(all.begin(), all.end(), 0);
  std::vector<int> items = all;
  for (int i = 0; i < 20; ++i) {
    // Random answers, like the constant true below, contradict themselves; std::sort would have
    // undefined behaviour with them.
    sort(items, [&](int, int) { return int(random() % 3) - 1; });
    sort(items, [&](int, int) { return true; });
    EXPECT_THAT(items, testing::UnorderedElementsAreArray(all));
  }
  EXPECT_THROW(sort(items, [](int, int) -> bool { throw std::runtime_error("no"); }),
               std::runtime_error);
  EXPECT_THAT(items, testing::UnorderedElementsAreArray(all));
}

TEST(SortBy, LetsLaterKeysDecideTies) {
  std::vector<runtime::Ref<Card>> cards;
  for (auto [id, level, power] : {std::tuple(1, 5, 2.5), {2, 7, 1.5}, {3, 5, 3.5}, {4, 7, 1.5}}) {
    cards.push_back(runtime::make<Card>(id, level, power));
  }
  auto ids = [&] {
    std::vector<int> ids;
    for (const auto& card : cards) ids.push_back(card->id);
    return ids;
  };
  // Level 7 leads with 2 and 4, whose equal power leaves them in insertion order; level 5 follows
  // with 1 (power 2.5) before 3 (3.5).
  sortBy(cards, descending(&Card::level), &Card::power);
  EXPECT_THAT(ids(), ElementsAre(2, 4, 1, 3));
  sortBy(cards, [](const auto& card) { return card->id % 2; }, descending(&Card::id));
  EXPECT_THAT(ids(), ElementsAre(4, 2, 3, 1));
}

}  // namespace
}  // namespace core
