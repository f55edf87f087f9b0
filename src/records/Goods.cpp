/*
 * Ties the player's goods, heroes and chips to their class names, field names and wire kinds. Ids
 * and times are doubles bound as Wire::Long; a double holds whole numbers exactly up to 2^53.
 * Equipment, treasures and war souls point at their hero through heroId, and Hero has no list of
 * them, so what a hero wears is found by comparing heroId with Hero::id.
 */
#include "records/Goods.h"

#include "records/Register.h"

namespace records {

using runtime::describe;
using runtime::Wire;

void registerGoods() {
  describe<AttributeVO>("com.dat.vo.AttributeVO")
      .field("key", &AttributeVO::key, Wire::Byte)
      .field("value", &AttributeVO::value, Wire::Int);
  describe<UserItem>("com.dat.vo.UserItem")
      .field("itemID", &UserItem::itemID, Wire::Long)
      .field("baseID", &UserItem::baseID, Wire::Short)
      .field("num", &UserItem::num, Wire::Short)
      .field("expirateTime", &UserItem::expirateTime, Wire::Long);
  // The refined attributes come as one string, unlike the records in Hero::attrs, and need
  // splitting first at "|" and then at "_": "101_50|102_8" gives 50 for key 101 and 8 for key 102.
  describe<UserEquip>("com.dat.vo.UserEquip")
      .field("id", &UserEquip::id, Wire::Long)
      .field("baseId", &UserEquip::baseId, Wire::Short)
      .field("heroId", &UserEquip::heroId, Wire::Long)
      .field("equipLevel", &UserEquip::equipLevel, Wire::Short)
      .field("successRate", &UserEquip::successRate, Wire::Short)
      .field("ranks", &UserEquip::ranks, Wire::Byte)
      .field("refineAttrs", &UserEquip::refineAttrs, Wire::String);
  describe<EquipChip>("com.dat.vo.EquipChip")
      .field("id", &EquipChip::id, Wire::Long)
      .field("baseId", &EquipChip::baseId, Wire::Short)
      .field("amount", &EquipChip::amount, Wire::Short);
  describe<Treasure>("com.dat.vo.Treasure")
      .field("id", &Treasure::id, Wire::Long)
      .field("level", &Treasure::level, Wire::Short)
      .field("exp", &Treasure::exp, Wire::Int)
      .field("refineAttrs", &Treasure::refineAttrs, Wire::String)
      .field("heroId", &Treasure::heroId, Wire::Long)
      .field("baseId", &Treasure::baseId, Wire::Short);
  // The same field name leads elsewhere than in EquipChip: there baseId is already the equipment,
  // here it takes one more lookup, through the chip's row, to reach the treasure.
  describe<TreasureChip>("com.dat.vo.TreasureChip")
      .field("id", &TreasureChip::id, Wire::Long)
      .field("baseId", &TreasureChip::baseId, Wire::Short)
      .field("amount", &TreasureChip::amount, Wire::Short);
  describe<Muhon>("com.dat.vo.Muhon")
      .field("id", &Muhon::id, Wire::Long)
      .field("baseId", &Muhon::baseId, Wire::Short)
      .field("level", &Muhon::level, Wire::Short)
      .field("heroId", &Muhon::heroId, Wire::Long)
      .field("position", &Muhon::position, Wire::Byte)
      .field("exp", &Muhon::exp, Wire::Int);
  describe<WuXingInfo>("com.dat.vo.WuXingInfo")
      .field("type", &WuXingInfo::type, Wire::Byte)
      .field("level", &WuXingInfo::level, Wire::Short)
      .field("exp", &WuXingInfo::exp, Wire::Int);
  // Position and index are independent numbers: position 0 with index 8 is a partner who has no
  // place on the grid. The fates are a vector of int bound as Short, the kind that single numbers
  // use too, so only the member's type shows that it is a list.
  describe<Hero>("com.dat.vo.Hero")
      .field("id", &Hero::id, Wire::Long)
      .field("base", &Hero::base, Wire::Short)
      .field("exp", &Hero::exp, Wire::Int)
      .field("level", &Hero::level, Wire::Short)
      .field("ranks", &Hero::ranks, Wire::Byte)
      .field("position", &Hero::position, Wire::Byte)
      .field("index", &Hero::index, Wire::Byte)
      .field("attrs", &Hero::attrs, Wire::Record)
      .field("fates", &Hero::fates, Wire::Short)
      .field("wuXing", &Hero::wuXing, Wire::Record);
  describe<HeroChip>("com.dat.vo.HeroChip")
      .field("id", &HeroChip::id, Wire::Long)
      .field("baseID", &HeroChip::baseID, Wire::Short)
      .field("num", &HeroChip::num, Wire::Short);
  // Carries neither a base id nor the sort of goods, so the stack has to be found by id. The
  // number replaces the old one: a stack of 10 that gets num 7 now holds 7, not 17.
  describe<GoodsChangeVO>("com.dat.vo.GoodsChangeVO")
      .field("id", &GoodsChangeVO::id, Wire::Long)
      .field("num", &GoodsChangeVO::num, Wire::Short);
}

}  // namespace records
