/*
 * Writes dates on the server's clock and stopwatch times as text. Stopwatch values first become
 * whole seconds, never below zero, and are then split by division and remainder.
 */
#include "core/TimeFormater.h"

#include "core/Mobile.h"
#include "core/StringUtil.h"
#include "runtime/Numbers.h"

namespace core {
namespace {

int wholeSeconds(double val) {
  return std::max(runtime::toInt32(val), 0);
}

}  // namespace

std::string TimeFormater::format(double date, int type) {
  ServerDate at = Mobile::fixTimezone(date);
  auto twoDigits = [](int n) { return StringUtil::formatNumberWithZero(n, 2); };
  // Months count from zero, so January comes in as 0 and is shown as 01.
  std::string text = std::to_string(at.year) + "/" + twoDigits(at.month + 1) + "/" +
                     twoDigits(at.date) + " " + twoDigits(at.hours) + ":" + twoDigits(at.minutes) +
                     ":" + twoDigits(at.seconds);
  if (type == 1) text += "." + StringUtil::formatNumberWithZero(at.milliseconds, 3);
  return text;
}

std::string TimeFormater::getStopwatchString(double val) {
  // 7325 gives 2 hours here, then 122 % 60 = 2 minutes and 5 seconds: 02:02:05. Hours do not wrap,
  // so 360000 is 100:00:00.
  return timeVlaueToString(wholeSeconds(val) / 3600) + ":" + getStopwatchString2(val);
}

std::string TimeFormater::getStopwatchString2(double val) {
  int seconds = wholeSeconds(val);
  return timeVlaueToString(seconds / 60 % 60) + ":" + timeVlaueToString(seconds % 60);
}

std::string TimeFormater::timeVlaueToString(int val) {
  return (val < 10 ? "0" : "") + std::to_string(val);
}

}  // namespace core
