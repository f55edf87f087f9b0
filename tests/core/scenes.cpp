/*
 * Checks how the scene manager switches scenes, leads back through its history and waits for
 * files. Scenes are visited by class; each logs when it is asked for files, refreshed or
 * destroyed, and the letters in the scene layer show which one stands there. A visit may first
 * load files, then refreshes the new scene and replaces the old one, which is closed in the next
 * frame. The tests interrupt this path at its various points. Static hooks carry over between
 * scenes, so the fixture clears them for each test.
 */
#include <gmock/gmock.h>

#include "core/views/SceneMgr.h"
#include "support/ScreenTest.h"

namespace {

using namespace core;
using testing::ElementsAre;
using testing::IsEmpty;

using Log = std::vector<std::string>;

/// A scene with a letter for a name that writes down what is asked of it.
struct Page : Scene {
  explicit Page(char letter) {
    setName({letter});
    on(runtime::Event::AddedToStage, {this, &Page::entered});
  }
  void entered() {
    // Taken out before it runs, since the task may visit another page, which would otherwise run
    // it again.
    if (auto task = std::exchange(onEntering, nullptr)) task();
  }
  std::vector<int> getMenuProxy(const Value&) override { return {1, 3}; }
  std::vector<std::string> getPreloads(const Value&) override {
    log.push_back(name() + " files");
    return files;
  }
  void refresh(const Value& sceneData) override {
    log.push_back(name() + " shows " + sceneData.text());
    if (auto task = std::exchange(onRefresh, nullptr)) task();
  }
  void destroy() override {
    log.push_back(name() + " destroyed");
    Scene::destroy();
  }

  // Static because the manager creates the scenes from their classes, so a test cannot prepare an
  // instance beforehand.
  static inline Log log;
  static inline std::vector<std::string> files;               // of every page
  static inline std::function<void()> onRefresh, onEntering;  // once, of the next page that does
};

// Gives every letter its own class, as the manager tells scenes apart by class.
template <char Letter>
struct PageOf : Page {
  PageOf() : Page(Letter) {}
};
using A = PageOf<'A'>;
using B = PageOf<'B'>;
using C = PageOf<'C'>;

struct Scenes : support::ScreenTest {
  Scenes() {
    Page::files.clear();
    Page::onRefresh = Page::onEntering = nullptr;
    Page::log.clear();
  }

  // Joins the names in the layer, so two scenes left standing together would give two letters and
  // none gives an empty text.
  std::string shown() const {
    std::string names;
    for (auto& child : Managers::layers().getLayer(LayerType::SCENE).children()) {
      names += child->name();
    }
    return names;
  }

