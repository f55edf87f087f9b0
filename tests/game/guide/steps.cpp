#include "game/guide/GuideLoginUtil.h"
#include "game/guide/GuideMgr.h"
#include "game/guide/Register.h"
#include "game/state/Pages.h"
#include "game/state/player/PlayerTest.h"
#include "support/PageBinding.h"
#include "support/PageSpies.h"

namespace game {
namespace {

using testing::ElementsAre;
using testing::IsEmpty;

// Instead of drawing a mask, it notes the name of the control that the guide hands over.
struct PlainOverlay : Gui, IGuideOverlay {
  void initBackGround(const Ref<Node>& control) override { hole = control->name(); }
  void guideVis(bool) override {}
  std::string hole;
};

/// Knows the keys that begin with its letter.
template <char letter>
struct LetterView : Window, IStartGuide {
  void onMade() { initView(); }
  // The answer is a new clip named after key and value, so the name seen in the overlay shows
  // both: key a with value 7 gives a7. For a foreign key the null result tells the guide to keep
  // looking.
  Ref<Node> switchFun(const std::string& key, const std::string& compValue) override {
    if (!key.starts_with(letter)) return nullptr;
    auto control = make<Clip>();
    control->setName(key + compValue);
    return control;
  }
  void startGuideCallBack() override { ++raised; }
  int raised = 0;
};
// A class with a plain name, which the viewName column can refer to.
struct MenuOfA : LetterView<'a'> {};

struct GuideSteps : PlayerTest {
  GuideSteps() {
    registerGuide();
    pages::guideOverlay.bind<PlainOverlay>(LayerType::GUIDE);
    spies.watch<pages::guideTalk>();
  }
  // The tables are filled again after each row, so a test may add steps one by one.
  void step(int id, int nextID, const char* compName, support::Tables::Row more = {}) {
    more.insert(more.end(), {{"id", id}, {"nextID", nextID}, {"compName", compName}});
    tables.add("GuideConfig", more);
    tables.fill();
  }
  static void own(int key, double value) {
    UserModel::getIns()->updateAttributeKeyByValue(key, value);
  }
  /// The control that may be touched.
  std::string hole() const {
    const auto overlay = pages::guideOverlay.view().as<PlainOverlay>();
    // Every look also checks that the overlay exists exactly while the guide says it is on.
    EXPECT_EQ(guide.isGuideing(), overlay != nullptr);
    return overlay ? overlay->hole : "";
  }

