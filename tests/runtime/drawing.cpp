/*
 * Checks drawing in two ways. RandomTree changes a tree of nodes step by step, and stalePixels
 * compares the frame that Stage::render keeps up to date with one drawn anew, which finds places
 * that should have been redrawn. Looks sets up one small picture and compares single pixels with
 * colours worked out beforehand. Both render repeatedly on one stage, so that a change meets a
 * frame already drawn.
 */
#include <gmock/gmock.h>
#include <random>

#include "runtime/display/BitmapData.h"
#include "runtime/display/Picture.h"
#include "runtime/display/Shape.h"
#include "runtime/display/Stage.h"

namespace {

using namespace runtime;

/// Whether no channel of two colours differs by more than this.
bool alike(std::uint32_t a, std::uint32_t b, int most) {
  for (int shift : {0, 8, 16, 24}) {
    if (std::abs(int(a >> shift & 0xFF) - int(b >> shift & 0xFF)) > most) return false;
  }
  return true;
}

/// How many pixels of the stage's frame are not what drawing everything anew gives.
int stalePixels(Stage& stage) {
  auto fresh = make<BitmapData>(stage.stageWidth(), stage.stageHeight(), 0xFF000000);
  fresh->draw(stage);
  auto pixels = [](const BitmapData& bitmap) {
    // The span takes the rows to lie without gaps, four bytes to a pixel. The loop below indexes
    // the frame by the size of the fresh bitmap, so the two must measure the same, also after a
    // resize.
    auto* first = reinterpret_cast<std::uint32_t*>(cairo_image_surface_get_data(bitmap.surface()));
    return std::span(first, std::size_t(bitmap.width()) * bitmap.height());
  };
  auto now = pixels(*stage.frame()), all = pixels(*fresh);
  constexpr int SoftEdge =
      32;  // that of a turned shape depends a little on how much of it is drawn
  int stale = 0;
  for (std::size_t i = 0; i < all.size(); ++i) stale += !alike(now[i], all[i], SoftEdge);
  return stale;
}

/// Changes a tree in every way that shows, at random but the same each time.
class RandomTree {
 public:
  explicit RandomTree(unsigned seed) : stage(make<Stage>(160, 120)), _random(seed) {
    for (int i = 0; i < 4; ++i) {
      _bitmaps.push_back(
          make<BitmapData>(5 + number(40), 5 + number(40), 0xFF000000 | number(0xFFFFFF)));
      _bitmaps[i]->fillRect({3, 3, 9, 9}, number(0xFFFFFF) | 0x80000000);
    }
    // A first container has to be in _nodes before add runs: any picks from that list, and
    // number(0) would ask for a range from 0 to -1.
    stage->addChild(_nodes.emplace_back(make<Container>()));
    for (int i = 0; i < 25; ++i) add();
  }

  void change() {
    // move stands twice and so comes up in 2 of 16 cases. The index is kept in last for the
    // message of a failed test.
    static const std::vector<void (RandomTree::*)()> Changes = {
        &RandomTree::add,    &RandomTree::remove,  &RandomTree::move,     &RandomTree::move,
        &RandomTree::turn,   &RandomTree::hide,    &RandomTree::fade,     &RandomTree::raise,
        &RandomTree::scroll, &RandomTree::mask,    &RandomTree::filter,   &RandomTree::blend,
        &RandomTree::tint,   &RandomTree::repaint, &RandomTree::reparent, &RandomTree::resize};
    last = number(Changes.size());
    (this->*Changes.at(last))();
  }

  Ref<Stage> stage;
  int last = 0;

 private:
  // below must be at least 1. A seed repeats its numbers with the same standard library; another
  // may distribute them differently.
  int number(int below) { return std::uniform_int_distribution(0, below - 1)(_random); }
  // Half of the places are whole, from -20 to 139, the rest in tenths from 0 to 159.9, so nodes
  // also lie across the edges and between pixels.
  double offset() { return number(2) ? number(160) - 20 : number(1600) / 10.0; }
  Ref<BitmapData> bitmap() { return _bitmaps[number(_bitmaps.size())]; }
  Node& any() { return *_nodes[number(_nodes.size())]; }
  Container& anyContainer() {
    for (int tries = 0; tries < 4; ++tries) {
      if (auto* container = dynamic_cast<Container*>(&any())) return *container;
    }
    return *stage;
  }

