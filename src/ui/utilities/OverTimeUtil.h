#pragma once

#include <string>

namespace ui {

/// Times as short texts. Moments are in milliseconds on the server's clock. A time that has run out
/// reads as none left.
struct OverTimeUtil {
  /// How long ago that was, as 2天前; from three days on it no longer tells.
  static std::string handlerTimeTxt(double time);

  /// What is left until then, in days or else in hours; "" when that has passed.
  static std::string handlerDValueTime(double time);
  /// As 01:02:05.
  static std::string handlerRemainTime(double time);
  /// As 2天05小时10分钟.
  static std::string handlerRemainTime2(double time);
  /// Whole days until `deadLine` milliseconds after that moment.
  static int handlerOverDay(double time, double deadLine);

  /// A number of seconds as 01:02:05.
  static std::string handlerTimeToFormat(double time);

  /// As 2015-03-07 and 00:30:00, on the server's wall clock.
  static std::string handlerDate(double time);
  static std::string handlerTime(double time);
};

}  // namespace ui
