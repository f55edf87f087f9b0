/*
 * Shows one reminder of the settings list and lets its button switch it on or off. The row keeps
 * no state of its own: the setting lives in LocalNotifyMgr under the row's id, and the button is
 * set from there after each change.
 */
#include "home/settings/LocalNotifyRender.h"

#include "game/state/device/LocalNotifyMgr.h"

namespace home {
namespace {

/// "12_0" as 12:00.
std::string timeOfDay(std::string openTime) {
  const std::size_t joint = openTime.find('_');
  if (joint == std::string::npos) return openTime;
  // A single digit after the joint gets a zero in front: "9_5" becomes 9:05, while "12_30" becomes
  // 12:30.
  const bool hasOneDigit = joint + 2 == openTime.size();
  return openTime.replace(joint, 1, hasOneDigit ? ":0" : ":");
}

}  // namespace

void LocalNotifyRender::build() {
  skin().button("btn", {this, &LocalNotifyRender::toggle});
}

void LocalNotifyRender::show(const Ref<PushNotificationConfig>& reminder) {
  const std::string time =
      reminder->type == LocalNotifyType::FIXED_DAILY ? timeOfDay(reminder->openTime) : "";
  skin().text("timeTxt")->setText(time);
  // Without a time, the name takes its room too
  skin().text("descTxt")->setText(time.empty() ? "" : reminder->name);
  skin().text("wideDescTxt")->setText(time.empty() ? reminder->name : "");
  updteState();
}

void LocalNotifyRender::updteState() {
  skin().button("btn")->setSelected(LocalNotifyMgr::instance().getNotifySetting(row()->id));
}

void LocalNotifyRender::toggle() {
  LocalNotifyMgr::instance().userSetting(row()->id, !skin().button("btn")->selected());
  updteState();
}

}  // namespace home
