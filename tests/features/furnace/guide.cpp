#include "game/guide/GuideMgr.h"
#include "game/state/furnace/BoilerUtil.h"
#include "support/GameTest.h"

namespace features::furnace {
namespace {

using namespace game;

struct FurnaceGuide : support::GameTest {
  struct Step {
    std::string view, key, value, tapped;
  };
  static constexpr int FIRST = 201;

  /// The sample guide never comes here, so some of its rows are written over.
  static void guideThrough(const std::vector<Step>& steps) {
    for (int id = FIRST; const Step& step : steps) {
      const auto row = LocalDataMgr::getCfg<GuideConfig>(id);
      row->nextID = ++id;
      row->condition = row->resetID = 0;
      row->cValue2 = row->conversation = "";
      row->viewName = step.view;
      row->compName = step.key;
      row->compValue = step.value;
    }
    GuideMgr::instance().setCurrentStep(FIRST);
  }
};

TEST_F(FurnaceGuide, LeadsFromTheHeroesThroughASmeltingToTheShop) {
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
  for (int id = FIRST; const Step& step : steps) {
    run(1500);
    ASSERT_EQ(GuideMgr::instance().getCurrentStep(), id++);
    ASSERT_TRUE(GuideMgr::instance().isGuideing()) << step.key;
    play("tap " + step.tapped);
  }
  play("wait MysteryShopView");
}

}  // namespace
}  // namespace features::furnace
