/*
 * Checks a pool that hands out instances and takes them back. It is filled by init, may or may not
 * grow when empty, and calls revert or destroy on what is returned. The effects count these calls,
 * so the tests can tell a kept instance from a rejected one.
 */
#include "core/utilities/Pool.h"

#include <gmock/gmock.h>

#include "support/ManagedTest.h"

namespace {

using namespace core;
using testing::ElementsAre;
using testing::IsEmpty;

struct Effect : runtime::Counted, IReuseInstance {
  void revert() override { ++reverted; }
  void destroy() override { destroyed = true; }
  int reverted = 0;
  bool destroyed = false;
};

struct Pools : support::ManagedTest {
  Pool<Effect> pool;
};

TEST_F(Pools, MakeMoreOnlyWhenEmptyAndAllowed) {
  pool.init(2);
  Ref<Effect> first = pool.getIns(), second = pool.getIns();
  EXPECT_THAT(printed(), IsEmpty());
  // The two prepared instances are gone, so a third is made and announced. With false as the
  // second argument an empty pool returns null instead.
  EXPECT_TRUE(pool.getIns());
  EXPECT_THAT(printed(), ElementsAre(testing::StartsWith("==》对象池新建：")));

  pool.init(1, false);
  EXPECT_TRUE(pool.getIns());
  EXPECT_FALSE(pool.getIns());
}

TEST_F(Pools, TakeBackOnlyAsManyAsTheyKeep) {
  pool.init(1);
  Ref<Effect> kept = pool.getIns(), tooMany = make<Effect>();
  // The first return fills the single place. The repeated one and the null are ignored, and the
  // surplus one is destroyed without being reverted.
  for (const auto& effect : {kept, kept, Ref<Effect>(), tooMany}) pool.inject(effect);
  EXPECT_EQ(kept->reverted, 1);
  EXPECT_EQ(tooMany->reverted, 0);
  EXPECT_TRUE(tooMany->destroyed);
  EXPECT_EQ(pool.getIns(), kept);

  pool.inject(kept);
  pool.clear();
  EXPECT_TRUE(kept->destroyed);
  pool.destroy();
  EXPECT_FALSE(pool.getIns());
}

}  // namespace
