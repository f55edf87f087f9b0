/*
 * Lists the goods of one kind that can go into the furnace and lets the player mark some of them.
 * The marks live in _rows, not in the cells, so counting, confirming and the limit all read the
 * same vector. A tapped cell flips its row's mark and sends an event up to marked, which may undo
 * it. Confirming passes the marked entries on to the furnace view.
 */
#include "features/furnace/BoilerMaterialSubView.h"

#include "game/guide/GuideMgr.h"
#include "game/state/Answer.h"
#include "game/state/Texts.h"
#include "game/state/furnace/BoilerOpenUtil.h"
#include "game/state/furnace/BoilerUtil.h"
#include "game/widgets/Discard.h"
#include "game/widgets/lists/Lists.h"

namespace features::furnace {

BoilerMaterialSubView::BoilerMaterialSubView(int boilerType) : _boilerType(boilerType) {
  _skin.button("downComp.ok", {this, &BoilerMaterialSubView::confirm});
  on(SelectEvent::SELECTED, {this, &BoilerMaterialSubView::marked});
}

void BoilerMaterialSubView::update(int operateType, const BoilerList& selectArr) {
  constexpr int ChooseSome = 4500;
  _operateType = operateType;
  _rows.clear();
  for (const Ref<BoilerData>& entry : BoilerUtil::getListByType(_boilerType, operateType)) {
    // Marks are carried over by id, since the entries listed here need not be the same objects as
    // those in selectArr.
    _rows.emplace_back(make<Material>(entry))->isMarked = std::ranges::any_of(
        selectArr, [&](const Ref<BoilerData>& one) { return one->id == entry->id; });
  }
  buildTiles();
  showCount();
  _skin.show("empty", _rows.empty());
  _skin.text("downComp.typeTxt")
      ->setText(textOf(ChooseSome, BoilerUtil::getNameByType(operateType)));
  initView();
}

void BoilerMaterialSubView::buildTiles() {
  // The tile is given its cell class when it is made, and that class depends on the kind of goods,
  // so each update makes a new one.
  discard(_tiles);
  const Rect place = _skin.area("list");
  addChildAt(_tiles = make<VRollTile>(getCompByType(_operateType), 2, 1, 10), 0);
  _tiles->setPosition(place.x, place.y);
  _tiles->setSize(place.width, place.height);
  _tiles->updateData(listOf(_rows));
}

BoilerList BoilerMaterialSubView::getSelectArr() const {
  BoilerList entries;
  for (const Ref<Material>& row : _rows) {
    if (row->isMarked) entries.push_back(row->entry);
  }
  return entries;
}

void BoilerMaterialSubView::marked(Event& event) {
  constexpr int AtMost = 4501;
  const Ref<Material> row = static_cast<SelectEvent&>(event).param.as<Material>();
  if (!row) return;
  // The mark is already set when the event arrives, so the limit is tested with this row counted.
  // A seventh mark for refining gives 7 > 6 and is taken back; for rebirth a second mark is
  // refused and the first stays.
  if (getSelectArr().size() > most()) {
    row->isMarked = false;
    TipsView::showTips(textOf(AtMost, static_cast<int>(most())));
  }
  showCount();
  GuideMgr::instance().nextStep();
}

void BoilerMaterialSubView::showCount() {
  _skin.text("downComp.numTxt")->setText(outOf(getSelectArr().size(), most()));
}

void BoilerMaterialSubView::confirm() {
  GuideMgr::instance().nextStep();
  BoilerOpenUtil::openBoilerView(_boilerType, _operateType, getSelectArr());
}

// Finds the display object that a guide step points at, or null if the key is unknown or no row
// has that base id.
Ref<Node> BoilerMaterialSubView::switchFun(const std::string& key, const std::string& compValue) {
  if (key == "okBtn") return _skin.button("downComp.ok");
  const auto found = std::ranges::find_if(_rows, [&](const Ref<Material>& row) {
    return row->entry->baseID == textToNumber(compValue);
  });
  if (key != "BoilerBaseSelectComp" || found == _rows.end()) return nullptr;
  // The tile was filled from _rows in the same order, so an index in one is valid in the other.
  const int index = static_cast<int>(found - _rows.begin());
  return revealRow(_tiles, index);
}

}  // namespace features::furnace
