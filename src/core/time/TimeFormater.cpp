/*
 * Writes instants as dates on the server's clock and seconds as stopwatch text. Both pad their
 * fields through `timeVlaueToString`, and stopwatch input below zero counts as zero.
 */
#include "core/time/TimeFormater.h"

#include "core/Mobile.h"
#include "core/utilities/StringUtil.h"
#include "runtime/objects/Numbers.h"

namespace core {
namespace {

int wholeSeconds(double val) {
  return std::max(runtime::toInt32(val), 0);
}

}  // namespace

std::string TimeFormater::format(double date, int type) {
  ServerDate at = Mobile::fixTimezone(date);
  std::string text = std::to_string(at.year) + "/" + timeVlaueToString(at.month + 1) + "/" +
                     timeVlaueToString(at.date) + " " + timeVlaueToString(at.hours) + ":" +
                     timeVlaueToString(at.minutes) + ":" + timeVlaueToString(at.seconds);
  // Milliseconds take three digits, so 9 is written as .009 and not .9.
  if (type == 1) text += "." + StringUtil::formatNumberWithZero(at.milliseconds, 3);
  return text;
}

std::string TimeFormater::getStopwatchString(double val) {
  // 7384 gives 2 hours here, then 123 % 60 = 3 minutes and 4 seconds: 02:03:04.
  return timeVlaueToString(wholeSeconds(val) / 3600) + ":" + getStopwatchString2(val);
}

std::string TimeFormater::getStopwatchString2(double val) {
  int seconds = wholeSeconds(val);
  return timeVlaueToString(seconds / 60 % 60) + ":" + timeVlaueToString(seconds % 60);
}

std::string TimeFormater::timeVlaueToString(int val) {
  // Longer numbers stay whole, so 100 hours keep three digits.
  return (val < 10 ? "0" : "") + std::to_string(val);
}

}  // namespace core
