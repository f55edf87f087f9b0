/*
 * Measures drawing, scrolling and pointer search on a screen of 640 by 960. The same battle
 * picture is drawn once by plain Cairo calls and once by the stage, so that the two can be
 * compared. Battle owns the sprites and their motion, and each drawing benchmark moves them and
 * then draws. LongList gives the other two benchmarks a tall list that is seen through a scroll
 * rectangle.
 */
#include <benchmark/benchmark.h>
#include <cmath>

#include "runtime/display/BitmapData.h"
#include "runtime/display/Picture.h"
#include "runtime/display/Stage.h"

namespace runtime {
namespace {

constexpr int Width = 640, Height = 960, Figures = 12, Small = 100;

/// A picture with soft edges and many colours, as a card or an icon has.
Ref<BitmapData> painted(int width, int height, bool opaque = false) {
  auto bitmap = make<BitmapData>(width, height);
  for (int y = 0; y < height; ++y) {
    for (int x = 0; x < width; ++x) {
      // The distance to the nearest border sets the alpha: 0 at the border, 32 one pixel in, 224
      // at seven, and full from eight on, where 256 is cut to 255.
      int edge = std::min({x, y, width - 1 - x, height - 1 - y});
      std::uint32_t alpha = opaque ? 255 : std::min(255, edge * 32);
      bitmap->setPixel(x, y,
                       alpha << 24 | (x * 7 & 0xFF) << 16 | (y * 5 & 0xFF) << 8 | ((x ^ y) & 0xFF));
    }
  }
  return bitmap;
}

Ref<BitmapData> written(const char* text) {
  auto bitmap = make<BitmapData>(110, 30);
  cairo_t* cairo = cairo_create(bitmap->surface());
  cairo_set_source_rgb(cairo, 1, 1, 0.8);
  cairo_set_font_size(cairo, 22);
  cairo_move_to(cairo, 2, 22);
  cairo_show_text(cairo, text);
  cairo_destroy(cairo);
  // Cairo wrote to the surface directly, not through setPixel, so the bitmap is told of the
  // change.
  bitmap->touched();
  return bitmap;
}

/// What a battle shows: a background, figures that turn, grow and move, icons and texts.
struct Battle {
  struct Sprite {
    Ref<BitmapData> bitmap;
    double x = 0, y = 0, degrees = 0, scale = 1;
  };

  // The order is fixed: the background at index 0, the figures at 1 to 12, then the icons and
  // texts. Sprites of one sort share a bitmap.
  Battle() {
    auto figure = painted(150, 200), icon = painted(48, 48), text = written("HP 12345");
    sprites.push_back({painted(Width, Height, true)});
    for (int i = 0; i < Figures; ++i) sprites.push_back({figure});
    for (int i = 0; i < Small; ++i) {
      // Ten to a row: i = 57 is an icon at x = 7 * 62 = 434 and y = 5 * 95 + 20 = 495.
      sprites.push_back({i % 2 ? icon : text, i % 10 * 62.0, std::floor(i / 10.0) * 95 + 20});
    }
    move(0, Figures);
  }
  // Moves the first count figures; more than Figures would move icons and texts too. Figure 4
  // swings around x = 250 and y = 260, by up to 20 and 15 pixels. It turns by up to 12 degrees
  // either way, and its scale stays between 0.8 and 1.
  void move(int frame, int count) {
    for (int i = 0; i < count; ++i) {
      Sprite& figure = sprites[1 + i];
      double swing = std::sin(frame * 0.1 + i);
      figure.x = 80 + i % 3 * 170 + swing * 20,
      figure.y = 40 + std::floor(i / 3.0) * 220 - swing * 15;
      figure.degrees = swing * 12, figure.scale = 0.9 + swing * 0.1;
    }
  }

