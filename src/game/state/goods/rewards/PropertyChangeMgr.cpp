#include "game/state/goods/rewards/PropertyChangeMgr.h"

#include "game/state/Pages.h"
#include "game/state/goods/Owned.h"
#include "game/state/goods/rules/PropertyChangeUtil.h"

namespace game {

namespace {

/// Those of the changes that the floater has pictures for, under the keys of these.
std::vector<PropertyChangeData> floatable(const std::vector<PropertyChangeData>& changes) {
  using Util = PropertyChangeUtil;
  std::vector<PropertyChangeData> kept;
  for (PropertyChangeData change : changes) {
    if (auto ratio = std::ranges::find(Util::PERCENT_KEY, change.key);
        ratio != Util::PERCENT_KEY.end()) {
      change.key = Util::PERCENT_ORIGINAL_KEY[ratio - Util::PERCENT_KEY.begin()];
      change.percent = true;
    }
    if (holds(Util::MUST_PERCENT_KEY, change.key)) change.percent = true;
    if (change.value != 0 && holds(Util::SUPPORT_KEY, change.key)) kept.push_back(change);
  }
  return kept;
}

}  // namespace

void PropertyChangeMgr::showPropertyChange(std::vector<PropertyChangeData> changes,
                                           Callback<> closeAction) {
  while (_waiting.size() >= MAX_COUNT) _waiting.pop_front();  // `hold` may have put one back
  _waiting.push_back({std::move(changes), std::move(closeAction)});
  show();
}

void PropertyChangeMgr::hold() {
  _isHeld = true;
  if (!_current) return;
  _waiting.push_front(std::move(*_current));
  _current.reset();
  pages::propertyChange.close();
}

void PropertyChangeMgr::release() {
  _isHeld = false;
  // Not at once: a restart drops the fight too, and then nothing may open any more
  Managers::enterframes().callLater({this, &PropertyChangeMgr::show});
}

void PropertyChangeMgr::showNextChange() {
  // The batch is current until its action has run, so that what the action queues waits its turn.
  if (_current) std::exchange(_current->closeAction, {})();
  _current.reset();
  show();
}

void PropertyChangeMgr::show() {
  if (_isHeld || _current || _waiting.empty()) return;
  _current = std::move(_waiting.front());
  _waiting.pop_front();
  const std::vector<PropertyChangeData> shown = floatable(_current->changes);
  if (shown.empty() || !pages::propertyChange.open(shown)) showNextChange();
}

void PropertyChangeMgr::cleanup() {
  _waiting.clear();
  _current.reset();
  _isHeld = false;
}

}  // namespace game
