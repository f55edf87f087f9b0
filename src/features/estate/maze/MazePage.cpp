/*
 * Runs the maze scene: it prices the next roll, sends it, and brings dice and figure together. A
 * tap goes to `MazeRoll`, which calls back into `beginRoll`; the maze update then counts as the
 * answer and gives the dice its number, the stopped dice starts the walk, and the arrived figure
 * ends the roll. Outside a roll, an update simply places the board. Controls are always redrawn
 * from the model, with no price kept between calls.
 */
#include "features/estate/maze/MazePage.h"

#include "data/types/ConstantType.h"
#include "features/estate/DongfuRequests.h"
#include "features/estate/maze/DongfuModalWin.h"
#include "game/formula/ExpressionUtil.h"
#include "game/state/Texts.h"
#include "game/state/estate/DongfuModel.h"
#include "game/state/goods/items/ItemModel.h"
#include "game/state/goods/items/ItemUtil.h"
#include "game/state/player/PlayerAttributeKeys.h"
#include "game/widgets/frames/HeaderBars.h"
#include "game/widgets/goods/Cells.h"
#include "net/commands/DongfuCmd.h"

namespace features::estate {
namespace {

/// What the next roll is paid with: a free roll, else a dice from the bag, else gold.
struct RollPrice {
  int freeLeft = 0, dice = 0;
  std::optional<int> gold = {};
};

RollPrice priceOfRoll() {
  using formula::ExpressionUtil;
  const Ref<PlayerMaze> maze = DongfuModel::instance()->mazeInfo();
  const int daily = constant(ConstantType::TOUZI_FREE_TIMES);
  // Before any state has come, the full daily number is shown as free, with no dice and no gold.
  if (!maze) return {daily};
  RollPrice price{std::max(daily - maze->totalHunts, 0),
                  ItemModel::instance()->getItemCountByBaseId(DongfuConstant::TOU_ZI)};
  // Gold is asked only when both other ways fail. With 3 free rolls a day and 5 made, max(3 - 5,
  // 0) leaves 0, so the bag decides; if it falls short, the price is worked out for roll 6.
  if (price.freeLeft == 0 && price.dice < DongfuConstant::COST_DICE) {
    price.gold = ExpressionUtil::expression(ExpressionUtil::MAZE_TOUZI_GOLD, maze->totalHunts + 1,
                                            daily, maze->useItems);
  }
  return price;
}

}  // namespace

MazePage::MazePage()
    : BackdropScene("Dongfu.MazePanel", UI_BG::XUN_BAO, MazeAvatar::animations()) {}

std::vector<std::string> MazePage::getPreloads(const Value& sceneData) {
  Paths paths = BackdropScene::getPreloads(sceneData);
  for (const Ref<HuntTreasureConfig>& row : DongfuModel::instance()->cfgList()) {
    const std::optional<ItemInfo> goods = ItemUtil::getItemInfo(row->reward);
    // Adds the reward pictures to the scene's own list, leaving out rewards without goods or
    // without a picture.
    if (goods && !goods->source.empty()) paths.push_back(goods->source);
  }
  return paths;
}

void MazePage::refresh(const Value&) {
  // The page is built once; later refreshes reuse the board and the dice.
  if (!_board) build();
  if (CmdReqMgr::instance().cmdReqCheck(DongfuCmd::GET_PLAYER_MAZE_INFO)) _board->place();
  showControls();
}

void MazePage::build() {
  constexpr int FreeRolls = 1550;
  addChild(make<PlayerAttackInfo>());
  _skin.backButton("returnBtn");
  _board = _skin.widget<MazeComp>("board", Callback<>(this, &MazePage::arrived));

  _controls.label("descTF", FreeRolls);
  _controls.image("touziMC")->setSource(ItemUtil::getItemPathsByBaseId(DongfuConstant::TOU_ZI));
  showGoldIcon(_controls, "goldMC");
  _controls.onTap("touziBtn", {this, &MazePage::tapDice});
  _dice = make<TouziComp>(Callback<>(this, &MazePage::tell, &MazeRoll::diceStopped));
  // Must come before `setValue`, which already turns the clip handed over here.
  _dice->setSkinByMovie(_controls.part("touziBtn"));
  _dice->setValue(DongfuModel::instance()->step);
}

void MazePage::updateData(const Topics& typeStack) {
  // Updates may come before the first refresh, when there are no controls to fill yet.
  if (!_board) return;
  if (typeStack.contains(UpdateType::UPDATE_DONGFU_MAZE)) showMaze();
  if (typeStack.contains(UpdateType::UPDATE_ITEM_LIST)) showControls();
}

void MazePage::showMaze() {
  // During a roll the board must not be placed: the figure would jump to the stored step before
  // the dice has landed.
  _roll.running() ? _roll.answered() : _board->place();
  showControls();
}

void MazePage::showControls() {
  constexpr int Layer = 1521, CostsGold = 1553;
  constexpr double Dimmed = 0.4;
  const RollPrice price = priceOfRoll();
  // Neither free nor for gold means that the bag holds enough dice, so the cost line shows the
  // held number against the needed one.
  const bool takesDice = price.freeLeft == 0 && !price.gold;
  const std::string dice = outOf(price.dice, DongfuConstant::COST_DICE);
  _controls.text("freeTF")->setText(std::to_string(price.freeLeft));
  _controls.show("touziMC", takesDice);
  _controls.show("goldMC", price.gold.has_value());
  _controls.show("freeHint", price.freeLeft > 0 && _board->isInit());
  _controls.text("costDescTF")->setText(price.gold ? textOf(CostsGold) : "");
  _controls.text("costTF")->setHtmlText(price.gold
                                            ? priceText(PlayerAttributeKeys::GOLDEN, *price.gold)
                                        : takesDice ? dice
                                                    : "");
  _dice->setAlpha(_board->isInit() ? 1 : Dimmed);
  if (const Ref<PlayerMaze> maze = DongfuModel::instance()->mazeInfo())
    _skin.text("layerTF")->setText(textOf(Layer, maze->layer));
}

// The roll

void MazePage::tapDice() {
  // Without a board there is nothing to walk on, so the tap is dropped; taps during a roll are
  // passed over by `_roll` itself.
  if (_board->isInit()) _roll.tapped();
}

void MazePage::beginRoll() {
  DongfuModel::instance()->isRolling = true;
  _dice->play();
  // The cover is opened before the request goes out and stays until `endRoll`, whether the figure
  // arrives, the request is refused or the page is left.
  Managers::windows().open<DongfuModalWin>();
  // Sends 0 as the gold price for a free roll or one paid with dice.
  rollDice({{this, &MazePage::tell, &MazeRoll::refused}, priceOfRoll().gold.value_or(0)});
}

void MazePage::giveNumber() {
  // The dice may keep spinning after this, as it has a least number of turns to make.
  _dice->setNum(DongfuModel::instance()->step);
}

void MazePage::arrived() {
  _roll.arrived();
  showControls();  // the board may be another one now
}

void MazePage::endRoll() {
  DongfuModel::instance()->isRolling = false;
  Managers::windows().close<DongfuModalWin>();
  // Also halts a dice that is still spinning after a refusal or on leaving, without reporting a
  // stop.
  _dice->stop();
}

void MazePage::destroy() {
  // Comes before the base class tears the scene down, since ending a running roll still uses the
  // dice and closes the cover.
  _roll.left();
  BackdropScene::destroy();
}

}  // namespace features::estate
