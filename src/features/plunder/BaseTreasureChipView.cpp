/*
 * Keeps a strip of icons and a set of pages in step over one list, `_source`, where a position
 * means the same treasure in both. `update` fills the list; `setSelected`, or the player through
 * `choose`, sets the current treasure. Turning a page and touching an icon both end in `choose`,
 * which also notes a chip in the shared `RobModel`. After a compound, `compoundHand` renews the
 * visible page first and then the icon.
 */
#include "features/plunder/BaseTreasureChipView.h"

#include "core/utilities/Split.h"
#include "features/plunder/RobImgRender.h"
#include "game/guide/GuideMgr.h"
#include "game/state/Answer.h"
#include "game/state/Texts.h"
#include "game/state/goods/rules/TreasureUtil.h"
#include "game/state/goods/treasures/TreasureModel.h"
#include "game/state/goods/treasures/TreasureRequests.h"
#include "game/state/plunder/RobModel.h"
#include "game/state/plunder/RobUtil.h"
#include "game/widgets/goods/Cells.h"

namespace features::plunder {
namespace {

/// A treasure's icon, with how many kinds of its chips the player has.
class RobRender : public ListRow<Ref<TreasureConfig>> {
 public:
  RobRender() : ListRow("Rob.Icon") {}

 private:
  void build() override { on(PointerEvent::Click, {this, &RobRender::touched}); }
  void touched() { owner<BaseTreasureChipView>()->iconTouched(row()); }
  void showSelected(bool selected) override { skin().show("selected", selected); }

  void show(const Ref<TreasureConfig>& treasure) override {
    const auto chips = TreasureUtil::getTreasureChipList(treasure->id);
    // Counts kinds and not pieces: with 3, 0 and 1 of three chips the icon tells two out of three.
    const auto owned = std::ranges::count_if(chips, [](const auto& chip) {
      return TreasureModel::getInstance()->getChipCountByBaseId(chip->id) > 0;
    });
    const Ref<GridDigital> cell = cellIn<GridDigital>(skin(), "cell");
    cell->setImgSource(ItemType::TREASURE, treasure->id);
    cell->setText(outOf(owned, chips.size()));
  }
};

}  // namespace

BaseTreasureChipView::BaseTreasureChipView(int type)
    : _type(type),
      _icons(hListIn<RobRender>(_skin, "icons", 7)),
      _pages(pagesIn<RobImgRender>(_skin, "pages", {this, &BaseTreasureChipView::turned})) {
  _skin.button("compoundBtn", {this, &BaseTreasureChipView::compound});
}

// Gives 0 for a treasure that is not listed, and for an empty list as well, so the result is a
// valid index only while `_source` has entries.
int BaseTreasureChipView::indexOfTreasure(int treasureId) const {
  const auto found = std::ranges::find(_source, treasureId, &TreasureConfig::id);
  return found == _source.end() ? 0 : static_cast<int>(found - _source.begin());
}

int BaseTreasureChipView::indexOfChip(int chipId) const {
  return indexOfTreasure(TreasureUtil::getTreasureBaseIdByChipId(chipId));
}

void BaseTreasureChipView::update(int chipId) {
  // Swaps in the new list and keeps the old one's size for the next step.
  const std::size_t before =
      std::exchange(_source, RobUtil::getShowTreasureChipByType(_type)).size();
  // A list that shrank, say from 5 to 4, keeps the selected place; one that grew or kept its size
  // goes back to the first icon.
  _icons->updateData(listOf(_source), _source.size() < before ? _icons->selectedIndex() : 0);
  _pages->updateData(listOf(_source), indexOfChip(chipId));
  _skin.show("empty", _source.empty());
}

void BaseTreasureChipView::setSelected(int chipId) {
  // Leaves before `_source[index]`, since index 0 does not exist in an empty list.
  if (_source.empty()) return showWhetherComplete();
  const int index = indexOfChip(chipId);
  _icons->accessItem(index);
  _icons->setSelectedIndex(index);
  _pages->accessItem(index);
  _currentCfg = _source[index];
  showWhetherComplete();
}

void BaseTreasureChipView::showWhetherComplete() {
  // Complete means that a treasure is chosen and that no chip of it is lacking.
  const bool isComplete = _currentCfg && TreasureUtil::getDisChipCount(_currentCfg->id) == 0;
  _skin.button("compoundBtn")->setPale(!isComplete);
}

void BaseTreasureChipView::turned(int page) {
  // The pages may report a place beyond the list, and `choose` reads `_source` without a check.
  if (page >= std::ssize(_source)) return;
  choose(page);
  // The icons follow the page here; in `iconTouched` it is the page that follows the icon.
  _icons->accessItem(page, true);
}

void BaseTreasureChipView::iconTouched(const Ref<TreasureConfig>& treasure) {
  const int index = indexOfTreasure(treasure->id);
  _pages->accessItem(index);
  choose(index);
  GuideMgr::instance().nextStep();
}

// The index must lie within `_source`. Unlike `setSelected`, this also changes the model's
// selected chip.
void BaseTreasureChipView::choose(int index) {
  _icons->setSelectedIndex(index);
  _currentCfg = _source[index];
  showWhetherComplete();
  const auto chips = TreasureUtil::getTreasureChipList(_currentCfg->id);
  // The first chip stands for the whole treasure, as `indexOfChip` finds the same treasure from
  // any of its chips.
  if (!chips.empty()) RobModel::instance()->selectedChipBaseId = chips.front()->id;
}

void BaseTreasureChipView::compound() {
  if (!_currentCfg) return;
  TreasureRequests::compound(_currentCfg);
  GuideMgr::instance().nextStep();
}

void BaseTreasureChipView::compoundHand() {
  // The cast gives null if there is no such page; the button and icon are still brought up to
  // date.
  if (const auto page = _pages->getItem(_pages->currentIndex()).as<RobImgRender>())
    page->updateCompound();
  updateSingle();
}

void BaseTreasureChipView::updateSingle() {
  showWhetherComplete();
  // Takes the treasure out of the model, so that a later call does not handle it again.
  const Ref<TreasureConfig> made = std::exchange(RobModel::instance()->updateConfig, nullptr);
  // The check on the list matters because `indexOfTreasure` would answer 0 for a missing treasure,
  // and the first icon would be overwritten.
  if (!made || std::ranges::count(_source, made->id, &TreasureConfig::id) == 0) return;
  _icons->updateItem(indexOfTreasure(made->id), made);
  _icons->setSelectedIndex(indexOfTreasure(made->id));
}

Ref<Node> BaseTreasureChipView::getItemByBaseid(int treasureId) {
  const int index = indexOfTreasure(treasureId);
  return revealRow<RobRender>(_icons, index);
}

Ref<Node> BaseTreasureChipView::getItemByIndex(const std::string& index) {
  const std::vector<int> named = splitIntegers(index);
  // Both numbers are needed: "12_3" asks for the cell at place 3 on the page of treasure 12.
  if (named.size() < 2) return nullptr;
  const int place = indexOfTreasure(named[0]);
  const auto page = revealRow<RobImgRender>(_pages, place);
  return page ? page->getItemByIndex(named[1]) : nullptr;
}

}  // namespace features::plunder
