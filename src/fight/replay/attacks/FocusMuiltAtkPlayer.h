#pragma once

#include "fight/replay/attacks/MuiltAttackPlayer.h"

namespace fight {

/// One effect, whose blows land on all targets together.
class FocusMuiltAtkPlayer : public MuiltAttackPlayer {
 public:
  using MuiltAttackPlayer::MuiltAttackPlayer;

 private:
  virtual Point locateEffect() const = 0;
  void showEffects() override;
  void triggle();
  void effectEnded();
};

/// The effect comes from the attacker.
class ArcsAtkPlayer final : public FocusMuiltAtkPlayer {
 public:
  using FocusMuiltAtkPlayer::FocusMuiltAtkPlayer;

 private:
  Point locateEffect() const override { return _activeRole->place(); }
};

/// The effect stands amid the enemy troop.
class EnemyAtkPlayer final : public FocusMuiltAtkPlayer {
 public:
  using FocusMuiltAtkPlayer::FocusMuiltAtkPlayer;

 private:
  Point locateEffect() const override;
};

}  // namespace fight
