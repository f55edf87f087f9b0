/*
 * Runs demands, each a list of paths, one at a time. load sorts a demand into _demandQueue;
 * exeQueue moves the last entry to _currentDemand, drops what is already cached and starts a load
 * for each path that is left. A load that ends reports to finishFileLoad, which saves the value,
 * and the last one leads to finishDemand, which calls back and turns to exeQueue for the next
 * demand. A tactics maker must be set before load, or the request is dropped.
 */
#include "data/QueueLoader.h"

#include <algorithm>

#include "core/Console.h"
#include "core/utilities/ArrayUtil.h"
#include "data/LoadingMgr.h"
#include "data/ResUtils.h"
#include "runtime/objects/Report.h"

namespace data {

using core::Console;
using core::Managers;
using runtime::guard;

bool QueueDemand::wants(const std::string& path, const CompleteCall& by) const {
  return (!by || by == completeCall) && std::ranges::find(paths, path) != paths.end();
}

// An absent path is skipped because destroy gives back one reference for each entry of held, and
// here none would have been taken.
void QueueDemand::hold(const std::string& path) {
  if (!Managers::resources().contains(path)) return;
  Managers::resources().getResource(path, false);
  held.push_back(path);
}

// Both lists are moved out before they are walked, so a second call gives no reference back twice.
// paths stays, since finishDemand passes it to the callback afterwards.
void QueueDemand::destroy() {
  for (const std::string& path : std::exchange(held, {}))
    Managers::resources().restoreResource(path);
  completeCall = {};
  options.errorCall = {};
  for (const Ref<FileLoad>& file : std::exchange(files, {})) file->stop();
}

void QueueLoader::init(const core::GuiInfo& defaultLoading, Ref<IGroupDecoder> groupDecoder) {
  _defaultLoading = defaultLoading;
  _tools->groupDecoder = std::move(groupDecoder);
}

bool QueueLoader::canLoad() const {
  if (!_tacticsMaker) Console::print("加载管理器未设置文件策略器！");
  return _tacticsMaker != nullptr;
}

Ref<FileLoad> QueueLoader::createLoad(const std::string& path, LoadType loadType,
                                      FileLoad::Done done) {
  return core::make<FileLoad>(_tools, _tacticsMaker->getTactics(path), loadType, std::move(done));
}

void QueueLoader::save(const FileLoad& file, const Value& value) {
  Managers::resources().saveResource(file.path(), core::make<Resource>(value));
}

void QueueLoader::load(const Paths& paths, CompleteCall completeCall, LoadOptions options) {
  if (!canLoad()) return;
  auto demand = core::make<QueueDemand>();
  demand->paths = core::ArrayUtil::noRepeat(paths);
  if (demand->paths.empty()) return completeCall({});
  demand->completeCall = std::move(completeCall);
  demand->options = std::move(options);
  if (!demand->options.loadingStyle) demand->options.loadingStyle = _defaultLoading;

  // Behind those that wait with the same priority: they are nearer to the end
  auto priority = [](const Ref<QueueDemand>& waiting) { return waiting->options.priority; };
  // The queue rises in priority and is served from its end. With 0, 0, 5 waiting, a new 5 goes to
  // index 2, before the older 5, which still runs first.
  auto place = std::ranges::lower_bound(_demandQueue, demand->options.priority, {}, priority);
  _demandQueue.insert(place, demand);
  exeQueue();
}

void QueueLoader::exeQueue() {
  if (_currentDemand || _demandQueue.empty()) return;
  Ref<QueueDemand> demand = std::move(_demandQueue.back());
  _demandQueue.pop_back();
  _currentDemand = demand;
  // Holding comes before the filter: afterwards the cached paths are gone from the list, and
  // nothing would keep those files for this demand.
  for (const std::string& path : demand->paths) demand->hold(path);
  ResUtils::removeLoadedRes(demand->paths);
  if (demand->paths.empty()) return finishDemand();

  const LoadOptions& options = demand->options;
  if (options.showLoading) Managers::loadings().add(options.loadingStyle, options.loadingBrook);
  // All loads are listed before the first one starts, or one that is done at once would leave
  // files empty and end the demand early.
  for (const std::string& path : demand->paths) {
    demand->files.push_back(
        createLoad(path, options.loadType, {this, &QueueLoader::finishFileLoad}));
  }
  // A file may be done at once, and what follows from that may stop others
  for (const Ref<FileLoad>& file : std::vector(demand->files)) file->start();
}

void QueueLoader::finishFileLoad(const Ref<FileLoad>& file, const Value& value) {
  Ref<QueueDemand> demand = _currentDemand;
  std::erase(demand->files, file);
  // A failed path stays in paths, so the final callback still lists it.
  if (value.isNone()) {
    if (!demand->options.errorCall) runtime::reportMissing("file", file->path());
    guard([&] { demand->options.errorCall(file->location()); });
  } else {
    save(*file, value);
    demand->hold(file->path());
  }
  // errorCall may have ended this demand through stop, and then finishDemand must not run again or
  // end its successor.
  if (demand == _currentDemand && demand->isFinish()) finishDemand();
}

void QueueLoader::finishDemand(bool callback) {
  // _currentDemand is emptied first, so a load made by the callback can start at once. The
  // references are given back before the callback runs, so it has to take its own for what it
  // keeps.
  Ref<QueueDemand> demand = std::exchange(_currentDemand, nullptr);
  Managers::loadings().remove(demand->options.loadingStyle);
  CompleteCall completeCall = demand->completeCall;
  demand->destroy();
  if (callback) guard([&] { completeCall(demand->paths); });
  exeQueue();
}

void QueueLoader::stop(const std::string& path, const CompleteCall& completeCall, bool callback) {
  auto wants = [&](const Ref<QueueDemand>& demand) { return demand->wants(path, completeCall); };
  // Waiting demands are tried before the running one, starting with the next to run. One that is
  // left without paths vanishes without a callback.
  auto waiting = std::find_if(_demandQueue.rbegin(), _demandQueue.rend(), wants);
  if (waiting != _demandQueue.rend()) {
    Console::print("==》移除等待队列中资源加载：", path);
    std::erase((*waiting)->paths, path);
    if ((*waiting)->paths.empty()) _demandQueue.erase(std::next(waiting).base());
  } else if (_currentDemand && wants(_currentDemand)) {
    stopCurrent(path, callback);
  }
}

void QueueLoader::stopCurrent(const std::string& path, bool callback) {
  QueueDemand& demand = *_currentDemand;
  std::erase(demand.paths, path);
  auto found = std::ranges::find(demand.files, path, &FileLoad::path);
  if (found == demand.files.end()) {
    Console::print("==》移除当前加载需求中已载入项：", path);
  } else {
    Console::print("==》停止当前加载需求中未载入项：", path);
    Ref<FileLoad> stopped = *found;
    demand.files.erase(found);
    stopped->stop();
  }
  if (demand.isFinish()) finishDemand(callback);
}

void QueueLoader::stopQueue() {
  _tools->stopAll();
  _demandQueue.clear();
  if (Ref<QueueDemand> demand = std::exchange(_currentDemand, nullptr)) {
    Managers::loadings().remove(demand->options.loadingStyle);
    demand->destroy();
  }
}

void QueueLoader::destroyTacticsMaker() {
  if (auto maker = std::exchange(_tacticsMaker, nullptr)) maker->destroy();
}

}  // namespace data
