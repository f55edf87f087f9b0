/*
 * Checks the geometry of display nodes and the order of children in a container. The geometry
 * tests go from one node's matrix and size to the bounds of nested and scrolled nodes, and then to
 * bounds expressed in the coordinates of another node. Expected values are compared exactly where
 * no rounding may occur and through expectNear elsewhere.
 */
#include <gmock/gmock.h>

#include "runtime/display/Container.h"
#include "runtime/display/Shape.h"

namespace {

using namespace runtime;

Ref<Shape> box(double width, double height, double x = 0, double y = 0) {
  auto shape = make<Shape>();
  shape->fillRect({0, 0, width, height}, 0);
  shape->setPosition(x, y);
  return shape;
}

void expectNear(const Matrix& a, const Matrix& b) {
  for (auto part : {&Matrix::a, &Matrix::b, &Matrix::c, &Matrix::d, &Matrix::tx, &Matrix::ty}) {
    EXPECT_NEAR(a.*part, b.*part, 1e-12);
  }
}
void expectNear(const Rect& a, const Rect& b) {
  for (auto part : {&Rect::x, &Rect::y, &Rect::width, &Rect::height}) {
    EXPECT_NEAR(a.*part, b.*part, 1e-9);
  }
}

TEST(Nodes, ReadAnyMatrixAsScaleAndRotation) {
  struct Case {
    Matrix matrix;
    double scaleX, scaleY, rotation;
  };
  // The first two numbers of a matrix give scaleX and the rotation, the next two scaleY. A
  // mirrored matrix has one negative scale: {0, 1, 1, 0} reads as a turn by 90 with scaleY -1.
  // With both axes reversed it reads as a turn by 180 instead.
  for (const Case& test : {Case{{2, 0, 0, 3, 5, 6}, 2, 3, 0},
                           {{-1, 0, 0, 1}, -1, 1, 0},
                           {{1, 0, 0, -1}, 1, -1, 0},
                           {{-1, 0, 0, -1}, 1, 1, 180},
                           {{0, 2, -1, 0}, 2, 1, 90},
                           {{0, 1, 1, 0}, 1, -1, 90},
                           {{1, 0, 1, 1}, 1, std::sqrt(2), 0},  // skewed
                           {{0, 0, 0, 2}, 0, 2, 0}}) {
    auto node = box(1, 1);
    node->setMatrix(test.matrix);
    EXPECT_NEAR(node->scaleX(), test.scaleX, 1e-12);
    EXPECT_NEAR(node->scaleY(), test.scaleY, 1e-12);
    // A half turn may be told as 180 or -180, so the sign is left out.
    EXPECT_NEAR(std::abs(node->rotation()), test.rotation, 1e-12);
    EXPECT_EQ(node->matrix(), test.matrix);
    // Its parts make the same matrix again.
    double scale = node->scaleY();
    // Going to 7 and back has the matrix rebuilt from its parts, which must keep the skew and the
    // zero scale.
    node->setScaleY(7);
    node->setScaleY(scale);
    expectNear(node->matrix(), test.matrix);
  }
}

TEST(Nodes, TakeNoNumbersThatAreNone) {
  auto node = box(10, 10, 3, 4);
  for (double bad : {NAN, INFINITY}) {
    node->setPosition(bad, bad);
    node->setScale(bad);
    node->setRotation(bad);
    node->setWidth(bad);
    node->setAlpha(bad);
    // One bad number makes the whole matrix be refused, not just that part.
    node->setMatrix({bad, 0, 0, 1, 0, 0});
  }
  EXPECT_EQ(node->matrix(), (Matrix{1, 0, 0, 1, 3, 4}));
  EXPECT_EQ(node->alpha(), 1);
}

TEST(Nodes, ScaleToTheSizeThatIsSet) {
  auto node = box(20, 10);
  node->setScaleX(-1);
  // At width 0 the scale no longer shows the size or the mirroring, yet the next width must bring
  // both back: 50 / 20 with the old sign gives -2.5.
  node->setWidth(0);  // and back again
  EXPECT_EQ(node->width(), 0);
  node->setWidth(50), node->setHeight(40);
  EXPECT_EQ(node->scaleX(), -2.5);  // still mirrored
  EXPECT_EQ(node->scaleY(), 4);
  node->setRotation(90);
  // On a turned node, setting the height must leave the width that was just set.
  node->setWidth(60), node->setHeight(30);
  EXPECT_EQ(node->width(), 60);
  EXPECT_EQ(node->height(), 30);
  auto empty = make<Container>();
  // Without content there is no size to scale, so the scale stays as it is.
  empty->setWidth(50);
  EXPECT_EQ(empty->scaleX(), 1);
}

TEST(Nodes, MeasureHiddenChildrenAndOnlyTheWindowOfScrolledOnes) {
  auto parent = make<Container>(), inner = make<Container>();
  parent->addChild(inner);
  inner->addChild(box(10, 10));
  // Reaches from 90 to 100 and from 190 to 200, so the contents measure 100 by 200 although this
  // child is hidden.
  inner->addChild(box(10, 10, 90, 190));
  inner->childAt(1)->setVisible(false);
  inner->setPosition(5, 5);
  EXPECT_EQ(parent->bounds(), (Rect{5, 5, 100, 200}));
  inner->childAt(1)->setX(40);
  EXPECT_EQ(parent->width(), 50);
  // The window replaces the size of the contents. Its own offset of 150 does not move the node in
  // its parent, which is why the bounds still begin at 5, 5.
  inner->setScrollRect(Rect{0, 150, 30, 20});
  EXPECT_EQ(parent->bounds(), (Rect{5, 5, 30, 20}));
  inner->childAt(1)->setX(400);
  EXPECT_EQ(inner->height(), 20);
  // An empty value takes the window away, and the child at 400 counts again: 400 + 10 = 410.
  inner->setScrollRect({});
  EXPECT_EQ(parent->width(), 410);
  inner->removeChildAt(1);
  EXPECT_EQ(parent->width(), 10);
}

TEST(Nodes, GiveTheirBoundsInAnyOthersCoordinates) {
  auto root = make<Container>(), list = make<Container>(), panel = make<Container>();
  auto row = box(100, 20, 0, 300);
  root->addChild(list), root->addChild(panel);
  list->addChild(row);
  list->setPosition(10.1, 20);
  // The window begins at 290, so the row at 300 appears 10 below the top of the list, at 20 + 10 =
  // 30 in the root.
  list->setScrollRect(Rect{0, 290, 100, 50});
  panel->setMatrix({0, 2, -2, 0, 50, 0});  // turned and doubled
  EXPECT_EQ(row->getBounds(list.get()), (Rect{0, 300, 100, 20}));
  EXPECT_EQ(list->getBounds(list.get()), (Rect{0, 290, 100, 50}));
  expectNear(row->getBounds(root.get()), {10.1, 30, 100, 20});
  expectNear(row->getBounds(nullptr), {10.1, 30, 100, 20});
  // A point x, y of the panel lies at 50 - 2y, 2x on the stage. The row's top edge at 30 becomes x
  // = 15, and its right edge at 110.1 becomes y = (50 - 110.1) / 2 = -30.05.
  expectNear(row->getBounds(panel.get()), {15, -30.05, 10, 50});
  EXPECT_EQ(panel->fromStage({50, 10}), (Point{5, 0}));
  // What both have in common adds no rounding.
  root->setPosition(0.1, 0.7);
  // Compared exactly: going up to the stage and back through the root's 0.1 and 0.7 could change
  // the last digits.
  EXPECT_EQ(list->getBounds(root.get()), (Rect{10.1, 20, 100, 50}));
}

TEST(Nodes, StandInTheOrderTheyWerePut) {
  auto parent = make<Container>(), other = make<Container>();
  for (const char* name : {"a", "b", "c"}) {
    auto child = make<Container>();
    child->setName(name);
    parent->addChild(child);
  }
  auto order = [&] {
    std::string names;
    for (const Ref<Node>& child : parent->children()) names += child->name();
    return names;
  };
  // This reference keeps the node while it moves between containers.
  Ref<Node> a = parent->child("a");
  parent->addChild(a);
  EXPECT_EQ(order(), "bca");
  parent->setChildIndex(a.get(), 1);
  EXPECT_EQ(order(), "bac");
  // An index beyond the end means the last place, and a negative one below means the first.
  parent->setChildIndex(a.get(), 99);
  EXPECT_EQ(order(), "bca");
  other->addChild(a);
  // Adding a node that has a parent takes it out of that parent first.
  parent->addChildAt(a, -1);
  EXPECT_EQ(order(), "abc");
  EXPECT_EQ(other->numChildren(), 0);
  a.as<Container>()->addChild(parent);  // no node can be within itself
  EXPECT_EQ(parent->parent(), nullptr);
  EXPECT_EQ(parent->indexOf(other.get()), -1);
  EXPECT_EQ(parent->removeChildAt(3), nullptr);
}

}  // namespace
