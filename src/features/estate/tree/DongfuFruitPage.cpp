/*
 * Builds the estate's home page and keeps its counters current. refresh asks for the tree and for
 * the games that are open to the player; updateData then takes the topics and sends each to the
 * fruit slots or to a counter. Slots and counters read their values from the shared model, so a
 * topic only says what to read again.
 */
#include "features/estate/tree/DongfuFruitPage.h"

#include "data/types/EffectType.h"
#include "features/estate/cards/OfferRules.h"
#include "features/estate/servants/Servitude.h"
#include "features/estate/tree/DongfuFruitInfoWin.h"
#include "game/state/Answer.h"
#include "game/state/Pages.h"
#include "game/state/estate/DongfuUtil.h"
#include "game/state/rules/OpenLevelUtil.h"
#include "game/widgets/frames/HeaderBars.h"
#include "net/commands/DongfuCmd.h"

namespace features::estate {

DongfuFruitPage::DongfuFruitPage()
    : BackdropScene("Dongfu.FruitPanel", UI_BG::BAOS_HU, {EffectType::TIPS_EFFECT}) {
  using Entry = DongfuFruitBtnComp;
  addChild(make<PlayerAttackInfo>());
  _cards = entry("cardBtn", Entry::CARD, ConstantType::QIUQIAN_OPEN,
                 [] { pages::estateCards.visit({.toHistory = false}); });
  _maze = entry("mazeBtn", Entry::MAZE, ConstantType::MAZE_OPEN, [] { pages::maze.visit(); });
  _town = entry("undertownBtn", Entry::UNDER_TOWN, ConstantType::UNDER_TOWN_OPEN,
                [] { pages::servantTown.visit(); });
}

Ref<DongfuFruitBtnComp> DongfuFruitPage::entry(Skin::Path place, int type, int gate,
                                               Callback<> visit) {
  // The gate is tested at each tap, not when the page is built, so a game that opens meanwhile can
  // be entered without a new page.
  return _skin.widget<DongfuFruitBtnComp>(place, type, [gate, visit] {
    if (OpenLevelUtil::isOpened(gate)) visit();
  });
}

void DongfuFruitPage::refresh(const Value&) {
  const auto isOpen = [](int gate) { return OpenLevelUtil::isOpened(gate, false); };
  CmdReqMgr& once = CmdReqMgr::instance();
  if (isOpen(ConstantType::UNDER_TOWN_OPEN)) request(DongfuCmd::GET_UNDERTOWN_INFO);
  // When the check returns true the badge is drawn from the model at once; otherwise it waits for
  // its topic. The maze below works alike.
  if (isOpen(ConstantType::QIUQIAN_OPEN) && once.cmdReqCheck(DongfuCmd::LOAD_OFFERING_GUI))
    showCardGames();
  if (isOpen(ConstantType::MAZE_OPEN) && once.cmdReqCheck(DongfuCmd::GET_PLAYER_MAZE_INFO))
    showRolls();
  request(DongfuCmd::LOAD_TREE_INFO);
}

void DongfuFruitPage::updateData(const Topics& typeStack) {
  using Topic = UpdateType;
  if (typeStack.contains(Topic::UPDATE_PLAYER_TREE)) showCardGames();
  if (typeStack.contains(Topic::UPDATE_DONGFU_MAZE)) showRolls();
  if (typeStack.contains(Topic::UPDATE_UNDERTOWN_INFO)) showConquests();

  const bool isNewTree = typeStack.contains(Topic::UPDATE_DONGFU_TREE_INFO);
  const bool isReplanted = typeStack.contains(Topic::UPDATE_DONGFU_FRUIT);
  // Several topics may come together. The full update goes first, since it settles which fruit
  // each slot holds, and the two others find their slots by that fruit's id.
  if (isNewTree) _fruits.update();
  if (isReplanted) _fruits.updateReplaceFruit();
  if (typeStack.contains(Topic::UPDATE_DONGFU_FRUIT_LIST)) _fruits.updateFruit();
  if (isNewTree || isReplanted || typeStack.contains(Topic::UPDATE_DONGFU_RECORD)) showPicks();
}

void DongfuFruitPage::showCardGames() {
  // Without a player tree there is nothing to count from, and the badge stays as it is.
  if (_model->playerTree()) _cards->setCount(freeDraws());
}

void DongfuFruitPage::showRolls() {
  // With 5 free rolls and 3 hunts made the badge reads 2; with 6 hunts the result is -1, which
  // setCount writes as 0.
  if (const Ref<PlayerMaze> maze = _model->mazeInfo())
    _maze->setCount(constant(ConstantType::TOUZI_FREE_TIMES) - maze->totalHunts);
}

void DongfuFruitPage::showConquests() {
  _town->setCount(conquestsLeft());
}

void DongfuFruitPage::showPicks() {
  constexpr int PicksLeft = 1520;
  const int left = DongfuUtil::getGainNums() - _model->getFruitTime();
  _skin.text("getTimeTF")->setText(textOf(PicksLeft, left));
}

void DongfuFruitPage::destroy() {
  // The info window shows a fruit of this page, so it goes before the page does.
  Managers::windows().close<DongfuFruitInfoWin>();
  BackdropScene::destroy();
}

}  // namespace features::estate
