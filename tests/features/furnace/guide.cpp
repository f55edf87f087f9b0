/*
 * Follows the guide from the heroes screen through a complete smelting to the shop. The steps are
 * handed over before the screen opens, then followed in order.
 */
#include "game/state/furnace/BoilerUtil.h"
#include "support/GuideTest.h"

namespace features::furnace {
namespace {

using namespace game;

using FurnaceGuide = support::GuideTest;

TEST_F(FurnaceGuide, LeadsFromTheHeroesThroughASmeltingToTheShop) {
  // The guide has to name a particular hero, so the first one that can be smelted is taken;
  // front() needs that list not to be empty.
  const int hero =
      BoilerUtil::getListByType(BoilerType::REFINE, RebirthAndRefineType::CARD).front()->baseID;
  const std::vector<Step> steps{
      {"HeroView", "V11_1", "", "lianhuaBtn"},
      {"BoilerRefiningSubView", "BoilerRefingItemBox", "1", "slot2"},
      {"BoilerMaterialSubView", "BoilerBaseSelectComp", std::to_string(hero), "BoilerHeroComp:1"},
      {"BoilerMaterialSubView", "okBtn", "", "downComp/ok"},
      {"BoilerRefiningSubView", "refining", "", "downComp/refining"},
      {"BoilerRefinWin", "okBtn", "", "BoilerRefinWin/ok"},
      {"BoilerRefiningSubView", "shopBtn", "", "topComp/shop"}};
  guideThrough(steps);
  play("open heroes");
  follow(steps);
  play("wait MysteryShopView");
}

}  // namespace
}  // namespace features::furnace
