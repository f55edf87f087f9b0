#pragma once

#include "game/state/device/LocalNotifyMgr.h"
#include "runtime/devices/Device.h"

namespace game {

/// What the phone shows, and when.
struct Notification {
  std::string title, body, tickerText;
  std::string iconType;
  int numberAnnotation = 0;  ///< the badge
  bool hasAction = true;
  bool cancelOnSelect = true;
  bool ongoing = false;
  bool playSound = true, vibrate = true;
  bool repeatAlertUntilAcknowledged = false;
  std::optional<double> fireDate;  ///< ms since 1970 UTC
  bool daily = false;              ///< again on every day after it
};

/// The phone's service, by codes that the program chooses. This one only remembers what it was
/// told, for as long as the process lives.
class NotificationManager : public runtime::Counted {
 public:
  static runtime::Ref<NotificationManager> standard() {
    return runtime::make<NotificationManager>();
  }

  virtual bool isSupported() const { return true; }
  /// Replaces an earlier one of that code.
  virtual void notifyUser(const std::string& code, Notification notification) {
    scheduled.insert_or_assign(code, std::move(notification));
  }
  virtual void cancel(const std::string& code) { scheduled.erase(code); }
  virtual void cancelAll() { scheduled.clear(); }

  std::map<std::string, Notification> scheduled;
};

/// Does nothing until it is initialised.
class AndroidLocalNotify : public runtime::Counted, public ILocalNotify {
 public:
  explicit AndroidLocalNotify(std::string prefix) : _prefix(std::move(prefix)) {}

  bool isSupported() const override;
  void init() override;
  void add(int id) override;
  void remove(int id) override;

 private:
  std::string code(int id) const { return _prefix + std::to_string(id); }

  const std::string _prefix;
  runtime::Ref<NotificationManager> _manager;
};

}  // namespace game
