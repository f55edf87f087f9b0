/*
 * Lays out a treasure's chips around its picture. `showChips` sets the hidden `_places` skin for
 * the treasure, reads the positions from its children and moves the visible cells there. `update`
 * changes the treasure, while `updateCompound` keeps it and draws the chips again after one was
 * made.
 */
#include "features/plunder/RobChipCountComp.h"

#include "game/guide/GuideMgr.h"
#include "game/state/goods/rules/TreasureUtil.h"
#include "game/state/plunder/RobModel.h"
#include "game/state/plunder/RobUtil.h"
#include "game/state/rules/OpenPageUtil.h"

namespace features::plunder {

RobChipCountComp::RobChipCountComp() {
  _skin.onTap("pictureTouch", {this, &RobChipCountComp::pictureTouched});
}

void RobChipCountComp::update(const Ref<TreasureConfig>& treasure) {
  _treasure = treasure;
  _skin.image("chipImg")->setSource(TreasureUtil::getTreasurePathl(treasure->icon));
  showChips();
}

void RobChipCountComp::showChips() {
  // Comes first, because the number and positions of the places read below depend on it.
  RobUtil::setChipCountByBaseId(*_places.root(), _treasure->id);
  const auto& places = _places.root()->children();
  const auto chips = TreasureUtil::getTreasureChipList(_treasure->id);
  showCircle(static_cast<int>(places.size()));
  // Cells are added but never removed: after a treasure with 6 places, one with 4 uses the first
  // four cells and hides the other two.
  while (_cells.size() < places.size())
    _skin.root()->addChild(_cells.emplace_back(make<RobChipItemBox>()));
  for (std::size_t i = 0; i < _cells.size(); ++i) {
    _cells[i]->setVisible(i < places.size());
    if (i >= places.size()) continue;
    _cells[i]->setPosition(places[i]->x(), places[i]->y());
    if (i < chips.size()) _cells[i]->update(chips[i]);
  }
}

// The former circle is taken out before the new one goes in; if there is none for this number, the
// ground stays empty.
void RobChipCountComp::showCircle(int places) {
  const Ref<Clip> ground = _skin.part("circle");
  while (!ground->children().empty()) ground->children().back()->removeFromParent();
  if (const Ref<Node> circle = RobUtil::getChipBg(places)) ground->addChild(circle);
}

void RobChipCountComp::pictureTouched() {
  GuideMgr::instance().nextStep();
  OpenPageUtil::openTreasureInfoWin(Unset, _treasure->id);
}

void RobChipCountComp::updateCompound() {
  // Before the first `update` there is no treasure, and `showChips` would read through null.
  if (!_treasure) return;
  OpenPageUtil::openTreasureInfoWin(Unset, _treasure->id);
  showChips();
  RobModel::instance()->updateRobCombine();
}

Ref<Node> RobChipCountComp::getItemByIndex(int index) const {
  return index >= 0 && index < std::ssize(_cells) ? _cells[index] : nullptr;
}

}  // namespace features::plunder
