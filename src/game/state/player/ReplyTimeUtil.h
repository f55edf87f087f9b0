#pragma once

namespace game {

/// When energy or stamina comes back.
struct ReplyTimeUtil {
  /// Server times.
  struct Times {
    double nextPoint, full;
  };

  /// `lastTime` is the start of the running period.
  static Times calTime(double lastTime, double secondsPerPoint, double missingPoints) {
    const double period = secondsPerPoint * 1000;
    return {lastTime + period, lastTime + period * missingPoints};
  }
};

}  // namespace game
