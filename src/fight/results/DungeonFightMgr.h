#pragma once

#include "fight/replay/MultiFightLogic.h"
#include "game/state/goods/rewards/RewardData.h"

namespace fight {

/// Goes with `DungeonCmd::ATTACK_POINT`.
struct AttackPoint {
  int pointId;
};
/// Goes with `DungeonCmd::RESURRECTION`; `revived` enters the lost wave again.
struct Resurrection {
  Callback<> revived;
};

/// Plays a stage of the campaign wave by wave, notes the win, and opens the result window.
class DungeonFightMgr : public MultiFightLogic {
 public:
  static DungeonFightMgr& instance() { return Managers::getInstance<DungeonFightMgr>(); }

  /// `pointsType` is a `DungeonType`.
  void enter(int pointsId, int challengeMode, int pointsType, int firstWave = 1);
  /// The stage that is being fought, or "".
  std::string getLevelName() const;

  // For the campaign's controller
  /// What the wave has brought, for the result window.
  void setGains(Gains gains, Gains bonus = {});
  void playReport(const Ref<FightReport>& report) override;
  /// The server has refused a wave: the sequence ends and the story releases the stage. The scene
  /// of earlier waves is left, unless the caller sees to that.
  void waveRefused(bool leaveScene = true);

  void cleanup() override;

 private:
  void sendSwoopCMD() override;
  Ref<FightMand> createMand(const Ref<FightReport>& report) override;
  void multiFightEnd(bool isWin) override;

  bool isElite() const;
  void countNormalAttack() const;
  void countEliteAttack() const;
  int raiseStage() const;

  int _pointsType = 0, _pointsId = 0, _challengeMode = 0;
  int _levelBefore = 0;  ///< the player's, when the fight began
  Gains _gains, _bonus;
};

}  // namespace fight
