#pragma once

#include "game/state/goods/rules/Properties.h"

namespace game {

struct EquipConfig;
struct RefineRateConfig;

/// The rules of equipment: weapons, helmets, armour and jewels.
struct EquipUtil {
  // Labels of the four properties
  static std::string HP() { return labelOf(PlayerAttributeKeys::HP); }
  static std::string ATTACK() { return labelOf(PlayerAttributeKeys::ATTACK); }
  static std::string DEFENS() { return labelOf(PlayerAttributeKeys::PHYSICAL_DEFENSE); }
  static std::string SPELL_DEFENS() { return labelOf(PlayerAttributeKeys::SPELL_DEFENSE); }

  // Properties, in the order attack, physical defence, spell defence, hp

  /// Those that the piece has at all, so its lists of two levels match place by place.
  static PropertyList getEquipProperties(int level, int ranks, int baseID);
  static std::string getEquipBasePropertiesDesc(int level, int ranks, int baseID);
  /// What each level adds.
  static PropertyList getEquipAddProperties(int baseID);
  static std::string getEquipAddPropertiesDesc(int baseID);
  static int getEquipMaxLevel();

  /// What the pieces give together, on top of `propertyDic`. For ids there is `equipsByIds`.
  static AttributeSum getEquipsProperty(const Equips& equips, AttributeSum propertyDic = {});
  static AttributeSum getEquipsChangeProperty(const Equips& oldEquips, const Equips& equips,
                                              AttributeSum propertyDic = {});
  /// Those that are owned.
  static Equips equipsByIds(const std::vector<double>& ids);

  // Sets

  static bool isSuit(int baseId);
  static bool isSuitByCfg(const Ref<EquipConfig>& cfg);
  static std::string getSuitNameByBaseId(int baseId);
  static std::vector<int> getSuitBaseIdsByEquipBaseId(int baseId);
  /// All tiers of the piece's set together.
  static PropertyList getSuitTotalProperties(int baseId);
  /// Whether the piece's wearer has that many of its set; 0 asks for all.
  static bool isOpenSuitPropertiesByCount(int count, double equipId);

  // Refining and upgrading

  /// The refined amounts of an owned piece by attribute.
  static std::map<int, int> getRefineProperties(double id);
  static std::string getRefinePropertiesDesc(double id);
  static int getRefineTimes(double id, const Ref<EquipConfig>& cfg);
  static int getRefineLimit(const Ref<EquipConfig>& cfg);
  static int getBaseRefineRate(int star, int mainType);
  static int getBaseRefineRateByCfg(const Ref<EquipConfig>& cfg);
  static int getBaseRefineRateByUserEquip(const Ref<UserEquip>& vo);
  static Ref<RefineRateConfig> getRefineRateCfg(const Ref<EquipConfig>& eCfg);
  /// The untouched spare pieces that an upgrade of piece `id` may use up.
  static int getUpgradePayCount(int baseId, double id);
  /// The silver of the piece's next level.
  static int getEquipStrengthCost(const Ref<UserEquip>& equip);

  // The bag

  /// Below 0 when the first comes first.
  static int sortEquip(const Ref<UserEquip>& valueA, const Ref<UserEquip>& valueB);
  /// Whether an id is set.
  static bool isNum(double value) { return value != 0 && !std::isnan(value); }
  static int getCountByMainType(int mainType);
  static Ref<UserEquip> getHeroEquipIdByMainType(double heroId, int mainType);
  /// Offers more room for gold; the caller acts on the answer.
  static void extendEquipBag(AlertHandler callBack);
  static bool popEquipTips();
  static bool popEquipChipTip();
  static bool canCompound(int chipBaseId);
  static int getCompoundNeedCount(int baseId);

  // Looks

  static std::string getequipDescByMainType(int mainType);
  static std::string getEquipPathl(const std::string& icon, const std::string& extension = "img");
  static std::string getEquipPaths(const std::string& icon, const std::string& extension = "img");
  static std::string getEquipPathsByBaseId(int baseId, const std::string& extension = "img");
  /// Turns a clip of the six slot icons to that of the main type.
  static void getMovieTypeByMainType(const Ref<Clip>& movie, int type);
  /// Shows that many of a strip's stars, as often as it is used for another record.
  static void setEquipStar(const Ref<Container>& star, int starLevel, bool layout = true);
};

}  // namespace game
