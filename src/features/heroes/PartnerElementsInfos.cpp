/*
 * Looks up the hero's role for its element and the level's row for its bonus, then writes both
 * into a small panel.
 */
#include "features/heroes/PartnerElementsInfos.h"

#include "game/state/Pages.h"
#include "game/state/goods/GoodsConfigs.h"
#include "game/state/goods/GoodsTypes.h"
#include "game/state/goods/rules/ElementsUtil.h"
#include "game/state/goods/rules/HeroUtil.h"

namespace features::heroes {

PartnerElementsInfos::PartnerElementsInfos(const Ref<Hero>& hero, int playerType) {
  constexpr int RulesText = 4023;
  const Ref<RoleConfig> role = HeroUtil::getRoleConfigByTypeBaseId(hero->base, playerType);
  // Leaving before the skin is made keeps the view without content or click.
  if (!role || role->job == ElementsType::NOTHING) return;

  // Holds the level between 0 and the maximum: with a maximum of 10, a level of 12 becomes 10 and
  // -1 becomes 0.
  const int level = std::max(
      0, std::min(ElementsUtil::heroElementsLevel(hero), ElementsUtil::maxElementsLevel()));
  const auto row = LocalDataMgr::getCfg<WuXingLevelConfig>(level);
  const Skin skin(*this, "hero.partnerElements2");
  skin.part("typeMC")->gotoAndStop(role->job);
  skin.text("levelTxt")->setText(std::to_string(level));
  // A level without a row shows a bonus of 0.
  skin.text("valueTxt_1")->setText(std::to_string(row ? row->addFinalDamage : 0));
  skin.root()->on(PointerEvent::Click, [] { pages::rules.open(textOf(RulesText)); });
}

}  // namespace features::heroes