  SceneMgr& scenes = SceneMgr::instance();
};

// History

struct Walk {
  std::string steps;  // a letter visits; "~" before it keeps the visit out of the history, "!" goes
                      // there through it; a digit goes back that far
  std::string shown;  // the scene after each step, or - when there was nothing that far back
};
void PrintTo(const Walk& walk, std::ostream* out) {
  *out << walk.steps;
}

template <char... Letters>
std::map<char, const ClassInfo*> pages(std::integer_sequence<char, Letters...>) {
  // Maps 'A' to its class, 'B' to the next and so on; eleven letters are one more than the history
  // holds.
  return {{static_cast<char>('A' + Letters), &classOf<PageOf<'A' + Letters>>()}...};
}

struct History : Scenes, testing::WithParamInterface<Walk> {};

TEST_P(History, LeadsBack) {
  static const auto Pages = pages(std::make_integer_sequence<char, 11>());
  std::string seen;
  char last = ' ';
  for (char step : GetParam().steps) {
    // Keeps the previous character, so that a marker, which does nothing itself, can change the
    // meaning of the letter after it.
    const char before = std::exchange(last, step);
    if (step == '~' || step == '!') continue;
    bool there = true;
    if (std::isdigit(step)) {
      there = scenes.back(step - '0');
    } else if (before == '!') {
      scenes.visitHistory(Pages.at(step));
    } else {
      scenes.visit(Pages.at(step), {}, before != '~');
    }
    // A failed step back adds "-" and leaves the scene as it was.
    seen += there ? shown() : "-";
  }
  EXPECT_EQ(seen, GetParam().shown);
}

// Going back drops the scenes passed over. In "ABCD21" two steps from D lead to B, and one more
// leads to A, not C. "!B" cuts the history in the same way. After eleven visits A has been pushed
// out, so nine steps from K reach B and nothing lies behind it.
INSTANTIATE_TEST_SUITE_P(Scenes, History,
                         testing::Values(Walk{"1", "-"},                //
                                         Walk{"ABCD1111", "ABCDCBA-"},  //
                                         Walk{"ABCD21", "ABCDBA"},      //
                                         Walk{"ABA1", "ABAB"},          // A moved to the end
                                         Walk{"AB~C11", "ABCBA"},       //
                                         Walk{"ABCD!B1", "ABCDBA"},     //
                                         Walk{"AB!C1", "ABBA"},         // C was never seen
                                         Walk{"A11B1", "A--BA"},        // a visit starts anew
                                         Walk{"ABCDEFGHIJK9", "ABCDEFGHIJKB"},  // ten are kept
                                         Walk{"ABCDEFGHIJK91", "ABCDEFGHIJKB-"}));

TEST_F(Scenes, ComeBackWithTheDataTheyWereLeftWith) {
  scenes.visit(classOf<A>(), "tab 1");
  // Replaces the data stored for A without refreshing the scene that is on show.
  scenes.refreshHistory(classOf<A>(), "tab 2");
  scenes.visit(classOf<B>());
  scenes.back();
  EXPECT_EQ(Page::log.back(), "A shows tab 2");
}

// The visit with 3 neither asks for files nor refreshes. The forced one does both but adds no
// second entry, so the first step back leads straight to A, and the last finds nothing.
TEST_F(Scenes, VisitedAgainAreRefreshedOnlyByForce) {
  scenes.visit(classOf<A>(), 1);
  scenes.visit(classOf<B>(), 2);
  scenes.visit(classOf<B>(), 3);
  scenes.visit(classOf<B>(), 4, true, true);
  scenes.back();
  scenes.back();
  EXPECT_THAT(Page::log, ElementsAre("A files", "A shows 1", "B files", "B shows 2", "B files",
                                     "B shows 4", "A files", "A shows 1"));
}

// Switching

TEST_F(Scenes, ReplaceTheOldOneAtOnceAndCloseItInTheNextFrame) {
  Log collected;
  links().collectMemory = [&](const Links::Paths*) { collected.push_back("all"); };
  scenes.visit(classOf<A>());
  scenes.visit(classOf<B>());
  EXPECT_EQ(shown(), "B");
  EXPECT_THAT(collected, IsEmpty());
  // The old scene still exists at this point; its destruction and the collection of memory follow
  // in the next frame.
  Page::log.clear();
  steps.frame();
  EXPECT_THAT(Page::log, ElementsAre("A destroyed"));
  EXPECT_THAT(collected, ElementsAre("all"));
}

TEST_F(Scenes, AreReusedWhenCacheable) {
  scenes.visit(classOf<A>());
  Ref<Scene> kept = scenes.currentScene();
  kept->setCacheAble(true);
  scenes.visit(classOf<B>());
  // Held so that its address cannot be given to a new scene, which would make the comparison below
  // meaningless.
  Ref<Scene> dropped = scenes.currentScene();
  steps.frame();
  scenes.visit(classOf<A>());
  EXPECT_EQ(scenes.currentScene(), kept);
  steps.frame();
  scenes.visit(classOf<B>());
  EXPECT_FALSE(scenes.currentScene() == dropped);
}

// Inherits the name "A" too, so the shown letters alone cannot tell the two classes apart.
struct BigA : A {};

TEST_F(Scenes, SurviveTheClosingOfTheirBaseClass) {
  scenes.visit(classOf<A>());
  scenes.visit(classOf<BigA>());
  // Closes the old A. A search that also matched derived classes would close the new scene with
  // it.
  steps.frame();
  EXPECT_EQ(shown(), "A");
  EXPECT_TRUE(Managers::guis().contains(classOf<BigA>(), true));
}

TEST_F(Scenes, BringTheirPartsOfTheMainScreenAndTheBattleLayout) {
  Log calls;
  links().isFightScene = [](runtime::Node& scene) { return scene.name() == "B"; };
  links().revertFightLayout = [&] { calls.push_back("revert"); };
  links().checkFightLayout = [&] { calls.push_back("check"); };
  links().showMenuParts = [&](auto& parts) { calls.push_back(testing::PrintToString(parts)); };
  scenes.visit(classOf<A>());
  scenes.visit(classOf<B>());
  scenes.visit(classOf<A>());
  // The layout is checked on entering A and B. On leaving B, the battle, it is reverted instead,
  // before the menu parts are shown.
  EXPECT_THAT(calls, ElementsAre("check", "{ 1, 3 }", "check", "{ 1, 3 }", "revert", "{ 1, 3 }"));
}

TEST_F(Scenes, AreLeftByExit) {
  scenes.visit(classOf<A>());
  // B is not the current scene, so nothing is left.
  scenes.exit(classOf<B>());
  EXPECT_EQ(shown(), "A");
  scenes.exit(classOf<A>());
  EXPECT_EQ(shown(), "");
  EXPECT_EQ(scenes.currentScene(), nullptr);
  EXPECT_EQ(Page::log.back(), "A destroyed");
}

TEST_F(Scenes, ThatClosedThemselvesCanBeVisitedAgain) {
  scenes.visit(classOf<A>());
  // Closes the scene without going through the scene manager, which must not take A for still
  // being shown.
  Managers::guis().close(scenes.currentScene());
  scenes.visit(classOf<A>());
  EXPECT_EQ(shown(), "A");
}

// While B is refreshed or put on the stage, the hook already leaves it again. Each way out is
// tried at both moments. The inner visit must win over the outer one still in progress, also after
// the next frame, and B must be destroyed exactly once.
TEST_F(Scenes, MayGoElsewhereBeforeTheyAreSeen) {
  const std::pair<std::string, std::function<void()>> ways[] = {
      {"A", [&] { scenes.back(); }},
      {"A", [&] { scenes.visit(classOf<A>()); }},
      {"C", [&] { scenes.visit(classOf<C>()); }},
      {"", [&] { restart(); }},
  };
  // Pointers to the static hooks, so that the same body can set either of them.
  for (auto moment : {&Page::onRefresh, &Page::onEntering}) {
    for (auto& [target, leave] : ways) {
      restart();
      scenes.visit(classOf<A>());
      Page::log.clear();
      *moment = leave;
      scenes.visit(classOf<B>());
      EXPECT_EQ(shown(), target);
      steps.frame();
      EXPECT_EQ(shown(), target);
      EXPECT_EQ(std::ranges::count(Page::log, "B destroyed"), 1);
    }
  }
}

TEST_F(Scenes, AreForgottenByARestart) {
  scenes.visit(classOf<A>());
  scenes.visit(classOf<B>());
  restart();
  EXPECT_EQ(scenes.currentScene(), nullptr);
  EXPECT_FALSE(scenes.back());
  // A was still waiting to be closed when the restart came, and it must not be destroyed a second
  // time.
  EXPECT_EQ(std::ranges::count(Page::log, "A destroyed"), 1);
}

// Files

/// Every page needs two files, which the test's loader brings when it is told to.
struct Preloads : Scenes {
  Preloads() {
    // Keeps only the callback; nothing completes until finish is called.
    links().load = [this](const Links::Paths&, auto complete) { loading = complete; };
    links().stopLoad = [this](const std::string& path, const auto& complete) {
      // Stopping is requested for each path, so the callback is dropped only if it belongs to the
      // load that is stopped.
      if (loading == complete) loading = {};
      released.push_back("stop " + path);
    };
    links().removeResource = [this](const std::string& path) { released.push_back(path); };
    // Visited before the files are set, so A appears at once without loading.
    scenes.visit(classOf<A>());
    Page::files = {"1.img", "2.img"};
    Page::log.clear();
  }
  // Empties the field before the call, because completion may begin another load.
  void finish() { std::exchange(loading, {})({}); }

