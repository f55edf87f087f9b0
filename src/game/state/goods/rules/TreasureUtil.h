#pragma once

#include <optional>

#include "game/state/goods/GoodsTypes.h"
#include "game/state/goods/rules/Properties.h"

namespace game {

struct TreasureConfig;
struct TreasureChipConfig;

/// The rules of treasures: mounts and magic items.
struct TreasureUtil {
  // Labels
  static std::string BASE_HP() { return labelOf(PlayerAttributeKeys::HP); }
  static std::string ADD_HP() { return labelOf(PlayerAttributeKeys::BASE_HP_PERCENT); }
  static std::string BASE_ATTACK() { return labelOf(PlayerAttributeKeys::ATTACK); }
  static std::string ADD_ATTACK() { return labelOf(PlayerAttributeKeys::BASE_ATK_PERCENT); }
  static std::string BASE_DEFENS() { return labelOf(PlayerAttributeKeys::PHYSICAL_DEFENSE); }
  static std::string BASE_SPELL_DEFENS() { return labelOf(PlayerAttributeKeys::SPELL_DEFENSE); }
  static std::string CRIT() { return labelOf(PlayerAttributeKeys::CRIT); }
  static std::string DEFENDS_CRIT() { return labelOf(PlayerAttributeKeys::ANTI_CRIT); }
  static std::string HIT_RATE() { return labelOf(PlayerAttributeKeys::HIT); }
  static std::string DODGE_RATE() { return labelOf(PlayerAttributeKeys::DODGE); }
  static std::string BLOCK_RATE() { return labelOf(PlayerAttributeKeys::BLOCK); }
  static std::string DEFEAT_BLOCK_RATE() { return labelOf(PlayerAttributeKeys::STRIKE); }
  static std::string TREAT_RATE() { return labelOf(PlayerAttributeKeys::CURE); }
  static std::string RESIST_TREAT_RATE() { return labelOf(PlayerAttributeKeys::CURED); }

  // Properties

  /// The four properties, then their percentages.
  static constexpr std::array TREASUER_ATTRIBUTE_KEYS{101, 102, 103, 104, 122, 123, 124, 125};
  using Totals = std::array<double, TREASUER_ATTRIBUTE_KEYS.size()>;

  /// Those that the treasure has at all; percentages are as the table stores them.
  static PropertyList getTreasureProperties(int level, int baseID);
  /// The same as lines "label:+value".
  static std::string getBaseProperties(int level, int baseId);
  /// What each level adds.
  static PropertyList getTreasureAddProperties(int baseID);
  /// With its refinement and the extras that its level has opened; percentages in per cent.
  static std::optional<Totals> getTreasureTotalProperties(const Ref<Treasure>& treasure);
  static int getTreasurePresent() { return percentBase(); }
  static bool hasFate(int baseId);
  static bool hasFateByCfg(const Ref<TreasureConfig>& cfg);

  /// What the treasures give together, on top of `propertyDic`. For ids there is `treasuresByIds`.
  static AttributeSum getTreasuresProperty(const Treasures& treasures,
                                           AttributeSum propertyDic = {});
  static AttributeSum getTreasuresChangeProperty(const Treasures& oldTreasures,
                                                 const Treasures& treasures,
                                                 AttributeSum propertyDic = {});
  /// Those that are owned.
  static Treasures treasuresByIds(const std::vector<double>& ids);

  // Refining

  static std::map<int, int> getRefineProperties(const std::string& refineAttr);
  static PropertyList getRefinePropertiesList(const std::string& refineAttr);
  static std::string getRefinePropertiesDesc(const std::string& refineAttr);
  /// Counted by attack where both that and hp are refined, as the limit is.
  static int getRefineTimes(const std::string& refineAttr, int baseId);
  static int getRefineLimit(const Ref<TreasureConfig>& cfg);
  static bool isRefineLimit(const Ref<Treasure>& vo);
  /// The refine string after one more refinement.
  static std::string getPrevRefineProperties(const std::string& refineAttr, int baseId);
  static bool canRefineByConfig(const Ref<TreasureConfig>& cfg);

  // Strengthening

  /// From that level to the next.
  static int getNeedExp(int baseId, int currentLevel);
  /// The levels that a gain brings, regardless of the cap.
  static int getUpgradeLv(int baseId, int currentLevel, int currentExp, int getExp);
  /// What the treasure gives as food.
  static int getSupplyExp(int baseId, int currentLevel, int currentExp);
  static int getTreasureMaxLevel();
  static bool canStrengthByConfig(const Ref<TreasureConfig>& cfg);
  /// The first `len` of the food for treasure `currentId`, the cheapest first; 0 asks for all.
  static Treasures getStrengthTreasureByType(int mainType, int len = 0, double currentId = NAN);
  static Treasures getStrengthTreasureByBaseId(int baseId, int len = 0, double currentId = NAN);
  static int sortForStrength(const Ref<Treasure>& a, const Ref<Treasure>& b);

  // Chips: a treasure is made of one of each of its kinds

  static std::vector<Ref<TreasureChipConfig>> getTreasureChipList(int treasureId);
  static int getTreasureBaseIdByChipId(int chipId);
  static int getChipNeedCount(int baseId);
  /// The kinds that are still missing; -1 when the player has none at all.
  static int getDisChipCount(int baseId);

  // The bag

  /// Below 0 when the first comes first.
  static int sortTreasure(const Ref<Treasure>& a, const Ref<Treasure>& b);
  static Treasures getListByType(int type, const Treasures& source);
  /// By its place in the bag.
  static Ref<Treasure> getTreasureByIndex(int index, int mainType = EquipType::MAIN_MOUNT);
  static int getCountByMaintype(int mainType);
  static Ref<Treasure> getHeroTreasureByMainType(double heroId, int mainType);
  /// Offers more room for gold; the caller acts on the answer.
  static void extendTreasureBag(AlertHandler callBack);
  static bool popTreasureTip();

  // Pictures

  static std::string getTreasurePathl(const std::string& icon,
                                      const std::string& extension = "img");
  static std::string getTreasurePaths(const std::string& icon,
                                      const std::string& extension = "img");
  static std::string getTreasurePathsByBaseId(int baseId, const std::string& extension = "img");
  static std::string getChipPath(int baseId, const std::string& extension = "img");
};

}  // namespace game