  GuideMgr& guide = GuideMgr::instance();
  WindowMgr& windows = Managers::windows();
  support::PageBinding<Page<>> overlayBinding{pages::guideOverlay};
  support::PageSpies spies;
};

// The value 150 is ignored the first time because the guide has already begun with 0. Only a
// restart makes it read the attribute again.
TEST_F(GuideSteps, BeginAtTheSavedStepOnceALogin) {
  own(Keys::GUIDE, 0);
  own(Keys::GUIDE, 150);
  EXPECT_EQ(guide.getCurrentStep(), 100);
  restart();
  own(Keys::GUIDE, 150);
  EXPECT_EQ(guide.getCurrentStep(), 150);
}

TEST_F(GuideSteps, WaitForTheViewThatHoldsTheirControl) {
  step(100, 101, "a1");
  step(101, 102, "a", {{"compValue", "7"}});
  step(102, 103, "b1");
  step(103, 104, "a3", {{"viewName", "MenuOfA"}});
  step(104, 105, "b2");
  own(Keys::GUIDE, 0);
  // No view has come yet, so the guide stays at step 100: the menu then shows a1 and not a7.
  EXPECT_FALSE(guide.nextStep());
  const auto menu = windows.open<MenuOfA>();
  EXPECT_EQ(hole(), "a1");
  EXPECT_TRUE(guide.nextStep());
  EXPECT_EQ(hole(), "a7");
  EXPECT_EQ(menu->raised, 2);
  EXPECT_TRUE(guide.nextStep());  // although nothing shows
  EXPECT_EQ(hole(), "");
  const auto other = windows.open<LetterView<'b'>>();
  EXPECT_EQ(hole(), "b1");
  other->close();
  guide.nextStep();
  EXPECT_EQ(hole(), "a3");

  // Closing the view takes the hole away but not the step, which shows again as soon as a new menu
  // opens.
  menu->close();
  guide.starGuide();
  EXPECT_EQ(hole(), "");
  EXPECT_EQ(guide.getCurrentStep(), 103);
  windows.open<MenuOfA>();
  EXPECT_EQ(hole(), "a3");
  guide.skipGuide();
  EXPECT_EQ(hole(), "");
}

TEST_F(GuideSteps, GiveWayUntilAnotherViewComesOrTheirsComesBack) {
  step(100, 101, "a1");
  own(Keys::GUIDE, 0);
  const auto menu = windows.open<MenuOfA>();
  // Each call first expects the hole to be back, so it also proves that what happened since the
  // last refusal has ended the giving way.
  const auto refuse = [&] {
    EXPECT_EQ(hole(), "a1");
    guide.giveWay();
    menu->initView();  // as at every change of its models
    guide.starGuide();
    EXPECT_EQ(hole(), "");
    EXPECT_FALSE(guide.nextStep());
  };
  refuse();
  windows.open<LetterView<'b'>>();
  refuse();
  // The layer is kept first, because a removed menu has no parent to ask for.
  const Ref<Container> layer = menu->parent();
  menu->removeFromParent();
  layer->addChild(menu);
  menu->initView();
  refuse();
}

TEST_F(GuideSteps, KnowAViewThatCameBeforeItsPredecessorLeft) {
  step(100, 101, "a1", {{"viewName", "MenuOfA"}});
  const auto old = windows.open<MenuOfA>();
  // The successor is made while the old view is still open. Closing the old one must not make the
  // guide forget the new one of the same class.
  const auto successor = make<MenuOfA>();
  old->close();
  own(Keys::GUIDE, 0);
  windows.open<LetterView<'b'>>();
  EXPECT_EQ(hole(), "a1");
}

TEST_F(GuideSteps, ShowAndAreSavedOnlyWhileTheirConditionHolds) {
  step(100, 101, "a1");
  step(101, 102, "a2", {{"cValue2", "12"}, {"resetID", 101}});
  step(102, 103, "", {{"condition", 101}, {"resetID", 102}});
  step(103, 104, "a3", {{"resetID", 102}});
  own(Keys::GUIDE, 0);
  windows.open<MenuOfA>();
  // The second step asks for level 12 in cValue2, so neither its hole nor its resetID may appear
  // yet.
  EXPECT_FALSE(guide.nextStep());
  EXPECT_EQ(hole(), "");
  EXPECT_THAT(sent(), IsEmpty());
  own(Keys::PLAYER_LEVEL, 12);
  EXPECT_TRUE(guide.nextStep(101, true));
  EXPECT_THAT(sent(), ElementsAre("208 101 waits"));

  // Step 102 names no control. It brings up the talk page and is saved, although nextStep answers
  // false.
  EXPECT_FALSE(guide.nextStep());
  EXPECT_EQ(hole(), "");
  EXPECT_THAT(spies.take(), ElementsAre("guideTalk"));
  EXPECT_THAT(sent(), ElementsAre("208 102 waits"));
  own(Keys::GUIDE, 102);
  EXPECT_TRUE(guide.nextStep(0, true));
  EXPECT_EQ(hole(), "a3");
  // Step 103 has the resetID 102, which the player's attribute already holds, so nothing is sent.
  EXPECT_THAT(sent(), IsEmpty());
}

TEST_F(GuideSteps, ResumeAtTheFirstThatIsStillUndone) {
  step(150, 151, "");
  step(151, 152, "", {{"condition", 101}});
  step(152, 153, "", {{"condition", 13}, {"cValue", "1_500"}});
  // The last row leads back to the first, so a search that finds nothing has to notice the circle
  // and stay at 150.
  step(153, 150, "", {{"condition", 13}, {"cValue", "1_50"}});  // a circle
  own(Keys::GUIDE, 150);
  GuideLoginUtil::getIns().findReloginID();
  EXPECT_EQ(guide.getCurrentStep(), 150);
  // With 50 gold the search passes 152, which wants 500, and stops at 153, which wants 50. The
  // step with the talk is passed without showing it.
  own(Keys::GOLDEN, 50);
  GuideLoginUtil::getIns().findReloginID();
  EXPECT_EQ(guide.getCurrentStep(), 153);
  EXPECT_THAT(spies.take(), IsEmpty());
}

// The player has level 5, so the rows for levels 7 and 9 are ahead of him and the one for level 5
// isn't. The skip goes past the later of the two, 300, to 301.
TEST_F(GuideSteps, OfHigherLevelsCanBeSkipped) {
  for (auto [id, level] : {std::pair{300, "9"}, {200, "7"}, {400, "5"}})
    step(id, id + 1, "", {{"condition", 100}, {"cValue", level}});
  own(Keys::GUIDE, 0);
  own(Keys::PLAYER_LEVEL, 5);
  guide.skip();
  EXPECT_EQ(guide.getCurrentStep(), 301);
}

}  // namespace
}  // namespace game
