#pragma once

#include "records/Goods.h"

namespace records {

/// All that an action gained, as it is now: new values, new counts, whole pieces.
struct RewardsVO : Counted {
  std::vector<Ref<AttributeVO>> attrs;
  std::vector<Ref<UserItem>> items;
  std::vector<Ref<UserEquip>> equips;
  std::vector<Ref<EquipChip>> equipChips;
  std::vector<Ref<Hero>> heros;
  std::vector<Ref<HeroChip>> heroChips;
  std::vector<Ref<Treasure>> treasures;
  std::vector<Ref<TreasureChip>> treasureChips;
  std::vector<Ref<Muhon>> muhons;
};

/// All that an action used up: new values, new counts, and the ids of what is gone.
struct ChangeVO : Counted {
  std::vector<Ref<AttributeVO>> attrVOList;
  std::vector<Ref<GoodsChangeVO>> userItemList;
  std::vector<double> userEquipList;
  std::vector<Ref<GoodsChangeVO>> equipChipList;
  std::vector<double> heroList;
  std::vector<Ref<GoodsChangeVO>> heroChipList;
  std::vector<double> treasureList;
  std::vector<Ref<GoodsChangeVO>> treasureChipList;
};

/// One card of the draw after a fight against a player.
struct GoodsVO : Counted {
  int type = 0;  ///< of `ItemType`
  int num = 0;
  int rewardID = 0;  ///< the base id, or the key of an attribute
};

/// The draw after a won fight against a player. The first card is the one that the player draws,
/// whichever is touched.
struct LettoryVO : Counted {
  std::vector<Ref<GoodsVO>> rewards;
  Ref<RewardsVO> reward;  ///< what the draw gave
};

/// Goods that wait in the reward centre.
struct RewardEntity : Counted {
  int id = 0;
  int type = 0;             ///< of `RewardSourceType`
  std::string reward;       ///< "kind_id_count|kind_id_count"
  double sendTime = Unset;  ///< server time
  std::string info;         ///< what the title names
};

/// Gold that an alliance's leader gives to one member.
struct GrantRewardVO : Counted {
  double playerId = Unset;
  int golden = 0;
};

/// A row of the shop and how many of it.
struct MallItemVO : Counted {
  int mallId = 0;
  int amount = 0;
};

}  // namespace records
