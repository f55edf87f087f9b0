/*
 * Gathers the table that pairs the coder names of the protocol with record classes, by joining the
 * rows listed here with those of featureCoders. Names and classes need not match one to one:
 * AttributeVOD and AttributeVOE both lead to AttributeVO. The table is built anew on every call.
 */
#include "net/Coders.h"

#include "records/FightReport.h"
#include "records/Login.h"
#include "records/Rewards.h"

namespace net {
namespace {

using runtime::classOf;

std::vector<RecordCoderRow> playerCoders() {
  using namespace records;
  return {
      {"AttributeVOD", &classOf<AttributeVO>()},
      {"AttributeVOE", &classOf<AttributeVO>()},
      {"ChangeVOD", &classOf<ChangeVO>()},
      {"EquipChipVOD", &classOf<EquipChip>()},
      {"FightReportVOD", &classOf<FightReport>()},
      {"GoodsChangeVOD", &classOf<GoodsChangeVO>()},
      {"GrantRewardVOE", &classOf<GrantRewardVO>()},
      {"HeroChipVOD", &classOf<HeroChip>()},
      {"HeroVOD", &classOf<Hero>()},
      {"LettoryVOD", &classOf<LettoryVO>()},
      {"LoginMsgVOD", &classOf<LoginMsg>()},
      {"LoginVOD", &classOf<LoginVO>()},
      {"MallItemVOE", &classOf<MallItemVO>()},
      {"MuhonVOD", &classOf<Muhon>()},
      {"RewardEntityVOD", &classOf<RewardEntity>()},
      {"RewardsVOD", &classOf<RewardsVO>()},
      {"TreasureChipVOD", &classOf<TreasureChip>()},
      {"TreasureVOD", &classOf<Treasure>()},
      {"UserEquipVOD", &classOf<UserEquip>()},
      {"UserItemVOD", &classOf<UserItem>()},
      {"WuXingInfoVOD", &classOf<WuXingInfo>()},
  };
}

}  // namespace

std::vector<RecordCoderRow> recordCoders() {
  // Player rows come first, feature rows after them. Nothing here checks for a name that stands in
  // both lists, so keep them apart when adding a row.
  std::vector<RecordCoderRow> rows = playerCoders();
  for (const RecordCoderRow& row : featureCoders()) rows.push_back(row);
  return rows;
}

}  // namespace net
