#pragma once

#include "fight/replay/MultiFightLogic.h"
#include "game/state/goods/rewards/RewardData.h"

namespace features::challenges {

/// Fights the waves of a daily challenge one after the other, and opens its result.
class AcitivityFightMgr : public fight::MultiFightLogic {
 public:
  static AcitivityFightMgr& instance() { return Managers::getInstance<AcitivityFightMgr>(); }

  /// Of the kinds of activity it plays only `ActivityType::ACTIVITY_DAILY`.
  void enter(int activityId, int challengeMode, int activityType, int challengeIndex = 1);
  /// Measures a wave's rewards for the result window, before they are stored.
  void noteGains(const Ref<RewardsVO>& rewards);
  void cleanup() override;

 private:
  void sendSwoopCMD() override;
  Ref<fight::FightMand> createMand(const Ref<FightReport>& report) override;
  void multiFightEnd(bool isWin) override;

  int _activityId = 0, _challengeMode = 0;
  std::vector<Ref<RewardData>> _gains;  // of the last wave
};

}  // namespace features::challenges
