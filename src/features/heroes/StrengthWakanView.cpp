/*
 * Prices the next level in spirit and silver, previews it, and asks the server for one level or
 * five. The answer comes back through strengthUp, which starts the effect and takes the new
 * record; the base redraws the tab when the effect ends.
 */
#include "features/heroes/StrengthWakanView.h"

#include "features/heroes/Growth.h"
#include "game/state/Texts.h"
#include "game/state/goods/heroes/HeroRequests.h"
#include "game/state/goods/rules/HeroUtil.h"
#include "game/state/player/PlayerAttributeKeys.h"
#include "game/state/player/UserModel.h"

namespace features::heroes {

StrengthWakanView::StrengthWakanView(const Skin& panel, Ref<Hero> hero)
    : StrengthTab(panel, "roleMC_1", std::move(hero)) {
  _skin.button("bottomMC.strengthBtn", {this, &StrengthWakanView::strengthen, 1});
  _skin.button("bottomMC.fiveBtn", {this, &StrengthWakanView::strengthen, 5});
}

void StrengthWakanView::redraw() {
  const bool isFull = HeroUtil::cardFullLevel(_hero);
  const int spirit = playerHas(PlayerAttributeKeys::LING_QI);
  // A full hero has no next level to price, so the size of its last bar stands in. The one number
  // serves as spirit, silver and experience.
  const int cost = isFull ? expOfBar() : Growth::expToRise(_hero, 1);
  showHero();
  // The bar reaches only as far as the spirit does: with 30 spirit against a cost of 80 it
  // previews 30, though the values shown are those of the next level.
  isFull ? showPreview(0, _hero->level) : showPreview(std::min(cost, spirit), _hero->level + 1);

  const Skin use = _skin.in("bottomMC.useMC");
  use.text("wuhunTxt")->setText(StringUtil::formatWithChinese(spirit));
  use.text("wuhunNeedTxt")->setHtmlText(priceText(PlayerAttributeKeys::LING_QI, cost));
  use.text("silverNeedTxt")->setHtmlText(priceText(PlayerAttributeKeys::SILVER, cost));
  use.text("expGetTxt")->setText(std::to_string(cost));

  for (const char* button : {"bottomMC.strengthBtn", "bottomMC.fiveBtn"})
    _skin.button(button)->setPale(Growth::levelObstacle(_hero).has_value());

  // A redraw can also reach a hidden tab, which must not start the blink.
  const bool blinks = visible() && !isFull && cost <= spirit;
  setPreviewBlinks(blinks);
  blinks ? _blink->start() : _blink->stop();
}

void StrengthWakanView::strengthen(int levels) {
  // Taps during the effect are dropped, since the values on show still precede the redraw.
  if (_effect->playing()) return;
  if (const auto obstacle = Growth::levelObstacle(_hero)) return TipsView::showTips(*obstacle);
  const int cost = Growth::expToRise(_hero, levels);
  // The first attribute that falls short ends the check, so at most one hint on where to get more
  // opens.
  if (affords(PlayerAttributeKeys::LING_QI, cost) && affords(PlayerAttributeKeys::SILVER, cost))
    HeroRequests::strengthenWithSpirit(_hero->id, levels);
}

void StrengthWakanView::strengthUp(const Ref<Hero>& hero) {
  _effect->startUnlessPlaying();
  takeRisen(hero);
}

}  // namespace features::heroes