  std::vector<Sprite> sprites;
};

void drawnByCairo(benchmark::State& state) {
  Battle battle;
  auto screen = make<BitmapData>(Width, Height);
  cairo_t* cairo = cairo_create(screen->surface());
  for (int frame = 0; auto _ : state) {
    battle.move(++frame, Figures);
    for (const Battle::Sprite& sprite : battle.sprites) {
      cairo_save(cairo);
      cairo_translate(cairo, sprite.x, sprite.y);
      // Upright sprites of full size need no smoothing, so they get the cheaper filter.
      bool moved = sprite.scale != 1 || sprite.degrees != 0;
      if (moved) {
        cairo_rotate(cairo, sprite.degrees * M_PI / 180);
        cairo_scale(cairo, sprite.scale, sprite.scale);
      }
      cairo_set_source_surface(cairo, sprite.bitmap->surface(), 0, 0);
      cairo_pattern_set_filter(cairo_get_source(cairo),
                               moved ? CAIRO_FILTER_BILINEAR : CAIRO_FILTER_NEAREST);
      cairo_paint(cairo);
      cairo_restore(cairo);
    }
  }
  cairo_destroy(cairo);
}

void drawnByStage(benchmark::State& state) {
  Battle battle;
  auto stage = make<Stage>(Width, Height);
  auto scene = make<Container>();
  stage->addChild(scene);
  // Children are added in the order of the sprites, so childAt(i) below is the node of sprites[i].
  for (const Battle::Sprite& sprite : battle.sprites) {
    scene->addChild(make<Picture>(sprite.bitmap, true));
    scene->childAt(scene->numChildren() - 1)->setPosition(sprite.x, sprite.y);
  }
  // The first render, which has to draw the whole scene, is kept out of the timing.
  stage->render();
  const int moving = static_cast<int>(state.range(0));
  for (int frame = 0; auto _ : state) {
    battle.move(++frame, moving);
    // Starts at 1 to pass over the background. With 0 moving, nothing is touched and the render of
    // an unchanged scene is measured.
    for (int i = 1; i <= moving; ++i) {
      const Battle::Sprite& sprite = battle.sprites[i];
      Node& figure = *scene->childAt(i);
      figure.setPosition(sprite.x, sprite.y);
      figure.setRotation(sprite.degrees);
      figure.setScale(sprite.scale);
    }
    benchmark::DoNotOptimize(stage->render());
  }
}

/// A list far longer than its window; each row has a few parts.
struct LongList {
  LongList() : stage(make<Stage>(Width, Height)), list(make<Container>()) {
    auto dot = painted(8, 8);
    for (int i = 0; i < 10000; ++i) {
      auto row = make<Container>();
      // Rows lie 80 pixels apart, so the window of 960 shows about 12 of the 10000.
      row->setY(i * 80);
      for (int part = 0; part < 4; ++part) {
        row->addChild(make<Picture>(dot));
        row->childAt(part)->setX(part * 150);
      }
      list->addChild(row);
    }
    stage->addChild(list);
  }
  void scrollTo(double y) { list->setScrollRect(Rect{0, y, Width, Height}); }

  Ref<Stage> stage;
  Ref<Container> list;
};

void scrolled(benchmark::State& state) {
  LongList rows;
  for (int frame = 0; auto _ : state) {
    // Moves on by 7 pixels a frame up to 69993 and then starts again at 0.
    rows.scrollTo(++frame % 10000 * 7);
    benchmark::DoNotOptimize(rows.stage->render());
  }
}

void touched(benchmark::State& state) {
  LongList rows;
  // Row 5000 is now at the top, far from both ends of the list.
  rows.scrollTo(400000);
  // x = 4 runs through the first dots of the rows, which are 8 wide, while y passes over the whole
  // height. Nothing is rendered, so the time is that of the pointer move alone.
  for (int frame = 0; auto _ : state) rows.stage->movePointer(4, ++frame % Height);
}

BENCHMARK(drawnByCairo)->Name("battle frame by bare Cairo")->Unit(benchmark::kMicrosecond);
BENCHMARK(drawnByStage)
    ->Name("battle frame by the stage")
    ->ArgName("moving")
    ->Arg(12)
    ->Arg(1)
    ->Arg(0)
    ->Unit(benchmark::kMicrosecond);
BENCHMARK(scrolled)->Name("scrolling 10000 rows")->Unit(benchmark::kMicrosecond);
BENCHMARK(touched)->Name("touching one of 10000 rows")->Unit(benchmark::kMicrosecond);

}  // namespace
}  // namespace runtime
