/*
 * Shows the player's items in a rolling list of tiles. The base class keeps and sorts `_stacks`,
 * while this class says which stacks belong there and draws them.
 */
#include "features/bag/ItemListComp.h"

#include "features/bag/ItemBagComp.h"
#include "game/state/goods/items/ItemUtil.h"
#include "game/widgets/lists/Lists.h"

namespace features::bag {

namespace {

constexpr int NoItemsText = 14008;

}  // namespace

ItemListComp::ItemListComp(const Skin& panel) : StackListComp(panel, NoItemsText) {
  constexpr int Columns = 2, Gap = 8;
  _roll = make<VRollTile>(classOf<ItemBagComp>(), Columns, Gap, Gap);
  _roll->setSize(_w, _h);
  place(_roll);
}

ItemListComp::Stacks ItemListComp::owned() const {
  return ItemUtil::getItemList();
}

void ItemListComp::showAll() {
  _roll->updateData(listOf(_stacks));
}

Ref<Node> ItemListComp::revealUseButton(int baseId) {
  // An index in `_stacks` is also the index in the list. If several stacks share the baseID, the
  // first one is taken.
  const auto found = std::ranges::find(_stacks, baseId, &UserItem::baseID);
  if (found == _stacks.end()) return nullptr;
  const int index = int(found - _stacks.begin());
  const auto cell = revealRow<ItemBagComp>(_roll, index);
  return cell ? cell->useButton() : nullptr;
}

}  // namespace features::bag
