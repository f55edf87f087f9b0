/*
 * Plays one animation and takes it off the timeline when it completes, while the figure stays on
 * the field until revert.
 */
#include "fight/replay/figures/RoleGrave.h"

#include "data/AntData.h"
#include "fight/replay/FightConst.h"
#include "fight/replay/FightUtil.h"
#include "fight/replay/time/FightTimeline.h"

namespace fight {

RoleGrave::RoleGrave() {
  _ant->setSmoothEnable(true);
  FightUtil::initAntRes(*_ant, AntDataSpace::FEATURE, FightConst::ANT_DIE);
  _ant->addCompleteScript({this, &RoleGrave::rest});
  addChild(_ant);
}

void RoleGrave::play() {
  _ant->gotoAndPlay(0);
  joinTimeline(_ant.get());
}

void RoleGrave::rest() {
  leaveTimeline(_ant.get());
}

void RoleGrave::revert() {
  _ant->stop();
  // A play cut short does not reach its complete script, so the timeline is left by hand.
  rest();
  removeFromParent();
}

void RoleGrave::destroy() {
  const Ref<RoleGrave> kept = this;
  revert();
  RoleBase::destroy();
}

}  // namespace fight
