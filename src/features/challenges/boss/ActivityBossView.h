#pragma once

#include "features/challenges/boss/ActivityBossNotOpenView.h"
#include "features/challenges/boss/ActivityBossOpenView.h"
#include "game/state/activities/ActivityModel.h"
#include "game/state/rules/MenuParts.h"

namespace features::challenges {

/// The world boss's scene: the battle panel while the boss can be fought, else the closed one.
class ActivityBossView : public Scene, public ICareData, public IBossScene {
 public:
  ActivityBossView();

  std::vector<int> getMenuProxy(const Value&) override { return {MenuParts::POST}; }
  std::vector<std::string> getPreloads(const Value&) override;
  void refresh(const Value&) override;
  void updateData(const Topics& typeStack) override;
  void attackBossResp() override;
  void destroy() override;

 private:
  void startMusic();
  void evaluate();
  void askForToday();
  void askForSpawn();
  void showClockLabel(bool shown);
  void showTimeLeft(double left);
  void showBattlePanel();
  void showClosedPanel();
  void showPendingResult();
  static void leave();

  Skin _skin{*this, "activity.bossView"};
  Ref<SimpleImg> _background;
  Ref<ActivityBossOpenView> _battlePanel;
  Ref<ActivityBossNotOpenView> _closedPanel;
  Countdown _phaseEnd;
  double _askedFor = 0;  // the start of the window whose state was asked for here
};

}  // namespace features::challenges
