#pragma once

#include <array>
#include <string>

#include "data/tables/Configs.h"
#include "game/Words.h"

/// The rows of the tables about what the player owns, written like those of data/tables/Configs.h.
namespace game {

/// A kind of coupon.
struct CouponsConfig : Counted {
  int id = 0;
  int shopType = 0;
  int mallId = 0;        ///< the row of the shop whose price it lowers
  int baseId = 0;        ///< the item
  int percent = 0;       ///< of the shop's price
  std::string duration;  ///< hours and minutes
};

/// Goods that are only a picture; that is the attribute's of the same id.
struct IconConfig : Counted {
  int id = 0;
  std::string name;
  int icon = 0;
};

/// A rank-up of a hero.
struct PhaseConfig : Counted {
  int id = 0;
  int phase = 0;  ///< the rank that it reaches
  int type = 0;   ///< 0 for the main card, else the star level
  int levelLimit = 0;
  int talentOrder = 0;  ///< the talent that it opens, counted from 1
  std::string cost;     ///< goods besides the silver
  int selfNum = 0;      ///< spare cards of the same hero
};

/// A talent of a hero.
struct GeniusConfig : Counted {
  int id = 0;
  std::string name;
  int type = 0;          ///< 1 raises the hero's values
  std::string effectId;  ///< several, of `GeniusEffectConfig`
  std::string desc;
};

/// A bonus for standing with certain heroes, or for wearing a certain piece. 0 asks for none.
struct FateConfig : Counted {
  int id = 0;
  std::string name;
  std::string desc;
  int roleId1 = 0;
  int roleId2 = 0;
  int roleId3 = 0;
  int roleId4 = 0;
  int roleId5 = 0;
  int equipId = 0;
  int treasureId = 0;
  int hpRatio = 0;  ///< like the next three in parts of the percent base
  int attackRatio = 0;
  int physicalDefenseRatio = 0;
  int spellDefenseRatio = 0;

