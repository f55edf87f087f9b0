/*
 * Pins down how a value of changing kind converts, compares and shares what it holds, and how the
 * maps keyed by such values or by plain numbers behave. Most tests run tables of cases, with the
 * value's text as the message of a failure. The conversions and the loose comparison follow the
 * manner of ECMAScript, while dictionary keys have a rule of their own. The later tests are about
 * lifetime and order: who keeps an object alive, and what a map does when its content changes
 * under it.
 */
#include "runtime/objects/Value.h"

#include <cmath>
#include <gmock/gmock.h>
#include <gtest/gtest.h>
#include <limits>

namespace runtime {
namespace {

using testing::ElementsAre;

struct Hero : Counted {};

TEST(Value, KeepsItsKind) {
  auto hero = make<Hero>();
  // The kind depends on what is held as well as on the C++ type: 64-bit and unsigned numbers
  // beyond the range of int become Real, a null reference is None, and a dictionary behind a
  // Ref<Counted> is still found to be one.
  const std::pair<Value, Value::Kind> cases[] = {
      {{}, Value::Kind::None},
      {Ref<Hero>(), Value::Kind::None},
      {true, Value::Kind::Flag},
      {7, Value::Kind::Integer},
      {std::int64_t(7), Value::Kind::Integer},
      {4000000000u, Value::Kind::Real},
      {std::int64_t(-3000000000), Value::Kind::Real},
      {7.0, Value::Kind::Real},
      {"", Value::Kind::Text},
      {list(1), Value::Kind::List},
      {make<Dictionary>(), Value::Kind::Dictionary},
      {Ref<Counted>(make<Dictionary>()), Value::Kind::Dictionary},
      {hero, Value::Kind::Object},
      {hero.get(), Value::Kind::Object},  // a pointer is no flag
  };
  for (const auto& [value, kind] : cases) EXPECT_EQ(value.kind(), kind) << value.text();
}

TEST(Value, Converts) {
  // Lists go by way of their text: list(5) reads "5" and so counts as 5, while an empty list reads
  // "" and counts as 0, yet is true as a flag. Integers are cut toward zero, -12.9 to -12, and
  // what is not a number gives 0.
  const std::tuple<Value, bool, std::string, std::string, int> cases[] = {
      // value, as a flag, as a number, as a text, as an integer
      {{}, false, "0", "null", 0},
      {true, true, "1", "true", 1},
      {-12.9, true, "-12.9", "-12.9", -12},
      {std::nan(""), false, "NaN", "NaN", 0},
      {"false", true, "NaN", "false", 0},
      {" 12 ", true, "12", " 12 ", 12},
      {"", false, "0", "", 0},
      {list(), true, "0", "", 0},
      {list(5), true, "5", "5", 5},
      {list(1, nullptr, list("a", 2.5)), true, "NaN", "1,,a,2.5", 0},
      {make<Dictionary>(), true, "NaN", "[object Object]", 0},
  };
  for (const auto& [value, flag, number, text, integer] : cases) {
    EXPECT_EQ(value.flag(), flag) << text;
    // Compared as text because NaN is not equal to itself.
    EXPECT_EQ(Value(value.number()).text(), number) << text;
    EXPECT_EQ(value.text(), text);
    EXPECT_EQ(value.integer(), integer) << text;
  }
}

TEST(Value, WritesAListThatHoldsItself) {
  auto holder = list(1, 2);
  // Two references to itself double the text with each level, so a bound on the depth has to be
  // low: twenty levels would already make over a million pieces.
  holder->items = {1, holder, holder};
  std::string text = Value(holder).text();
  EXPECT_TRUE(text.starts_with("1,1,1,"));
  EXPECT_LT(text.size(), 2'000'000u);
  // Breaks the circle, since a list that counts a reference to itself would never be freed.
  holder->items.clear();
}

TEST(Value, MayNestDeeply) {
  auto nested = list(1);
  for (int i = 0; i < 200'000; ++i) nested = list(nested);
  // The 1 at the bottom is too deep to be written, hence the empty text. Letting go of the chain
  // at the end must also get by without running out of stack.
  EXPECT_EQ(Value(nested).text(), "");
}

TEST(Value, EqualsStrictlyOrLoosely) {
  auto shared = list(7);
  // Loosely, a flag and a list are brought to a plain value first, so list(7) matches 7 and "7".
  // Two lists are the same only by identity, and None matches nothing but None, not even 0 or "".
  const std::tuple<Value, Value, bool, bool> cases[] = {
      // one, other, the same, loosely equal
      {292, 292.0, true, true},
      {292, "292", false, true},
      {"292", "292.0", false, false},
      {"", 0, false, true},
      {"abc", 0, false, false},
      {true, 1, false, true},
      {true, "1", false, true},
      {false, "", false, true},
      {{}, 0, false, false},
      {{}, "", false, false},
      {{}, nullptr, true, true},
      {std::nan(""), std::nan(""), false, false},
      {shared, shared, true, true},
      {shared, list(7), false, false},
      {shared, 7, false, true},
      {shared, "7", false, true},
      {shared, make<Dictionary>(), false, false},
  };
  for (const auto& [a, b, same, loosely] : cases) {
    EXPECT_EQ(a == b, same) << a.text() << " and " << b.text();
    EXPECT_EQ(b == a, same) << a.text() << " and " << b.text();
    EXPECT_EQ(looselyEqual(a, b), loosely) << a.text() << " and " << b.text();
    EXPECT_EQ(looselyEqual(b, a), loosely) << a.text() << " and " << b.text();
  }
}

TEST(Value, SharesWhatItHolds) {
  auto hero = make<Hero>();
  Weak<Hero> watched(hero);
  {
    Value first = hero;
    Value second = first;
    first = std::move(second);
    // The list takes its own two references, so giving first a text and clearing hero leaves the
    // object alive through the list alone.
    second = list(first, first);
    first = "text";
    hero = nullptr;
    EXPECT_EQ(second.list()->at(1).as<Hero>(), watched.get());
    EXPECT_FALSE(second.as<Hero>());
    // Reading past the end gives None.
    EXPECT_TRUE(second.list()->at(2).isNone());
  }
  EXPECT_FALSE(watched.alive());
}

TEST(Dictionary, TakesANumberAndItsTextForOneKey) {
  // A text stands for a number only if it is written just as the number would be, so "0292" and "
  // 292" are other keys. A flag is never the number 1 here, though the two are loosely equal, and
  // NaN does find itself.
  const std::tuple<Value, Value, bool> cases[] = {
      {292, "292", true},
      {292.0, 292, true},
      {-1.5, "-1.5", true},
      {1e21, "1e+21", true},
      {-1.2345678901234568e-300, "-1.2345678901234568e-300", true},
      {292, "0292", false},
      {292, " 292", false},
      {0, "", false},
      {1, true, false},
      {std::nan(""), "NaN", true},
      {-0.0, 0, true},
      {std::numeric_limits<double>::infinity(), "Infinity", true},
  };
  for (const auto& [stored, sought, found] : cases) {
    Dictionary map;
    map.put(stored, "here");
    EXPECT_EQ(map.contains(sought), found) << stored.text() << " and " << sought.text();
    map.put(sought, "there");
    // If both are one key, the second put replaces the first value. Otherwise it adds an entry and
    // leaves "here" alone.
    EXPECT_EQ(map.at(stored).text(), found ? "there" : "here");
  }
}

TEST(Dictionary, KeepsObjectsByIdentity) {
  auto hero = make<Hero>(), other = make<Hero>();
  Dictionary map;
  map.put(hero, 1);
  EXPECT_EQ(map.at(hero).integer(), 1);
  EXPECT_TRUE(map.at(other).isNone());
}

/// Small maps are searched in another way than large ones.
class OrderedMapOfSize : public testing::TestWithParam<int> {};
INSTANTIATE_TEST_SUITE_P(Sizes, OrderedMapOfSize, testing::Values(3, 17, 1000));

TEST_P(OrderedMapOfSize, KeepsTheOrderOfStoring) {
  const int size = GetParam();
  OrderedMap<int, int> map;
  // Multiples of 4096 share their twelve lowest bits, which makes them hard on a hash that looks
  // at those alone.
  for (int i = 0; i < size; ++i) map.put(i * 4096, i);
  // This pointer has to stay valid through all the removals and additions below, up to the
  // comparison with a new search.
  int* last = map.find((size - 1) * 4096);
  for (int i = 1; i < size - 1; ++i) EXPECT_TRUE(map.remove(i * 4096));
  EXPECT_FALSE(map.remove(4096));
  map.put(0, -1);    // keeps its place
  map.put(4096, 7);  // comes back at the end
  EXPECT_THAT(map.keys(), ElementsAre(0, (size - 1) * 4096, 4096));
  EXPECT_THAT(map.values(), ElementsAre(-1, size - 1, 7));
  EXPECT_EQ(map.find((size - 1) * 4096), last);

  OrderedMap<int, int> copy = map;
  map.clear();
  EXPECT_TRUE(map.empty());
  EXPECT_FALSE(map.contains(0));
  map = std::move(copy);
  EXPECT_EQ(map.size(), 3u);
  EXPECT_EQ(*map.find(4096), 7);
}

TEST(OrderedMap, MayBeUsedByWhatIsRemovedFromIt) {
  struct Guest : Counted {
    // Changes the map from within its own removal, so the entry must be out and the map in order
    // before the value is released.
    ~Guest() override { map->remove(number + 1), map->put(-number, nullptr); }
    OrderedMap<int, Ref<Counted>>* map;
    int number;
  };
  OrderedMap<int, Ref<Counted>> map;
  for (int i = 1; i <= 3; ++i) {
    auto guest = make<Guest>();
    guest->map = &map;
    guest->number = i;
    map.put(i, guest);
  }
  // Guest 1 removes 2, whose guest removes 3. Guest 3 finds no 4 and stores -3, then the calls
  // return and store -2 and -1, which explains the order.
  map.remove(1);
  EXPECT_THAT(map.keys(), ElementsAre(-3, -2, -1));
}

}  // namespace
}  // namespace runtime
