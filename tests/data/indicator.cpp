/*
 * Asks for waiting views and takes them back at chosen times, and checks what the player would
 * meet: a view over the screen, a free screen without input, or a free screen that takes input.
 * From the first request on input is off; after its delay a view appears in the loading layer and
 * takes over the blocking. One view is shown at a time.
 */
#include <gmock/gmock.h>

#include "data/LoadingMgr.h"
#include "support/ScreenTest.h"

namespace {

using namespace data;
using core::classOf;
using core::Managers;

struct FileView : core::Gui {
  FileView() { setCacheAble(true); }
};
struct NetView : core::Gui {
  NetView() { setCacheAble(true); }
};

struct Indicator : support::ScreenTest {
  /// What covers the screen, or whether input is off or on under a free screen.
  std::string state() {
    // While a view is shown the root has to take input again, since the view itself covers the
    // screen.
    const Ref<core::Gui>& shown = loadings.currentLoading();
    bool inLayer =
        shown && shown->parent() == &Managers::layers().getLayer(core::LayerType::LOADING);
    if (!shown) return root->touchable() ? "on" : "off";
    EXPECT_TRUE(inLayer && root->touchable() && root->touchChildren());
    return shown.as<FileView>() ? "file" : "net";
  }
  void add(const core::ClassInfo& view, double brook = 1000) { loadings.add(view, brook); }

  LoadingMgr& loadings = Managers::loadings();
  const core::ClassInfo& file = classOf<FileView>();
  const core::ClassInfo& net = classOf<NetView>();
};

// Requests for one class are not counted: two are ended by one remove. It also ends the delay, so
// nothing appears later.
TEST_F(Indicator, ShowsNothingForAShortWaitButTakesNoInput) {
  add(file), add(file), steps.run(300);
  EXPECT_EQ(state(), "off");
  loadings.remove(file);
  EXPECT_EQ(state(), "on");
  steps.run(2000);
  EXPECT_EQ(state(), "on");
}

// "file" is due at 1000 and "net" at 1500. When "file" goes at 1050, "net" follows at once,
// without waiting for its own time.
TEST_F(Indicator, ShowsOneViewAfterTheOther) {
  add(file), steps.run(500), add(net), steps.run(450);
  EXPECT_EQ(state(), "off");
  steps.run(100);
  EXPECT_EQ(state(), "file");
  loadings.remove(file);
  EXPECT_EQ(state(), "net");
  loadings.remove(net);
  EXPECT_EQ(state(), "on");
}

// A delay of 0 shows the view within the call. "file" becomes due behind it and appears when "net"
// goes.
TEST_F(Indicator, WithoutADelayGoesBeforeWhatWaits) {
  add(file), steps.run(500), add(net, 0);
  EXPECT_EQ(state(), "net");
  add(net), steps.run(2000), loadings.remove(net);
  EXPECT_EQ(state(), "file");
}

TEST_F(Indicator, OfOneClassEndsAtOnceHoweverItWasAskedFor) {
  add(net), add(net, 0);
  EXPECT_EQ(state(), "net");
  loadings.remove(net);
  EXPECT_EQ(state(), "on");
}

// `FileView` is cacheable, so the next request shows the same object again.
TEST_F(Indicator, DropsAViewThatWaitsAndKeepsOneThatWasShown) {
  add(file, 0);
  Ref<core::Gui> shown = loadings.currentLoading();
  add(net), loadings.remove(net), loadings.remove(file);
  EXPECT_EQ(state(), "on");
  add(file, 0);
  EXPECT_EQ(loadings.currentLoading(), shown);
}

TEST_F(Indicator, IsGoneAfterARestart) {
  add(file, 0), add(net);
  restart();
  EXPECT_EQ(state(), "on");
  add(net), restart(), steps.run(2000);
  EXPECT_EQ(state(), "on");
}

}  // namespace
