/*
 * Fills one column from a hero, or blanks it without one.
 */
#include "features/heroes/PhaseRoleView.h"

#include "game/state/goods/rules/HeroUtil.h"
#include "game/widgets/cards/HeroParts.h"

namespace features::heroes {

void PhaseRoleView::setInfo(const Ref<Hero>& hero) const {
  const Ref<RoleConfig> role = shownRow(hero);
  // Frames count from 1, so a star level of 0 still shows the first.
  _skin.part("roleBgMC")->gotoAndStop(std::max(1, role->starLevel));
  _skin.text("nameTxt")->setHtmlText(hero ? withRanks(role->name, hero->ranks) : "");
  _skin.text("levelTxt")->setText(hero ? std::to_string(hero->level) : "");
  _skin.show("topMark", !hero);
  showPotential(_skin, role->potential);
  showFigure(_skin, *role);
  showValues(hero);
}

void PhaseRoleView::showValues(const Ref<Hero>& hero) const {
  const Skin gains = _skin.in("gains");
  // Old gains are wiped first, since two of the paths below write none.
  showProperties(gains, {});
  if (!hero) return showProperties(_skin, {});
  // The column ahead is given a hero already raised. With ranks 3 and an offset of 1, the present
  // values are those of rank 2 and the gains lead to rank 3.
  const Properties now = HeroUtil::cardPropertyValues(hero, hero->level, hero->ranks - _rankOffset);
  showProperties(_skin, now);
  if (_rankOffset > 0)
    showGains(gains, now, HeroUtil::cardPropertyValues(hero, hero->level, hero->ranks));
}

}  // namespace features::heroes
