/*
 * Ties the field names of the estate's tables to the members of their row structs, one chain for
 * each table. The tables refer to each other by plain numbers: a fruit's percents apply to the
 * amounts of the level row, and a maze layer names its path by id. Nothing here checks those
 * references or parses the text columns, so that is left to whoever reads the rows. A member added
 * to a struct also needs its own line here to be tied to a data name.
 */
#include "game/state/estate/DongfuConfigs.h"

namespace game {

void registerDongfuConfigs() {
  // The row id is the player's level, so these amounts are looked up by level and then scaled by
  // the thousandths of other tables.
  describe<TreeConfig>("com.dat.lo.TreeConfig")
      .field("id", &TreeConfig::id)
      .field("exp", &TreeConfig::exp)
      .field("silver", &TreeConfig::silver)
      .field("xianHun", &TreeConfig::xianHun)
      .field("lingQi", &TreeConfig::lingQi)
      .field("golden", &TreeConfig::golden);
  // The additions are whole thousandths: 150 stands for 15 percent, so readers have to divide by
  // `DONGFU_PERSENT`.
  describe<TreeLevelConfig>("com.dat.lo.TreeLevelConfig")
      .field("id", &TreeLevelConfig::id)
      .field("level", &TreeLevelConfig::level)
      .field("vipLevel", &TreeLevelConfig::vipLevel)
      .field("fruitNums", &TreeLevelConfig::fruitNums)
      .field("gainNums", &TreeLevelConfig::gainNums)
      .field("expAddition", &TreeLevelConfig::expAddition)
      .field("silverAddition", &TreeLevelConfig::silverAddition)
      .field("xianHunAddition", &TreeLevelConfig::xianHunAddition)
      .field("lingQiAddition", &TreeLevelConfig::lingQiAddition)
      .field("goldenAddition", &TreeLevelConfig::goldenAddition)
      .field("offerSilverAddition", &TreeLevelConfig::offerSilverAddition)
      .field("offerLingQiAddition", &TreeLevelConfig::offerLingQiAddition);
  // The percents scale the level's amounts: 500 of an `exp` of 2000 is 1000. Note that
  // `lingQiRate` lacks the "Fruit" that the other kinds' rates carry, in the string and in the
  // member alike.
  describe<TreeFruitConfig>("com.dat.lo.TreeFruitConfig")
      .field("id", &TreeFruitConfig::id)
      .field("growTime", &TreeFruitConfig::growTime)
      .field("nextRealm", &TreeFruitConfig::nextRealm)
      .field("nextRate", &TreeFruitConfig::nextRate)
      .field("expFruit", &TreeFruitConfig::expFruit)
      .field("expFruitRate", &TreeFruitConfig::expFruitRate)
      .field("silverFruit", &TreeFruitConfig::silverFruit)
      .field("silverFruitRate", &TreeFruitConfig::silverFruitRate)
      .field("xianHunFruit", &TreeFruitConfig::xianHunFruit)
      .field("xianHunFruitRate", &TreeFruitConfig::xianHunFruitRate)
      .field("lingQiFruit", &TreeFruitConfig::lingQiFruit)
      .field("lingQiRate", &TreeFruitConfig::lingQiRate)
      .field("goldenFruit", &TreeFruitConfig::goldenFruit)
      .field("goldenFruitRate", &TreeFruitConfig::goldenFruitRate)
      .field("itemFruit", &TreeFruitConfig::itemFruit)
      .field("itemFruitRate", &TreeFruitConfig::itemFruitRate)
      .field("expPercent", &TreeFruitConfig::expPercent)
      .field("silverPercent", &TreeFruitConfig::silverPercent)
      .field("xianHunPercent", &TreeFruitConfig::xianHunPercent)
      .field("lingQiPercent", &TreeFruitConfig::lingQiPercent)
      .field("goldenPercent", &TreeFruitConfig::goldenPercent)
      .field("item", &TreeFruitConfig::item);
  // `id` is the value of the hand while `index` is only its line in the panels, so the two must
  // not be swapped. The member `describe` shares its name with the function called here; the
  // qualified `&TreeOfferConfig::describe` keeps them apart.
  describe<TreeOfferConfig>("com.dat.lo.TreeOfferConfig")
      .field("id", &TreeOfferConfig::id)
      .field("index", &TreeOfferConfig::index)
      .field("cardName", &TreeOfferConfig::cardName)
      .field("describe", &TreeOfferConfig::describe)
      .field("silverPercent", &TreeOfferConfig::silverPercent)
      .field("lingQiPercent", &TreeOfferConfig::lingQiPercent)
      .field("nextSilverAddition", &TreeOfferConfig::nextSilverAddition)
      .field("nextLingQiAddition", &TreeOfferConfig::nextLingQiAddition)
      .field("boxId", &TreeOfferConfig::boxId);
  // `coordId` leads to the path table below, so several layers can share one path.
  describe<TreeLayerConfig>("com.dat.lo.TreeLayerConfig")
      .field("id", &TreeLayerConfig::id)
      .field("coordId", &TreeLayerConfig::coordId);
  // `coord` is kept as raw text. As the start comes first, a path of n steps has n + 1 nodes.
  describe<TreeTreasureHuntConfig>("com.dat.lo.TreeTreasureHuntConfig")
      .field("id", &TreeTreasureHuntConfig::id)
      .field("coord", &TreeTreasureHuntConfig::coord);
  // `DongfuModel` selects these rows by the string "layer" and then searches them by `step`, so
  // that string must stay in agreement with its `loadSteps`.
  describe<HuntTreasureConfig>("com.dat.lo.HuntTreasureConfig")
      .field("id", &HuntTreasureConfig::id)
      .field("step", &HuntTreasureConfig::step)
      .field("layer", &HuntTreasureConfig::layer)
      .field("type", &HuntTreasureConfig::type)
      .field("npcId", &HuntTreasureConfig::npcId)
      .field("reward", &HuntTreasureConfig::reward)
      .field("skin", &HuntTreasureConfig::skin);
  // Only the text of a log line is held here.
  describe<FruitRecordConfig>("com.dat.lo.FruitRecordConfig")
      .field("id", &FruitRecordConfig::id)
      .field("content", &FruitRecordConfig::content);
}

}  // namespace game