  void add() {
    Ref<Node> node;
    if (int kind = number(4); kind == 0) {
      auto shape = make<Shape>();
      shape->fillFrame({0, 0, 30, 20}, {5, 5, 10, 8}, number(0xFFFFFF), number(2) ? 1 : 0.5);
      node = shape;
    } else if (kind == 1) {
      node = make<Container>();
    } else {
      node = make<Picture>(bitmap(), number(2));
    }
    node->setPosition(offset(), offset());
    anyContainer().addChildAt(node, number(5));
    _nodes.push_back(node);
  }
  void remove() {
    // Keeps the list from running empty, which any could not bear. A removed node stays listed
    // half of the time, so later changes also reach nodes off the stage, and reparent can bring
    // them back.
    if (_nodes.size() < 20) return;
    int index = number(_nodes.size());
    _nodes[index]->removeFromParent();
    if (number(2)) _nodes.erase(_nodes.begin() + index);
  }
  void move() { any().setPosition(offset(), offset()); }
  void turn() {
    Node& node = any();
    if (number(2)) return node.setMatrix({});
    node.setRotation(number(2) ? 90 * number(4) : number(360));
    // From -0.5 to 1.4, so a node may be mirrored or, at 5 / 10 - 0.5 = 0, flat.
    node.setScaleX(number(20) / 10.0 - 0.5);
    node.setScaleY(number(20) / 10.0);
  }
  void hide() { any().setVisible(number(3)); }
  void fade() { any().setAlpha(number(5) / 4.0); }
  void raise() {
    Container& container = anyContainer();
    container.setChildIndex(container.childAt(number(6)), number(6));
  }
  void scroll() {
    std::optional<Rect> window;
    if (number(3)) window = {offset(), offset(), number(60) * 1.5, number(60) * 1.0};
    any().setScrollRect(window);
  }
  // The mask may be the node itself, one it lies in or one off the stage.
  void mask() { any().setMask(number(2) ? &any() : nullptr); }
  void filter() {
    const Filter filters[] = {Filter::glow(0xFF0000), Filter::blur(4, 4), Filter::grey()};
    Node& node = number(2) ? any() : anyContainer();
    node.setFilters(number(2) ? std::vector<Filter>{} : std::vector{filters[number(3)]});
  }
  void blend() { any().setBlendMode(number(2) ? BlendMode::Normal : BlendMode(number(14))); }
  void tint() { any().setColorTransform({.redOffset = number(3) * 50.0, .blueMultiplier = 0.5}); }
  void repaint() {
    // Several pictures may share the bitmap, so one fill can change many places. The rectangle may
    // reach past the bitmap, which can be as small as 5 × 5.
    if (number(8)) return bitmap()->fillRect({0, 0, 8, 8}, number(0xFFFFFF) | 0xFF000000);
    auto* picture = dynamic_cast<Picture*>(&any());
    if (picture) picture->setBitmapData(number(2) ? bitmap() : nullptr);
  }
  // The node may be the container itself or one around it, a request that would close a ring and
  // that addChild has to withstand.
  void reparent() { anyContainer().addChild(&any()); }
  void resize() {
    if (number(10) == 0) stage->resize(100 + number(100), 100 + number(60));
  }

  std::mt19937 _random;
  std::vector<Ref<BitmapData>> _bitmaps;
  std::vector<Ref<Node>> _nodes;
};

TEST(Drawing, WhatChangedIsDrawnAsIfAllWere) {
  for (unsigned seed = 0; seed < 12; ++seed) {
    RandomTree tree(seed);
    for (int step = 0; step < 60; ++step) {
      tree.change();
      // In every third step two changes meet in one render, so the areas of both have to be
      // redrawn; last then names the second.
      if (step % 3 == 0) tree.change();
      tree.stage->render();
      ASSERT_EQ(stalePixels(*tree.stage), 0)
          << "seed " << seed << ", step " << step << ", change " << tree.last;
    }
  }
}

// Looks

/// A stage of 20 × 20, grey, with a red square of 10 × 10 at (5, 5) that is green in its upper
/// half.
struct Looks : testing::Test {
  Looks() {
    bitmap->fillRect({0, 0, 10, 5}, 0xFF00FF00);
    ground->fillRect({0, 0, 20, 20}, 0x808080);
    holder->addChild(square);
    holder->setPosition(5, 5);
    stage->addChild(ground);
    stage->addChild(holder);
  }
  std::uint32_t pixel(int x, int y) {
    stage->render();
    return stage->frame()->pixel(x, y) & 0xFFFFFF;
  }

