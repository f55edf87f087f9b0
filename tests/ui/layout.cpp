/*
 * Checks layout helpers and stretchable panels against exact coordinates. The fixture puts plain
 * boxes under root, a static helper moves them, and xs or ys reads the positions back in list
 * order. Several tests call helpers repeatedly on the same boxes, so an expectation can depend on
 * where an earlier call left them. The panel test draws into a bitmap and compares single pixels
 * instead.
 */
#include <cmath>
#include <gmock/gmock.h>

#include "runtime/display/BitmapData.h"
#include "support/Box.h"
#include "support/ScreenTest.h"
#include "ui/pictures/NineGridUtil.h"
#include "ui/utilities/LayoutUtil.h"

namespace {

using namespace ui;
using namespace runtime;
using testing::ElementsAre;

struct Layout : support::ScreenTest {
  Ref<Node> box(double width, double height) {
    Ref<Node> made = support::box(width, height);
    root->addChild(made);
    return made;
  }
  // Squares, so that one list of sizes serves both horizontal and vertical calls.
  LayoutUtil::Displays boxes(std::initializer_list<double> sizes) {
    std::vector<Ref<Node>> all;
    for (double size : sizes) all.push_back(box(size, size));
    return all;
  }
  static std::vector<double> xs(const std::vector<Ref<Node>>& nodes) {
    std::vector<double> all;
    for (const Ref<Node>& node : nodes) all.push_back(node->x());
    return all;
  }
  static std::vector<double> ys(const std::vector<Ref<Node>>& nodes) {
    std::vector<double> all;
    for (const Ref<Node>& node : nodes) all.push_back(node->y());
    return all;
  }
};

TEST_F(Layout, SpreadsEvenly) {
  LayoutUtil::Displays three = boxes({50, 50, 50});
  LayoutUtil::layoutByCount(three, 200);
  // 200 - 150 leaves 50 for four gaps, 12.5 cut to 12, so the boxes start at 12, 12 + 50 + 12 = 74
  // and 136.
  EXPECT_THAT(xs(three), ElementsAre(12, 74, 136));
  LayoutUtil::layoutByCount(three, 200, "vertical");
  EXPECT_THAT(ys(three), ElementsAre(12, 74, 136));
  three[1]->setVisible(false);
  LayoutUtil::layoutByCount(three, 200);
  // The hidden box takes no room and stays at 74; the other two share 100 among three gaps of 33.
  EXPECT_THAT(xs(three), ElementsAre(33, 74, 116));
  // A length of 0 or NAN and the direction "auto" must leave the boxes where the last call put
  // them.
  LayoutUtil::layoutByCount(three, 0);
  LayoutUtil::layoutByCount(three, NAN);
  LayoutUtil::layoutByCount(three, 400, "auto");
  EXPECT_THAT(xs(three), ElementsAre(33, 74, 116));
}

TEST_F(Layout, CentresARow) {
  LayoutUtil::Displays two = boxes({30, 30});
  LayoutUtil::layoutCenter(two, 100, 10);
  EXPECT_THAT(xs(two), ElementsAre(15, 55));
  LayoutUtil::layoutCenter(two, 55);
  // The row of 60 is wider than 55, and half of -5 is rounded down to -3, not towards zero.
  EXPECT_THAT(xs(two), ElementsAre(-3, 27));
}

TEST_F(Layout, StacksUpToALine) {
  LayoutUtil::Displays three = boxes({20, 30, 50});
  LayoutUtil::layoutListStarY(three, 200, 300);
  // The boxes fill the 200 pixels that end at 300, so 100 free pixels make two gaps of 50. A
  // single box ends on the line, at 300 - 20.
  EXPECT_THAT(ys(three), ElementsAre(100, 170, 250));
  LayoutUtil::Displays one = boxes({20});
  LayoutUtil::layoutListStarY(one, 200, 300);
  EXPECT_EQ(one[0]->y(), 280);
}

TEST_F(Layout, PutsOneAfterTheOther) {
  LayoutUtil::Displays three = boxes({20, 30, 50});
  three[0]->setPosition(7.5, 3);
  three[1]->setVisible(false);
  LayoutUtil::layOutMCs(three, 10);
  // The first box keeps its place, cut to whole pixels, and the hidden one is skipped: 7 + 20 + 10
  // = 37.
  EXPECT_THAT(xs(three), ElementsAre(7, 0, 37));
  LayoutUtil::layOutMCs(three, 10, "vertical");
  EXPECT_THAT(ys(three), ElementsAre(3, 0, 33));
}

TEST_F(Layout, FitsAndCentresOnAnother) {
  struct {
    double width, height;
    // The larger box is halved to fit and centred; the smaller one is centred but not enlarged.
    Rect place;
  } const cases[] = {{200, 100, {0, 25, 100, 50}}, {50, 40, {25, 30, 50, 40}}};
  auto parent = make<Container>();
  parent->addChild(box(100, 100));
  parent->setPosition(10, 20);
  for (auto& [width, height, place] : cases) {
    Ref<Node> inside = box(width, height), beside = box(width, height);
    LayoutUtil::autoSizeCenter(*beside, *parent);
    // This box is a child of root, not of the parent, so the parent's own position is added to the
    // expected place.
    EXPECT_EQ(beside->getBounds(root.get()),
              (Rect{place.x + 10, place.y + 20, place.width, place.height}));
    if (width > 100) continue;  // it would widen its parent
    parent->addChild(inside);
    LayoutUtil::autoSizeCenter(*inside, *parent);
    EXPECT_EQ(inside->getBounds(parent.get()), place);
  }
}

TEST_F(Layout, PanelsStretchBetweenTheirCorners) {
  auto source = make<BitmapData>(9, 9);
  // Gives each 3 × 3 cell its own opaque colour, with the column in the high four bits and the row
  // in the low four.
  auto color = [](int x, int y) { return 0xFF000000u | (x / 3) << 4 | (y / 3); };
  for (int i = 0; i < 81; ++i) source->setPixel(i % 9, i / 9, color(i % 9, i / 9));
  auto panel = make<BitmapScale9Grid>(*source, 3, 6, 3, 6, 1);
  // The panel is drawn after this, so it may not depend on the source's pixels any more.
  source->dispose();
  EXPECT_EQ(panel->bounds(), (Rect{0, 0, 9, 9}));

  panel->setSize(30, 20);
  EXPECT_EQ(panel->bounds(), (Rect{0, 0, 30, 20}));
  auto drawn = make<BitmapData>(30, 20);
  drawn->draw(*panel);
  // Corners stay 3 pixels wide, so the right column begins at 27 and the bottom row at 17. The
  // overlap of 1 lets the middle begin at 2 instead of 3.
  const std::pair<Point, std::uint32_t> pixels[] = {
      {{0, 0}, color(0, 0)},   {{1, 10}, color(0, 3)},  {{2, 10}, color(3, 3)},  // overlaps here
      {{26, 10}, color(3, 3)}, {{27, 10}, color(6, 3)}, {{15, 16}, color(3, 3)},
      {{15, 17}, color(3, 6)}, {{29, 19}, color(6, 6)}};
  for (auto& [at, expected] : pixels) {
    EXPECT_EQ(drawn->pixel(int(at.x), int(at.y)), expected) << at.x << " " << at.y;
  }

  panel->setWidth(2);
  panel->setHeight(15);
  EXPECT_EQ(panel->bounds(), (Rect{0, 0, 6, 15}));
  // Cutting a 30 × 20 picture at 5 and 10 leaves corners of 5 + 20 by 5 + 10 pixels, the smallest
  // size.
  auto tight = make<BitmapScale9Grid>(*drawn, 5, 10, 5, 10);
  tight->setSize(0, 0);  // only the corners are left
  EXPECT_EQ(tight->bounds(), (Rect{0, 0, 25, 15}));
  panel->destroy();
  // A new size must not build the parts again once the panel is destroyed.
  panel->setSize(50, 50);
  EXPECT_EQ(panel->numChildren(), 0);
}

TEST_F(Layout, PanelsNeedTheirPicture) {
  EXPECT_EQ(NineGridUtil::getChatMsgBorder("?"), nullptr);
}

}  // namespace
