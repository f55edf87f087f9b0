/*
 * Draws health as a share of the maximum, with a strip that follows each change over several
 * frames. setHp and setMaxHp go through show, which moves the bar at once and stays on the
 * timeline while the strip differs; frameHandler closes the gap.
 */
#include "fight/replay/figures/HpBar.h"

#include "fight/replay/FightGlobals.h"
#include "fight/replay/effects/FightLinksDepot.h"
#include "fight/replay/time/FightTimeline.h"

namespace fight {

namespace {

Ref<Picture> barPiece(const std::string& linkage) {
  return make<Picture>(FightLinksDepotVar->glyph(linkage), true);
}

}  // namespace

HpBar::HpBar()
    : ProgressBar(barPiece("fight.HpBg"), barPiece("fight.HpBar"), ArrowType::LEFT_RIGHT),
      _collate(barPiece("fight.HpBarCollate")) {
  _collate->setPosition(activitiesBar()->x(), activitiesBar()->y());
  _collate->setScrollRect(fullRect());
  addChildAt(_collate, indexOf(activitiesBar()));
}

void HpBar::setHp(int hp) {
  _hp = hp;
  show();
}

void HpBar::setMaxHp(int maxHp) {
  _maxHp = maxHp;
  show();
}

void HpBar::show() {
  // The maximum is 0 until it is told, and must not be divided by.
  setProgress(_maxHp == 0 ? 0 : static_cast<double>(_hp) / _maxHp);
  lag() == 0 ? leaveTimeline(this) : joinTimeline(this);
}

void HpBar::frameHandler() {
  constexpr double Share = 0.08;  // of the lag, each frame
  const double gap = lag();
  if (std::abs(gap) < 1) {
    _collate->setScrollRect(currentRect());
    return leaveTimeline(this);
  }
  Rect shown = *_collate->scrollRect();
  // A gap of -30 takes ceil(2.4) = 3 pixels off. Rounding up keeps the steps from dying out, and
  // the sign lets the strip grow after healing.
  shown.width += std::copysign(std::ceil(std::abs(gap) * Share), gap);
  _collate->setScrollRect(shown);
}

void HpBar::destroy() {
  leaveTimeline(this);
  ProgressBar::destroy();
}

}  // namespace fight
