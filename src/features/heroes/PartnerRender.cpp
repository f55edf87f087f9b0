/*
 * Draws a list row from a hero's id alone. The record is looked up in the model both when the row
 * is drawn and when it is tapped, so a tap opens the hero as it is by then.
 */
#include "features/heroes/PartnerRender.h"

#include "game/state/Pages.h"
#include "game/state/Texts.h"
#include "game/state/goods/GoodsTypes.h"
#include "game/state/goods/heroes/HeroModel.h"
#include "game/widgets/cards/HeroParts.h"
#include "game/widgets/goods/Cells.h"

namespace features::heroes {

void PartnerRender::build() {
  skin().labels();
  skin().root()->on(PointerEvent::Click, {this, &PartnerRender::openInfo});
}

void PartnerRender::show(const double& heroId) {
  const Ref<HeroModel> model = HeroModel::instance();
  const Ref<Hero> hero = model->getHeroById(heroId);
  // A hero that the model no longer has leaves the row as it was drawn before.
  if (!hero) return;
  const Ref<RoleConfig> role = shownRow(hero);
  skin().text("nameTxt")->setHtmlText(withRanks(role->name, hero->ranks));
  skin().text("levelTxt")->setText(levelText(hero->level));
  showElement(skin(), role->job);
  // The element is set even when there is none, and the part is hidden afterwards.
  skin().show("jobMC", role->job != ElementsType::NOTHING);
  showPotential(skin(), role->potential);
  // One mark serves both line-ups, the fighters' and the partners'.
  skin().show("arrangeMC", model->cardIdInArrange(heroId) || model->cardIdInPartner(heroId));
  const Ref<Grid> icon = cellIn(skin(), "icon");
  icon->setImgSource(ItemType::CARD, hero->base);
  icon->isNewGrid(std::ranges::count(model->heroNewList, heroId) > 0);
}

void PartnerRender::openInfo() {
  // Only the hero is given; the page's other fields keep their defaults.
  if (const Ref<Hero> hero = HeroModel::instance()->getHeroById(row()))
    pages::heroInfo.open({hero});
}

}  // namespace features::heroes
