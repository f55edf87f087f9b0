/*
 * Describes goods of many kinds by type and base id, and counts how many the player has. `facts`
 * chooses the config table, `factsIn` looks up the row, and the matching `factsOfRow` brings it
 * into the common form that names, texts and pictures are taken from. An unknown type or a missing
 * row gives empty facts, recognisable by their missing `cfg`. Counts don't use the tables but ask
 * the model that owns the goods.
 */
#include "game/state/goods/items/AllItemUtil.h"

#include "data/RolePathUtil.h"
#include "data/types/ResPath.h"
#include "game/state/goods/equipment/EquipModel.h"
#include "game/state/goods/heroes/HeroModel.h"
#include "game/state/goods/items/ItemModel.h"
#include "game/state/goods/items/ItemUtil.h"
#include "game/state/goods/rules/EquipUtil.h"
#include "game/state/goods/rules/MuhonUtil.h"
#include "game/state/goods/rules/TreasureUtil.h"
#include "game/state/goods/souls/MuhonModel.h"
#include "game/state/goods/treasures/TreasureModel.h"
#include "game/state/player/UserModel.h"

namespace game {

namespace {

std::string attributePicture(int key, const char* size = "") {
  const Ref<AttributeConfig> row = LocalDataMgr::getCfg<AttributeConfig>(key);
  // The size goes between the icon number and the ending: icon 12 with "s" ends in "12s.img".
  // Without a row the path is empty.
  return row ? ResPath::ATTR_RES + std::to_string(row->icon) + size + ".img" : "";
}

GoodsFacts factsOfRow(const Ref<ItemConfig>& row) {
  return {row, row->name, row->desc, row->quality, ItemUtil::getItemPaths(row->icon)};
}

GoodsFacts factsOfRow(const Ref<RoleConfig>& row) {
  return {row, row->name, row->desc, row->starLevel, RolePathUtil::roleCard2URL(row->img)};
}

GoodsFacts factsOfRow(const Ref<AttributeConfig>& row) {
  // Attributes bring no description; `getItemNameDesc` builds one from the count.
  return {row, row->name, "", ColorType::WHITE, attributePicture(row->id)};
}

GoodsFacts factsOfRow(const Ref<EquipConfig>& row) {
  return {row, row->name, row->desc, row->star, EquipUtil::getEquipPaths(row->icon)};
}

GoodsFacts factsOfRow(const Ref<TreasureConfig>& row) {
  return {row, row->name, row->desc, row->star, TreasureUtil::getTreasurePaths(row->icon)};
}

GoodsFacts factsOfRow(const Ref<TreasureChipConfig>& row) {
  const Ref<TreasureConfig> treasure = LocalDataMgr::getCfg<TreasureConfig>(row->treasureId);
  // Description and stars come from the treasure that the chips make, so a chip whose treasure is
  // missing counts as not found.
  if (!treasure) return {};
  return {row, row->name, treasure->desc, treasure->star, TreasureUtil::getChipPath(row->id)};
}

GoodsFacts factsOfRow(const Ref<MuhonConfig>& row) {
  return {row, row->name, row->desc, row->quality, MuhonUtil::muhonImageSourceByIcon(row->icon)};
}

GoodsFacts factsOfRow(const Ref<IconConfig>& row) {
  // The name doubles as description. The picture is looked up among the attributes under the same
  // id, and stays empty if there is none.
  return {row, row->name, row->name, ColorType::WHITE, attributePicture(row->id)};
}

template <class Config>
GoodsFacts factsIn(int baseId) {
  const Ref<Config> row = LocalDataMgr::getCfg<Config>(baseId);
  // The type of the row picks the overload, so a new table needs its own `factsOfRow` above.
  return row ? factsOfRow(row) : GoodsFacts();
}

/// Chips are called after what they make.
GoodsFacts asChips(GoodsFacts whole, int chipWord) {
  // Without this test an unknown chip would be called by the bare chip word.
  if (whole.cfg) whole.name += textOf(chipWord);
  return whole;
}

}  // namespace

GoodsFacts AllItemUtil::facts(int type, int baseId) {
  constexpr int HeroChipWord = 14, EquipChipWord = 16;
  switch (type) {
    case ItemType::ITEM:
      return factsIn<ItemConfig>(baseId);
    case ItemType::CARD:
      return factsIn<RoleConfig>(baseId);
    case ItemType::PROPERTY:
      return factsIn<AttributeConfig>(baseId);
    case ItemType::EQUIP:
      return factsIn<EquipConfig>(baseId);
    case ItemType::TREASURE:
      return factsIn<TreasureConfig>(baseId);
    case ItemType::CARD_CHIP:
      // Hero and equipment chips are looked up by the base id of the whole piece and get the word
      // added. Treasure chips have their own table with finished names.
      return asChips(factsIn<RoleConfig>(baseId), HeroChipWord);
    case ItemType::EQUIP_CHIP:
      return asChips(factsIn<EquipConfig>(baseId), EquipChipWord);
    case ItemType::TREASURE_CHIP:
      return factsIn<TreasureChipConfig>(baseId);
    case ItemType::MUHON:
      return factsIn<MuhonConfig>(baseId);
    case ItemType::ICON:
      return factsIn<IconConfig>(baseId);
    default:
      return {};
  }
}

bool AllItemUtil::hasTable(int type) {
  // Has to agree with the cases of `facts`. The range relies on the numeric order of the
  // `ItemType` values, so a new type between the two ends is included unless it is excluded like
  // `BOX`.
  return type == ItemType::ICON ||
         (type >= ItemType::ITEM && type <= ItemType::MUHON && type != ItemType::BOX);
}

std::string AllItemUtil::getItemName(int type, int baseId) {
  return facts(type, baseId).htmlName();
}

std::string AllItemUtil::getItemDesc(int type, int baseId, int count) {
  return getItemNameDesc(type, baseId, count).desc;
}

AllItemUtil::NameDesc AllItemUtil::getItemNameDesc(int type, int baseId, int count) {
  GoodsFacts goods = facts(type, baseId);
  // For a player's attribute the text is the amount and the name without a space: 500 and "Silver"
  // give "500Silver". Other types ignore `count`.
  if (type == ItemType::PROPERTY && goods.cfg) goods.desc = std::to_string(count) + goods.name;
  return {goods.htmlName(), goods.desc, goods.quality};
}

int AllItemUtil::getItemCount(int type, int baseId, bool inBattle) {
  switch (type) {
    case ItemType::ITEM:
      return ItemModel::instance()->getItemCountByBaseId(baseId);
    case ItemType::CARD:
      return HeroModel::instance()->heroCountByBaseId(baseId, inBattle);
    case ItemType::PROPERTY:
      return playerHas(baseId);
    case ItemType::EQUIP:
      // `inBattle` matters only for cards, equipment, treasures and `MUHON`; the other kinds are
      // counted without it.
      return EquipModel::getInstance()->getEquipCountByBaseId(baseId, true, Unset, inBattle);
    case ItemType::TREASURE:
      return TreasureModel::getInstance()->getTreasureCountByBaseId(baseId, inBattle);
    case ItemType::CARD_CHIP:
      return HeroModel::instance()->heroClipCountByBaseId(baseId);
    case ItemType::EQUIP_CHIP:
      return EquipModel::getInstance()->getChipCountByBaseId(baseId);
    case ItemType::TREASURE_CHIP:
      return TreasureModel::getInstance()->getChipCountByBaseId(baseId);
    case ItemType::MUHON:
      return MuhonModel::instance()->getCountByBaseId(baseId, inBattle);
    default:
      return 0;
  }
}

std::string AllItemUtil::getItemSmallImgSource(int type, int baseId) {
  const bool isAttribute = type == ItemType::PROPERTY || type == ItemType::ICON;
  // Only attribute pictures have a small form; other goods fall back to their normal picture.
  return isAttribute ? attributePicture(baseId, "s") : getItemSource(type, baseId);
}

std::string AttributeUtil::getAttributeName(int key) {
  const Ref<AttributeConfig> row = LocalDataMgr::getCfg<AttributeConfig>(key);
  return row ? row->name : "";
}

std::string AttributeUtil::getAttributeUnit(int key) {
  constexpr int Points = 32;
  // Just these three attributes carry a unit; any other key gives an empty text.
  const bool inPoints = key == PlayerAttributeKeys::ENERGY || key == PlayerAttributeKeys::NAI_LI ||
                        key == PlayerAttributeKeys::LING_QI;
  return inPoints ? textOf(Points) : "";
}

}  // namespace game
