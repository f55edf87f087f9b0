/*
 * Halts one animation at whichever pose suits the player model. The frame scripts read `sex` only
 * when their frame comes up, so it has to be set before the figure gets there.
 */
#include "features/login/TurningFigure.h"

#include "game/state/player/UserModel.h"
#include "game/widgets/Touches.h"

namespace features::login {

TurningFigure::TurningFigure() {
  letTouchesThrough(*this);
  setSmoothEnable(true);
  updateAnt("ui", ANIMATION);
  gotoAndStop(MALE_POSE);
  addEnterFrameScript(0, {this, &TurningFigure::haltFor, int{Sex::FEMALE}});
  addEnterFrameScript(MALE_POSE, {this, &TurningFigure::haltFor, int{Sex::MALE}});
  addEnterFrameScript(LAST_FRAME, {this, &TurningFigure::haltFor, int{Sex::FEMALE}});
}

void TurningFigure::turnToMale() {
  // From frame 25 the jump goes to 39 - 25 = 14, from where play runs up to the male pose at 19.
  if (currentFrame() > MALE_POSE) return crossOver();
  currentFrame() == MALE_POSE ? gotoAndStop(MALE_POSE) : play();
}

void TurningFigure::turnToFemale() {
  if (currentFrame() < MALE_POSE) return crossOver();
  currentFrame() == LAST_FRAME ? gotoAndStop(LAST_FRAME) : play();
}

void TurningFigure::haltFor(int sex) {
  if (game::UserModel::getIns()->sex == sex) pause();
}

}  // namespace features::login
