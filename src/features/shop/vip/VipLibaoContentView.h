#pragma once

#include "game/state/shop/ShopConfigs.h"
#include "game/widgets/frames/BaseEquipAlertWin.h"

namespace features::shop {

/// What a VIP pack holds.
class VipLibaoContentView : public BaseEquipAlertWin {
 public:
  explicit VipLibaoContentView(const Ref<VIPConfig>& vipCfg);
};

}  // namespace features::shop
