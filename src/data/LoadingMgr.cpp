/*
 * Shows one loading view at a time and queues the others without doubles. A view with a delay
 * waits in the queue while a timer runs and interaction is off; when the time is over, the front
 * of the queue is shown. One without a delay cuts this short and comes up at once. When the shown
 * view is removed, the next in the queue follows.
 */
#include "data/LoadingMgr.h"

#include <algorithm>

#include "core/SystemMgr.h"
#include "core/time/SimpleTimer.h"
#include "core/views/GuiMgr.h"

namespace core {

data::LoadingMgr& Managers::loadings() {
  return getInstance<data::LoadingMgr>();
}

}  // namespace core

namespace data {

using core::Gui;
using core::Managers;

void LoadingMgr::add(const GuiInfo& loadingClass, double brook) {
  if (!loadingClass) return;
  // The timer itself is the mark that a delay is running; no flag is kept beside it.
  bool delaying = Managers::timers().contains({this, &LoadingMgr::delayOver});
  if (_currentLoading) {
    if (!loadingClass.matches(*_currentLoading)) enqueue(loadingClass);
  } else if (brook > 0) {
    enqueue(loadingClass);
    // A view added during a delay does not prolong it: after one with 500, a second with 200 also
    // waits for the end of the 500. The queue is empty here if no view could be created, and then
    // interaction must stay on.
    if (delaying || _loadingQueue.empty()) return;
    Managers::systems().interactive(false);
    Managers::timers().add({this, &LoadingMgr::delayOver}, brook, 1);
  } else {
    if (delaying) endDelay();
    // A view that was waiting is taken out of the queue, or it would come up a second time later.
    Ref<Gui> waiting = takeQueued(loadingClass);
    show(waiting ? waiting : createLoading(loadingClass));
  }
}

void LoadingMgr::remove(const GuiInfo& loadingClass) {
  if (_currentLoading && loadingClass.matches(*_currentLoading)) {
    // The field is emptied before the close begins, so code that runs during it no longer finds
    // this view as the current one.
    Managers::guis().close(std::exchange(_currentLoading, nullptr));
    return showNext();
  }
  if (Ref<Gui> waiting = takeQueued(loadingClass)) waiting->destroy();
  // When the last waiting view is withdrawn early, nothing is left to show, and interaction would
  // otherwise stay off until the timer runs out.
  if (_loadingQueue.empty()) endDelay();
}

Ref<Gui> LoadingMgr::createLoading(const GuiInfo& loadingClass) {
  // A view that the gui manager already has for the class is used before a new one is created.
  Ref<Gui> known = Managers::guis().getGuiByClass(loadingClass);
  return known ? known : loadingClass.create();
}

void LoadingMgr::enqueue(const GuiInfo& loadingClass) {
  auto matches = [&](const Ref<Gui>& waiting) { return loadingClass.matches(*waiting); };
  if (std::ranges::any_of(_loadingQueue, matches)) return;
  if (Ref<Gui> view = createLoading(loadingClass)) _loadingQueue.push_back(view);
}

Ref<Gui> LoadingMgr::takeQueued(const GuiInfo& loadingClass) {
  auto matches = [&](const Ref<Gui>& waiting) { return loadingClass.matches(*waiting); };
  auto found = std::ranges::find_if(_loadingQueue, matches);
  if (found == _loadingQueue.end()) return nullptr;
  Ref<Gui> taken = *found;
  _loadingQueue.erase(found);
  return taken;
}

void LoadingMgr::show(const Ref<Gui>& view) {
  if (view) _currentLoading = Managers::guis().open(view, _loadingLayer);
}

void LoadingMgr::showNext() {
  if (_loadingQueue.empty()) return;
  Ref<Gui> next = _loadingQueue.front();
  _loadingQueue.erase(_loadingQueue.begin());
  show(next);
}

void LoadingMgr::delayOver() {
  endDelay();
  showNext();
}

void LoadingMgr::endDelay() {
  Managers::systems().interactive(true);
  Managers::timers().remove({this, &LoadingMgr::delayOver});
}

void LoadingMgr::cleanup() {
  endDelay();
  for (const Ref<Gui>& waiting : std::exchange(_loadingQueue, {})) waiting->destroy();
  if (Ref<Gui> shown = std::exchange(_currentLoading, nullptr)) {
    shown->destroy();
    // The destroy of the base class empties a view but leaves it in its parent, so it is taken out
    // here.
    shown->removeFromParent();
  }
}

}  // namespace data
