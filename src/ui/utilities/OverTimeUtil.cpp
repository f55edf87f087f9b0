/*
 * Turns moments on the server's clock into short texts. Most methods go through secondsUntil(),
 * which gives seconds that are positive for the future, and then cut them into whole units with a
 * unit word from the language table. The date and time methods instead split the moment into
 * fields of the server's time zone.
 */
#include "ui/utilities/OverTimeUtil.h"

#include "core/Mobile.h"
#include "core/time/MaintimeMgr.h"
#include "core/time/TimeFormater.h"
#include "data/tables/LanguageMgr.h"
#include "runtime/objects/Numbers.h"

namespace ui {
namespace {

using core::TimeFormater;

// In seconds, to match secondsUntil().
constexpr double Minute = 60, Hour = 60 * Minute, Day = 24 * Hour;

// Ids of the unit words
enum : int { Days = 23, Hours = 24, Minutes = 25, ThreeDaysAgo = 35, Ago = 36, MinutesAgo = 37 };

std::string word(int id) {
  return data::LanguageMgr::instance().getString(id);
}

double secondsUntil(double time) {
  return (time - core::Managers::maintimes().time()) / 1000;
}

std::string count(double seconds, double unit, int unitWord) {
  // Cut, not rounded: 5400 seconds are 1 hour.
  return std::to_string(runtime::toInt32(seconds / unit)) + word(unitWord);
}

std::string joined(int first, int second, int third, const char* mark) {
  auto padded = TimeFormater::timeVlaueToString;
  return padded(first) + mark + padded(second) + mark + padded(third);
}

}  // namespace

std::string OverTimeUtil::handlerTimeTxt(double time) {
  double passed = -secondsUntil(time);
  // The largest unit is tested first, so each later line can rely on the limit above it. 50 hours
  // pass the second test and read as 2 days.
  if (passed >= 3 * Day) return word(ThreeDaysAgo);
  if (passed >= Day) return count(passed, Day, Days) + word(Ago);
  if (passed >= Hour) return count(passed, Hour, Hours) + word(Ago);
  // A moment still to come counts as 0 minutes.
  return count(std::max(passed, 0.0), Minute, MinutesAgo) + word(Ago);
}

std::string OverTimeUtil::handlerDValueTime(double time) {
  double left = secondsUntil(time);
  if (left <= 0) return "";
  // Under an hour this gives 0 hours, not an empty text.
  return left >= Day ? count(left, Day, Days) : count(left, Hour, Hours);
}

std::string OverTimeUtil::handlerRemainTime(double time) {
  return handlerTimeToFormat(secondsUntil(time));
}

std::string OverTimeUtil::handlerRemainTime2(double time) {
  double left = std::max(secondsUntil(time), 0.0);
  auto part = [&](double whole, double unit) {
    // The remainder of the larger unit is cut into the smaller one: 191400 seconds are 2 days,
    // then 18600 seconds left make 5 hours and 600 make 10 minutes.
    return TimeFormater::timeVlaueToString(runtime::toInt32(std::fmod(left, whole) / unit));
  };
  return count(left, Day, Days) + part(Day, Hour) + word(Hours) + part(Hour, Minute) +
         word(Minutes);
}

int OverTimeUtil::handlerOverDay(double time, double deadLine) {
  // Both values are milliseconds; 36 hours ahead give 1.
  return runtime::toInt32(secondsUntil(time + deadLine) / Day);
}

std::string OverTimeUtil::handlerTimeToFormat(double time) {
  return TimeFormater::getStopwatchString(time);
}

std::string OverTimeUtil::handlerDate(double time) {
  core::ServerDate at = core::Mobile::fixTimezone(time);
  // The month counts from 0, so March arrives as 2.
  return joined(at.year, at.month + 1, at.date, "-");
}

std::string OverTimeUtil::handlerTime(double time) {
  core::ServerDate at = core::Mobile::fixTimezone(time);
  return joined(at.hours, at.minutes, at.seconds, ":");
}

}  // namespace ui
