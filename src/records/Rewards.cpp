/*
 * Ties the members of the reward records to field names and wire types, so that data can fill them
 * by name. The quoted name stands apart from the member: renaming a member in C++ leaves the name
 * in the data as it was.
 */
#include "records/Rewards.h"

#include "records/Register.h"

namespace records {

using runtime::describe;
using runtime::Wire;

void registerRewards() {
  // For a list, the wire type is that of one element; the member's own type says that there are
  // many.
  describe<RewardsVO>("com.dat.vo.RewardsVO")
      .field("attrs", &RewardsVO::attrs, Wire::Record)
      .field("items", &RewardsVO::items, Wire::Record)
      .field("equips", &RewardsVO::equips, Wire::Record)
      .field("equipChips", &RewardsVO::equipChips, Wire::Record)
      .field("heros", &RewardsVO::heros, Wire::Record)
      .field("heroChips", &RewardsVO::heroChips, Wire::Record)
      .field("treasures", &RewardsVO::treasures, Wire::Record)
      .field("treasureChips", &RewardsVO::treasureChips, Wire::Record)
      .field("muhons", &RewardsVO::muhons, Wire::Record);
  // Things that are counted come as records with their new count. Equips, heroes and treasures are
  // single pieces, so a plain list of their ids, `Wire::Long` held as doubles, is enough.
  describe<ChangeVO>("com.dat.vo.ChangeVO")
      .field("attrVOList", &ChangeVO::attrVOList, Wire::Record)
      .field("userItemList", &ChangeVO::userItemList, Wire::Record)
      .field("userEquipList", &ChangeVO::userEquipList, Wire::Long)
      .field("equipChipList", &ChangeVO::equipChipList, Wire::Record)
      .field("heroList", &ChangeVO::heroList, Wire::Long)
      .field("heroChipList", &ChangeVO::heroChipList, Wire::Record)
      .field("treasureList", &ChangeVO::treasureList, Wire::Long)
      .field("treasureChipList", &ChangeVO::treasureChipList, Wire::Record);
  describe<GoodsVO>("com.dat.vo.GoodsVO")
      .field("type", &GoodsVO::type, Wire::Byte)
      .field("num", &GoodsVO::num, Wire::Int)
      .field("rewardID", &GoodsVO::rewardID, Wire::Short);
  // Both fields are `Wire::Record`, though `rewards` is a list and `reward` a single reference.
  describe<LettoryVO>("com.dat.vo.LettoryVO")
      .field("rewards", &LettoryVO::rewards, Wire::Record)
      .field("reward", &LettoryVO::reward, Wire::Record);
  // `reward` is taken as one string; its "kind_id_count" parts are not split here.
  describe<RewardEntity>("com.dat.vo.RewardEntity")
      .field("id", &RewardEntity::id, Wire::Int)
      .field("type", &RewardEntity::type, Wire::Byte)
      .field("reward", &RewardEntity::reward, Wire::String)
      .field("sendTime", &RewardEntity::sendTime, Wire::Long)
      .field("info", &RewardEntity::info, Wire::String);
  // A double holds whole numbers exactly up to 2^53 = 9007199254740992, which bounds the ids that
  // survive.
  describe<GrantRewardVO>("com.dat.vo.GrantRewardVO")
      .field("playerId", &GrantRewardVO::playerId, Wire::Long)
      .field("golden", &GrantRewardVO::golden, Wire::Int);
  describe<MallItemVO>("com.dat.vo.MallItemVO")
      .field("mallId", &MallItemVO::mallId, Wire::Short)
      .field("amount", &MallItemVO::amount, Wire::Short);
}

}  // namespace records
