#pragma once

#include <string>

namespace core {

/// Dates on the server's wall clock, and countdowns.
struct TimeFormater {
  /// An instant as 2014/03/05 08:07:06; type 1 adds the milliseconds as .009.
  static std::string format(double date, int type = 0);

  /// Seconds as hours, minutes and seconds: 3661 is 01:01:01. Time that has run out is 00:00:00.
  static std::string getStopwatchString(double val);
  /// The same without the hours: 3661 is 01:01.
  static std::string getStopwatchString2(double val);
  /// At least two digits.
  static std::string timeVlaueToString(int val);
};

}  // namespace core
