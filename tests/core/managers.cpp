/*
 * Checks the registry that keeps one manager for each type, and the console that passes values to
 * a sink. A restart through dispose empties managers in place instead of replacing them, so
 * references to them stay valid. The small types here record or disturb that cleanup, and the
 * tests then look at what is left.
 */
#include "core/Managers.h"

#include <gmock/gmock.h>

#include "support/Errors.h"
#include "support/ManagedTest.h"

namespace {

using namespace core;
using testing::ElementsAre;

struct Store : runtime::Counted, IManager {
  void cleanup() override { content.clear(); }
  std::vector<int> content;
};

using ManagersTest = support::ManagedTest;

TEST_F(ManagersTest, KeepOneInstanceThatARestartEmpties) {
  Store& store = Managers::getInstance<Store>();
  store.content = {1, 2};
  EXPECT_EQ(&Managers::getInstance<Store>(), &store);
  Managers::dispose();
  EXPECT_EQ(&Managers::getInstance<Store>(), &store);
  EXPECT_TRUE(store.content.empty());
}

TEST_F(ManagersTest, AreAllEmptiedThoughOneFails) {
  struct Broken : Store {
    void cleanup() override {
      // Fails once only: the instance survives the restart, and a later cleanup of it must
      // succeed.
      if (std::exchange(fails, false)) throw std::runtime_error("cannot clean up");
    }
    bool fails = false;
  };
  // A type of its own, since the registry would hand out the same instance for the same type.
  struct After : Store {};
  Managers::getInstance<Broken>().fails = true;
  Managers::getInstance<After>().content = {1};
  support::Errors errors;
  Managers::dispose();
  EXPECT_THAT(errors.messages, ElementsAre("cannot clean up"));
  EXPECT_TRUE(Managers::getInstance<After>().content.empty());
}

TEST_F(ManagersTest, MayBeMadeWhileOthersAreEmptied) {
  struct Late : Store {};
  struct Maker : Store {
    // Adds a manager while dispose is still going through them, which must not upset that pass.
    void cleanup() override { Managers::getInstance<Late>(); }
  };
  Managers::getInstance<Maker>();
  Managers::dispose();
  EXPECT_TRUE(Managers::getInstance<Late>().content.empty());
}

struct Sink : ICustomConsole {
  void print(const std::vector<Value>& values) override { printed.push_back(values); }
  std::vector<std::vector<Value>> printed;
};

TEST(Console, HandsAllValuesToItsSinkAsOneList) {
  auto sink = std::make_shared<Sink>();
  Console::console(TestKeys::data(), sink);
  // A call without values still reaches the sink, as an empty list.
  Console::print();
  Console::print("hero", 7, true);
  EXPECT_THAT(sink->printed,
              ElementsAre(ElementsAre(), ElementsAre(Value("hero"), Value(7), Value(true))));
}

TEST(Console, RefusesToPrintBeforeItHasASink) {
  // A null sink leaves the console without one, and printing then throws instead of dropping the
  // values.
  Console::console(TestKeys::data(), nullptr);
  EXPECT_THROW(Console::print("lost"), std::logic_error);
}

}  // namespace
