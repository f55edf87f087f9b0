#pragma once

#include "game/Words.h"

namespace game {

/// The change of day. At the end of each server day the models forget what the player used up; a
/// few seconds later the client asks for what the server alone knows, as far as the login brings
/// it.
class TimeToRefreshMgr : public Counted, public IManager {
 public:
  static TimeToRefreshMgr& instance() { return Managers::getInstance<TimeToRefreshMgr>(); }

  /// Waits for the end of this day.
  void initRefreshTimer() { waitForEndOf(Managers::maintimes().time()); }
  /// The server time of the next reset; 0 when none is set.
  double nextReset() const { return _nextReset; }

  void cleanup() override;

 private:
  void waitForEndOf(double time);
  void dayEnded();
  void askLater(double pause);
  void askAnew();

  std::uint32_t _deadline = 0, _pause = 0;
  double _nextReset = 0;
};

}  // namespace game
