/*
 * Looks up and converts goods by means of the config tables and the bag's stacks, and leaves the
 * model unchanged. `GoodsRecord::of` brings records of different kinds to one form, on which
 * `getItemInfoByVo` builds, while `getVO` goes the other way and makes a record from a type and a
 * base id. Names, colours and pictures come from `AllItemUtil::facts`. The coupon rules here also
 * decide which stacks `ItemModel` removes when a new list arrives.
 */
#include "game/state/goods/items/ItemUtil.h"

#include "core/utilities/Split.h"
#include "data/types/ResPath.h"
#include "game/state/goods/items/AllItemUtil.h"
#include "game/state/goods/items/ItemModel.h"
#include "game/state/player/UserModel.h"
#include "game/state/rules/OpenLevelUtil.h"

namespace game {

namespace {

Ref<ItemConfig> itemRow(int baseId) {
  return LocalDataMgr::getCfg<ItemConfig>(baseId);
}

// Filters a copied list, so the bag itself keeps its stacks. A stack without a row is dropped
// whichever tab is asked for.
std::vector<Ref<UserItem>> stacksOfTab(bool coupons) {
  std::vector<Ref<UserItem>> stacks = ItemModel::instance()->itemHash().values();
  std::erase_if(stacks, [&](const Ref<UserItem>& stack) {
    const Ref<ItemConfig> row = itemRow(stack->baseID);
    return !row || ItemUtil::isCoupon(row->mainType) != coupons;
  });
  return stacks;
}

// The member pointers let one template fill records whose fields go by different names, such as
// `base`, `baseId` and `baseID`. Without a `countField` the count is ignored.
template <class T>
Ref<T> recordWith(int T::* baseField, int baseId, int T::* countField = nullptr, int count = 0) {
  auto record = make<T>();
  record.get()->*baseField = baseId;
  if (countField) record.get()->*countField = count;
  return record;
}

}  // namespace

// Kinds that list no count keep the default `num` of 1. An attribute has no id of its own, so its
// key serves as both: key 3 with value 500 gives id 3, base id 3 and num 500. The cast there is
// needed because braces allow no narrowing from `int` to `double`.
std::optional<GoodsRecord> GoodsRecord::of(const Ref<Counted>& vo) {
  if (auto it = vo.as<UserItem>()) return {{it->itemID, ItemType::ITEM, it->baseID, it->num}};
  if (auto it = vo.as<Hero>()) return {{it->id, ItemType::CARD, it->base}};
  if (auto it = vo.as<AttributeVO>())
    return {{double(it->key), ItemType::PROPERTY, it->key, it->value}};
  if (auto it = vo.as<UserEquip>()) return {{it->id, ItemType::EQUIP, it->baseId}};
  if (auto it = vo.as<Treasure>()) return {{it->id, ItemType::TREASURE, it->baseId}};
  if (auto it = vo.as<HeroChip>()) return {{it->id, ItemType::CARD_CHIP, it->baseID, it->num}};
  if (auto it = vo.as<EquipChip>()) return {{it->id, ItemType::EQUIP_CHIP, it->baseId, it->amount}};
  if (auto it = vo.as<TreasureChip>())
    return {{it->id, ItemType::TREASURE_CHIP, it->baseId, it->amount}};
  if (auto it = vo.as<Muhon>()) return {{it->id, ItemType::MUHON, it->baseId}};
  return {};
}

std::string ItemUtil::getItemPathsByBaseId(int baseId, const std::string& extension) {
  const Ref<ItemConfig> row = itemRow(baseId);
  return row ? getItemPaths(row->icon, extension) : "";
}

// The icon "101" gives `ITEM_RES` followed by "101.img" when no extension is passed.
std::string ItemUtil::getItemPaths(const std::string& icon, const std::string& extension) {
  return ResPath::ITEM_RES + icon + "." + extension;
}

void ItemUtil::getMovieTypeByItemType(const Ref<Clip>& clip, int type) {
  constexpr int ItemFrame = 7;
  if (clip && type == ItemType::ITEM) clip->gotoAndStop(ItemFrame);
}

bool ItemUtil::popItemTips() {
  const Ref<ItemModel> bag = ItemModel::instance();
  // `itemTip` can still be set after the last stack has gone, so the bag must also hold something.
  return bag->itemTip && !bag->itemHash().isEmpty() &&
         OpenLevelUtil::isOpened(ConstantType::BAG_OPEN, false);
}

std::optional<ItemInfo> ItemUtil::getItemInfo(std::string_view text) {
  if (text.empty()) return {};
  std::vector<std::string> fields = split(text);
  // Makes the three reads below valid for any text: missing fields become empty and further ones
  // are cut off. "1_205_30" gives type 1, base id 205 and num "30"; "1_205" gives the same with an
  // empty num.
  fields.resize(3);
  const int type = toInt32(textToNumber(fields[0])), baseId = toInt32(textToNumber(fields[1]));
  // An icon is not looked up at all; it keeps an empty name and picture and the colour of quality
  // 0.
  GoodsFacts goods = type == ItemType::ICON ? GoodsFacts() : AllItemUtil::facts(type, baseId);
  // A treasure's chip is shown with the picture of the treasure that its row names.
  if (auto chip = goods.cfg.as<TreasureChipConfig>()) {
    goods.source = AllItemUtil::getItemSource(ItemType::TREASURE, chip->treasureId);
  }
  return {{goods.name, type, goods.cfg, fields[2], goods.source, goods.color()}};
}

std::optional<RecordInfo> ItemUtil::getItemInfoByVo(const Ref<Counted>& vo) {
  const std::optional<GoodsRecord> record = GoodsRecord::of(vo);
  if (!record) return {};
  const GoodsFacts goods = AllItemUtil::facts(record->type, record->baseID);
  return RecordInfo{*record, goods.name, goods.color()};
}

// Only items, attributes and the three kinds of chips carry the count. Asking for 5 of a hero
// gives a single record in which the 5 is lost.
Ref<Counted> ItemUtil::getVO(int type, int baseId, int count) {
  switch (type) {
    case ItemType::ITEM:
      return recordWith(&UserItem::baseID, baseId, &UserItem::num, count);
    case ItemType::CARD:
      return recordWith(&Hero::base, baseId);
    case ItemType::PROPERTY:
      return makeAttribute(baseId, count);
    case ItemType::EQUIP:
      return recordWith(&UserEquip::baseId, baseId);
    case ItemType::TREASURE:
      return recordWith(&Treasure::baseId, baseId);
    case ItemType::CARD_CHIP:
      return recordWith(&HeroChip::baseID, baseId, &HeroChip::num, count);
    case ItemType::EQUIP_CHIP:
      return recordWith(&EquipChip::baseId, baseId, &EquipChip::amount, count);
    case ItemType::TREASURE_CHIP:
      return recordWith(&TreasureChip::baseId, baseId, &TreasureChip::amount, count);
    case ItemType::MUHON:
      return recordWith(&Muhon::baseId, baseId);
    default:
      return nullptr;
  }
}

std::vector<Ref<UserItem>> ItemUtil::getItemList() {
  return stacksOfTab(false);
}

std::vector<Ref<UserItem>> ItemUtil::getCouponList() {
  return stacksOfTab(true);
}

// A null item, or one whose row is missing, counts as no coupon. `ItemModel::setUserItem`
// therefore groups a stack without a row with the ordinary items, although neither tab shows it.
bool ItemUtil::isCouponByItem(const Ref<UserItem>& item) {
  const Ref<ItemConfig> row = item ? itemRow(item->baseID) : nullptr;
  return row && isCoupon(row->mainType);
}

// Works in milliseconds: "1_30" adds 3600000 and 1800000, so the result is `expirateTime` plus
// 5400000.
double ItemUtil::getCouponDuration(std::string_view duration, double expirateTime) {
  constexpr double Minute = 60000, Hour = 60 * Minute;
  const std::vector<int> fields = splitIntegers(duration);
  return fields.size() == 2 ? fields[0] * Hour + fields[1] * Minute + expirateTime : 0;
}

HashMap<double, int> ItemUtil::getCouponBaseIdByGoodsChange(
    const GoodsChanges& changes, const std::vector<Ref<UserItem>>& items) {
  HashMap<double, int> baseIds;
  for (const Ref<UserItem>& item : items) {
    auto namesIt = [&](const Ref<GoodsChangeVO>& change) {
      return change && change->id == item->itemID;
    };
    // `item` must be tested first, since `namesIt` reads its id. With changes for the ids 7 and 9
    // and stacks 7 and 8, only 7 is in the result.
    if (item && std::ranges::any_of(changes, namesIt)) baseIds.put(item->itemID, item->baseID);
  }
  return baseIds;
}

bool ItemUtil::isUseItem(int baseId) {
  return isUseItemByCfg(itemRow(baseId));
}

// Both ends of the range count as usable, and a missing row does not.
bool ItemUtil::isUseItemByCfg(const Ref<ItemConfig>& cfg) {
  return cfg && cfg->childType >= EquipChildType::USE_TYPE_MIN &&
         cfg->childType <= EquipChildType::USE_TYPE_MAX;
}

}  // namespace game