  std::array<int, 5> roleIds() const { return {roleId1, roleId2, roleId3, roleId4, roleId5}; }
};

/// A level of a hero's element.
struct WuXingLevelConfig : Counted {
  int id = 0;           ///< the level
  int cardLevel = 0;    ///< needed to train on from here
  int costJingHua = 0;  ///< essence for the next step; 0 at the top
  int addFinalDamage = 0;
};

/// A formation card: it raises the joint attack of a column whose heroes have its two elements.
struct ZhenFaCardConfig : Counted {
  int id = 0;
  int costSilver = 0;  ///< of the id-th opening, whichever card is opened; 0 is not offered
  int costGold = 0;
  int front = 0;
  int back = 0;
};

/// A piece of equipment. Each stat is its base, and its `add` for every level and `phaseLevel`
/// times for every rank; a base of 0 means that the piece lacks the stat.
struct EquipConfig : Counted {
  int id = 0;
  std::string name;
  int mainType = 0;  ///< of `EquipType`
  int equipType = 0;
  int suitId = 0;  ///< 0 for none
  int star = 0;
  int quality = 0;
  std::string icon;
  std::string desc;
  int updateRankLimit = 0;
  int baseAmount = 0;  ///< with the next, what the spare pieces of an upgrade are counted from
  int addRankAmount = 0;
  int phaseLevel = 0;
  int sellPrice = 0;
  int baseHp = 0;
  int baseAtk = 0;
  int baseDefense = 0;
  int baseSpellDef = 0;
  int addHp = 0;
  int addAtk = 0;
  int addDefens = 0;
  int addSpellDef = 0;
  int addHarmLimit = 0;  ///< final damage that one refinement adds
  int harmLimit = 0;
  int addImmuneLimit = 0;  ///< the same for its reduction
  int immuneLimit = 0;
  int obtains = 0;
  int chips = 0;  ///< that make one; 0 when none do
};

/// What a number of worn pieces of a set adds.
struct SuitConfig : Counted {
  int id = 0;
  int suitId = 0;
  std::string name;
  int amount = 0;
  int hp = 0;
  int attack = 0;
  int outDefense = 0;  ///< physical
  int inDefense = 0;   ///< against spells
};

/// Refining equipment of one star level and main type; the digits are the grades of `RefineType`.
struct RefineRateConfig : Counted {
  int id = 0;
  int starLevel = 0;
  int mainType = 0;
  int baseRate = 0;
  int lowRate = 0;
  int middleRate = 0;
  int advancedRate = 0;
  int reduceMultiple = 0;
  int exp = 0;  ///< progress that one refinement needs
  int refineGold1 = 0;
  int refineSilver1 = 0;
  int refineStone1 = 0;
  int refineExp1 = 0;
  int critRate1 = 0;
  int fiveCritRate1 = 0;
  int refineGold2 = 0;
  int refineSilver2 = 0;
  int refineStone2 = 0;
  int refineExp2 = 0;
  int critRate2 = 0;
  int fiveCritRate2 = 0;
  int refineGold3 = 0;
  int refineSilver3 = 0;
  int refineStone3 = 0;
  int refineExp3 = 0;
  int critRate3 = 0;
  int fiveCritRate3 = 0;
};

/// A mount or a magic item.
struct TreasureConfig : Counted {
  int id = 0;
  std::string name;
  int mainType = 0;  ///< of `EquipType`
  int type = 0;
  int star = 0;
  int quality = 0;
  std::string icon;
  std::string desc;
  int baseExp = 0;  ///< given as food
  int silver = 0;
  int baseHpPercent = 0;
  int baseAtkPercent = 0;
  int addHp = 0;  ///< growth of the two percents by level
  int addAtk = 0;
  int crit = 0;
  int defendCrit = 0;
  int hitRate = 0;
  int dodgeRate = 0;
  int blockRate = 0;
  int defeatBlockRate = 0;
  int treatRate = 0;
  int resistTreatRate = 0;
  int baseHp = 0;
  int baseAtk = 0;
  int baseDefense = 0;
  int baseSpellDef = 0;
  int refineAddHp = 0;
  int refineAddAtk = 0;
  int refineHpLimit = 0;
  int refineAtkLimit = 0;
  int amount = 0;  ///< items that one refinement takes
  int cream = 0;
  std::string add1;  ///< key and value of a property that opens at a level
  std::string add2;
  bool expTreasure = false;  ///< only good for strengthening others
  int show = 0;              ///< not 0: the plunder always lists it
  std::string fate;
};

/// One chip of every row that names a treasure makes that treasure.
struct TreasureChipConfig : Counted {
  int id = 0;
  std::string name;
  int treasureId = 0;
  std::string icon;
};

/// A war soul.
struct MuhonConfig : Counted {
  int id = 0;
  std::string name;
  std::string icon;
  std::string desc;
  std::string typeDesc;
  int quality = 0;
  int potential = 0;
  int initExp = 0;  ///< given as food, besides that of its levels
  int exp = 0;      ///< the next level takes this, and `addExp` for every level reached
  int addExp = 0;
  int maxLevel = 0;
  int attr = 0;  ///< the attribute that it adds; a hero bears one soul for each
  int attrValue = 0;
  int addAttrValue = 0;
  int chips = 0;  ///< its price in the exchange
  int exchangeLevel = 0;
  bool expMuhon = false;  ///< only good for strengthening others
  int sellSilver = 0;
  bool slotting = false;
};

struct MuhonRealmType {
  enum : int {
    TYPE_GRAY = 1,
    TYPE_WHITE,
    TYPE_GREEN,
    TYPE_BLUE,
    TYPE_PURPLE,
    TYPE_ORANGE,
    BUY_PRUPLE,
    BUY_ORANGE,
    BLIGHT_BLUE
  };
  /// The row of a single hunt, by the quality that is reached.
  static constexpr std::array TYPE_ORDER{1, 1, 2, 3, 4, 5, 6};
};

/// The price of a hunt.
struct MuhonRealmConfig : Counted {
  int id = 0;  ///< of `MuhonRealmType`
  std::string name, icon;
  int costSilver = 0, costGolden = 0;
  int chipRate = 0;
};

/// Describes them all.
void registerGoodsConfigs();

}  // namespace game
