#pragma once

#include <map>

#include "game/Words.h"

namespace game {

/// Calls back every day at a time of the server's clock; at once when today's has passed.
class StatusTimeMgr : public Counted, public IManager {
 public:
  static StatusTimeMgr& instance() { return Managers::getInstance<StatusTimeMgr>(); }

  /// The minute may be 60 or more. A callback that is added twice is called twice.
  void addCheckStatus(int hour, int minute, Callback<> callback);
  void removeCheckStatus(int hour, int minute, const Callback<>& callback);

  void cleanup() override;

 private:
  using ClockTime = std::pair<int, int>;  // hour and minute
  struct Daily {
    std::vector<Callback<>> callbacks;
    double time = 0;  // of the next call
    std::uint32_t deadline = 0;
  };

  void schedule(ClockTime clockTime, double time);
  void reached(ClockTime clockTime);

  std::map<ClockTime, Daily> _dailies;
};

}  // namespace game
