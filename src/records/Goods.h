#pragma once

#include "records/Record.h"

/// What the player owns. The server gives every piece, card and stack an id of its own; the base id
/// names the kind, a row of that kind's table. The records spell it `baseId`, `baseID` or `base`.
namespace records {

/// One attribute of the player, a hero or a fighter. Its value is always the new one, never a
/// change.
struct AttributeVO : Counted {
  int key = 0;
  int value = 0;
};

struct UserItem : Counted {
  double itemID = Unset;
  int baseID = 0;
  int num = 0;
  double expirateTime = Unset;  ///< server time, 0 for items that stay
};

struct UserEquip : Counted {
  double id = Unset;
  int baseId = 0;
  double heroId = Unset;  ///< the wearer, 0 in the bag
  int equipLevel = 0;
  int successRate = 0;      ///< progress toward the next refinement
  int ranks = 0;            ///< upgrades
  std::string refineAttrs;  ///< "key_value|key_value"
};

struct EquipChip : Counted {
  double id = Unset;
  int baseId = 0;  ///< the equipment that the chips make
  int amount = 0;
};

struct Treasure : Counted {
  double id = Unset;
  int level = 0;
  int exp = 0;
  std::string refineAttrs;  ///< "key_value|key_value"
  double heroId = Unset;    ///< the wearer, 0 in the bag
  int baseId = 0;
};

struct TreasureChip : Counted {
  double id = Unset;
  int baseId = 0;  ///< the chip's own row, which names the treasure
  int amount = 0;
};

/// A war soul.
struct Muhon : Counted {
  double id = Unset;
  int baseId = 0;
  int level = 0;
  double heroId = Unset;  ///< the bearer, 0 for none
  int position = 0;       ///< slot 1 to 8 on the bearer
  int exp = 0;
};

/// How far a hero is trained in one element.
struct WuXingInfo : Counted {
  int type = 0;
  int level = 0;
  int exp = 0;
};

struct Hero : Counted {
  double id = Unset;
  int base = 0;
  int exp = 0;
  int level = 0;
  int ranks = 0;
  int position = 0;  ///< place 1 to 6 on the battle grid, 0 for none
  int index = 0;     ///< 1 the main card, 2 to 6 the lineup, 7 to 16 the partners, 0 for none
  std::vector<Ref<AttributeVO>> attrs;  ///< totals, as the server counts them
  std::vector<int> fates;               ///< those that are active
  std::vector<Ref<WuXingInfo>> wuXing;
};

struct HeroChip : Counted {
  double id = Unset;
  int baseID = 0;  ///< the hero that the chips make
  int num = 0;
};

/// How many a stack of items or chips holds now; at 0 it is gone.
struct GoodsChangeVO : Counted {
  double id = Unset;
  int num = 0;
};

}  // namespace records
