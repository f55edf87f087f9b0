/*
 * Times the opening of the equipment page for a player with 500 pieces, until it is shown and
 * drawn.
 */
#include <benchmark/benchmark.h>

#include "game/state/Pages.h"
#include "game/state/goods/equipment/EquipModel.h"
#include "support/walking/Walker.h"

namespace {
using namespace game;

// Makes pieces with ids from 1 to count and levels from 0 to 59 in turn. There must be at least
// one kind, as the remainder divides by their number.
void own(int count) {
  const auto kinds = LocalDataMgr::getAllCfgsByName<EquipConfig>();
  std::vector<Ref<UserEquip>> pieces;
  for (int i = 0; i < count; ++i) {
    const Ref<UserEquip> piece = pieces.emplace_back(make<UserEquip>());
    piece->id = i + 1;
    piece->baseId = kinds[i % kinds.size()]->id;
    piece->heroId = 0;
    piece->equipLevel = i % 60;
  }
  EquipModel::getInstance()->updateUserEquip(pieces);
}

/// From the visit to the drawn bag.
void openBagOf500Pieces(benchmark::State& state) {
  walking::Walker walker("bench");
  walker.play("login veteran");
  own(500);
  for (auto _ : state) {
    pages::equipBag.visit();
    while (!pages::equipBag.shown()) walker.run(33);
    walker.play("draw");
    // Leaving for another page is not timed.
    state.PauseTiming();
    walker.play("open treasureBag \n draw");
    state.ResumeTiming();
  }
}
BENCHMARK(openBagOf500Pieces)->Unit(benchmark::kMillisecond);

}  // namespace
