#pragma once

#include "core/time/Timeline.h"
#include "game/Words.h"

namespace fight {

/// The clock of a replay. All that moves counts its frames, so the speed grade hastens all alike.
class FightTimeline final : public Timeline {
 public:
  FightTimeline() : Timeline(RATES.front()) {}

  int quickGrade() const { return _quickGrade; }
  /// A grade above it comes down to it.
  void setMaxGrade(int value);
  /// Goes to a grade; 0 is the next one. Beyond the highest it tells `tips` and goes to the first.
  void quick(int grade, const std::string& tips = "");

 private:
  static constexpr std::array RATES{30, 40, 50};
  void setGrade(int grade);

  int _maxGrade = 1, _quickGrade = 1;
};

/// These do nothing while there is no engine.
void joinTimeline(IAnt* animation);
void leaveTimeline(IAnt* animation);

}  // namespace fight
