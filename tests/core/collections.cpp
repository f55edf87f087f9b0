/*
 * Pins down the edge cases of the small collection helpers: a HashMap that treats null as absence,
 * copying and clearing of maps, comparing and searching of arrays, bits counted from one, and
 * serial numbers that are handed out again. The cases are independent of each other and need no
 * fixture, only plain values and the Goods record.
 */
#include <gmock/gmock.h>

#include "core/utilities/ArrayUtil.h"
#include "core/utilities/BitUtil.h"
#include "core/utilities/DictionaryUtil.h"
#include "core/utilities/HashMapUtil.h"
#include "core/utilities/SerialNumber.h"

namespace {

using namespace core;
using testing::ElementsAre;
using testing::IsEmpty;

struct Goods : runtime::Counted {
  explicit Goods(int id = 0, std::string name = {}) : id(id), name(std::move(name)) {}
  int id;
  std::string name;
};

TEST(HashMap, GivesBackWhatAKeyHeldBefore) {
  auto sword = make<Goods>(), shield = make<Goods>();
  HashMap<int, Ref<Goods>> goods;
  EXPECT_FALSE(goods.put(7, sword));
  // put() hands back the value it replaces, and nothing when the key is new.
  EXPECT_EQ(goods.put(7, shield), sword);
  EXPECT_EQ(goods.length(), 1);
  EXPECT_TRUE(goods.containsValue(shield));
  EXPECT_FALSE(goods.containsValue(sword));
  EXPECT_EQ(goods.remove(7), shield);
  EXPECT_FALSE(goods.remove(7));
  EXPECT_FALSE(goods.getValue(7));
  EXPECT_TRUE(goods.isEmpty());
}

TEST(HashMap, RemovesAKeyThatIsGivenNull) {
  auto sword = make<Goods>();
  HashMap<std::string, Ref<Goods>> goods;
  // Putting null works as a removal: it stores no entry and returns what the key held.
  EXPECT_FALSE(goods.put("sword", nullptr));
  EXPECT_EQ(goods.length(), 0);
  goods.put("sword", sword);
  EXPECT_EQ(goods.put("sword", nullptr), sword);
  EXPECT_FALSE(goods.containsKey("sword"));

  HashMap<std::string, int> counts;
  counts.put("sword", 0);  // no number is null
  EXPECT_TRUE(counts.containsKey("sword"));
}

TEST(HashMap, RefusesANullKey) {
  // Returns the message of the refusal, or an empty text if the key was accepted.
  auto refused = [](auto& map, auto key) {
    try {
      map.put(key, 1);
      return std::string();
    } catch (const std::invalid_argument& error) {
      return std::string(error.what());
    }
  };
  HashMap<Ref<Goods>, int> byObject;
  HashMap<runtime::MapKey, int> byAnything;
  constexpr const char* Text = "cannot put a value with undefined or null key!";
  EXPECT_EQ(refused(byObject, Ref<Goods>()), Text);
  EXPECT_EQ(refused(byAnything, Value()), Text);
  EXPECT_TRUE(byObject.isEmpty() && byAnything.isEmpty());
}

TEST(HashMap, MayBeChangedWhileItIsWalked) {
  HashMap<int, std::string> names;
  for (int i : {3, 1, 2}) names.put(i, std::to_string(i));
  HashMap<int, std::string> copy = names.clone();
  std::string seen;
  names.eachKey([&](int key) { names.remove(key); });
  // The walk goes over a snapshot in order of insertion: the map is emptied at the first value,
  // yet all three are seen. Removing keys from names before this did not touch the clone.
  copy.eachValue([&](const std::string& name) { seen += name, copy.clear(); });
  EXPECT_EQ(seen, "312");
  EXPECT_TRUE(names.isEmpty());
  EXPECT_EQ(copy.toString(), "HashMap Content:\n");
  copy.put(5, "five");
  EXPECT_EQ(copy.toString(), "HashMap Content:\n5 -> five\n");
}

TEST(HashMapUtil, SortsValuesAndClearsNestedMaps) {
  HashMap<std::string, int> levels;
  for (int level : {2, 3, 1}) levels.put(std::to_string(level), level);
  EXPECT_THAT(HashMapUtil::hashToArray(levels), ElementsAre(2, 3, 1));
  // The comparator returns a number whose sign decides, so b - a sorts downwards. Without one the
  // order of insertion stays.
  EXPECT_THAT(HashMapUtil::hashToArray(levels, [](int a, int b) { return b - a; }),
              ElementsAre(3, 2, 1));
  std::vector<std::vector<HashMap<std::string, int>>> nested{{levels, levels}, {levels}};
  // Goes down through both levels of vectors and empties the maps, but keeps the vectors
  // themselves.
  HashMapUtil::clearHash(nested);
  EXPECT_TRUE(nested[0][1].isEmpty() && nested[1][0].isEmpty());
}

TEST(HashMapUtil, CopiesPlainTablesShallowly) {
  EXPECT_EQ(HashMapUtil::getDictionaryLength(nullptr), 0);
  auto dic = make<Dictionary>();
  Ref<List> shared = runtime::list(1);
  dic->put("list", shared);
  Ref<Dictionary> copy = HashMapUtil::cloneDic(dic);
  DictionaryUtil::clearDictionary(dic->items);
  EXPECT_EQ(HashMapUtil::getDictionaryLength(dic), 0);
  // The copy keeps its entries when the original is cleared, but both had the same list object,
  // not two equal ones.
  EXPECT_EQ(copy->at("list").list(), shared);
}

TEST(ArrayUtil, KeepsTheLastOfEqualElementsInReverse) {
  // Walks from the end and keeps what it has not met yet: 3, 1, 2, and then the first 1 is
  // dropped.
  EXPECT_THAT(ArrayUtil::noRepeat(std::vector{1, 2, 1, 3}), ElementsAre(3, 1, 2));
  EXPECT_THAT(ArrayUtil::noRepeat(std::vector<int>()), IsEmpty());
  EXPECT_THAT(ArrayUtil::mergeArray<int>({1, 2}, {2, 3}), ElementsAre(1, 2, 2, 3));
}

TEST(ArrayUtil, ComparesElementByElement) {
  using runtime::list;
  // Numbers and their texts count as equal here, so 3 matches "3". Null, though, does not equal an
  // empty list.
  EXPECT_TRUE(ArrayUtil::compareArray(list(3, "4"), list("3", 4)));
  EXPECT_TRUE(ArrayUtil::compareArray(list(), list()));
  EXPECT_FALSE(ArrayUtil::compareArray(list(3, 4), list(3, 5)));
  EXPECT_FALSE(ArrayUtil::compareArray(list(1), list(1, 1)));
  EXPECT_FALSE(ArrayUtil::compareArray(nullptr, list()));
}

TEST(ArrayUtil, FindsARecordByItsFields) {
  // The search reads fields by name, which works only for a type whose fields have been described.
  runtime::describe<Goods>("test.Goods").field("id", &Goods::id).field("name", &Goods::name);
  std::vector<Ref<Goods>> goods{nullptr, make<Goods>(6, "sword"), make<Goods>(7, "sword"),
                                make<Goods>(7, "shield")};
  // The null entry is passed over but keeps its place, so the first record with id 7 is at index
  // 2. With two names both fields have to match, which leads to index 3.
  EXPECT_EQ(ArrayUtil::findDataIndexByProperty(goods, {"id"}, {"7"}), 2);
  EXPECT_EQ(ArrayUtil::findDataIndexByProperty(goods, {"id", "name"}, {7, "shield"}), 3);
  EXPECT_EQ(ArrayUtil::findDataIndexByProperty(goods, {"id"}, {8}), -1);
  // An unknown field matches no record, not even when null is looked for.
  EXPECT_EQ(ArrayUtil::findDataIndexByProperty(goods, {"price"}, {Value()}), -1);
}

TEST(BitUtil, CountsFlagsFromOne) {
  // 5 is 101 in binary: flag 1 is the lowest bit and set, flag 2 is not. Flag 32 is the sign bit.
  EXPECT_EQ(BitUtil::getNumberByIndex(5, 1), 1);
  EXPECT_EQ(BitUtil::getNumberByIndex(5, 2), 0);
  EXPECT_EQ(BitUtil::getNumberByIndex(5, 0), 1);
  EXPECT_EQ(BitUtil::getNumberByIndex(-1, 32), 1);
  // Flag 4 stands for 1 << 3, which is 8. Both 0 and -1 clear it.
  EXPECT_EQ(BitUtil::updateNumberByIndex(0, 4, 1), 8);
  EXPECT_EQ(BitUtil::updateNumberByIndex(8, 4, 0), 0);
  EXPECT_EQ(BitUtil::updateNumberByIndex(8, 4, -1), 0);
}

std::vector<int> take(SerialNumber& numbers, int count) {
  std::vector<int> taken;
  while (count-- > 0) taken.push_back(numbers.getSn());
  return taken;
}

TEST(SerialNumber, ReusesANumberAfterAllThatWereFree) {
  SerialNumber numbers;
  EXPECT_EQ(numbers.getSn(), 1);
  numbers.disposeSn(1);
  numbers.disposeSn(1);
  numbers.disposeSn(0);
  // The returned 1 queues behind 2 to 21 and comes once, although it was given back twice. The 0
  // does not turn up among the numbers drawn.
  EXPECT_EQ(take(numbers, 20).back(), 21);
  EXPECT_THAT(take(numbers, 3), ElementsAre(1, 22, 23));
  numbers.reset();
  EXPECT_EQ(numbers.getSn(), 1);
}

TEST(SerialNumber, BeginsAnewBeyondItsLastNumber) {
  SerialNumber numbers(2, 1, 5);
  // After 5 the count starts again at 1, even though no number was given back.
  EXPECT_THAT(take(numbers, 7), ElementsAre(1, 2, 3, 4, 5, 1, 2));
}

}  // namespace
