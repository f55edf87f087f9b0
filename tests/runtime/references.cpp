/*
 * Checks the life of counted objects under strong and weak references, and callbacks bound to
 * their methods. Thing records its making, its calls and its end, partly in static fields that can
 * be read after it is gone. Special overrides one step to show when virtual calls reach the
 * derived class.
 */
#include <gmock/gmock.h>

#include "runtime/objects/Callback.h"

namespace {

using namespace runtime;
using testing::ElementsAre;

struct Named {
  virtual ~Named() = default;
  virtual std::string name() const = 0;
};

/// Hands itself out while it is made and while it dies.
struct Thing : Counted, Named {
  // The passing reference raises the count and drops it again, which must not destroy the object
  // while it is still being made.
  Thing() : early(this) { Ref<Thing> passing(this); }
  ~Thing() override {
    // A reference taken here must not start the destruction a second time, and weak references
    // must already find nothing.
    Ref<Thing> passing(this);
    foundDying = late.alive() || Weak<Thing>(this).alive();
    ++destroyed;
  }
  // Runs when the object is complete, so step() reaches the override in Special. From the
  // constructor of Thing it would not.
  void onMade() { made = step(); }
  virtual std::string step() const { return "thing"; }
  std::string name() const override { return made; }

  void note(int number) { heard.push_back(number); }
  void noteNothing() { heard.push_back(0); }
  void forget(Ref<Thing>& last) {
    // Drops the caller's only reference, so the next line depends on the callback holding the
    // object during the call.
    last = nullptr;
    heard.push_back(-1);  // still alive
  }

  Weak<Thing> early, late;
  std::string made;
  std::vector<int> heard;
  static inline int destroyed = 0;
  static inline bool foundDying = false;
};
struct Special : Thing {
  std::string step() const override { return "special"; }
};

TEST(References, WorkWhileTheObjectIsMadeAndWhileItDies) {
  Thing::destroyed = 0;
  Ref<Named> named = make<Special>();
  EXPECT_EQ(named->name(), "special");
  Weak<Named> weak = named;
  Weak<Thing> early = named.as<Thing>()->early;
  EXPECT_EQ(weak.lock(), named);
  EXPECT_EQ(early.get(), named.as<Thing>().get());
  named = nullptr;
  EXPECT_EQ(Thing::destroyed, 1);
  EXPECT_EQ(weak.get(), nullptr);
  EXPECT_FALSE(early.alive());
  {
    auto never = make<Thing>()->late;
  }  // one that nobody watched before
  EXPECT_FALSE(Thing::foundDying);
}

TEST(Callbacks, AreTheSameForTheSameMethodOfTheSameObject) {
  auto special = make<Special>(), other = make<Special>();
  using Call = Callback<int>;
  Call call(special, &Thing::note), lambda([](int) {});
  EXPECT_EQ(call, Call(Ref<Thing>(special), &Thing::note));  // whatever it is typed as
  EXPECT_EQ(lambda, Call(lambda));
  for (const Call& different :
       {Call(special, &Thing::noteNothing), Call(other, &Thing::note), Call([](int) {}), Call()}) {
    EXPECT_FALSE(call == different);
  }
  call(7);
  Call(special, &Thing::noteNothing)(8);  // takes fewer arguments
  EXPECT_THAT(special->heard, ElementsAre(7, 0));
  EXPECT_EQ(call.object(), special.get());

  // The callback does not own its object, so this ends it and leaves the callback expired.
  special = nullptr;
  EXPECT_TRUE(call.expired());
  EXPECT_EQ(call.object(), nullptr);
  call(9);  // does nothing
}

TEST(Callbacks, KeepTheirObjectWhileItRuns) {
  Thing::destroyed = 0;
  Ref<Thing> last = make<Thing>();
  // The count of 1 afterwards shows that the hold ends with the call.
  Callback<Ref<Thing>&>(last, &Thing::forget)(last);
  EXPECT_EQ(Thing::destroyed, 1);
}

}  // namespace
