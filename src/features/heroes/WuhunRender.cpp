/*
 * Shows a row for one stack of hero chips, with its progress towards a hero, and handles the taps
 * on it. The stack is looked up by the row's id at each use, so a tap works with the present count
 * and must allow for a stack that is gone. Combining sends a request; the other taps open a hint
 * or a preview.
 */
#include "features/heroes/WuhunRender.h"

#include "game/state/Pages.h"
#include "game/state/Texts.h"
#include "game/state/goods/heroes/HeroModel.h"
#include "game/state/goods/heroes/HeroRequests.h"
#include "game/state/goods/items/AllItemUtil.h"
#include "game/state/goods/rules/HeroUtil.h"
#include "game/state/rules/QuickGuideUtil.h"
#include "game/widgets/bars/ProcessBar.h"
#include "game/widgets/cards/HeroParts.h"
#include "game/widgets/goods/Cells.h"

namespace features::heroes {

void WuhunRender::build() {
  skin().labels();
  skin().button("combineBtn", {this, &WuhunRender::combine});
  skin().button("getBtn", {this, &WuhunRender::tellWhereToGet});
  cellIn(skin(), "icon");
  skin().onTap("icon", {this, &WuhunRender::preview});
}

void WuhunRender::show(const double&) {
  constexpr int ChipSuffixText = 14, ProgressText = 1003;
  const Ref<HeroChip> chips = stack();
  const auto role = chips ? LocalDataMgr::getCfg<RoleConfig>(chips->baseID) : nullptr;
  // At most one of the two buttons shows: with 50 chips needed, 50 bring up combining and 49 the
  // way to get more. Without a stack or its table row both are hidden.
  skin().show("combineBtn", role && chips->num >= role->chips);
  skin().show("getBtn", role && chips->num < role->chips);
  if (!role) return;
  skin().text("nameTxt")->setHtmlText(
      colored(role->name + textOf(ChipSuffixText), role->starLevel));
  skin().text("progressTxt")->setHtmlText(textOf(ProgressText, chips->num, role->chips));
  // The bar is capped at the need, while the text above keeps the true count: 70 of 50 reads as
  // such but fills the bar as 50 of 50.
  barIn(skin(), "progressBar")->jumpTo(std::min(chips->num, role->chips), role->chips);
  showElement(skin(), role->job);
  showPotential(skin(), role->potential);
  cellIn(skin(), "icon")->setImgSource(ItemType::CARD_CHIP, role->id);
}

Ref<HeroChip> WuhunRender::stack() const {
  return HeroModel::instance()->getHeroChipById(row());
}

void WuhunRender::combine() {
  if (!HeroUtil::isRoleBagFull()) HeroRequests::combine(row());
}

void WuhunRender::tellWhereToGet() {
  constexpr int NoWayText = 1026;
  const Ref<HeroChip> chips = stack();
  // The tip is a fallback for when the quick guide call returns false.
  if (!chips || QuickGuideUtil::openLevelQuickGuideView(ItemType::CARD_CHIP, chips->baseID)) return;
  TipsView::showTips(
      textOf(NoWayText, AllItemUtil::getItemName(ItemType::CARD_CHIP, chips->baseID)));
}

void WuhunRender::preview() {
  const Ref<HeroChip> chips = stack();
  if (!chips) return;
  // The info window takes a hero, so one is made up here from the chips' base at level 1; its id 0
  // belongs to no stack.
  auto hero = make<Hero>();
  hero->id = 0;
  hero->base = chips->baseID;
  hero->level = 1;
  pages::heroInfo.open({hero, pages::HeroInfoMode::HEROCHIP});
}

}  // namespace features::heroes
