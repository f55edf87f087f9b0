/*
 * Fills a strengthening tab with a hero's values and experience bar, and lays a preview over them
 * that can blink. A call to show stores the hero and runs the derived tab's redraw, which builds
 * the picture from showHero, showPreview and setPreviewBlinks. Hero, blink and effect are shared
 * with the derived tabs. While the preview blinks, the blink calls back to swap the level number
 * between the present level and the one last given to showPreview.
 */
#include "features/heroes/StrengthTab.h"

#include "features/heroes/Growth.h"
#include "game/state/goods/rules/HeroUtil.h"
#include "game/state/goods/rules/PropertyChangeUtil.h"
#include "game/state/player/UserModel.h"
#include "game/state/rules/QuickGuideUtil.h"
#include "game/widgets/cards/HeroParts.h"
#include "game/widgets/numbers/NumberComp.h"

namespace features::heroes {

StrengthTab::StrengthTab(const Skin& panel, Skin::Path part, Ref<Hero> hero)
    : _skin(panel.in(part)),
      _hero(std::move(hero)),
      _effect(
          _skin.widget<StrengthRoleAntView>("effect", Callback<>{this, &StrengthTab::effectEnded})),
      _blink(make<Blink>(Callback<>{this, &StrengthTab::turnLevel})) {
  setVisible(false);
  addChild(_skin.root());
  addChild(_blink);
  panel.root()->addChild(this);
}

void StrengthTab::show(const Ref<Hero>& hero) {
  _hero = hero;
  setVisible(true);
  redraw();
}

void StrengthTab::close() {
  setVisible(false);
  setPreviewBlinks(false);
  _blink->stop();
  _effect->hide();
}

void StrengthTab::showHero() {
  const Ref<RoleConfig> role = shownRow(_hero);
  _values.text("nameTxt")->setHtmlText(role->name);
  showLevel(_hero->level);
  showPotential(_values, role->potential);
  showFigure(_values, *role);
  showStars(_values, role->starLevel);
  showProperties(_values, HeroUtil::cardPropertyValues(_hero, _hero->level, _hero->ranks));

  // At full level the bar stands for the level already completed, so the experience is set equal
  // to what is needed: with 500 needed it reads 500 of 500.
  const int needed = expOfBar(), exp = HeroUtil::cardFullLevel(_hero) ? needed : _hero->exp;
  showShare(_values.text("progressTxt"), exp, needed);
  _bar.setWidth(_bar.fullWidth() * shareOf(exp, needed));
}

int StrengthTab::expOfBar() const {
  return Growth::levelExp(_hero, HeroUtil::cardFullLevel(_hero) ? _hero->level - 1 : _hero->level);
}

void StrengthTab::showPreview(int gainedExp, int level) {
  _previewLevel = level;
  // With 30 held, 50 to gain and a bar of 100, the share is that of 80 in 100; the preview bar
  // thus includes the part the hero already has.
  const double share = gainedExp > 0 ? shareOf(_hero->exp + gainedExp, expOfBar()) : 0;
  _previewBar.setWidth(_previewBar.fullWidth() * share);
  if (level <= _hero->level) return showProperties(_preview, {});
  showGains(_preview, HeroUtil::cardPropertyValues(_hero, _hero->level, _hero->ranks),
            HeroUtil::cardPropertyValues(_hero, level, _hero->ranks));
}

void StrengthTab::setPreviewBlinks(bool blinks) {
  // An unchanged state returns early, so a repeated redraw does not throw the alternating number
  // back to the present level.
  if (blinks == _blink->has(_preview.root())) return;
  blinks ? _blink->join(_preview.root()) : _blink->leave(_preview.root());
  _showsPreviewLevel = false;
  showLevel(_hero->level);
}

void StrengthTab::turnLevel() {
  if (!_blink->has(_preview.root())) return;
  _showsPreviewLevel = !_showsPreviewLevel;
  // The larger level wins, so a preview level left over from a lower hero, say 11 against 12, is
  // not shown.
  showLevel(_showsPreviewLevel ? std::max(_previewLevel, _hero->level) : _hero->level);
}

void StrengthTab::showLevel(int level) {
  levelIn(_preview, "level")->setValue(level);
}

void StrengthTab::takeRisen(const Ref<Hero>& hero) {
  // The exchange stores the new record and yields the old one, whose level is the base for the
  // gains. The two must be separate objects, or the old level would be lost.
  PropertyChangeUtil::heroStrengthUp(hero, std::exchange(_hero, hero)->level);
}

bool StrengthTab::affords(int attribute, int cost) {
  if (cost <= playerHas(attribute)) return true;
  QuickGuideUtil::openLevelQuickGuideView(ItemType::PROPERTY, attribute);
  return false;
}

}  // namespace features::heroes
