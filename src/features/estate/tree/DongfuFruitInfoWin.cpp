/*
 * Shows one fruit with its reward, its countdown, the dew it costs to speed up and the tree's log,
 * and passes on the orders to pick, discard or hasten it. The window keeps its own reference to
 * the fruit. When topics arrive, updateData first swaps that reference if the fruit was replaced,
 * then redraws the parts concerned from the model.
 */
#include "features/estate/tree/DongfuFruitInfoWin.h"

#include "features/estate/DongfuRequests.h"
#include "features/estate/tree/FruitRecordRender.h"
#include "features/estate/tree/GrowthClock.h"
#include "game/state/Texts.h"
#include "game/state/goods/items/ItemModel.h"
#include "game/state/goods/items/ItemUtil.h"
#include "game/state/rules/QuickGuideUtil.h"
#include "net/commands/DongfuCmd.h"
#include "ui/pictures/ImageResPathUtil.h"

namespace features::estate {
namespace {

int dewHeld() {
  return ItemModel::instance()->getItemCountByBaseId(DongfuConstant::XIAN_LU);
}

}  // namespace

DongfuFruitInfoWin::DongfuFruitInfoWin(int fruitId)
    : BaseEquipAlertWin("Dongfu.FruitInfoPanel"),
      _fruit(_model->getFruit(fruitId)),
      _records(listIn<FruitRecordRender>(_panel, "list", FruitRecordRender::GAP)) {
  constexpr int Yields = 1519;
  _panel.closeButton("closeBtn");
  _panel.button("getBtn", {this, &DongfuFruitInfoWin::take, int{OperateType::PICK_FRUIT}});
  _panel.button("discardBtn", {this, &DongfuFruitInfoWin::take, int{OperateType::DISCARD_FRUIT}});
  _panel.button("urgeBtn", {this, &DongfuFruitInfoWin::fastGrow});
  _panel.text("rewardTF")->setText(textOf(Yields, ""));
  _panel.image("dewIcon")->setSource(ItemUtil::getItemPathsByBaseId(DongfuConstant::XIAN_LU));
  // If the check returns false, the log and the countdown, which showRecords starts, wait for a
  // topic in updateData.
  if (CmdReqMgr::instance().cmdReqCheck(DongfuCmd::GET_FRUIT_INFO, list(fruitId))) showRecords();
  showFruit();
  showItemCount();
}

void DongfuFruitInfoWin::updateData(const Topics& typeStack) {
  // A replacement matters only if the old id is that of the fruit on show. The new fruit must be
  // stored before the redraw, as the show methods read _fruit.
  const bool isReplaced = typeStack.contains(UpdateType::UPDATE_DONGFU_FRUIT) &&
                          _model->oldFruitId() == _fruit->fruitId;
  if (isReplaced) _fruit = _model->replaceFruit();
  if (isReplaced || typeStack.contains(UpdateType::UPDATE_DONGFU_FRUIT_LIST)) {
    showFruit();
    showRecords();
  } else if (typeStack.contains(UpdateType::UPDATE_DONGFU_RECORD)) {
    showRecords();
  }
  if (typeStack.contains(UpdateType::UPDATE_ITEM_LIST)) showItemCount();
}

void DongfuFruitInfoWin::showFruit() {
  _picture->update(_fruit);
  _panel.text("typeTF")->setHtmlText(DongfuUtil::getFruitName(_fruit->fruitType) +
                                     levelText(_fruit->level));
  showReward();
  for (const char* button : {"getBtn", "discardBtn"})
    _panel.button(button)->setEnabled(_fruit->fruitType != DongfuFruitType::SMALL_FRUIT);
  if (DongfuUtil::isRipe(*_fruit)) _panel.button("urgeBtn")->setEnabled(false);
}

void DongfuFruitInfoWin::showReward() {
  const Ref<EmfontTF> amount = _panel.text("rewardCountTF");
  amount->setText(DongfuUtil::getFruitReward(_fruit->fruitType, _fruit->level));
  const Ref<FittedImg> icon = _panel.image("rewardIcon");
  // A fruit without an attribute has no icon, so the amount moves into the icon's place. Both
  // cases set the position, since a replacement may switch from one to the other.
  const std::optional<int> attribute = DongfuUtil::attributeOfFruit(_fruit->fruitType);
  if (attribute) icon->setSource(ImageResPathUtil::getAttributeSImageByBaseID(*attribute));
  icon->setVisible(attribute.has_value());
  _panel.show("rewardTF", !amount->text().empty());
  amount->setX(attribute ? _amountX : icon->x());
}

void DongfuFruitInfoWin::showItemCount() {
  constexpr int Cost = DongfuConstant::COST_XIANLU;
  const std::string count = outOf(dewHeld(), Cost);
  // Green starts at exactly the cost, the same limit that fastGrow tests.
  _panel.text("countTF")->setHtmlText(
      colored(count, dewHeld() >= Cost ? ColorType::GREEN : ColorType::RED));
}

void DongfuFruitInfoWin::showRecords() {
  const DongfuModel::FruitRecords& records = _model->fruitRecordList();
  _records->updateData(listOf(records));
  // Goes to the newest end of the list: for 3 records that is index 2. With one or none there is
  // nowhere to go.
  if (records.size() > 1) _records->accessItem(static_cast<int>(records.size()) - 1);
  showCountdown();
}

/// At its end the slot under the window asks the server.
void DongfuFruitInfoWin::showCountdown() {
  // Stopped first, because a ripe fruit or a period already over starts no new countdown, and the
  // old one would go on writing into the clock.
  _countdown.stop();
  const Ref<EmfontTF> clock = _panel.text("cdTF");
  if (DongfuUtil::isRipe(*_fruit)) return clock->setText(ripeText());
  const std::optional<double> end = DongfuUtil::periodEnd(*_fruit);
  if (end && *end > Managers::maintimes().time()) _countdown.start(*end, growthClock(clock));
}

void DongfuFruitInfoWin::take(int operation) {
  takeFruit(*_fruit, operation);
}

void DongfuFruitInfoWin::fastGrow() {
  // Enough dew sends the request and leaves the window open. Otherwise the quick guide takes the
  // window's place, and only if it does not open is the player told what is lacking.
  if (dewHeld() >= DongfuConstant::COST_XIANLU)
    return request(DongfuCmd::FAST_GROW, _fruit->fruitId);
  if (QuickGuideUtil::openLevelQuickGuideView(ItemType::ITEM, DongfuConstant::XIAN_LU))
    return close();
  if (const auto dew = LocalDataMgr::getCfg<ItemConfig>(DongfuConstant::XIAN_LU))
    tellLacking(dew->name);
}

}  // namespace features::estate
