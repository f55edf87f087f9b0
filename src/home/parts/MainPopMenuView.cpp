/*
 * Offers the features of the pop-up menu, some of them behind an opening level. A click goes
 * through MenuMgr to the bottom menu, which in turn calls show(false) here. Showing and hiding
 * also switch the chat panel the opposite way, and showing refreshes the state of six buttons.
 */
#include "home/parts/MainPopMenuView.h"

#include "data/types/ConstantType.h"
#include "game/guide/GuideMgr.h"
#include "game/guide/GuidedPart.h"
#include "game/state/Answer.h"
#include "game/state/destiny/DestinyMgr.h"
#include "game/state/destiny/DestinyModel.h"
#include "game/state/furnace/BoilerOpenUtil.h"
#include "game/state/goods/heroes/HeroModel.h"
#include "game/state/rules/OpenPageUtil.h"
#include "home/MainScene.h"
#include "home/buttons/MenuButtons.h"
#include "home/parts/MenuMgr.h"
#include "home/settings/SettingView.h"
#include "net/commands/AllianceCmd.h"

namespace home {
namespace {

void openHeroes() {
  GuideMgr::instance().nextStep();
  HeroModel::instance()->showHeroViw();
}

void openTreasures() {
  OpenPageUtil::enterTreasure();
  GuideMgr::instance().nextStep();
}

void openDestiny() {
  // The tip is put out before the page opens, so that it counts as seen.
  DestinyModel::instance()->destinyTip = false;
  GuideMgr::instance().nextStep();
  DestinyMgr::instance().openDestinyView();
}

void openBag() {
  OpenPageUtil::enterBag();
  GuideMgr::instance().nextStep();
}

/// The answer leads to the player's alliance, or to the page that finds one.
void askForAlliance() {
  request(AllianceCmd::GET_PLAYER_STATE);
}

}  // namespace

MainPopMenuView::MainPopMenuView() {
  using Gate = ConstantType;
  iconButton<PartnerBtn>(_skin, "partner", &openHeroes);
  iconButton<EquipBtn>(_skin, "equip", [] { OpenPageUtil::enterEquip(); }, Gate::EQUIP_OPEN);
  iconButton<TreasureBtn>(_skin, "treasure", &openTreasures, Gate::TREASURE_OPEN);
  iconButton<DestinyBtn>(_skin, "destiny", &openDestiny, Gate::DESTINY_OPEN_ID);
  iconButton<FunctionButton>(
      _skin, "boiler", [] { BoilerOpenUtil::openBoilerView(); }, Gate::BOILER_REFIN_ID);
  iconButton<AllianceBtn>(_skin, "armyGroup", &askForAlliance);
  iconButton<MuhonBtn>(
      _skin, "muhon", [] { pages::souls.visit(pages::SoulTab::HUNT); },
      Gate::MUHON_GRID_OPEN_LEVEL);
  iconButton<BagBtn>(_skin, "bag", &openBag);
  iconButton<FunctionButton>(_skin, "settingUp", [] { Managers::windows().open<SettingView>(); });
  // The way round through MenuMgr lets the bottom menu swap its popMenu and closeMenu buttons as
  // well. Hiding just this view would leave closeMenu standing.
  on(ClickEvent::BUTTON_CLICK, [] { MenuMgr::instance().cleanPopMenuView(); });
}

void MainPopMenuView::show(bool shown) {
  setMainFunctionChatView(!shown);
  setVisible(shown);
  // The checks are left until the menu is seen again, since dots on a hidden menu serve nobody.
  if (!shown) return;
  // These names must be parts of the skin that the constructor made into a FunctionButton or a
  // kind of it. The boiler, armyGroup and settingUp buttons are not checked here.
  for (const char* button : {"destiny", "partner", "equip", "treasure", "bag", "muhon"}) {
    _skin.part<FunctionButton>(button)->check();
  }
}

void MainPopMenuView::setMainFunctionChatView(bool visible) {
  // Without a main scene there is no chat panel to switch, and the call does nothing.
  if (auto scene = Managers::guis().getGuiByClass<MainScene>()) scene->setChatViewVis(visible);
}

Ref<Node> MainPopMenuView::switchFun(const std::string& key, const std::string&) {
  // While it is closed, the guide's hole would lie over nothing that can be tapped
  if (!visible()) return nullptr;
  return guidedPart(_skin, key,
                    {{"V11", "partner"}, {"V3_7", "treasure"}, {"V7", "destiny"}, {"V8", "bag"}});
}

}  // namespace home
