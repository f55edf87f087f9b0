#pragma once

#include "data/tables/Configs.h"
#include "game/widgets/lists/ListRow.h"

namespace home {

/// A daily reminder with its switch.
class LocalNotifyRender : public ListRow<Ref<PushNotificationConfig>> {
 public:
  LocalNotifyRender() : ListRow("setting.settingPushItem") {}

 private:
  void build() override;
  void show(const Ref<PushNotificationConfig>& reminder) override;
  void updteState();
  void toggle();
};

}  // namespace home
