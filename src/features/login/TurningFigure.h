#pragma once

#include "game/Words.h"
#include "ui/players/EAnt.h"

namespace features::login {

/// The two whom a new player chooses from: one turn of the figure shows the woman, the man and the
/// woman again. It halts on the one that the player model's `sex` names.
class TurningFigure : public EAnt {
 public:
  static constexpr int ANIMATION = 2;
  static constexpr int MALE_POSE = 19, LAST_FRAME = 38;

  TurningFigure();

  // A change of mind in mid-turn goes on from the matching frame of the other half
  void turnToMale();
  void turnToFemale();

 private:
  void haltFor(int sex);
  void crossOver() { gotoAndPlay(LAST_FRAME + 1 - currentFrame()); }
};

}  // namespace features::login
