/*
 * Checks how events travel and how the tree holds when listeners change it. The fixture links
 * root, branch and leaf; a listener made by note adds its text to log, whose order shows who heard
 * what and when. An event sent to leaf is heard there first and then, if it bubbles, by branch and
 * root. Listeners here also throw, send an event again, and remove or move nodes in the midst of a
 * dispatch.
 */
#include <gmock/gmock.h>

#include "runtime/display/Container.h"
#include "runtime/display/Stage.h"
#include "support/Errors.h"
#include "support/Steps.h"

namespace {

using namespace runtime;
using testing::ElementsAre;

/// A root, a branch in it and a leaf in that; `log` keeps what is heard.
struct Events : testing::Test {
  Events() {
    root->addChild(branch);
    branch->addChild(leaf);
  }
  EventDispatcher::Listener note(std::string text) {
    return [this, text](Event&) { log.push_back(text); };
  }

  Ref<Container> root = make<Container>(), branch = make<Container>(), leaf = make<Container>();
  std::vector<std::string> log;
  Event event{"ring", true, true};
};

TEST_F(Events, GoUpFromTheTargetByPriorityThenByOrder) {
  // Priority 100 does not bring root forward, as it orders the listeners of one object among
  // themselves.
  root->on("ring", note("root"), 100);
  leaf->on("ring", note("late"), -1);
  leaf->on("ring", note("first"));
  leaf->on("ring", note("second"));
  leaf->on("ring", note("early"), 5);
  leaf->on("knock", note("other"));
  branch->on("ring", [&](Event& event) {
    EXPECT_EQ(event.target(), leaf.get());
    EXPECT_EQ(event.currentTarget(), branch.get());
    event.preventDefault();
  });
  EXPECT_FALSE(leaf->dispatch(event));
  EXPECT_TRUE(event.defaultPrevented());
  EXPECT_EQ(event.target(), nullptr);   // a kept event keeps no node alive
  leaf->dispatch(make<Event>("ring"));  // does not bubble
  EXPECT_THAT(log, ElementsAre("early", "first", "second", "late", "root",  //
                               "early", "first", "second", "late"));
}

TEST_F(Events, StopAtOnceOrAfterThePresentObject) {
  // The listener holds stop by reference, so one registration serves both halves. After
  // stopBubbling the second listener of leaf is still heard; after stopAtOnce not even that, and
  // log stays as it was.
  void (Event::*stop)() = &Event::stopBubbling;
  leaf->on("ring", [&](Event& event) { (event.*stop)(); });
  leaf->on("ring", note("leaf"));
  branch->on("ring", note("branch"));
  leaf->dispatch(event);
  EXPECT_THAT(log, ElementsAre("leaf"));
  stop = &Event::stopAtOnce;
  leaf->dispatch(event);
  EXPECT_THAT(log, ElementsAre("leaf"));
}

TEST_F(Events, CallListenersAsTheyStandDuringTheCall) {
  auto removed = note("removed"), added = note("added");
  leaf->on("ring", [&](Event&) {
    leaf->off("ring", removed);
    leaf->on("ring", added);
    leaf->on("ring", added);   // once only
    leaf->removeFromParent();  // the way up was settled before
  });
  leaf->on("ring", removed);
  root->on("ring", note("root"));
  leaf->dispatch(event);
  EXPECT_THAT(log, ElementsAre("root"));
  // leaf now has no parent, so root is not heard again, and added runs once although it was put in
  // twice.
  leaf->dispatch(event);
  EXPECT_THAT(log, ElementsAre("root", "added"));
}

TEST_F(Events, MayBeSentAgainFromTheirOwnListener) {
  root->on("ring", note("root"));
  // again lives in the listener itself, so both calls must run the same object; a fresh copy for
  // each dispatch would send without end. The inner call stops before root, while the outer one
  // keeps its target and goes on to root.
  leaf->on("ring", [&, again = true](Event& event) mutable {
    if (std::exchange(again, false)) {
      leaf->dispatch(event);
    } else {
      event.stopAtOnce();  // that time only
    }
    EXPECT_EQ(event.target(), leaf.get());
    log.push_back("leaf");
  });
  leaf->dispatch(event);
  EXPECT_THAT(log, ElementsAre("leaf", "leaf", "root"));
}

TEST_F(Events, ReachTheOtherListenersWhenOneFails) {
  support::Errors errors;
  leaf->on("ring", [](Event&) { throw std::runtime_error("broken"); });
  leaf->on("ring", note("next"));
  leaf->dispatch(event);
  EXPECT_THAT(log, ElementsAre("next"));
  EXPECT_THAT(errors.messages, ElementsAre("broken"));
}

TEST_F(Events, OfFramesReachNodesThatAreOnNoStage) {
  support::Steps steps;
  auto other = make<Container>();
  auto heard = note("other");
  // This listener comes first and takes away that of other within the same frame, so other is not
  // heard even once.
  leaf->on(Event::Frame, [&](Event&) {
    log.push_back("leaf");
    other->off(Event::Frame, heard);
  });
  other->on(Event::Frame, heard);
  steps.frame();
  branch->removeChild(leaf.get());
  steps.frame();
  // Drops the last reference. Listening for frames must not keep a node alive, so the third frame
  // adds nothing to log.
  leaf = nullptr;
  steps.frame();
  EXPECT_THAT(log, ElementsAre("leaf", "leaf"));
}

// The tree

TEST_F(Events, TellEachNodeOnceOfComingAndGoing) {
  auto stage = make<Stage>(100, 100);
  for (const auto& [node, name] : {std::pair(root, "root"), {branch, "branch"}, {leaf, "leaf"}}) {
    node->on(Event::AddedToStage, note(name));
    node->on(Event::RemovedFromStage, note(std::string("-") + name));
  }
  // Added and Removed bubble, so the stage hears of root once for the whole branch; the two events
  // above reach each node by itself, parents first.
  stage->on(Event::Added, note("added"));
  stage->on(Event::Removed, [&](Event& event) {
    log.push_back("removed");
    EXPECT_EQ(event.target(), root.get());
    EXPECT_EQ(stage->numChildren(), 0);  // measured anew, the parent is as it will be
  });
  stage->addChild(root);
  stage->removeChild(root.get());
  EXPECT_THAT(
      log, ElementsAre("added", "root", "branch", "leaf", "removed", "-root", "-branch", "-leaf"));
}

TEST_F(Events, LeaveTheTreeSoundWhateverListenersDoToIt) {
  auto stage = make<Stage>(100, 100), other = make<Stage>(100, 100);
  struct Case {
    const char* what;
    const char* type;
    std::function<void()> change;
    Container* parent;  // of the branch, at the end
  };
  for (const Case& test : {
           Case{"taken away while it comes", Event::Added, [&] { branch->removeFromParent(); },
                nullptr},
           {"moved while it comes", Event::AddedToStage, [&] { other->addChild(branch); },
            other.get()},
           {"destroyed while it comes", Event::AddedToStage, [&] { root->removeChildren(); },
            nullptr},
           {"put back while it goes", Event::RemovedFromStage, [&] { stage->addChild(branch); },
            stage.get()},
           {"moved while it goes", Event::Removed, [&] { root->addChild(branch); }, root.get()},
       }) {
    SCOPED_TRACE(test.what);
    // The change may send the same event again, so the listener acts on its first call only;
    // otherwise it could call itself without end.
    auto listener = [&, left = 1](Event&) mutable {
      if (left-- > 0) test.change();
    };
    stage->removeChildren(), other->removeChildren(), root->removeChildren();
    // root has to be on the stage before the branch comes, so that adding the branch also brings
    // it to the stage.
    stage->addChild(root);
    branch->on(test.type, listener);
    root->addChild(branch);
    bool goes = test.type == Event::Removed || test.type == Event::RemovedFromStage;
    if (goes) root->removeChild(branch.get());
    EXPECT_EQ(branch->parent(), test.parent);
    EXPECT_EQ(branch->stage(), test.parent ? test.parent->stage() : nullptr);
    EXPECT_EQ(leaf->stage(), branch->stage());
    // The lists of children must agree with parent(): one entry with the parent, or none at all.
    int listed = 0;
    for (const Container* parent :
         std::initializer_list<Container*>{stage.get(), other.get(), root.get()}) {
      listed += std::ranges::count(parent->children(), Ref<Node>(branch));
    }
    EXPECT_EQ(listed, test.parent ? 1 : 0);
    // A new branch carries no listener from the case before; addChild takes leaf over from the old
    // one.
    branch = make<Container>();
    branch->addChild(leaf);
  }
}

}  // namespace
