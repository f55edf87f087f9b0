/*
 * Checks how display nodes are aligned, removed, replaced and searched, using small trees built
 * for each test. The alignment cases are a table run by one parameterised test. The removal tests
 * share a fixture whose parts write their names to a log, so that the order of destruction can be
 * compared as a list. The remaining tests build their own trees or fields and compare positions,
 * indices or formats after one or two calls.
 */
#include <gmock/gmock.h>

#include "core/views/Align.h"
#include "core/views/DisplayObjectUtil.h"
#include "core/views/DisplayRemover.h"
#include "runtime/display/Picture.h"
#include "support/Box.h"
#include "support/Errors.h"

namespace {

using namespace core;
using runtime::BitmapData;
using runtime::Container;
using runtime::Picture;
using runtime::Point;
using support::box;
using testing::ElementsAre;

// A node of 50 × 40 at (7, 9) in a box of 105 × 100.
struct AlignCase {
  int code;
  Point place;
};

struct Aligned : testing::TestWithParam<AlignCase> {};

TEST_P(Aligned, StandsAtItsPlace) {
  auto icon = box(50, 40);
  // The start differs from each expected edge and centre, so an axis that a code leaves alone is
  // recognised by its 7 or 9.
  icon->setPosition(7, 9);
  Align::update(*icon, GetParam().code, 105, 100);
  EXPECT_EQ(icon->x(), GetParam().place.x);
  EXPECT_EQ(icon->y(), GetParam().place.y);
}

// Centring halves the free space and rounds down: (105 - 50) / 2 = 27.5 gives 27, and (100 - 40) /
// 2 gives 30. Codes for one axis keep the other coordinate, and the codes 0 and 16 move nothing.
INSTANTIATE_TEST_SUITE_P(
    Display, Aligned,
    testing::Values(
        AlignCase{Align::LEFT_TOP, {0, 0}}, AlignCase{Align::RIGHT_TOP, {55, 0}},
        AlignCase{Align::LEFT_BOTTOM, {0, 60}}, AlignCase{Align::RIGHT_BOTTOM, {55, 60}},
        AlignCase{Align::LEFT_MIDDLE, {0, 30}}, AlignCase{Align::TOP_CENTER, {27, 0}},
        AlignCase{Align::RIGHT_MIDDLE, {55, 30}}, AlignCase{Align::BOTTOM_CENTER, {27, 60}},
        AlignCase{Align::CENTER_MIDDLE, {27, 30}}, AlignCase{Align::TOP, {7, 0}},
        AlignCase{Align::BOTTOM, {7, 60}}, AlignCase{Align::LEFT, {0, 9}},
        AlignCase{Align::RIGHT, {55, 9}}, AlignCase{Align::CNETER, {27, 9}},
        AlignCase{Align::MIDDLE, {7, 30}}, AlignCase{0, {7, 9}}, AlignCase{16, {7, 9}}));

// Rounding goes towards minus infinity, not towards zero: (100 - 103) / 2 = -1.5 gives -2, while
// (100 - 94.5) / 2 = 2.75 gives 2. Without a given size the parent's is used, here 100 from its
// first child, so the right edge puts a node of width 10 at 90.
TEST(Align, RoundsHalvesDownAndTakesTheParentAsTheBox) {
  auto parent = make<Container>();
  parent->addChild(box(100, 100));
  auto icon = box(103, 94.5);
  Align::update(*icon, Align::CENTER_MIDDLE, 100, 100);
  EXPECT_EQ(icon->x(), -2);
  EXPECT_EQ(icon->y(), 2);
  icon = box(10, 10);
  parent->addChild(icon);
  Align::update(*icon, Align::RIGHT_BOTTOM);
  EXPECT_EQ(icon->x(), 90);
}

// Only logs its own destruction and leaves its children alone, so each name in the log stems from
// a separate call. It keeps a reference to the log, which has to outlive it.
struct Part : Container, IDestroy {
  explicit Part(std::vector<std::string>& log, std::string name) : log(log) { setName(name); }
  void destroy() override { log.push_back(name()); }
  std::vector<std::string>& log;
};

struct Removing : testing::Test {
  Removing() {
    for (const char* name : {"a", "b", "c"}) panel->addChild(make<Part>(log, name));
    // The parent of the second child is the panel itself, so the picture becomes its fourth child.
    panel->childAt(1)->parent()->addChild(picture);
  }
  // Declared before the panel, because the panel's initialiser binds a reference to it.
  std::vector<std::string> log;
  Ref<BitmapData> pixels = make<BitmapData>(4, 4);
  Ref<Picture> picture = make<Picture>(pixels);
  Ref<Part> panel = make<Part>(log, "panel");
};

TEST_F(Removing, DestroysTheChildrenFirstAndFreesPixels) {
  DisplayRemover::removeContainer(panel);
  EXPECT_THAT(log, ElementsAre("a", "b", "c", "panel"));
  EXPECT_EQ(panel->numChildren(), 0);
  EXPECT_TRUE(pixels->disposed());
  // Null is accepted by both calls and does nothing that would fail the test.
  DisplayRemover::removeFromParent(nullptr);
  DisplayRemover::removeContainer(nullptr);
}

TEST_F(Removing, SparesWhatOthersOwn) {
  // With false the children are only detached: none is destroyed and the bitmap keeps its pixels.
  DisplayRemover::clearContainer(panel, false);
  EXPECT_EQ(panel->numChildren(), 0);
  EXPECT_TRUE(log.empty());
  EXPECT_FALSE(pixels->disposed());
}

TEST_F(Removing, ReachesTheWholeTree) {
  auto root = make<Container>(), layer = make<Container>();
  root->addChild(layer);
  layer->addChild(panel);
  DisplayRemover::thoroughClearContainer(root);
  // Here a container is destroyed before its children, the reverse of what removeContainer does.
  // Plain containers such as the layer log nothing but are emptied too.
  EXPECT_THAT(log, ElementsAre("panel", "a", "b", "c"));
  EXPECT_EQ(layer->numChildren(), 0);
}

TEST(DisplayObjectUtil, PutsANodeInTheOthersPlace) {
  auto parent = make<Container>();
  auto before = box(10, 10), after = box(10, 10);
  // A sibling on either side makes index 1 differ from both the first and the last place.
  for (auto& child : {box(1, 1), before, box(1, 1)}) parent->addChild(child);
  before->setPosition(5, 6);
  before->setRotation(30);
  before->setAlpha(0.5);
  DisplayObjectUtil::replaceDisplay(before, after);
  EXPECT_EQ(parent->indexOf(after.get()), 1);
  EXPECT_EQ(before->parent(), nullptr);
  EXPECT_EQ(after->matrix(), before->matrix());
  EXPECT_EQ(after->alpha(), 0.5);
}

TEST(DisplayObjectUtil, MakesDepthsValid) {
  // Each row holds depth, number of children and expected result. Negative depths count from the
  // end, so -1 of 5 gives 4, and -9 stops at 0. Depths of 5 or more stop at the last index, 4, and
  // an empty parent gives 0.
  const int cases[][3] = {{-1, 5, 4}, {-9, 5, 0}, {7, 5, 4}, {5, 5, 4},
                          {3, 0, 0},  {0, 5, 0},  {2, 5, 2}};
  for (auto [depth, children, valid] : cases) {
    EXPECT_EQ(DisplayObjectUtil::getTrueDepth(depth, children), valid) << depth << " " << children;
  }
}

TEST(DisplayObjectUtil, SwitchesTheFontOfWhatIsWritten) {
  auto field = make<runtime::TextField>();
  field->setText("abc");
  DisplayObjectUtil::embedFont(*field, "Digits");
  EXPECT_TRUE(field->embedFonts());
  EXPECT_EQ(field->getTextFormat().font, "Digits");
  DisplayObjectUtil::revertFont(*field, "SimHei");
  EXPECT_FALSE(field->embedFonts());
  EXPECT_EQ(field->defaultTextFormat().font, "SimHei");
  // The revert has to reach the text already written as well as the default for later text.
  EXPECT_EQ(field->getTextFormat().font, "SimHei");
}

TEST(DisplayObjectUtil, FindsLeavesUnderARectangle) {
  auto parent = make<Container>(), inner = make<Container>();
  auto low = box(20, 20), high = box(20, 20), far = box(5, 5);
  inner->addChild(high);
  inner->addChild(far);
  inner->setPosition(10, 0);
  far->setPosition(50, 50);
  parent->addChild(low);
  parent->addChild(inner);
  // The point lies in both large boxes: low spans 0 to 20, and high spans 10 to 30 because its
  // parent is shifted by 10. The small box stands at (60, 50), out of reach. The upper leaf is
  // listed first.
  runtime::Rect point{15, 5, 0, 0};
  EXPECT_THAT(DisplayObjectUtil::getObjectUnderRect(*parent, point),
              ElementsAre(Ref<runtime::Node>(high), Ref<runtime::Node>(low)));
  // The caller's own rectangle is changed: an empty width and height become 1.
  EXPECT_EQ(point, (runtime::Rect{15, 5, 1, 1}));
}

TEST(DisplayRemover, GoesOnPastADestroyThatThrows) {
  struct Stubborn : runtime::Container, IDestroy {
    void destroy() override { throw std::logic_error("no"); }
  };
  auto root = make<runtime::Container>();
  root->addChild(make<Stubborn>());
  root->addChild(make<runtime::Container>());
  // Collects what is reported while the tree is cleared. The throwing child stands first, so the
  // second one is removed only if the walk continues.
  support::Errors errors;
  DisplayRemover::thoroughClearContainer(root);
  EXPECT_EQ(root->numChildren(), 0);
}
}  // namespace
