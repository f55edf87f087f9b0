/*
 * Leads from the bottom menu to the features and carries the pop-up menu, which is made at its
 * first opening and then only shown or hidden. Taps on a feature go through goTo(), which also
 * moves the guide on and closes the pop-up menu. When a recruit result asks for room, the menu
 * slides down, untouchable, and then returns to its place.
 */
#include "home/parts/MainMenuView.h"

#include "data/types/MenuConsts.h"
#include "game/guide/GuideMgr.h"
#include "game/guide/GuidedPart.h"
#include "game/state/goods/rules/BattleUtil.h"
#include "game/state/rules/OpenPageUtil.h"
#include "home/MainScene.h"
#include "home/buttons/MenuButtons.h"
#include "home/parts/MainPopMenuView.h"
#include "ui/tween/AnimationMgr.h"

namespace home {

MainMenuView::MainMenuView() {
  constexpr int CampaignOpen = 7;  // the constant that holds its level
  // Wraps a feature in goTo(). The popMenu button must not be wrapped, since goTo() would close
  // the menu right after opening it.
  auto to = [this](Callback<> feature) { return Callback<>(this, &MainMenuView::goTo, feature); };
  setCacheAble(true);
  iconButton(_skin, "homepage", &MainScene::open);
  _skin.button("homepage", {this, &MainMenuView::cleanPopMenuView});
  iconButton<LevelBtn>(_skin, "level", to([] { pages::campaignMap.visit(); }), CampaignOpen);
  iconButton<FormationBtn>(_skin, "formation", to([] { BattleUtil::openBattleView(); }));
  iconButton<ShopBtn>(_skin, "shop", to([] { OpenPageUtil::openShopView(); }));
  iconButton<ExeperienceBtn>(_skin, "exeperience", to([] { pages::trials.visit(); }));
  iconButton<PopMenuBtn>(_skin, "popMenu", {this, &MainMenuView::openPopMenu});
  iconButton(_skin, "closeMenu", {this, &MainMenuView::cleanPopMenuView});
  on(Event::AddedToStage, {this, &MainMenuView::entered});
}

void MainMenuView::entered() {
  // If the menu left the stage in the middle of a move, it could still be displaced and closed to
  // touch, so it is put right first.
  comeBack();
  initView();
}

void MainMenuView::goTo(const Callback<>& feature) {
  GuideMgr::instance().nextStep();
  feature();
  cleanPopMenuView();
}

void MainMenuView::updateData(const Topics& typeStack) {
  if (typeStack.contains(UpdateType::UPDATE_RECRUIT_RESULT_MOVE)) moveOut();
}

Ref<Node> MainMenuView::switchFun(const std::string& key, const std::string&) {
  // The keys hold for this view alone: "V8" is the trials button here, but the bag in the pop-up
  // menu.
  return guidedPart(_skin, key,
                    {{"level", "level"},
                     {"V2", "formation"},
                     {"ShopBtn", "shop"},
                     {"V8", "exeperience"},
                     {"V6", "popMenu"}});
}

// The pop-up menu

void MainMenuView::openPopMenu() {
  GuideMgr::instance().nextStep();
  if (!_popMenu) {
    _popMenu = make<MainPopMenuView>();
    // Its lower edge comes to lie at MENU_GAP: with a gap of 10 and a height of 200, y is -190.
    // Child index 0 puts it behind the other parts.
    _popMenu->setY(double{MenuConsts::MENU_GAP} - _popMenu->height());
    _skin.root()->addChildAt(_popMenu, 0);
  }
  showPopMenu(true);
  _popMenu->initView();
}

void MainMenuView::cleanPopMenuView() {
  if (!_popMenu || !_skin.root()->parent()) return;  // never opened, or gone with a restart
  showPopMenu(false);
  // The button was hidden while the menu stood open, so its state is read again as it returns.
  _skin.part<PopMenuBtn>("popMenu")->check();
}

void MainMenuView::showPopMenu(bool shown) {
  _popMenu->show(shown);
  _skin.show("popMenu", !shown);
  _skin.show("closeMenu", shown);
}

// Making room for a recruited hero

void MainMenuView::moveOut() {
  constexpr int Steps = 8;
  // A second result during the move is ignored, or the move would start twice.
  if (std::exchange(_isMoving, true)) return;
  setTouchChildren(false);
  Managers::animations().moveByCount(this, {x(), _top + double{MenuConsts::MENU_HEIGHT}},
                                     {this, &MainMenuView::comeBack}, {}, Steps,
                                     AnimationType::MOVE_SLOW_TO_FAST);
}

void MainMenuView::comeBack() {
  _isMoving = false;
  setTouchChildren(true);
  setY(_top);
}

}  // namespace home
