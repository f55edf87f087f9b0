#pragma once

#include "fight/replay/attacks/AttackPlayer.h"
#include "fight/replay/attacks/FightMuiltDmg.h"

namespace fight {

/// Base of the presentations whose hits land blow by blow, on frames of the skill's animation.
class MuiltAttackPlayer : public AttackPlayer {
 public:
  using AttackPlayer::AttackPlayer;

 protected:
  virtual void showEffects() = 0;
  /// Plays the skill's animation with its sound.
  void showEffect(Point place, const Callback<int>& triggle, Callback<> complete);
  /// The next blow on the target of that index. Tells whether it hurt or healed; if not, the log
  /// gets `emptyBlow`.
  bool landBlow(std::size_t index, const char* emptyBlow);
  /// All that the animation has not brought down on it, so that it ends with the report's values.
  void landRest(std::size_t index);

 private:
  struct Progress {
    std::vector<FightMuiltDmg::Blow> blows;
    std::int64_t damageLeft = 0;
    std::size_t landed = 0;
    bool announced = false;
  };
  void present() final;

  std::set<int> _triggleFrames;
  std::vector<Progress> _progress;  // for each of the hits
};

}  // namespace fight
