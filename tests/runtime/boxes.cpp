/*
 * Puts values through box and unbox: a value comes back under the type it went in with, while a
 * null Value or another type gives an empty result.
 */
#include <gtest/gtest.h>

#include "runtime/objects/Boxed.h"

namespace {

using namespace runtime;

struct Purchase {
  int id, count;
};
// Laid out just like Purchase, so that the type alone tells the two apart.
struct Sale {
  int id, count;
};

TEST(Boxes, GiveBackWhatWasPutIn) {
  EXPECT_EQ(unbox<Purchase>(box(Purchase{4, 2})).value().count, 2);
  EXPECT_EQ(unbox<int>(box(0)), 0);
  EXPECT_EQ(unbox<double>(box(1.5)), 1.5);
  EXPECT_EQ(unbox<bool>(box(false)), false);
  EXPECT_EQ(unbox<std::string>(box(std::string())), "");
  const auto shared = make<List>();
  EXPECT_EQ(unbox<Ref<List>>(box(shared)), shared);
}

TEST(Boxes, GiveNothingForNoneOrAnotherType) {
  EXPECT_FALSE(unbox<Purchase>(Value()));
  EXPECT_FALSE(unbox<int>(Value()));
  EXPECT_FALSE(unbox<Purchase>(box(Sale{4, 2})));
  EXPECT_FALSE(unbox<int>(box(std::string("7"))));
  EXPECT_FALSE(unbox<std::string>(box(7)));
  EXPECT_FALSE(unbox<Ref<List>>(box(Sale{})));
}

}  // namespace
