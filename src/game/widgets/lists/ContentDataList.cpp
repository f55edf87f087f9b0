/*
 * Pairs renders and entries by position: render 3 shows entry 3. Setting the list, adding a render
 * and removing one end in `refreshDataOnIndex`, which stores an entry if one is given and then
 * fills the render at that index. A missing list is made on first use.
 */
#include "game/widgets/lists/ContentDataList.h"

namespace game {

void ContentDataList::setDataProvider(const Ref<List>& entries) {
  _dataProvider = entries;
  refreshDataByIndex(0);
}

List& ContentDataList::entries() {
  if (!_dataProvider) _dataProvider = make<List>();
  return *_dataProvider;
}

void ContentDataList::refreshDataByIndex(int index) {
  // Filling a render may release the last outside reference to this object.
  const Ref<ContentDataList> kept = this;
  for (; getRenderByIndex(index); ++index) refreshDataOnIndex(index);
}

void ContentDataList::refreshDataOnIndex(int index, const Value& data) {
  if (index < 0) return;
  std::vector<Value>& items = entries().items;
  if (data.flag()) {
    // Writing to index 4 of a list of two makes it five long, with empty values at 2 and 3.
    if (index >= std::ssize(items)) items.resize(index + 1);
    items[index] = data;
  }
  if (const auto render = getRenderByIndex(index)) render->setData(entries().at(index));
}

void ContentDataList::addRender(const Ref<ListRenderBase>& render) {
  _renders.push_back(render);
  refreshDataOnIndex(getRenderCount() - 1);
}

void ContentDataList::removeRender(const Ref<ListRenderBase>& render) {
  const auto found = std::ranges::find(_renders, render);
  if (found == _renders.end()) return;
  const int index = static_cast<int>(found - _renders.begin());
  _renders.erase(found);
  refreshDataByIndex(index);
}

Ref<ListRenderBase> ContentDataList::getRenderByIndex(int index) const {
  return index >= 0 && index < getRenderCount() ? _renders[index] : nullptr;
}

void ContentDataList::clearRender() {
  // The member is empty before the first removal, so code run by it finds no renders.
  for (auto renders = std::exchange(_renders, {}); !renders.empty(); renders.pop_back()) {
    DisplayRemover::removeFromParent(renders.back());
  }
}

void ContentDataList::clear() {
  for (auto renders = std::exchange(_renders, {}); !renders.empty(); renders.pop_back()) {
    renders.back()->clear();
  }
}

void ContentDataList::destroy() {
  _dataProvider = nullptr;
  _autoDispose ? clearRender() : _renders.clear();
}

}  // namespace game