  Callback<const Links::Paths&> loading;
  Log released;
};

TEST_F(Preloads, ComeBeforeTheSceneAndAreAskedForOnce) {
  scenes.visit(classOf<B>(), 1);
  EXPECT_EQ(shown(), "A");
  // The request for files is not repeated once they have arrived.
  EXPECT_THAT(Page::log, ElementsAre("B files"));
  finish();
  EXPECT_EQ(shown(), "B");
  EXPECT_THAT(Page::log, ElementsAre("B files", "B shows 1"));
}

TEST_F(Preloads, AreReleasedWhenTheNextSceneComes) {
  scenes.visit(classOf<B>());
  finish();
  scenes.visit(classOf<B>());
  EXPECT_THAT(released, IsEmpty());
  scenes.visit(classOf<C>());
  // Visiting B again released nothing. With C the files go in reverse order, and each is stopped
  // before it is removed, even though C needs the same ones.
  EXPECT_THAT(released, ElementsAre("stop 2.img", "2.img", "stop 1.img", "1.img"));
}

TEST_F(Preloads, StopWhenThePlayerGoesElsewhere) {
  for (const ClassInfo* elsewhere : {&classOf<A>(), &classOf<C>()}) {
    released.clear();
    scenes.visit(classOf<B>());
    scenes.visit(elsewhere);
    // Two files with a stop and a removal each. A is still standing and needs no load, whereas C
    // starts its own, which has to be finished.
    EXPECT_EQ(released.size(), 4u);
    if (loading) finish();
    EXPECT_EQ(shown(), elsewhere == &classOf<A>() ? "A" : "C");
  }
}

TEST_F(Preloads, OfARefreshLeaveTheSceneInPlace) {
  scenes.visit(classOf<A>(), 2, true, true);
  // An ordinary visit to the scene on show does not cancel its pending refresh, so the data 2
  // still arrives.
  scenes.visit(classOf<A>());
  finish();
  EXPECT_THAT(Page::log, ElementsAre("A files", "A shows 2"));

  scenes.visit(classOf<A>(), 3, true, true);
  // Leaving ends the refresh: files that complete later must not refresh the destroyed scene.
  scenes.exit();
  finish();
  EXPECT_EQ(Page::log.back(), "A destroyed");
}

TEST_F(Preloads, OfARefreshEndWithTheNextRefresh) {
  scenes.visit(classOf<A>(), 2, true, true);
  Page::files.clear();
  // This refresh needs no files and shows 3 at once. A late completion of the earlier one must not
  // put 2 back.
  scenes.visit(classOf<A>(), 3, true, true);
  if (loading) finish();
  EXPECT_EQ(Page::log.back(), "A shows 3");
}

TEST_F(Preloads, KeepAnOldSceneThatIsWantedAgain) {
  Page::files.clear();
  scenes.visit(classOf<B>());
  Page::files = {"1.img"};
  // A is due to be closed in the next frame but is wanted again. It must survive that frame
  // although its file has not arrived yet.
  scenes.back();
  steps.frame();
  finish();
  EXPECT_EQ(shown(), "A");
  EXPECT_EQ(std::ranges::count(Page::log, "A destroyed"), 0);
}

TEST_F(Preloads, CountAsLoadedWithoutALoader) {
  // Without the link the files count as present, and the scene comes at once instead of waiting
  // forever.
  links().load = nullptr;
  scenes.visit(classOf<B>());
  EXPECT_EQ(shown(), "B");
}

TEST_F(Preloads, ThatAreCancelledDestroyTheirScene) {
  scenes.visit(classOf<B>());
  scenes.visit(classOf<A>());
  // B was created in order to be asked for its files, so a cancelled visit has to destroy it
  // although it was never shown.
  EXPECT_THAT(Page::log, ElementsAre("B files", "B destroyed"));
}
}  // namespace
