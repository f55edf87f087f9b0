/*
 * Reads goods written as text into bundles and answers small questions about goods.
 */
#include "server/Goods.h"

#include "core/utilities/Split.h"
#include "game/state/goods/GoodsConfigs.h"
#include "game/state/goods/GoodsTypes.h"

namespace server {

Bundle bundleOf(const std::string& goods, int times) {
  Bundle bundle;
  // With `times` 3, "2_1_500" becomes type 2, id 1, num 1500.
  for (const auto& entry : splitEntries(goods, 3))
    bundle.push_back({entry[0], entry[1], entry[2] * times});
  return bundle;
}

bool isPack(const Goods& goods) {
  // Only an item's id is looked up among the items.
  return goods.type == ItemType::ITEM && rowOf<ItemConfig>(goods.id)->mainType == ItemBigType::BOX;
}

Ref<AttributeVO> attributeOf(int key, int value) {
  auto attribute = make<AttributeVO>();
  attribute->key = key;
  attribute->value = value;
  return attribute;
}

}  // namespace server
