/*
 * Times the rules behind the red dots, and the totals and fates of heroes, on a very large
 * collection. Collection fills the shared models for heroes, equipment, treasures and war souls,
 * and the rules then read them from there. It must therefore be built before askForDots() is
 * called. One benchmark asks for the dots alone, the other computes totals and fates before it
 * asks.
 */
#include <benchmark/benchmark.h>

#include "game/state/destiny/DestinyModel.h"
#include "game/state/destiny/DestinyUtil.h"
#include "game/state/goods/rules/BattleUtil.h"
#include "game/state/goods/rules/EquipUtil.h"
#include "game/state/goods/rules/FateUtil.h"
#include "game/state/goods/rules/HeroDressTipUtil.h"
#include "game/state/goods/rules/HeroUtil.h"
#include "game/state/goods/rules/Lookups.h"
#include "game/state/goods/rules/TreasureUtil.h"
#include "support/walking/Walker.h"

namespace {

using namespace game;
using benchmark::DoNotOptimize;
using lookups::rows;

/// A player of the highest level with 300 heroes, 500 pieces, 100 treasures and 100 war souls. The
/// lineup wears the best, so that no rule for a red dot can stop early.
class Collection {
 public:
  // The order matters. The tables come first, as the constant and the rows are read from them, and
  // the heroes come before the gear, which takes the ids of its wearers from them.
  Collection() {
    _walker.loadTables();
    UserModel::getIns()->updateAttributeKeyByValue(PlayerAttributeKeys::PLAYER_LEVEL,
                                                   constant(ConstantType::PLAYER_MAX_LEVEL));
    DestinyModel::instance()->curDestinyId = std::ssize(rows<DestinyConfig>());
    for (int i = 0; i < 300; ++i) heroes.push_back(hero(i));
    HeroModel::instance()->setListHeros(heroes);
    EquipModel::getInstance()->updateUserEquip(
        gear<UserEquip>(500, &EquipConfig::mainType, &EquipConfig::quality));
    TreasureModel::getInstance()->updateTreasure(
        gear<Treasure>(100, &TreasureConfig::mainType, &TreasureConfig::quality));
    MuhonModel::instance()->setMuhonList(
        gear<Muhon>(100, &MuhonConfig::attr, &MuhonConfig::potential));
  }

  Heroes heroes;

 private:
  static constexpr int Lineup = BattleUtil::battleArrangeCount;

  Ref<Hero> hero(int number) {
    auto made = make<Hero>();
    made->id = ++_lastId;
    // Goes round the roles when there are fewer of them than heroes, so the same role can occur
    // more than once.
    made->base = rows<RoleConfig>()[number % rows<RoleConfig>().size()]->id;
    made->level = 50;
    made->ranks = 7;
    made->fates = FateUtil::cardFates(made->base);
    // Places count from 1, and 0 means none: hero 0 gets index 1, and those past the limit get 0.
    made->index = number < BattleUtil::battleHeroCount ? number + 1 : 0;
    made->position = number < Lineup ? number + 1 : 0;
    return made;
  }

  /// The best of each kind for each of the lineup, and the rest idle.
  template <class Gear, class Row>
  std::vector<Ref<Gear>> gear(std::size_t count, int Row::* kind, int Row::* worth) {
    // Keeps the worthiest row of each kind. The first row of a kind is taken as it comes, and of
    // equals the earlier one stays, as the comparison is strict.
    std::map<int, Ref<Row>> best;
    for (const Ref<Row>& row : rows<Row>()) {
      Ref<Row>& sofar = best[(*row).*kind];
      if (!sofar || (*row).*worth > (*sofar).*worth) sofar = row;
    }
    std::vector<Ref<Gear>> all;
    auto add = [&](int baseId, double heroId) {
      all.push_back(make<Gear>());
      all.back()->id = ++_lastId;
      all.back()->baseId = baseId;
      all.back()->heroId = heroId;
    };
    // Worn gear comes first. With 4 kinds and a lineup of 6 that would be 24 pieces, and 476 idle
    // ones would fill up a count of 500. If the worn ones alone exceed the count, none is dropped.
    for (const auto& [ignored, row] : best) {
      for (int i = 0; i < Lineup; ++i) add(row->id, heroes[i]->id);
    }
    while (all.size() < count) add(rows<Row>()[all.size() % rows<Row>().size()]->id, 0);
    return all;
  }

  walking::Walker _walker{"bench"};
  // Shared by heroes and gear, so no two things in the collection have the same id.
  double _lastId = 0;
};

void askForDots() {
  DoNotOptimize(HeroUtil::popPartnerTip());
  DoNotOptimize(EquipUtil::popEquipTips());
  DoNotOptimize(EquipUtil::popEquipChipTip());
  DoNotOptimize(TreasureUtil::popTreasureTip());
  DoNotOptimize(DestinyUtil::checkDestinyTip());
  DoNotOptimize(BattleUtil::menuFormationTip());
  DoNotOptimize(HeroDressTipUtil::betterDress());
}

void redDotsOfAFullCollection(benchmark::State& state) {
  const Collection collection;
  // A found improvement would end the search early and make the time look too good, so the run is
  // reported as an error instead.
  if (HeroDressTipUtil::betterDress()) state.SkipWithError("the search stops early");
  for (auto _ : state) askForDots();
}
BENCHMARK(redDotsOfAFullCollection)->Unit(benchmark::kMillisecond);

void totalsFatesAndDotsOf300Heroes(benchmark::State& state) {
  const Collection collection;
  for (auto _ : state) {
    for (const Ref<Hero>& hero : collection.heroes) {
      DoNotOptimize(HeroUtil::cardTotalPropertyValuesByHero(hero));
    }
    DoNotOptimize(FateUtil::heroFate(collection.heroes,
                                     EquipModel::getInstance()->equipHash().values(),
                                     TreasureModel::getInstance()->treasureHash().values()));
    // Both counts are added so that neither call can be left out as unused.
    DoNotOptimize(FateUtil::battleFateActiveCount() + FateUtil::partnerFateActiveCount());
    askForDots();
  }
}
BENCHMARK(totalsFatesAndDotsOf300Heroes)->Unit(benchmark::kMillisecond);

}  // namespace
