/*
 * Keeps the start-up facts in one process-wide record and converts between instants and the
 * server's wall clock. An instant is shifted by the server's offset and then split as if it were
 * UTC; the way back composes the fields and adds the offset again. Until initTimezone() has run
 * the offset is 0, so the server's clock reads as UTC.
 */
#include "core/Mobile.h"

#include <chrono>
#include <pugixml.hpp>

#include "core/time/MaintimeMgr.h"
#include "runtime/devices/Device.h"
#include "runtime/devices/Files.h"
#include "runtime/objects/Numbers.h"

namespace core {
namespace {

constexpr const char* Descriptor = "application.xml";
constexpr double Second = 1000, Minute = 60 * Second, Hour = 60 * Minute, Day = 24 * Hour;

/// Times that are no number or far outside the calendar count as 0.
double readable(double time) {
  // The limit is about 28,500 years either side of 1970, which keeps the year within the range of
  // the calendar types. NaN fails the comparison and so gives 0 too.
  return std::abs(time) < 9e14 ? std::floor(time) : 0;
}

ServerDate fieldsOf(double wallTime) {
  using namespace std::chrono;
  const sys_time<milliseconds> time{milliseconds(static_cast<std::int64_t>(wallTime))};
  // Rounds towards the past, so the time of day stays positive before 1970: -1 is 23:59:59.999 on
  // 31 December 1969.
  const sys_days days = floor<std::chrono::days>(time);
  const year_month_day date{days};
  const hh_mm_ss clock{time - days};
  return {static_cast<int>(date.year()),
          static_cast<int>(static_cast<unsigned>(date.month())) - 1,
          static_cast<int>(static_cast<unsigned>(date.day())),
          static_cast<int>(weekday(days).c_encoding()),
          static_cast<int>(clock.hours().count()),
          static_cast<int>(clock.minutes().count()),
          static_cast<int>(clock.seconds().count()),
          static_cast<int>(clock.subseconds().count())};
}

/// Fields beyond their range carry over: the 32nd of January is the 1st of February.
double timeOf(const ServerDate& fields) {
  using namespace std::chrono;
  const sys_days firstOfYear{year(fields.year) / January / 1};
  // Adding months to the first of January carries into the year, so month 13 of 2023 is February
  // 2024. The day is added later, as a 31st might not exist in that month.
  const sys_days firstOfMonth{year_month_day{firstOfYear} + months(fields.month)};
  // The first of the month is date 1, hence the subtraction; date 0 is the last day of the month
  // before.
  const double days = firstOfMonth.time_since_epoch().count() + fields.date - 1.0;
  return days * Day + fields.hours * Hour + fields.minutes * Minute + fields.seconds * Second +
         fields.milliseconds;
}

double numberOf(const std::string& version) {
  double number = 0;
  std::string_view rest = version;
  for (double weight : {1e6, 1e3, 1.0}) {
    // Without another point the whole rest is the part. For "1.2" the third part is then empty,
    // which makes the sum not a number; a fourth part is ignored.
    const std::size_t point = std::min(rest.find('.'), rest.size());
    number += weight * runtime::textToNumberPrefix(rest.substr(0, point));
    rest.remove_prefix(std::min(point + 1, rest.size()));
  }
  return number;
}

}  // namespace

Mobile::Facts& Mobile::facts() {
  static Facts* facts = new Facts;  // read until the process has ended
  return *facts;
}

void Mobile::initRoot(runtime::Ref<runtime::Container> root, runtime::Ref<runtime::Stage> stage) {
  facts().root = std::move(root);
  facts().stage = std::move(stage);
}

void Mobile::initDevice(double deviceWidth, double deviceHeight) {
  facts().deviceWidth = deviceWidth;
  facts().deviceHeight = deviceHeight;
}

void Mobile::initConfig(bool isIOS, bool isAndroid) {
  Facts& known = facts();
  known.isIOS = isIOS;
  known.isAndroid = isAndroid;

  pugi::xml_document document;
  auto file = runtime::device<runtime::Files>()->read(runtime::File::application() / Descriptor);
  // Without the file the document stays empty, and pugixml's null nodes then give empty strings
  // for id, name and version.
  if (file) document.load_buffer(file->content().data(), file->length());
  pugi::xml_node application = document.document_element();
  // The name may be plain text or hold `text` children, of which the first is taken.
  pugi::xml_node name = application.child("name"), localised = name.child("text");
  known.appId = application.child_value("id");
  known.appName = (localised ? localised : name).child_value();
  known.version = application.child_value("versionNumber");
  known.versionNumber = numberOf(known.version);
}

void Mobile::initTimezone(double timezoneOffset) {
  facts().serverTimezoneOffset = timezoneOffset;
}

double Mobile::getLocalJetlag(double date) {
  auto clock = runtime::device<runtime::Clock>();
  if (std::isnan(date)) date = clock->date();
  // Both offsets count westwards. A server at UTC+8 (-28800000) and a device at UTC+9 (-540
  // minutes) give 3600000, one hour ahead.
  return serverTimezoneOffset() - clock->minutesWest(date) * Minute;
}

ServerDate Mobile::fixTimezone(double time) {
  return fieldsOf(readable(time - serverTimezoneOffset()));
}

double Mobile::transTime(double time, double ms, double seconds, double minutes, double hours,
                         double date, double month, double year) {
  ServerDate fields = fixTimezone(time);
  // NaN marks a field that keeps the server clock's own value.
  auto set = [](int& field, double value) {
    if (!std::isnan(value)) field = runtime::toInt32(value);
  };
  set(fields.milliseconds, ms);
  set(fields.seconds, seconds);
  set(fields.minutes, minutes);
  set(fields.hours, hours);
  set(fields.date, date);
  set(fields.month, month);
  set(fields.year, year);
  // Adding the offset undoes the shift in fixTimezone(). At UTC+8, time 0 shows 08:00; with the
  // four clock fields set to 0 the result is -28800000, that day's midnight on the server.
  return timeOf(fields) + serverTimezoneOffset();
}

double Mobile::configServerDate(double ms, double seconds, double minutes, double hours,
                                double date, double month, double year) {
  return transTime(Managers::maintimes().time(), ms, seconds, minutes, hours, date, month, year);
}

}  // namespace core
