/*
 * Lists what lies under one building in order of id: chapters here, elite stages in the derived
 * window. onMade calls the virtual update, which picks the row and config types for fill. The
 * elite window also keeps its scroll position in DungeonModel, where destroy stores it for the
 * next update to restore.
 */
#include "features/campaign/stages/LevelListWin.h"

#include "features/campaign/stages/LevelListComp.h"
#include "game/widgets/lists/Lists.h"

namespace features::campaign {

void LevelListWin::onMade() {
  const auto building = LocalDataMgr::getCfg<DungeonScreenConfig>(_screenId);
  _skin.text("levelName")->setText(building ? building->name : "");
  _skin.closeButton("close");
  // Must come before the centring, because fill switches the frame of the root that holds the
  // border.
  update();
  centreModal(*_skin.part<Node>("border"));
  initView();
}

template <class Row, class Config>
void LevelListWin::fill() {
  constexpr int Gap = -20, MostRowsInView = 3;
  auto rows = LocalDataMgr::getAlikeCfg<Config>(_screenId, "screen");
  sortBy(rows, &Config::id);
  // The frame follows the number of rows within limits: none gives 1, two give 2 and seven give 3.
  _skin.root()->gotoAndStop(std::clamp<int>(std::ssize(rows), 1, MostRowsInView));
  _list = listIn<Row>(_skin, "list", Gap);
  _list->updateData(listOf(rows));
}

template <class Row, class Test>
Ref<Node> LevelListWin::findRow(Test test) const {
  for (int index = 0; index < static_cast<int>(_list->dataProvider()->size()); ++index) {
    const Ref<Row> row = _list->getItem(index).as<Row>();
    // An index for which the list gives no row of this type is passed over, so a row not yet made
    // is not found.
    if (row && test(*row)) return row;
  }
  return nullptr;
}

void LevelListWin::update() {
  fill<LevelListComp, DungeonConfig>();
}

Ref<Node> LevelListWin::switchFun(const std::string& key, const std::string& compValue) {
  if (key != "LevelListComp") return nullptr;
  return findRow<LevelListComp>([id = Value(compValue).integer()](const LevelListComp& row) {
    // A chapter that is not open has no vo and cannot be matched.
    return row.vo() && row.vo()->baseID == id;
  });
}

void LevelEliteListWin::update() {
  LevelEliteListWinData& remembered = DungeonModel::ins()->levelEliteListWinData;
  // The record is told the building before its position is read, and the position is set after
  // fill, which makes a new list.
  remembered.updateBaseID(_screenId);
  fill<LevelEliteListComp, EliteDungeonConfig>();
  _list->setPosition(remembered.getPosY());
}

Ref<Node> LevelEliteListWin::switchFun(const std::string& key, const std::string& compValue) {
  if (key != "levelEliteListComp") return nullptr;
  return findRow<LevelEliteListComp>(
      [id = Value(compValue).integer()](const LevelEliteListComp& row) { return row.id() == id; });
}

void LevelEliteListWin::destroy() {
  // Read before the base class takes the window down; without children there is no list position
  // worth storing.
  if (numChildren() > 0) DungeonModel::ins()->levelEliteListWinData.updatePosY(_list->position());
  LevelListWin::destroy();
}

}  // namespace features::campaign
