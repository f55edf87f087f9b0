#pragma once

#include "core/Managers.h"

namespace game {

/// The kinds of reminders.
struct LocalNotifyType {
  enum : int { FIXED_DAILY = 1 };
};

/// Reminders as a phone's system shows them, by the ids of `PushNotificationConfig`.
class ILocalNotify {
 public:
  virtual ~ILocalNotify() = default;
  virtual bool isSupported() const = 0;
  virtual void init() = 0;
  virtual void add(int id) = 0;
  virtual void remove(int id) = 0;
};

/// Reminds the player of what happens every day, also while the game is closed. The player's
/// choices are kept with the account; a reminder without one follows the table.
class LocalNotifyMgr : public runtime::Counted, public core::IManager {
 public:
  static constexpr const char* PREFIX = "ovlak";
  static LocalNotifyMgr& instance() { return core::Managers::getInstance<LocalNotifyMgr>(); }

  LocalNotifyMgr();

  /// Replaces what the phone has scheduled by the reminders that are on.
  void init();
  void userSetting(int id, bool push = true);
  bool getNotifySetting(int id) const;

  /// What was scheduled stays.
  void cleanup() override {}

 private:
  const core::Ref<ILocalNotify> _handler;
};

}  // namespace game
