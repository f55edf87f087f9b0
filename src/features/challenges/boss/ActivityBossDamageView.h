#pragma once

#include "features/challenges/boss/ActivityBossDamageRender.h"
#include "game/widgets/lists/Lists.h"

namespace features::challenges {

/// Everybody who fought the world boss, by damage, and the player's own row below.
class ActivityBossDamageView : public Window, public ICareData {
 public:
  ActivityBossDamageView();
  void updateData(const Topics& typeStack) override;

 private:
  Skin _skin{*this, "activity.bossDamageView"};
  Ref<VList> _list = listIn<ActivityBossDamageRender>(_skin, "list", 0);
  Ref<ActivityBossDamageRender> _ownRow = _skin.widget<ActivityBossDamageRender>("own", true);
};

}  // namespace features::challenges
