#pragma once

#include <deque>

#include "game/Words.h"
#include "game/state/goods/rewards/PropertyChangeData.h"

namespace game {

/// Shows what an action has changed, one batch of values after the other.
class PropertyChangeMgr : public Counted, public IManager {
 public:
  static constexpr std::size_t MAX_COUNT = 4;  ///< batches that wait; one more drops the oldest

  static PropertyChangeMgr& instance() { return Managers::getInstance<PropertyChangeMgr>(); }

  void showPropertyChange(std::vector<PropertyChangeData> changes, Callback<> closeAction = {});
  /// Nothing floats from `hold` to `release`, and what floated begins anew. A replay holds it:
  /// power that has grown would tell how the fight ends.
  void hold();
  void release();
  /// For the floater, when it has finished and closed itself.
  void showNextChange();

  void cleanup() override;

 private:
  struct Batch {
    std::vector<PropertyChangeData> changes;
    Callback<> closeAction;
  };

  void show();

  std::deque<Batch> _waiting;
  std::optional<Batch> _current;
  bool _isHeld = false;
};

}  // namespace game
