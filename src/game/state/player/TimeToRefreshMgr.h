#pragma once

#include "game/Words.h"

namespace game {

/// The client's own part of the reset at the end of each server day: the days of logging in, and
/// the tower.
class TimeToRefreshMgr : public Counted, public IManager {
 public:
  static TimeToRefreshMgr& instance() { return Managers::getInstance<TimeToRefreshMgr>(); }

  /// Waits for the end of this day; in its last three minutes, of the next.
  void initRefreshTimer();
  /// The server time of the next reset; 0 when none is set.
  double nextReset() const { return _nextReset; }

  void cleanup() override;

 private:
  void dayEnded();

  std::uint32_t _deadline = 0;
  double _nextReset = 0;
};

}  // namespace game
