#include "game/state/goods/rewards/PropertyChangeMgr.h"

#include "game/state/Pages.h"
#include "game/state/goods/Owned.h"

namespace game {

namespace {

/// Those of the changes that the floater has pictures for, under the keys of these.
std::vector<PropertyChangeData> floatable(const std::vector<PropertyChangeData>& changes) {
  return changes;  // AWAITS PropertyChangeUtil: filter by its key sets
}

}  // namespace

void PropertyChangeMgr::showPropertyChange(std::vector<PropertyChangeData> changes,
                                           Callback<> closeAction) {
  if (_waiting.size() == MAX_COUNT) _waiting.pop_front();
  _waiting.push_back({std::move(changes), std::move(closeAction)});
  show();
}

void PropertyChangeMgr::showNextChange() {
  // The batch is current until its action has run, so that what the action queues waits its turn.
  if (_current) std::exchange(_current->closeAction, {})();
  _current.reset();
  show();
}

void PropertyChangeMgr::show() {
  if (_current || _waiting.empty()) return;
  _current = std::move(_waiting.front());
  _waiting.pop_front();
  const std::vector<PropertyChangeData> shown = floatable(_current->changes);
  if (shown.empty() || !pages::propertyChange.open(shown)) showNextChange();
}

void PropertyChangeMgr::cleanup() {
  _waiting.clear();
  _current.reset();
}

}  // namespace game
