/*
 * Times the frames of a list of 500 goods that rolls on after one fling. The bench brings its own
 * skins, a window with a list area and a tile with one cell, and these are loaded before the
 * window opens. The list never slows down, so one drag keeps it moving for the whole run, and it
 * is set back to its start when it comes near the end. Besides the mean time it reports the
 * slowest frame and the distance covered per frame.
 */
#include "game/widgets/goods/Cells.h"

#include <benchmark/benchmark.h>
#include <chrono>

#include "game/state/goods/GoodsConfigs.h"
#include "game/widgets/lists/Lists.h"
#include "runtime/symbols/SymbolLibrary.h"
#include "support/walking/Walker.h"

namespace {

using namespace game;

constexpr const char* Skins = R"(<skins>
  <clip name="Bench.Bag"><backdrop/><area name="list" at="16 100" size="608 740"/></clip>
  <clip name="Bench.Tile"><area size="112 120"/><area name="cell" at="10 0" size="91 91"/></clip>
</skins>)";

class Tile : public ListRow<RewardVO> {
 public:
  Tile() : ListRow("Bench.Tile") {}

 private:
  void show(const RewardVO& goods) override {
    const auto cell = cellIn<RewardItemBox>(skin(), "cell", Align::RIGHT_BOTTOM);
    cell->setRewardVO(goods);
    cell->setNum(goods.num);
  }
};

struct Bag : Window {
  // Must stay above the list, whose initializer already uses the skin.
  Skin skin{*this, "Bench.Bag"};
  Ref<VRollTile> list = tilesIn<Tile>(skin, "list", 5);
};

/// Heroes, souls, amounts and chips of equipment, most of which have the light of a suit.
std::vector<RewardVO> mixedGoods(int count) {
  std::vector<RewardVO> goods;
  // Each round adds five goods, so a count that is no multiple of five is overshot: 7 gives 10.
  // Round i = 7 adds card 208, 8 chips of 308, war soul 401, 8 chips of 802 and 750 of property 8.
  for (int i = 0; std::ssize(goods) < count; ++i) {
    goods.push_back({ItemType::CARD, 201 + i % 10, 1});
    goods.push_back({ItemType::CARD_CHIP, 301 + i % 10, i + 1});
    goods.push_back({ItemType::MUHON, (2 + i % 5) * 100 + 1 + i % 7, 1});
    goods.push_back({ItemType::EQUIP_CHIP, (1 + i % 8) * 100 + 1 + i % 3, i + 1});
    goods.push_back({ItemType::PROPERTY, 1 + i % 9, 100 * i + 50});
  }
  return goods;
}

/// One frame of a fling through 500 cells: moving, filling, loading and drawing. The aim is 4 ms.
void flungGoodsCells(benchmark::State& state) {
  constexpr double FrameTime = 1000.0 / 30;
  walking::Walker walker("bench");
  walker.play("login veteran");
  SymbolLibrary::program().load(Skins);
  const Ref<VRollTile> list = Managers::windows().open<Bag>()->list;
  list->updateData(listOf(mixedGoods(500)));
  list->setRetardModulus(1);  // never slows down
  walker.play("rest 300 \n draw");
  walker.stage().pressPointer(300, 800);
  walker.stage().movePointer(300, 750);
  walker.run(FrameTime);
  walker.stage().releasePointer(300, 750);

  double slowest = 0, moved = 0;
  for (auto _ : state) {
    const auto begin = std::chrono::steady_clock::now();
    const double before = list->position();
    walker.run(FrameTime);
    benchmark::DoNotOptimize(walker.stage().render());
    const std::chrono::duration<double, std::milli> taken =
        std::chrono::steady_clock::now() - begin;
    slowest = std::max(slowest, taken.count());
    // Added before the list is set back, so the jump to the start does not count as movement.
    moved += list->position() - before;
    if (list->position() > 11500) list->setPosition(0);
  }
  state.counters["slowest ms"] = slowest;
  // The flag divides the sum by the number of iterations when it is reported.
  state.counters["pixels a frame"] = {moved, benchmark::Counter::kAvgIterations};
}
BENCHMARK(flungGoodsCells)->Unit(benchmark::kMillisecond)->Iterations(400);

}  // namespace
