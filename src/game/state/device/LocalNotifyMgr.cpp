/*
 * Decides which daily reminders are scheduled and stores the player's switches. At start-up the
 * table is walked and each id that counts as on goes to the handler; later switches go to the
 * handler first and then to the stored habits.
 */
#include "game/state/device/LocalNotifyMgr.h"

#include "data/tables/Configs.h"
#include "data/tables/LocalDataMgr.h"
#include "data/types/HabitType.h"
#include "game/Words.h"
#include "game/state/device/AndroidLocalNotify.h"
#include "game/state/player/HabitMgr.h"

namespace game {

namespace {

/// Row ids with their flags; nothing before the first choice.
Ref<Dictionary> choices() {
  return HabitMgr::instance().getHabitById(data::HabitType::PUSH_NOTIFICATION).dictionary();
}

}  // namespace

LocalNotifyMgr::LocalNotifyMgr() : _handler(make<AndroidLocalNotify>(PREFIX)) {}

void LocalNotifyMgr::init() {
  if (!_handler->isSupported()) return;
  _handler->init();
  for (const auto& row : LocalDataMgr::getAllCfgsByName<PushNotificationConfig>()) {
    if (getNotifySetting(row->id)) _handler->add(row->id);
  }
}

void LocalNotifyMgr::userSetting(int id, bool push) {
  // Removing first means that switching on an id twice does not add it on top of itself.
  _handler->remove(id);
  if (push) _handler->add(id);

  Ref<Dictionary> chosen = choices();
  // An equal choice is not stored again. A first choice is stored even if it equals the preset, so
  // from then on the table no longer decides for that id.
  if (chosen && chosen->contains(id) && chosen->at(id).flag() == push) return;
  if (!chosen) chosen = make<Dictionary>(Dictionary::Form::Record);
  chosen->put(id, push);
  HabitMgr::instance().setHabitById(data::HabitType::PUSH_NOTIFICATION, chosen);
}

bool LocalNotifyMgr::getNotifySetting(int id) const {
  Ref<Dictionary> chosen = choices();
  if (chosen && chosen->contains(id)) return chosen->at(id).flag();
  auto row = LocalDataMgr::getCfg<PushNotificationConfig>(id);
  // A missing row counts as off.
  return row && row->preset != 0;
}

}  // namespace game
