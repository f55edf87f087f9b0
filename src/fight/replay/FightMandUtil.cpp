/*
 * Builds fight commands and decides how fast a replay may run and whether it may be skipped. Every
 * builder goes through `createFightMand`, which sets the speed limit; all but that one then apply
 * a skip rule with `withSkipRule`. The limits come from the constants table and are compared with
 * the player's level and VIP level. A refusal carries the words to show, and an empty one means
 * permission.
 */
#include "fight/replay/FightMandUtil.h"

#include "data/tables/Configs.h"
#include "data/types/ConstantType.h"
#include "data/types/SoundType.h"
#include "fight/replay/FightUtil.h"
#include "game/state/campaign/DungeonModel.h"
#include "game/state/player/PlayerAttributeKeys.h"
#include "game/state/player/UserModel.h"

namespace fight {

namespace {

// Only the first number is written out; the others follow by position as 1201, 1202 and 1203.
// Inserting a name in between would shift the texts after it.
enum : int { TRIPLE_SPEED_TEXT = 1200, DOUBLE_SPEED_TEXT, SKIP_TEXT, TOWER_SKIP_TEXT };

int threshold(int constant) {
  const auto row = LocalDataMgr::getCfg<KeyConfig>(constant);
  // A missing row counts as 0, a threshold that any level from 0 up meets.
  return row ? row->val : 0;
}

bool hasLevel(int constant) {
  return playerLevel() >= threshold(constant);
}

bool hasVip(int constant) {
  return playerHas(PlayerAttributeKeys::VIP_LEVEL) >= threshold(constant);
}

void limitSpeed(FightMand& mand) {
  // Returning here keeps the command's defaults, a top grade of 3 and no alert. If triple speed
  // needed level 40 or VIP 3 and double speed level 20, a player of level 25 without VIP would get
  // grade 2, and one of level 10 grade 1.
  if (hasLevel(ConstantType::QUICK_TRIPLE_LEVEL) || hasVip(ConstantType::QUICK_TRIPLE_VIP)) return;
  if (hasLevel(ConstantType::QUICK_DOUBLE_LEVEL)) {
    mand.maxQuick = 2;
    mand.quickAlert = textOf(TRIPLE_SPEED_TEXT, threshold(ConstantType::QUICK_TRIPLE_LEVEL),
                             threshold(ConstantType::QUICK_TRIPLE_VIP));
  } else {
    mand.maxQuick = 1;
    mand.quickAlert = textOf(DOUBLE_SPEED_TEXT, threshold(ConstantType::QUICK_DOUBLE_LEVEL));
  }
}

FightMandUtil::Refusal refuseSkipUnless(bool earned) {
  // Level and VIP each open skipping on their own, whatever the fight's own condition says.
  if (earned || hasLevel(ConstantType::SKIP_FIGHT_LEVEL) || hasVip(ConstantType::SKIP_FIGHT_VIP))
    return {};
  return textOf(SKIP_TEXT, threshold(ConstantType::SKIP_FIGHT_VIP),
                threshold(ConstantType::SKIP_FIGHT_LEVEL));
}

Ref<FightMand> withSkipRule(Ref<FightMand> mand, const FightMandUtil::Refusal& refusal) {
  mand->skipAble = !refusal;
  // Without a refusal the default alert stays in place.
  if (refusal) mand->skipAlert = *refusal;
  return mand;
}

}  // namespace

Ref<FightMand> FightMandUtil::createFightMand(Ref<FightReport> report, FightMand::Result callback,
                                              Value callArg) {
  auto mand = make<FightMand>(std::move(report), std::move(callback), std::move(callArg));
  limitSpeed(*mand);
  mand->quick = FightUtil::savedQuick();
  return mand;
}

Ref<FightMand> FightMandUtil::createNormalFightMand(Ref<FightReport> report,
                                                    FightMand::Result callback, Value callArg) {
  // The empty braces are an empty refusal, so skipping is allowed.
  return withSkipRule(createFightMand(report, callback, callArg), {});
}

Ref<FightMand> FightMandUtil::createContestMand(Ref<FightReport> report,
                                                FightMand::Result callback) {
  const Ref<FightMand> mand = createNormalFightMand(std::move(report), std::move(callback));
  mand->bgSound = BackgroundSound::BGF2;
  return mand;
}

Ref<FightMand> FightMandUtil::createPointFightMand(int pointId, int startLevel,
                                                   Ref<FightReport> report,
                                                   FightMand::Result callback, Value callArg) {
  const Ref<PointInfo> point = DungeonModel::ins()->getPointInfoByBaseID(pointId);
  return withSkipRule(createFightMand(report, callback, callArg),
                      levelSkipCondition(point, startLevel));
}

Ref<FightMand> FightMandUtil::createEliteFightMand(int dungeonId, int mode, Ref<FightReport> report,
                                                   FightMand::Result callback, Value callArg) {
  return withSkipRule(createFightMand(report, callback, callArg),
                      levelEliteSkipCondition(dungeonId, mode));
}

FightMandUtil::Refusal FightMandUtil::levelSkipCondition(const Ref<PointInfo>& pointInfo,
                                                         int starLevel) {
  // An unknown stage counts as not earned, which leaves level and VIP as the ways to skip.
  return refuseSkipUnless(pointInfo && pointInfo->starLevel >= starLevel);
}

FightMandUtil::Refusal FightMandUtil::levelEliteSkipCondition(int id, int mode) {
  // The -1 marks a stage that is not in the list, so it fails the comparison for any mode from 0
  // up.
  int newest = 0, stars = -1;
  if (const Ref<PlayerDungeon> campaign = DungeonModel::ins()->playerDungeonVO()) {
    for (const Ref<ElitePointInfo>& stage : campaign->elitePointInfos) {
      newest = std::max(newest, stage->baseID);
      if (stage->baseID == id) stars = stage->starLevel;
    }
  }
  // With stages 1 to 5 listed, id 6 passes and id 5 does not, whatever its stars. Id 3 passes at
  // mode 2 if it has at least 2 stars. Whoever fails here can still qualify by level or VIP.
  return refuseSkipUnless(id > newest || (id < newest && stars >= mode));
}

std::string FightMandUtil::tongTianCondition() {
  return textOf(TOWER_SKIP_TEXT);
}

}  // namespace fight
