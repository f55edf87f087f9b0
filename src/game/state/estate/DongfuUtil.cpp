/*
 * Works out what the estate shows about its fruits, tree, card game and maze, from table rows, the
 * player's levels and the tree level in `DongfuModel`. It keeps no state of its own, so results
 * are worked out anew at each call. A fruit's kind leads through `AttributeFruits` to the columns
 * of its yield, and `fruitRewardText` turns that yield into text. A row that is not found ends in
 * an empty, false or zero result.
 */
#include "game/state/estate/DongfuUtil.h"

#include "core/utilities/Split.h"
#include "data/ResourceMgr.h"
#include "game/state/estate/DongfuModel.h"
#include "game/state/goods/items/AllItemUtil.h"
#include "game/state/goods/items/ItemUtil.h"
#include "game/state/player/UserModel.h"
#include "ui/utilities/OverTimeUtil.h"

namespace game {
namespace {

/// By `DongfuFruitType`.
constexpr const char* FruitSkins[] = {
    "Dongfu.SmallFruit",  "Dongfu.ExpFruit",  "Dongfu.SilverFruit", "Dongfu.XianhunFruit",
    "Dongfu.LingqiFruit", "Dongfu.GoldFruit", "Dongfu.ItemFruit"};

// Ties a kind of fruit to its attribute and to one column in each of three tables. The member
// pointers let `fruitYield` use a single formula for all these kinds.
struct FruitColumns {
  int fruitType, attribute;
  int TreeConfig::* base;
  int TreeLevelConfig::* addition;
  int TreeFruitConfig::* percent;
};
constexpr FruitColumns AttributeFruits[] = {
    {DongfuFruitType::EXP_FRUIT, PlayerAttributeKeys::PLAYER_EXP, &TreeConfig::exp,
     &TreeLevelConfig::expAddition, &TreeFruitConfig::expPercent},
    {DongfuFruitType::SILVER_FRUIT, PlayerAttributeKeys::SILVER, &TreeConfig::silver,
     &TreeLevelConfig::silverAddition, &TreeFruitConfig::silverPercent},
    {DongfuFruitType::XIANHUN_FRUIT, PlayerAttributeKeys::XIAN_HUN, &TreeConfig::xianHun,
     &TreeLevelConfig::xianHunAddition, &TreeFruitConfig::xianHunPercent},
    {DongfuFruitType::LINGQI_FRUIT, PlayerAttributeKeys::LING_QI, &TreeConfig::lingQi,
     &TreeLevelConfig::lingQiAddition, &TreeFruitConfig::lingQiPercent},
    {DongfuFruitType::GOLDEN_FRUIT, PlayerAttributeKeys::GOLDEN, &TreeConfig::golden,
     &TreeLevelConfig::goldenAddition, &TreeFruitConfig::goldenPercent},
};

// Null for the small fruit and the item fruit, which have no entry because they yield no
// attribute. Otherwise it points into the constant array, so it stays valid.
const FruitColumns* columnsOf(int fruitType) {
  const auto* kind = std::ranges::find(AttributeFruits, fruitType, &FruitColumns::fruitType);
  return kind == std::end(AttributeFruits) ? nullptr : kind;
}

// Guards the index into `FruitSkins` and the text ids of `getFruitName`. A kind added outside
// these bounds would count as unknown in both.
bool isFruitKind(int fruitType) {
  return fruitType >= DongfuFruitType::SMALL_FRUIT && fruitType <= DongfuFruitType::ITEM_FRUIT;
}

// Either the player's level or the VIP level is enough. A null row counts as out of reach, so
// callers can pass a lookup's result unchecked.
bool ownerReaches(const Ref<TreeLevelConfig>& tree) {
  return tree && (tree->level <= playerLevel() ||
                  tree->vipLevel <= playerHas(PlayerAttributeKeys::VIP_LEVEL));
}

// The three rows have different keys: the player's level, the tree's level and the fruit's level
// `lv`. All three must exist, even for an item fruit, which then uses only the grade's item.
std::string fruitRewardText(int fruitType, int lv, bool named) {
  const auto base = LocalDataMgr::getCfg<TreeConfig>(playerLevel());
  const auto tree = LocalDataMgr::getCfg<TreeLevelConfig>(DongfuModel::instance()->treeLevel());
  const auto grade = LocalDataMgr::getCfg<TreeFruitConfig>(lv);
  if (!base || !tree || !grade) return "";
  if (fruitType == DongfuFruitType::ITEM_FRUIT) {
    const std::optional<ItemInfo> goods = ItemUtil::getItemInfo(grade->item);
    return goods ? goods->name + "x" + goods->num : "";
  }
  const auto yield = DongfuUtil::fruitYield(fruitType, *base, *tree, *grade);
  if (!yield) return "";
  return (named ? AttributeUtil::getAttributeName(yield->first) : "") + numberToText(yield->second);
}

}  // namespace

std::optional<CardDeal> CardDeal::of(std::string_view cardOrder) {
  const std::vector<std::string> halves = split(cardOrder, '|');
  if (halves.size() != 2) return {};
  return CardDeal{halves[0], halves[1]};
}

// The kind is checked before it becomes an index, so an unknown one falls back to the small fruit.
// The array must stay in the order of the kinds' values.
Ref<Clip> DongfuUtil::getFruitSkin(int fruitType, int level) {
  const int look = level > 1 && isFruitKind(fruitType) ? fruitType : DongfuFruitType::SMALL_FRUIT;
  return Managers::resources().getSymbolResource<Clip>(FruitSkins[look]);
}

Ref<Clip> DongfuUtil::getFruitSkinByVo(const Ref<Fruit>& fruit) {
  return fruit ? getFruitSkin(fruit->fruitType, fruit->level) : nullptr;
}

// The names have consecutive text ids in the order of the kinds: a kind of value 2 reads text
// 1535.
std::string DongfuUtil::getFruitName(int fruitType) {
  constexpr int FirstName = 1533;
  return isFruitKind(fruitType) ? textOf(FirstName + fruitType) : "";
}

std::string DongfuUtil::getFruitReward(int fruitType, int lv) {
  return fruitRewardText(fruitType, lv, false);
}

std::string DongfuUtil::getFruitRewardName(int fruitType, int lv) {
  return fruitRewardText(fruitType, lv, true);
}

std::optional<int> DongfuUtil::attributeOfFruit(int fruitType) {
  const FruitColumns* kind = columnsOf(fruitType);
  return kind ? std::optional(kind->attribute) : std::nullopt;
}

std::optional<std::pair<int, double>> DongfuUtil::fruitYield(int fruitType, const TreeConfig& base,
                                                             const TreeLevelConfig& tree,
                                                             const TreeFruitConfig& grade) {
  constexpr double Whole = DongfuConstant::DONGFU_PERSENT;
  const FruitColumns* kind = columnsOf(fruitType);
  if (!kind) return {};
  // The tree's addition raises the base, then the fruit's grade takes its part of that. A base of
  // 200, an addition of a tenth of `Whole` and a percent of half of it give 200 * 1.1 * 0.5 = 110.
  // Dividing by a double keeps the fractions until the rounding, where a half goes up.
  const double amount =
      base.*kind->base * (1 + tree.*kind->addition / Whole) * (grade.*kind->percent / Whole);
  return std::pair{kind->attribute, std::floor(amount + 0.5)};
}

// Reads the whole table, and `isRipe` does so at each call. Without rows the result is 0.
int DongfuUtil::getFruitMaxLevel() {
  int stage = 0;
  for (const auto& grade : LocalDataMgr::getAllCfgsByName<TreeFruitConfig>())
    stage = std::max(stage, grade->nextRealm);
  return stage;
}

std::optional<double> DongfuUtil::periodEnd(const Fruit& fruit) {
  constexpr double Minute = 60'000;
  const auto grade = LocalDataMgr::getCfg<TreeFruitConfig>(fruit.level);
  if (!grade || isRipe(fruit)) return {};
  // `growTime` is in minutes and `startTime` in milliseconds: a `growTime` of 30 adds 1,800,000.
  return fruit.startTime + grade->growTime * Minute;
}

std::string DongfuUtil::getFruitRecord(const Ref<FruitRecordConfig>& cfg, std::string_view info) {
  if (!cfg) return "";
  std::vector<std::string> parts = split(info);
  // Makes sure that there is a first part, since `front` is called on both lists below.
  if (parts.empty()) parts.emplace_back();
  const double time = textToNumber(parts.front());
  std::vector<Value> args;
  // The parts go into html, so they are escaped before the template takes them in. The time text
  // then replaces the first one if that was a number.
  for (const std::string& part : parts) args.emplace_back(StringUtil::escapeHTML(part));
  if (!std::isnan(time)) args.front() = OverTimeUtil::handlerTimeTxt(time);
  return StringUtil::replaceWidthPoundList(cfg->content, args);
}

// Beyond the last level there is no row, and so no upgrade.
bool DongfuUtil::isTreeUpgrade() {
  const int next = DongfuModel::instance()->treeLevel() + 1;
  return ownerReaches(LocalDataMgr::getCfg<TreeLevelConfig>(next));
}

Ref<TreeLevelConfig> DongfuUtil::getFruitOpenByIndex(int index) {
  auto levels = LocalDataMgr::getAllCfgsByName<TreeLevelConfig>();
  sortBy(levels, &TreeLevelConfig::fruitNums);
  // The binary search needs the sorting above. With `fruitNums` of 2, 3 and 5, slot 4 finds the
  // level with 5, and slot 6 finds none.
  const auto first = std::ranges::lower_bound(levels, index, {}, &TreeLevelConfig::fruitNums);
  return first == levels.end() ? nullptr : *first;
}

// Goes from the highest level down to the first that the player's own level or VIP level reaches.
// The tree's present level plays no part.
int DongfuUtil::getGainNums() {
  auto levels = LocalDataMgr::getAllCfgsByName<TreeLevelConfig>();
  sortBy(levels, descending(&TreeLevelConfig::level));
  const auto highest = std::ranges::find_if(levels, ownerReaches);
  return highest == levels.end() ? 0 : (*highest)->gainNums;
}

int DongfuUtil::getOffer(std::string_view cardOrder) {
  const std::vector<std::string> cards = split(cardOrder);
  // Counts cards, not sets: 3_3_5_5_1 has four cards in sets of two, hence the halving for
  // `pairs`.
  const auto cardsInSetsOf = [&](int size) {
    return std::ranges::count_if(
        cards, [&](const std::string& card) { return std::ranges::count(cards, card) == size; });
  };
  const auto pairs = cardsInSetsOf(2) / 2;
  // The larger sets must be tested first, because a triple can come with a pair: 2_2_2_4_4 is
  // `THROW_DOUBLE`, not `DOUBLE`. What reaches the last line has no two cards alike.
  if (cardsInSetsOf(5)) return HandValue::FIVE;
  if (cardsInSetsOf(4)) return HandValue::FOUR;
  if (cardsInSetsOf(3)) return pairs ? HandValue::THROW_DOUBLE : HandValue::THROW;
  if (pairs) return pairs > 1 ? HandValue::DOUBLE_2 : HandValue::DOUBLE;
  return HandValue::FIVE_STRAIGHT;
}

bool DongfuUtil::isActiveBox(std::string_view cardOrder) {
  const std::optional<CardDeal> deal = CardDeal::of(cardOrder);
  return deal && getOffer(deal->elements) == getOffer(deal->numbers);
}

int DongfuUtil::share(int thousandths, int amount) {
  // Multiplies as double, so that a large amount can't overflow an int. 250 thousandths of 999 are
  // 249.75, which gives 249.
  return toInt32(double(thousandths) * amount / DongfuConstant::DONGFU_PERSENT);
}

// Two lookups: the layer's row names the path's row, whose text is split into entries of two
// numbers.
std::vector<std::vector<int>> DongfuUtil::getMazaPath(int layer) {
  const auto row = LocalDataMgr::getCfg<TreeLayerConfig>(layer);
  const auto path = row ? LocalDataMgr::getCfg<TreeTreasureHuntConfig>(row->coordId) : nullptr;
  return splitEntries(path ? path->coord : "", 2);
}

void DongfuUtil::setRewardMC(int skin, const Ref<Clip>& mc) {
  if (mc) mc->gotoAndStop(skin);
}

}  // namespace game
