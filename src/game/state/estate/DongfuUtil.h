#pragma once

#include <optional>

#include "game/Words.h"
#include "game/state/estate/DongfuConfigs.h"
#include "game/state/estate/DongfuConstant.h"
#include "records/Estate.h"

namespace game {

/// The five cards on the table, as a hand of elements and a hand of numbers.
struct CardDeal {
  std::string elements, numbers;  ///< each as "1_2_3_4_5"
  /// Nothing unless the order has exactly two halves.
  static std::optional<CardDeal> of(std::string_view cardOrder);
};

/// The estate's rules. They serve the display: the server decides.
struct DongfuUtil {
  // Fruits. One of the first grade, or of an unknown kind, looks like the small fruit
  static Ref<Clip> getFruitSkin(int fruitType, int level);
  static Ref<Clip> getFruitSkinByVo(const Ref<Fruit>& fruit);
  static std::string getFruitName(int fruitType);
  /// What picking gives this player: an amount, or the goods of an item fruit.
  static std::string getFruitReward(int fruitType, int lv);
  /// The same, with the attribute's name before an amount.
  static std::string getFruitRewardName(int fruitType, int lv);
  /// Nothing for a kind that gives no attribute.
  static std::optional<int> attributeOfFruit(int fruitType);
  /// That attribute, and how much of it.
  static std::optional<std::pair<int, double>> fruitYield(int fruitType, const TreeConfig& base,
                                                          const TreeLevelConfig& tree,
                                                          const TreeFruitConfig& grade);
  /// The stage at which a fruit is ripe.
  static int getFruitMaxLevel();
  static bool isRipe(const Fruit& fruit) { return fruit.amount >= getFruitMaxLevel(); }
  /// When its running period ends; nothing for a ripe fruit or an unknown grade.
  static std::optional<double> periodEnd(const Fruit& fruit);
  /// A line of either log, as html. A first argument that is a number is a time.
  static std::string getFruitRecord(const Ref<FruitRecordConfig>& cfg, std::string_view info);

  // The tree
  static bool isTreeUpgrade();
  /// The first level of the tree that has the slot, which counts from 1.
  static Ref<TreeLevelConfig> getFruitOpenByIndex(int index);
  /// Picks allowed a day.
  static int getGainNums();

  // The card game
  /// The `HandValue` of one half of a deal.
  static int getOffer(std::string_view cardOrder);
  /// Whether both hands of a deal are worth the same.
  static bool isActiveBox(std::string_view cardOrder);
  /// So many thousandths of an amount, cut to a whole number.
  static int share(int thousandths, int amount);

  // The maze
  /// The x and y of each node on the grid: the start, then the steps.
  static std::vector<std::vector<int>> getMazaPath(int layer);
  static void setRewardMC(int skin, const Ref<Clip>& mc);
};

}  // namespace game
