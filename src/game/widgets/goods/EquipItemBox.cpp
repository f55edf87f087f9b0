/*
 * Translates a record into the item type and number that `setImgSource` needs, judging by the
 * record's class. A record that matches no cast is stored, but the cell looks as before.
 */
#include "game/widgets/goods/EquipItemBox.h"

#include "game/state/goods/items/ItemUtil.h"

namespace game {

void EquipItemBox::update(const Ref<Counted>& data) {
  Grid::update(data);
  if (auto piece = data.as<UserEquip>()) setImgSource(ItemType::EQUIP, piece->baseId);
  if (auto treasure = data.as<Treasure>()) setImgSource(ItemType::TREASURE, treasure->baseId);
}

void BagItemBox::update(const Ref<Counted>& data) {
  // Stores the record and handles equips and treasures; the casts below only add further kinds.
  EquipItemBox::update(data);
  if (auto stack = data.as<UserItem>()) setImgSource(ItemType::ITEM, stack->baseID);
  if (auto row = data.as<ItemConfig>()) setImgSource(ItemType::ITEM, row->id);
  if (auto amount = data.as<AttributeVO>()) setImgSource(ItemType::PROPERTY, amount->key);
  if (auto row = data.as<AttributeConfig>()) setImgSource(ItemType::PROPERTY, row->id);
}

}  // namespace game
