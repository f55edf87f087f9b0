/*
 * Shows the wanted goods, the player's energy and elite attacks, and a scrolling list of sources.
 * The constructor fills the fixed parts at once, but makes the rows only if the stages of the
 * newest chapter are known; otherwise it requests them, and updateData makes the rows when they
 * arrive. Later notices refresh just the part they concern. update rebuilds all rows from the
 * three id lists of the config: normal stages, elite stages, then features.
 */
#include "game/dialogs/QuickGuideWin.h"

#include "core/utilities/Split.h"
#include "game/dialogs/QuickGuideRows.h"
#include "game/state/Texts.h"
#include "game/state/campaign/DungeonUtil.h"
#include "game/state/goods/items/ItemModel.h"
#include "game/state/player/UserModel.h"
#include "game/widgets/goods/Cells.h"
#include "game/widgets/lists/Lists.h"

namespace game {

namespace {

/// 0 before the server has told any.
int newestChapterId() {
  // The front entry is taken as the newest chapter, so this depends on the order of the array.
  const auto chapters = DungeonModel::ins()->getDungeonInfoArr();
  return chapters.empty() ? 0 : chapters.front()->baseID;
}

int newestEliteId() {
  const Ref<ElitePointInfo> stage = DungeonModel::ins()->getNewestElitePointVO();
  return stage ? stage->baseID : 0;
}

}  // namespace

QuickGuideWin::QuickGuideWin(Ref<GainConfig> config, double listPosition)
    : _config(std::move(config)),
      _firstPosition(listPosition),
      _vList(scrollerIn<VOptRoller>(_skin, "list")) {
  DungeonModel::ins()->levelQuickGuideCallBackFun = {};
  centreModal(*_skin.root());
  _skin.button("close", {this, &QuickGuideWin::dismiss});
  showGoods();
  showEnergy();
  showEliteAttacks();

  const int chapterId = newestChapterId();
  // Chapter 0 means there is nothing to request, so the rows are made right away.
  const bool known = chapterId == 0 || DungeonModel::ins()->getPointInfoArrByBaseID(chapterId);
  known ? update() : DungeonUtil::loadPointInfo(chapterId);
}

void QuickGuideWin::updateData(const Topics& typeStack) {
  if (typeStack.contains(UpdateType::UPDATE_LOAD_POINT_INFO)) update();
  if (typeStack.contains(UpdateType::UPDATE_PLAYER_ATTRIBUTES)) showEnergy();
  if (typeStack.contains(UpdateType::UPDATE_BUY_ELITE_POINT_AMOUNT)) showEliteAttacks();
}

void QuickGuideWin::showGoods() {
  const QuickGuideData goods = QuickGuideUtil::handlerLevelQuickGuideData(*_config);
  _skin.text("itemName")->setHtmlText(goods.name);
  _skin.text("num")->setText(goods.num);
  const Ref<Grid> cell = cellIn(_skin, "goods");
  cell->setSource(goods.iconPath);
  if (goods.starLevel > 0) cell->setBorder(goods.starLevel);
}

void QuickGuideWin::showEnergy() {
  const double energy = playerHas(PlayerAttributeKeys::ENERGY);
  _skin.text("energy")->setText(Value(energy).text());
}

void QuickGuideWin::showEliteAttacks() {
  const int left = DungeonUtil::eliteAttacksLeft();
  const int tickets = ItemModel::instance()->getItemCountByBaseId(DungeonUtil::ELITE_TICKET_ID);
  // One of two panels shows: the attacks left, or at zero the tickets owned. Both texts are set
  // either way.
  _skin.show("comp1", left > 0);
  _skin.show("comp2", left == 0);
  _skin.text("comp1.atkTimes")->setText(std::to_string(left));
  _skin.text("comp2.num")->setHtmlText(colored(std::to_string(tickets), ColorType::GREEN));
}

void QuickGuideWin::update() {
  // Read before the rows go, because the emptied list may not keep its position. With no rows yet,
  // the position passed to the constructor counts.
  const double position = _rows.empty() ? _firstPosition : listPosition();
  removeRows();
  addRows<QuickGuideLevelComp>(_config->dungeonID, newestChapterId());
  addRows<QuickGuideLevelEliteComp>(_config->eliteID, newestEliteId());
  addRows<QuickGuideGoComp>(_config->gainFromID, _config);
  // The position is restored only after the rows are back on the canvas.
  _vList->setPosition(position);
  _vList->contentUpdate();
}

template <class Row, class Second>
void QuickGuideWin::addRows(const std::string& ids, const Second& second) {
  constexpr double Gap = 5;
  if (ids.empty()) return;
  // Works for all three kinds of row, since each has an update that takes an id and one further
  // value.
  for (const int id : splitIntegers(ids)) {
    const Ref<Row> row = make<Row>();
    row->update(id, second);
    // _rows runs on across the three groups, so the first row of a group also goes 5 below the
    // last of the group before. After a row at 0 that is 80 high, the next stands at 85.
    if (!_rows.empty()) row->setY(_rows.back()->y() + _rows.back()->height() + Gap);
    _vList->canvas()->addChild(row);
    _rows.push_back(row);
  }
}

void QuickGuideWin::removeRows() {
  // The exchange empties _rows before any row is destroyed, so a repeated call, as from destroy,
  // finds nothing left to do.
  for (const Ref<View>& row : std::exchange(_rows, {})) {
    row->destroy();
    row->removeFromParent();
  }
}

void QuickGuideWin::dismiss() {
  DungeonModel::ins()->levelQuickGuideCallBackFun = {};
  close();
}

void QuickGuideWin::destroy() {
  // The rows are released while the list that holds them still exists.
  removeRows();
  Window::destroy();
}

}  // namespace game
