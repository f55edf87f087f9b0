/*
 * Turns rows of the push notification table into notifications of the phone. init has to come
 * first, as add and remove do nothing without a manager. Both build the code from the prefix and
 * the row's id, so remove finds what add scheduled.
 */
#include "game/state/device/AndroidLocalNotify.h"

#include "core/Mobile.h"
#include "data/tables/Configs.h"
#include "data/tables/LocalDataMgr.h"
#include "runtime/objects/Numbers.h"

namespace game {

namespace {

/// Today at the hour and minute of a row, by the server's clock.
double timeToday(const std::string& openTime) {
  // "18_30" has its mark at 2, giving "18" and "30". Without a mark the whole text is the hours,
  // and the limit on substr below keeps it from throwing.
  std::size_t mark = std::min(openTime.find('_'), openTime.size());
  double hours = runtime::textToNumber(openTime.substr(0, mark));
  double minutes =
      runtime::textToNumberPrefix(openTime.substr(std::min(mark + 1, openTime.size())));
  return core::Mobile::configServerDate(0, 0, minutes, hours);
}

Notification notificationOf(const data::PushNotificationConfig& row) {
  Notification notification;
  notification.title = row.name;
  notification.body = notification.tickerText = row.conversation;
  notification.iconType = "localnotify_icon";
  // Rows of another type get no fireDate and are not repeated.
  if (row.type == LocalNotifyType::FIXED_DAILY) {
    notification.fireDate = timeToday(row.openTime);
    notification.daily = true;
  }
  return notification;
}

}  // namespace

bool AndroidLocalNotify::isSupported() const {
  return runtime::device<NotificationManager>()->isSupported();
}

void AndroidLocalNotify::init() {
  if (!_manager) _manager = runtime::device<NotificationManager>();
  // This clears every code in the manager, whatever its prefix.
  _manager->cancelAll();
}

void AndroidLocalNotify::add(int id) {
  auto row = data::LocalDataMgr::getCfg<data::PushNotificationConfig>(id);
  if (_manager && row) _manager->notifyUser(code(id), notificationOf(*row));
}

void AndroidLocalNotify::remove(int id) {
  if (_manager) _manager->cancel(code(id));
}

}  // namespace game
