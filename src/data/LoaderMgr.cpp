/*
 * Loads single files without a display and shares one load among all who ask for the same path. A
 * demand stays in the dictionary by path while its file loads; when the file is done, it is taken
 * out, the value is saved and the callbacks run one by one. Meanwhile the demand stands in a
 * second list, through which hidestop and stopAll still reach callbacks whose turn has not come.
 */
#include "data/LoaderMgr.h"

#include <algorithm>

#include "data/ResourceMgr.h"
#include "runtime/objects/Report.h"

namespace core {

data::LoaderMgr& Managers::loaders() {
  return getInstance<data::LoaderMgr>();
}

}  // namespace core

namespace data {

void LoaderMgr::HideDemand::add(Callback<> completeCall, Callback<> errorCall) {
  auto addOnce = [](std::vector<Callback<>>& list, Callback<>& call) {
    // A callback given twice for one file runs once. Empty ones are listed too, so a filled list
    // does not mean that somebody handles the error.
    if (std::ranges::find(list, call) == list.end()) list.push_back(std::move(call));
  };
  addOnce(completeCallList, completeCall);
  addOnce(errorCallList, errorCall);
}

void LoaderMgr::hideload(const std::string& path, Callback<> completeCall, Callback<> errorCall,
                         LoadType loadType) {
  if (!canLoad()) return;
  if (path.empty() || core::Managers::resources().contains(path)) return completeCall();
  if (const Ref<HideDemand>* present = _hideLoadDic.find(path)) {
    return (*present)->add(std::move(completeCall), std::move(errorCall));
  }
  auto demand = core::make<HideDemand>();
  demand->add(std::move(completeCall), std::move(errorCall));
  demand->file = createLoad(path, loadType, {this, &LoaderMgr::finishHideLoad});
  // Entered before the start, because a synchronous load can finish within it, and finishHideLoad
  // looks the demand up by path without checking for its absence.
  _hideLoadDic.put(path, demand);
  demand->file->start();
}

void LoaderMgr::finishHideLoad(const Ref<FileLoad>& file, const Value& value) {
  Ref<HideDemand> demand = *_hideLoadDic.find(file->path());
  // Gone before the callbacks run, so one that asks for the same path again does not join a demand
  // that is already finished.
  _hideLoadDic.remove(file->path());
  if (!value.isNone()) {
    save(*file, value);
  } else if (std::ranges::none_of(demand->errorCallList, [](auto& call) { return bool(call); })) {
    runtime::reportMissing("file", file->path());
  }

  // Each call may withdraw the ones behind it
  auto& calls = value.isNone() ? demand->errorCallList : demand->completeCallList;
  _callingBack.push_back(demand);
  while (!calls.empty()) {
    Callback<> call = std::move(calls.front());
    calls.erase(calls.begin());
    runtime::guard(call);
  }
  std::erase(_callingBack, demand);
}

void LoaderMgr::hidestop(const std::string& path, const Callback<>& completeCall) {
  for (const Ref<HideDemand>& demand : _callingBack) {
    if (demand->file->path() == path) std::erase(demand->completeCallList, completeCall);
  }
  const Ref<HideDemand>* present = _hideLoadDic.find(path);
  if (!present || std::erase((*present)->completeCallList, completeCall) == 0) return;
  // Only complete callbacks keep a load going: with two waiting, the first withdrawal leaves it
  // running and the second stops it. Error callbacks are then dropped with the demand.
  if (!(*present)->completeCallList.empty()) return;
  // Held separately, since removing the entry ends the dictionary's hold on the demand.
  Ref<FileLoad> file = (*present)->file;
  _hideLoadDic.remove(path);
  file->stop();
}

void LoaderMgr::stopAll(core::LibInternal) {
  stopQueue();
  for (const Ref<HideDemand>& demand : _callingBack) {
    demand->completeCallList.clear();
    demand->errorCallList.clear();
  }
  decltype(_hideLoadDic) stopped;
  // Swapped out first, so the loop runs over a list that no call made meanwhile can change.
  stopped.swap(_hideLoadDic);
  for (const auto& [path, demand] : stopped) demand->file->stop();
}

void LoaderMgr::cleanup() {
  stopAll(core::LibInternal());
  destroyTacticsMaker();
}

}  // namespace data
