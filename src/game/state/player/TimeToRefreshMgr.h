#pragma once

#include "game/Words.h"

namespace game {

/// Asks the server anew for what the client may have missed.
///
/// At the end of each server day the models forget what the player used up; a few seconds later the
/// client asks for what the server alone knows, as far as the login brings it. It catches up in the
/// same way after answers that may not tell all that has happened.
class TimeToRefreshMgr : public Counted, public IManager {
 public:
  static TimeToRefreshMgr& instance() { return Managers::getInstance<TimeToRefreshMgr>(); }

  /// Waits for the end of this day.
  void initRefreshTimer() { waitForEndOf(Managers::maintimes().time()); }
  /// The server time of the next reset; 0 when none is set.
  double nextReset() const { return _nextReset; }

  /// An answer to this may not tell how things are. The player's totals may be old by now, and
  /// after a list that was overtaken or a request that was sent again so may all that the client
  /// holds. Asks at once, but at most every few seconds: answers can be overtaken again.
  void catchUp(int cmd, bool wasSentAgain);

  void cleanup() override;

 private:
  void stopWaiting();
  void waitForEndOf(double time);
  void dayEnded();
  void askLater(double pause);
  void askAnew();
  void askForWhatIsDue();
  void askForAll();

  std::uint32_t _deadline = 0, _pause = 0;
  double _nextReset = 0;
  bool _areTotalsDue = false, _isAllDue = false;
};

}  // namespace game
