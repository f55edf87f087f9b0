/*
 * Keeps a tab's `_stacks` and the list on screen in step. update refills and sorts everything,
 * whereas updateSingle compares the kept rows with the model and removes, redraws or appends just
 * what differs. Subclasses supply the stacks, their order and the drawing.
 */
#include "features/bag/StackListComp.h"

#include "game/state/rules/QuickGuideUtil.h"

namespace features::bag {

StackListComp::StackListComp(const Skin& panel, int emptyTextId)
    : BaseEquipListView(panel, panel.area("list").width, panel.area("list").height,
                        panel.area("list").x, panel.area("list").y),
      _panel(panel),
      _emptyTextId(emptyTextId) {}

void StackListComp::place(const Ref<Node>& list) {
  list->setPosition(_x, _y);
  _displayList.push_back(list);
}

void StackListComp::update(const Value&) {
  _stacks = owned();
  std::ranges::stable_sort(_stacks, [this](auto& a, auto& b) { return goesBefore(*a, *b); });
  showAll();
}

void StackListComp::updateSingle(const Value&) {
  const Ref<ItemModel> bag = ItemModel::instance();
  // Runs backwards, because an erase shifts only the rows behind it, and those have been visited.
  // Going forwards, the row after a removed one would be skipped.
  for (int index = int(_stacks.size()) - 1; index >= 0; --index) {
    // A stack that the model has replaced under the same itemID counts as gone, and returns at the
    // end if owned() lists it.
    if (bag->getItem(_stacks[index]->itemID) != _stacks[index]) {
      _stacks.erase(_stacks.begin() + index);
      showRemoved(index);
    } else if (isTouched(*_stacks[index])) {
      showChanged(index);
    }
  }
  for (const Ref<UserItem>& stack : owned()) {
    if (std::ranges::find(_stacks, stack) != _stacks.end()) continue;
    _stacks.push_back(stack);
    showAdded(int(_stacks.size()) - 1);
    setTips("");
  }
  // Cleared last, since isTouched reads both above. Left in place, they would mark the same rows
  // again at the next update.
  bag->setUseItem({});
  bag->setUseGetItemList({});
}

bool StackListComp::isTouched(const UserItem& stack) const {
  const Ref<ItemModel> bag = ItemModel::instance();
  const auto isTaken = [&](const auto& change) { return change && change->id == stack.itemID; };
  const auto isGiven = [&](const auto& given) { return given && given->itemID == stack.itemID; };
  return (bag->useItem() && std::ranges::any_of(*bag->useItem(), isTaken)) ||
         (bag->useGetItemList() && std::ranges::any_of(*bag->useGetItemList(), isGiven));
}

void StackListComp::addToStage() {
  constexpr int AnyItem = QuickGuideType::NONE_ITEM;
  BaseEquipListView::addToStage();
  if (!_stacks.empty()) return setTips("");
  if (!QuickGuideUtil::openLevelQuickGuideView(AnyItem, AnyItem)) setTips(textOf(_emptyTextId));
  // Also covers the case where the quick guide opened and setTips was not called.
  _panel.show("empty", true);
}

void StackListComp::setTips(const std::string& html) {
  BaseEquipListView::setTips(html);
  _panel.show("tipsTF", !html.empty());
  _panel.show("empty", !html.empty());
}

}  // namespace features::bag
