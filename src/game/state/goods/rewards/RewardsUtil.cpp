/*
 * Reads goods texts, stores reward bundles in the models and works out what those bundles add. For
 * the gains of several bundles, `integrateRewardsVO` merges them, `handlerRewardsVoToArray`
 * flattens the result, `handlerRewardsVO` measures a record against the models, and `gainsOf`
 * keeps what has grown. `getChangesRewardVO` then corrects the number of single pieces from the
 * unmerged bundles. The measuring reads the live models, so `storeGains` stores after it.
 */
#include "game/state/goods/rewards/RewardsUtil.h"

#include "core/utilities/Split.h"
#include "game/state/goods/equipment/EquipModel.h"
#include "game/state/goods/heroes/HeroModel.h"
#include "game/state/goods/items/AllItemUtil.h"
#include "game/state/goods/items/ItemModel.h"
#include "game/state/goods/items/ItemUtil.h"
#include "game/state/goods/rewards/GetItemMgr.h"
#include "game/state/goods/souls/MuhonModel.h"
#include "game/state/goods/treasures/TreasureModel.h"
#include "game/state/player/UserModel.h"

namespace game {

namespace {

/// One record for each base id out of a list of all bundles: that with the greatest count or,
/// where the records have none, the last.
template <class T>
std::vector<Ref<T>> onePerBase(const RewardsUtil::Bundles& bundles,
                               std::vector<Ref<T>> RewardsVO::* list, int T::* base,
                               int T::* count = nullptr) {
  HashMap<int, Ref<T>> kept;
  for (const Ref<RewardsVO>& bundle : bundles) {
    if (!bundle) continue;
    for (const Ref<T>& record : (*bundle).*list) {
      const Ref<T> rival = kept.getValue((*record).*base);
      // Counts are totals and must not be added up: records of 12 and 15 for one base id keep the
      // 15, not 27. On a tie the earlier record stays. Without `count` a later record replaces the
      // earlier one.
      if (!rival || !count || (*record).*count > (*rival).*count) kept.put((*record).*base, record);
    }
  }
  return kept.values();
}

Ref<RewardData> described(const RewardVO& entry, const GoodsFacts& goods) {
  auto data = make<RewardData>();
  data->type = entry.type;
  data->baseID = entry.id;
  data->num = entry.num;
  // Without a table row the record still carries its type, id and number, but name and description
  // stay empty.
  if (!goods.cfg) return data;
  const bool isPlain = entry.type == ItemType::PROPERTY || entry.type == ItemType::ICON;
  data->name = isPlain ? goods.name : goods.htmlName();
  data->desc = isPlain ? "" : goods.desc;
  return data;
}

/// What the count of a bundle's record is measured against.
int ownedBefore(const GoodsRecord& record) {
  // Items and hero chips are looked up by the record's own id, attributes and the other chips by
  // base id. The remaining kinds fall to 0, so their whole number counts as gain.
  switch (record.type) {
    case ItemType::ITEM:
      return ItemModel::instance()->getItemCountById(record.id);
    case ItemType::CARD_CHIP:
      return HeroModel::instance()->getChipCountById(record.id);
    case ItemType::PROPERTY:
    case ItemType::EQUIP_CHIP:
    case ItemType::TREASURE_CHIP:
      return AllItemUtil::getItemCount(record.type, record.baseID);
    default:
      return 0;
  }
}

/// Each piece has a record of its own; a merged bundle keeps one.
bool comesOneByOne(int type) {
  return type == ItemType::CARD || type == ItemType::EQUIP || type == ItemType::TREASURE ||
         type == ItemType::MUHON;
}

int piecesIn(const RewardsUtil::Bundles& bundles, int type, int baseId) {
  std::vector<double> ids;
  for (const Ref<RewardsVO>& bundle : bundles) {
    for (const Ref<Counted>& record : RewardsUtil::handlerRewardsVoToArray(bundle)) {
      const auto goods = GoodsRecord::of(record);
      // Distinct record ids are counted, so a piece that appears in two bundles counts once: ids
      // 7, 8 and 8 of one base id make 2.
      if (goods && goods->type == type && goods->baseID == baseId && !holds(ids, goods->id))
        ids.push_back(goods->id);
    }
  }
  return static_cast<int>(ids.size());
}

}  // namespace

std::vector<RewardVO> RewardsUtil::handlerRewards(std::string_view reward) {
  // `firstOf` takes the front of the result without a check and relies on this entry for an empty
  // text.
  if (reward.empty()) return {RewardVO()};
  std::vector<RewardVO> entries;
  for (std::vector<int>& fields : splitEntries(reward, 0)) {
    // Pads a short entry with zeros and cuts a long one, so the three reads below stay in range:
    // "3_1001" becomes type 3, id 1001, count 0.
    fields.resize(3);
    entries.push_back({fields[0], fields[1], fields[2]});
  }
  return entries;
}

Ref<RewardData> RewardsUtil::handlerRewardVo(const RewardVO& rewardVO) {
  const GoodsFacts goods = AllItemUtil::facts(rewardVO.type, rewardVO.id);
  // Null is for a type that has a table without this id. A type with no table goes on and yields a
  // record without a name.
  if (!goods.cfg && AllItemUtil::hasTable(rewardVO.type)) return nullptr;
  const Ref<RewardData> data = described(rewardVO, goods);
  data->has = AllItemUtil::getItemCount(rewardVO.type, rewardVO.id);
  return data;
}

// `sendUpdate` reaches the attribute, item, equipment and treasure calls; the hero and muhon calls
// do not take it.
void RewardsUtil::updateRewardsVoToModels(const Ref<RewardsVO>& vo, bool sendUpdate) {
  if (!vo) return;
  constexpr bool IsAll = false;
  UserModel::getIns()->updateAttributesKey(vo->attrs, sendUpdate);
  ItemModel::instance()->updateUserItem(vo->items, sendUpdate);
  EquipModel::getInstance()->updateUserEquip(vo->equips, IsAll, sendUpdate);
  EquipModel::getInstance()->updateEquipChip(vo->equipChips, IsAll, sendUpdate);
  HeroModel::instance()->updateHeroInfos(vo->heros);
  HeroModel::instance()->updateHeroChips(vo->heroChips);
  TreasureModel::getInstance()->updateTreasure(vo->treasures, IsAll, sendUpdate);
  TreasureModel::getInstance()->updateTreasureChip(vo->treasureChips, IsAll, sendUpdate);
  MuhonModel::instance()->updateMuhon(vo->muhons);
}

void RewardsUtil::updateRewardsVoArrToModels(const Bundles& arr) {
  for (const Ref<RewardsVO>& bundle : arr) updateRewardsVoToModels(bundle);
}

void RewardsUtil::handlerLettoryVO(const Ref<LettoryVO>& vo) {
  if (vo) updateRewardsVoToModels(vo->reward);
}

Ref<RewardsVO> RewardsUtil::integrateRewardsVO(const Bundles& arr) {
  auto all = make<RewardsVO>();
  all->attrs = onePerBase(arr, &RewardsVO::attrs, &AttributeVO::key, &AttributeVO::value);
  // Drops attributes whose total equals what the player has, as they have not changed. This reads
  // the model, so it works only before the bundles are stored.
  std::erase_if(all->attrs, [](const Ref<AttributeVO>& attribute) {
    return attribute->value == UserModel::getIns()->getAttributeValue(attribute->key);
  });
  all->items = onePerBase(arr, &RewardsVO::items, &UserItem::baseID, &UserItem::num);
  all->equipChips = onePerBase(arr, &RewardsVO::equipChips, &EquipChip::baseId, &EquipChip::amount);
  all->heroChips = onePerBase(arr, &RewardsVO::heroChips, &HeroChip::baseID, &HeroChip::num);
  all->treasureChips =
      onePerBase(arr, &RewardsVO::treasureChips, &TreasureChip::baseId, &TreasureChip::amount);
  // These kinds have no count to compare, so the last record stands for its base id and the number
  // of pieces is lost. `piecesIn` recovers it from the original bundles.
  all->heros = onePerBase(arr, &RewardsVO::heros, &Hero::base);
  all->equips = onePerBase(arr, &RewardsVO::equips, &UserEquip::baseId);
  all->treasures = onePerBase(arr, &RewardsVO::treasures, &Treasure::baseId);
  all->muhons = onePerBase(arr, &RewardsVO::muhons, &Muhon::baseId);
  return all;
}

GoodsList RewardsUtil::handlerRewardsVoToArray(const Ref<RewardsVO>& vo,
                                               const std::vector<int>& attributeArr) {
  GoodsList goods;
  if (!vo) return goods;
  for (const Ref<AttributeVO>& attribute : vo->attrs) {
    // The filter applies to attributes alone; records of the other kinds are passed on whatever
    // `attributeArr` holds.
    if (holds(attributeArr, attribute->key)) goods.push_back(attribute);
  }
  append(goods, vo->equipChips, vo->equips, vo->heroChips, vo->heros, vo->items, vo->treasureChips,
         vo->treasures, vo->muhons);
  return goods;
}

Ref<RewardData> RewardsUtil::handlerRewardsVO(const Ref<Counted>& vo) {
  const std::optional<GoodsRecord> record = GoodsRecord::of(vo);
  if (!record) return nullptr;
  const Ref<RewardData> data = described({record->type, record->baseID, record->num},
                                         AllItemUtil::facts(record->type, record->baseID));
  const int owned = ownedBefore(*record);
  // Held at 0 when the player has more than the record says: 15 against 12 owned gives 3, and 10
  // against 12 gives 0.
  data->changeNum = std::max(data->num - owned, 0.0);
  // Comes after `changeNum` is worked out, which therefore still tells the gain. For hero chips
  // the player already had, read `changeNum`, since `num` is 0.
  if (record->type == ItemType::CARD_CHIP && owned > 0) data->num = 0;
  return data;
}

Gains RewardsUtil::gainsOf(const Ref<RewardsVO>& vo, const std::vector<int>& attributeArr) {
  Gains gains;
  for (const Ref<Counted>& record : handlerRewardsVoToArray(vo, attributeArr)) {
    const Ref<RewardData> gain = handlerRewardsVO(record);
    if (gain && gain->changeNum != 0) gains.push_back(gain);
  }
  return gains;
}

Gains RewardsUtil::getChangesRewardVO(const Bundles& arr) {
  Gains gains = gainsOf(integrateRewardsVO(arr), {PlayerAttributeKeys::GOLDEN});
  for (const Ref<RewardData>& gain : gains) {
    // Needs `arr` and not the merged bundle, in which two swords of one base id have become a
    // single record.
    if (comesOneByOne(gain->type)) gain->changeNum = piecesIn(arr, gain->type, gain->baseID);
  }
  return gains;
}

Gains RewardsUtil::storeGains(const Bundles& arr) {
  Gains gains = getChangesRewardVO(arr);
  // Stores the original bundles; the merged one lacks the further pieces of a base id and the
  // unchanged attributes.
  updateRewardsVoArrToModels(arr);
  return gains;
}

std::vector<Reveal> RewardsUtil::getRewardShowList(const Ref<RewardsVO>& rewards) {
  std::vector<Reveal> reveals;
  if (!rewards) return reveals;
  for (const Ref<Hero>& hero : rewards->heros) {
    // A hero that comes twice gives two reveals. They keep the bundle's order, and `GetItemMgr`
    // takes them from the back.
    if (GetItemMgr::instance().checkNeedShowItem(ItemType::CARD, hero->base))
      reveals.push_back({ItemType::CARD, hero->base});
  }
  return reveals;
}

}  // namespace game