  Ref<Stage> stage = make<Stage>(20, 20);
  Ref<Shape> ground = make<Shape>();
  Ref<Container> holder = make<Container>();
  Ref<BitmapData> bitmap = make<BitmapData>(10, 10, 0xFFFF0000);
  Ref<Picture> square = make<Picture>(bitmap);
};

TEST_F(Looks, ChangeThePixels) {
  constexpr std::uint32_t Ground = 0x808080, Red = 0xFF0000, Green = 0x00FF00;
  auto mask = make<Shape>();
  auto blend = [](BlendMode mode) { return [=](Looks& look) { look.holder->setBlendMode(mode); }; };
  struct Case {
    const char* what;
    std::uint32_t upper, lower;  // at (7, 7) and at (7, 12)
    std::function<void(Looks&)> change;
  };
  // The colours can be worked out by hand. Half faded twice leaves 0.5 × 0.5 = 0.25 of the green
  // over the grey: red and blue come to 0.75 × 0x80 = 0x60, green to 0x60 + 0x40 = 0xA0, which is
  // within one of 0x9F.
  for (const Case& test : {
           Case{"as it is", Green, Red, [](Looks&) {}},
           {"half faded twice", 0x609F60, 0x9F6060,
            [](Looks& look) { look.holder->setAlpha(0.5), look.square->setAlpha(0.5); }},
           {"invisible", Ground, Ground, [](Looks& look) { look.square->setAlpha(0); }},
           {"brighter", 0x7FFF7F, 0xFF7F7F,
            [](Looks& look) {
              // 255 × 0.5 + 127.5 is 255 and 0 × 0.5 + 127.5 is about 0x7F, so full channels stay
              // full and empty ones rise to half.
              look.holder->setColorTransform({0.5, 127.5, 0.5, 127.5, 0.5, 127.5});
            }},
           {"mirrored", Red, Green,
            [](Looks& look) { look.square->setScaleY(-1), look.square->setY(10); }},
           {"scrolled", Red, Ground,
            [](Looks& look) { look.holder->setScrollRect(Rect{0, 4, 10, 6}); }},
           {"an empty window", Ground, Ground,
            [](Looks& look) { look.holder->setScrollRect(Rect{}); }},
           {"masked", Green, Ground,
            [=](Looks& look) {
              // Four rows from the holder's top, which is y = 5 on the stage, so (7, 7) is inside
              // the mask and (7, 12) is not.
              mask->fillRect({0, 0, 20, 4}, 0);
              look.holder->addChild(mask);
              look.square->setMask(mask);
            }},
           {"an empty mask", Ground, Ground,
            [](Looks& look) { look.square->setMask(make<Shape>()); }},
           {"added", 0x80FF80, 0xFF8080, blend(BlendMode::Add)},
           {"subtracted", 0x800080, 0x008080, blend(BlendMode::Subtract)},
           {"multiplied", 0x008000, 0x800000, blend(BlendMode::Multiply)},
           {"inverted", 0x7F7F7F, 0x7F7F7F, blend(BlendMode::Invert)},
           {"one of its pixels, magnified", Green, Green,
            [](Looks& look) {
              look.square->setBitmapData(make<BitmapData>(1, 1, 0xFF00FF00));
              look.square->setScale(10);
            }},
           {"two of its pixels, magnified and so smoothed", 0x808000, Green,
            [](Looks& look) {
              auto pixels = make<BitmapData>(1, 2, 0xFFFF0000);
              pixels->setPixel(0, 1, 0xFF00FF00);
              look.square->setBitmapData(pixels);
              // The picture is 10 × 20 and begins at 5 - 7.5 = -2.5 on the stage. The centre of
              // row 7 is then (7.5 + 2.5) / 10 = 1 source pixel down, on the border of red and
              // green, hence the even mixture; row 12 comes to 1.5, the middle of the green one.
              look.square->setScale(10), look.square->setY(-7.5);
            }},
           {"flat", Ground, Ground, [](Looks& look) { look.square->setScaleX(0); }},
           {"stretched without end", Green, Green,
            [](Looks& look) {
              look.square->setBitmapData(make<BitmapData>(1, 1, 0xFF00FF00));
              look.square->setScaleX(10), look.square->setScaleY(1e6);
            }},
           {"grey", 0x9B9B9B, 0x4F4F4F,
            [](Looks& look) { look.holder->setFilters({Filter::grey()}); }},
           {"released", Ground, Ground, [](Looks& look) { look.bitmap->dispose(); }},
           {"its pixels changed", 0x0000FF, Red,
            [](Looks& look) { look.bitmap->fillRect({0, 0, 5, 5}, 0xFF0000FF); }},
       }) {
    // Each case gets a new fixture, so no change carries over to the next. TestBody is overridden
    // because it is pure virtual in testing::Test.
    struct Fresh : Looks {
      void TestBody() override {}
    } look;
    look.pixel(0, 0);  // what follows is a change on the screen
    test.change(look);
    EXPECT_PRED3(alike, look.pixel(7, 7), test.upper, 1) << test.what;
    EXPECT_PRED3(alike, look.pixel(7, 12), test.lower, 1) << test.what;
    EXPECT_EQ(look.pixel(2, 2), Ground) << test.what;
  }
}

TEST_F(Looks, OfALayerFadeAsAWhole) {
  holder->addChild(make<Picture>(bitmap));
  // Two red squares lie on each other. Faded singly, red goes from 0x80 to 0xBF and on to 0xDF,
  // green from 0x80 to 0x40 and 0x20; as a layer they are joined first and fade once.
  holder->setAlpha(0.5);
  EXPECT_PRED3(alike, pixel(7, 12), 0xDF2020, 1);  // each picture by itself
  holder->setBlendMode(BlendMode::Layer);
  EXPECT_PRED3(alike, pixel(7, 12), 0xBF4040, 1);
}

TEST_F(Looks, AreDrawnAgainOnlyWhereSomethingChanged) {
  stage->render();
  EXPECT_TRUE(stage->render().empty());
  square->setX(3);
  // The square went from x 5 to 15 on the stage to x 8 to 18, and both areas are drawn again: from
  // 5 to 18 is a width of 13.
  EXPECT_THAT(stage->render(), testing::ElementsAre(Rect{5, 5, 13, 10}));
  square->setX(3);
  ground->setName("same look");
  EXPECT_TRUE(stage->render().empty());
}

TEST_F(Looks, GoIntoABitmapWithoutTheNodesPlaceButWithItsFilters) {
  auto copy = [&] {
    auto copied = make<BitmapData>(12, 12);
    copied->draw(*holder);
    return copied;
  };
  holder->removeFromParent();
  holder->setVisible(false);
  holder->setAlpha(0.2);
  EXPECT_EQ(copy()->pixel(0, 0), 0xFF00FF00);
  EXPECT_EQ(copy()->pixel(11, 11), 0u);
  holder->setFilters({Filter::glow(0x0000FF, 1, 2, 2, 10)});
  EXPECT_EQ(copy()->pixel(10, 5), 0xFF0000FF);
  square->setX(2);  // also on no stage the filtered picture is a new one
  EXPECT_EQ(copy()->pixel(0, 0), 0u);
  EXPECT_EQ(copy()->pixel(1, 1), 0xFF0000FF);
  holder->setFilters({});
  holder->setScrollRect(Rect{2, 5, 5, 5});
  // The square now begins at x = 2, so the window's corner falls on its pixel (0, 5), in the first
  // red row.
  EXPECT_EQ(copy()->pixel(0, 0), 0xFFFF0000);
  EXPECT_EQ(copy()->pixel(5, 0), 0u);
}

}  // namespace
