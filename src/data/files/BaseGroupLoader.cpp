/*
 * Spreads reads over a fixed number of loaders. `add` keeps a wish under its location and queues
 * each new location, `exeQueue` hands queued locations to idle loaders, and their callbacks bring
 * the location back, by which the wishes are found. `onMade` has to run first, since without
 * loaders the queue only grows.
 */
#include "data/files/BaseGroupLoader.h"

#include <algorithm>

#include "runtime/objects/Report.h"

namespace data {

using runtime::guard;

void BaseGroupLoader::onMade() {
  for (int i = 0; i < _threads; ++i) _loaderList.push_back(creatAsynLoader());
}

void BaseGroupLoader::add(const LoadMand& mand) {
  std::string url = getURL(mand.filePoints);
  if (Mands* present = _mandDepot.find(url)) {
    // Callbacks missing in the new wish match any, so one with only a known `completeCall` is
    // dropped even if the known wish has an `errorCall` too.
    auto same = [&](const LoadMand& known) { return known.machMand(mand); };
    if (std::ranges::none_of(*present, same)) present->push_back(mand);
    return;
  }
  _mandDepot.put(url, {mand});
  _mandQueue.push_back(mand.filePoints);
  exeQueue();
}

void BaseGroupLoader::exeQueue() {
  while (!_mandQueue.empty()) {
    auto idle =
        std::ranges::find_if(_loaderList, [](auto& loader) { return !loader->isLoading(); });
    if (idle == _loaderList.end()) return;
    FilePoints next = std::move(_mandQueue.front());
    _mandQueue.pop_front();
    (*idle)->start({next,
                    {this, &BaseGroupLoader::completed},
                    {this, &BaseGroupLoader::failed},
                    {this, &BaseGroupLoader::progress}});
  }
}

// Removes the wishes before they are called back, so a callback that asks for the same file again
// begins a new read and does not join the finished one.
BaseGroupLoader::Mands BaseGroupLoader::take(const std::string& url) {
  Mands* present = _mandDepot.find(url);
  Mands taken = present ? std::move(*present) : Mands();
  _mandDepot.remove(url);
  return taken;
}

void BaseGroupLoader::completed(const std::string& url, const Ref<Bytes>& bytes) {
  for (const LoadMand& mand : take(url)) guard([&] { mand.completeCall(url, bytes); });
  exeQueue();
}

void BaseGroupLoader::failed(const std::string& url, const std::string& error) {
  for (const LoadMand& mand : take(url)) guard([&] { mand.errorCall(url, error); });
  exeQueue();
}

void BaseGroupLoader::progress(const std::string& url, double loaded, double total) {
  const Mands* present = _mandDepot.find(url);
  // Runs over a copy, because a callback may call `add` or `stop` and change the list.
  for (const LoadMand& mand : present ? Mands(*present) : Mands()) {
    guard([&] { mand.progressCall(url, loaded, total); });
  }
}

void BaseGroupLoader::stop(const LoadMand& mand) {
  std::string url = getURL(mand.filePoints);
  Mands* present = _mandDepot.find(url);
  if (!present) return;
  std::erase_if(*present, [&](const LoadMand& known) { return known.machMand(mand); });
  if (!present->empty()) return;

  _mandDepot.remove(url);
  std::erase_if(_mandQueue, [&](const FilePoints& waiting) { return getURL(waiting) == url; });
  for (const Ref<IAsynLoader>& loader : _loaderList) {
    if (loader->url() == url) loader->stop();
  }
  // A loader that is free right after `stop` can take the next file now; a local one is still busy
  // and calls `exeQueue` later.
  exeQueue();
}

void BaseGroupLoader::stopAll() {
  destroy();
  onMade();
}

void BaseGroupLoader::destroy() {
  _mandDepot.clear();
  _mandQueue.clear();
  for (const Ref<IAsynLoader>& loader : std::exchange(_loaderList, {})) loader->destroy();
}

}  // namespace data
