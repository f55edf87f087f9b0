/*
 * Resolves a goods change or a goods record to the type and base id that the picture needs.
 */
#include "game/widgets/icons/RewardItemBox.h"

#include "game/state/goods/items/ItemModel.h"
#include "game/state/goods/items/ItemUtil.h"

namespace game::icons {

void RewardItemBox::update(const Ref<Counted>& data) {
  Grid::update(data);
  if (const auto change = data.as<GoodsChangeVO>()) {
    const Ref<UserItem> stack = ItemModel::instance()->getItem(change->id);
    // A change names a stack by id; without such a stack the cell is emptied.
    stack ? setImgSource(ItemType::ITEM, stack->baseID) : clear();
  } else if (const auto goods = GoodsRecord::of(data)) {
    setImgSource(goods->type, goods->baseID);
  }
}

}  // namespace game::icons
