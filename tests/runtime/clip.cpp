/*
 * Checks how a Clip changes its children from frame to frame. clipOf builds a clip from a piece of
 * XML; the tests change its children by code, go to another frame and compare the order that names
 * returns. Parts outside the frames belong to all of them, parts of the same name in two frames
 * are one object, and children added by code stay. Frames::fire moves playing clips on by one
 * frame.
 */
#include "runtime/display/Clip.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "runtime/display/Frames.h"
#include "runtime/display/Stage.h"
#include "runtime/symbols/SymbolLibrary.h"
#include "runtime/text/TextField.h"

namespace runtime {
namespace {

using testing::ElementsAre;

Ref<Clip> clipOf(const std::string& content) {
  auto library = make<SymbolLibrary>();
  // A fatal check cannot stand in a function that returns a value, so a piece that fails to load
  // is reported and create is still called.
  EXPECT_TRUE(library->load("<skins><clip name='it'>" + content + "</clip></skins>"))
      << library->error();
  return library->create<Clip>("it");
}

std::vector<std::string> names(const Container& container) {
  std::vector<std::string> all;
  for (const Ref<Node>& child : container.children()) all.push_back(child->name());
  return all;
}

Ref<Node> named(const char* name) {
  auto node = make<Container>();
  node->setName(name);
  return node;
}

TEST(Clip, PartsOfBothFramesAreTheSameObjects) {
  Ref<Clip> clip = clipOf(R"(
    <frame><text name="title" at="10 20"/><area name="low" size="100 60"/></frame>
    <frame><area name="high" size="100 90"/><text name="title" at="30 20" alpha="0.5"/></frame>)");
  auto stage = make<Stage>(640, 960);
  stage->addChild(clip);
  Ref<TextField> title = clip->child<TextField>("title");
  title->setText("changed");
  title->setVisible(false);
  EXPECT_EQ(clip->height(), 60);

  clip->gotoAndStop(2);
  EXPECT_THAT(names(*clip), ElementsAre("high", "title"));
  EXPECT_EQ(clip->child("title"), title.get());
  EXPECT_EQ(title->text(), "changed");
  EXPECT_EQ(title->x(), 30);
  EXPECT_EQ(title->alpha(), 0.5);
  EXPECT_FALSE(title->visible()) << "the frames do not differ in this";
  EXPECT_EQ(clip->height(), 90);

  clip->removeFromParent();
  // Off the stage the change of frame has to take effect just the same.
  clip->gotoAndStop(1);
  EXPECT_THAT(names(*clip), ElementsAre("title", "low"));
  EXPECT_EQ(title->x(), 10);
  EXPECT_EQ(clip->height(), 60);
}

TEST(Clip, CodeMovesAndReplacesPartsForGood) {
  Ref<Clip> clip = clipOf(R"(
    <text name="a"/><text name="b"/>
    <frame><area name="one" size="9 9"/></frame>
    <frame><area name="two" size="9 9"/></frame>)");
  clip->child("a")->setX(77);
  // widget takes the index of b, and b then goes for good: the next frame neither brings it back
  // nor moves widget from its place.
  clip->addChildAt(named("widget"), clip->indexOf(clip->child("b")));
  clip->removeChild(clip->child("b"));
  clip->gotoAndStop(2);
  EXPECT_EQ(clip->child("a")->x(), 77);
  EXPECT_THAT(names(*clip), ElementsAre("a", "widget", "two"));
}

TEST(Clip, ChildrenOfCodeKeepTheirOrderAmongChangingParts) {
  Ref<Clip> clip = clipOf(R"(
    <frame><area name="ground1" size="9 9"/><area name="top1" size="9 9"/></frame>
    <frame><area name="ground2" size="9 9"/><area name="top2" size="9 9"/><area name="more" size="9 9"/></frame>)");
  clip->addChildAt(named("behind"), 0);
  // The children are now behind, ground1 and top1, so index 2 puts icon between the two parts. In
  // frame 2 ground2 and top2 take the places of ground1 and top1, and more follows top2, before
  // badge.
  clip->addChildAt(named("icon"), 2);
  clip->addChild(named("badge"));
  clip->gotoAndStop(2);
  EXPECT_THAT(names(*clip), ElementsAre("behind", "ground2", "icon", "top2", "more", "badge"));
  clip->gotoAndStop(1);
  EXPECT_THAT(names(*clip), ElementsAre("behind", "ground1", "icon", "top1", "badge"));
}

TEST(Clip, FrameNumbersOutsideMeanTheFirstOrTheLast) {
  // hold='2' lets the middle frame count twice, so there are 1 + 2 + 1 = 4.
  Ref<Clip> clip = clipOf("<frame/><frame hold='2'/><frame/>");
  EXPECT_EQ(clip->totalFrames(), 4);
  struct {
    int asked, shown;
  } cases[] = {{3, 3}, {0, 1}, {-5, 1}, {99, 4}};
  for (auto [asked, shown] : cases) {
    clip->gotoAndStop(asked);
    EXPECT_EQ(clip->currentFrame(), shown);
  }
  clip->nextFrame();
  EXPECT_EQ(clip->currentFrame(), 4);
  clip->prevFrame();
  EXPECT_EQ(clip->currentFrame(), 3);
  EXPECT_EQ(make<Clip>()->totalFrames(), 1);
}

TEST(Clip, OnlyPartsPlayByThemselves) {
  Ref<Clip> clip = clipOf(R"(
    <clip name="endless" plays="yes"><frame/><frame/><frame/></clip>
    <clip name="once" plays="yes"><frame/><frame stop="yes"/><frame/></clip>
    <clip name="still"><frame/><frame/></clip>
    <frame/><frame/>)");
  auto frame = [&](const char* part) { return clip->child<Clip>(part)->currentFrame(); };
  std::vector<int> endless;
  for (int i = 0; i < 4; ++i) {
    Frames::instance().fire();
    endless.push_back(frame("endless"));
  }
  // From frame 1 the steps lead to 2, 3 and round to 1 again, while once is held at its second
  // frame by stop.
  EXPECT_THAT(endless, ElementsAre(2, 3, 1, 2));
  EXPECT_EQ(frame("once"), 2);
  EXPECT_FALSE(clip->child<Clip>("once")->playing());
  EXPECT_EQ(frame("still"), 1);
  EXPECT_EQ(clip->currentFrame(), 1);

  // Frame 3 lies past the stop, so the next step goes round to frame 1.
  clip->child<Clip>("once")->gotoAndPlay(3);
  Frames::instance().fire();
  EXPECT_EQ(frame("once"), 1);
}

TEST(Clip, AListenerMayGoOnToAnotherFrame) {
  Ref<Clip> clip = clipOf(R"(
    <frame/>
    <frame><area name="a" size="9 9"/><area name="b" size="9 9"/></frame>
    <frame><area name="b" size="9 9"/><area name="c" size="9 9"/></frame>)");
  // Added is sent while gotoAndStop(2) is still at work. The inner jump wins: the outer call must
  // not go on with frame 2 afterwards, or a would be among the children.
  clip->on(Event::Added, {[&](Event&) { clip->gotoAndStop(3); }});
  clip->gotoAndStop(2);
  EXPECT_EQ(clip->currentFrame(), 3);
  EXPECT_THAT(names(*clip), ElementsAre("b", "c"));
}

}  // namespace
}  // namespace runtime
