/*
 * Throws a hit role off its place and lets it swing back, halving the distance every frame.
 */
#include "fight/replay/motions/GethitAnt.h"

#include "fight/replay/FightConst.h"
#include "fight/replay/FightGlobals.h"
#include "fight/replay/figures/FightRole.h"
#include "fight/replay/time/FightTimeline.h"

namespace fight {

void GethitAnt::start(FightRole& gethitRole, double damage, Callback<> complete, bool isBlock) {
  constexpr double BlockStep = 20;
  // Only a fresh recoil takes the role and the callback; a further hit just changes the extent.
  if (!_gethitRole.alive()) {
    _gethitRole = &gethitRole;
    _complete = std::move(complete);
    _extent = 0;
    _isRed = false;
    joinTimeline(this);
  }
  const int back = gethitRole.backwards();
  // A block replaces the extent and a hit adds to it, so hits in quick succession throw further.
  _extent = isBlock ? -back * BlockStep : _extent + back * FightGlobals::gethitFormula(-damage);
  _isBlock = isBlock;
}

void GethitAnt::frameHandler() {
  constexpr double RedAbove = 2, OverBelow = 0.5;
  FightRole* role = _gethitRole.get();
  const double size = std::abs(_extent);
  if (!role || !std::isfinite(size) || size < OverBelow) return finish();

  // A block does not turn the role red, but leaves it red if it was so already.
  const bool red = size > RedAbove && (_isRed || !_isBlock);
  if (red != std::exchange(_isRed, red))
    role->discolor(red ? FightConst::COLOR_GETHIT : FightConst::COLOR_INITIAL);
  // From 0 with an extent of 20, the role goes to 10, stays there for a frame as the extent halves
  // to 10, and then falls to 7.5.
  role->setY(std::midpoint(role->y(), role->troopY() + _extent));
  _extent /= 2;
}

void GethitAnt::finish() {
  // Copied because clear() empties it, and called last so that it may start a new recoil.
  const Callback<> complete = _complete;
  clear();
  complete();
}

void GethitAnt::clear() {
  leaveTimeline(this);
  _complete = {};
  if (const Ref<FightRole> role = std::exchange(_gethitRole, {}).lock()) {
    role->discolor(FightConst::COLOR_INITIAL);
    role->setY(role->troopY());
  }
}

}  // namespace fight
