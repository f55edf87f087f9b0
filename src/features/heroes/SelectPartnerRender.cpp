/*
 * Draws a card with its worth as food and lets a tap tick or untick it. The ticks live in Food,
 * and the row reads its own state back from there.
 */
#include "features/heroes/SelectPartnerRender.h"

#include "features/heroes/Food.h"
#include "game/widgets/cards/HeroParts.h"
#include "game/widgets/goods/Cells.h"

namespace features::heroes {

void SelectPartnerRender::build() {
  skin().labels();
  skin().root()->on(PointerEvent::Click, {this, &SelectPartnerRender::toggle});
}

void SelectPartnerRender::show(const Ref<Hero>& card) {
  const Ref<RoleConfig> role = shownRow(card);
  skin().text("nameTxt")->setHtmlText(role->name);
  skin().text("levelTxt")->setText("Lv." + std::to_string(card->level));
  skin().text("expTxt")->setText(std::to_string(Food::valueOf(card)));
  showElement(skin(), role->job);
  showPotential(skin(), role->potential);
  cellIn(skin(), "icon")->setImgSource(ItemType::CARD, card->base);
  showTick();
}

void SelectPartnerRender::showTick() {
  const bool ticked = Food::isChosen(row()->id);
  skin().show("selectedMC", ticked);
  // A ticked card stays unveiled when the choice is full, so it can still be seen as one to
  // untick.
  skin().show("veil", !ticked && Food::isFull());
}

void SelectPartnerRender::toggle() {
  constexpr int TooManyText = 1002;
  // The click is bound in build, before the row has been given a card.
  if (!row()) return;
  // A refused tick changes nothing but is explained to the player.
  if (!Food::toggle(row()->id)) TipsView::showTips(textOf(TooManyText));
  showTick();
  // The model is told after every try, even a refused one.
  HeroModel::instance()->strengthRoleSelect();
}

}  // namespace features::heroes
