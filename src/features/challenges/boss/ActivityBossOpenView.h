#pragma once

#include "features/challenges/boss/ActivityBossOpenOutEffectView.h"
#include "features/challenges/boss/BossDamageFeed.h"
#include "records/Activities.h"
#include "ui/buttons/CheckBox.h"
#include "ui/players/EAnt.h"

namespace features::challenges {

/// The panel from which the world boss is fought. Automatic attack has no loop of its own: each
/// redraw looks at the revival wait, and the end of that wait schedules the next attack.
class ActivityBossOpenView : public View, public ICareData {
 public:
  ActivityBossOpenView();

  void updateData(const Topics& typeStack) override;
  void attackBossResp();
  void destroy() override;

 private:
  void bindControls();

  // Drawing
  void updateView();
  void showTotals(const PlayerBoss& record);
  void showPrices(const PlayerBoss& record);
  void showInitReward();
  void showMorale();
  void updateBossBlood();

  // Waits
  void silverCountDown(const PlayerBoss& record);
  void reviveCountDown();
  void reviveCountOver();

  // The player's actions
  void attackBossReq();
  void autoAttack();
  void switchAutoAttack();
  void claimInitReward();
  void sendAutoUse();
  void storeIgnoreReport();
  void openChat();

  Skin _skin{*this, "activity.bossOpenView"};
  Skin _bottom = _skin.in("bottomMC");
  Ref<CheckBox> _ignoreBox, _autoUseBox;
  Ref<Button> _attackButton, _autoButton;
  Ref<EAnt> _claimGlow = _bottom.widget<EAnt>("glow");
  Ref<BossDamageFeed> _feed = _skin.widget<BossDamageFeed>("feed");
  Ref<ActivityBossOpenOutEffectView> _drawer;
  Countdown _silverWait, _reviveWait;
};

}  // namespace features::challenges
