/*
 * Runs the loading for one replay. start() works out the needs, firstLoad() and lastLoad() fetch
 * the two batches, and each finished batch is handed to the cache. One load is tracked at a time,
 * through its paths and its callback.
 */
#include "fight/replay/loading/FightPretreat.h"

#include "core/SystemMgr.h"
#include "fight/replay/loading/FightCache.h"

namespace fight {

namespace {

Paths joined(Paths paths, const Paths& more) {
  paths.insert(paths.end(), more.begin(), more.end());
  return paths;
}

}  // namespace

void FightPretreat::start(const FightReport& report) {
  _needs = ReportAnalysis(report);
  retain();
}

void FightPretreat::firstLoad(Callback<> loaded) {
  load(_needs.first, LoadOptions().loadingBrook, std::move(loaded));
}

void FightPretreat::lastLoad(Callback<> loaded) {
  constexpr double BehindTheTitle = 2000;  // ms
  load(_needs.last, BehindTheTitle, std::move(loaded));
}

void FightPretreat::load(const ReportAnalysis::Files& files, double loadingBrook,
                         Callback<> loaded) {
  // Noted before the load starts, so that stopLoad() knows which paths to call off.
  const Paths paths = _loading = joined(files.dinamic, files.temp);
  _loaded = std::move(loaded);
  Managers::loaders().load(paths, {this, &FightPretreat::loadComplete},
                           {.loadingBrook = loadingBrook});
}

void FightPretreat::loadComplete() {
  _loading.clear();
  retain();
  // The callback is taken out before it runs, so it can start the next load and store a new one.
  std::exchange(_loaded, {})();
}

void FightPretreat::retain() const {
  // Goes through both batches each time, which is harmless because the cache counts a path once
  // per set.
  for (const ReportAnalysis::Files* files : {&_needs.first, &_needs.last}) {
    FightCache::cacheDinamic(files->dinamic);
    FightCache::cacheTemp(files->temp);
  }
}

void FightPretreat::clearFront() {
  FightCache::delDinamic(joined(_needs.first.dinamic, _needs.last.dinamic));
  FightCache::delTemp(joined(_needs.first.temp, _needs.last.temp));
  Managers::systems().attemptGC();
}

void FightPretreat::stopLoad() {
  _loaded = {};
  for (const std::string& path : std::exchange(_loading, {})) {
    Managers::loaders().stop(path, {this, &FightPretreat::loadComplete});
  }
}

void FightPretreat::clear() {
  stopLoad();
  _needs = {};
  // The dynamic files stay held, for the next fight to use or to free with clearFront().
  FightCache::clearTemp();
}

}  // namespace fight
