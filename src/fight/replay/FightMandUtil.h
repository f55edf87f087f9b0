#pragma once

#include "fight/replay/FightMand.h"
#include "records/Campaign.h"
#include "records/FightReport.h"

namespace fight {

/// Builds fight commands by the game's rules for speed and skipping.
///
///     FightMgr::instance().play(FightMandUtil::createNormalFightMand(report, [](bool win) { … }));
struct FightMandUtil {
  /// Why a fight cannot be skipped; nothing when it can.
  using Refusal = std::optional<std::string>;

  /// Cannot be skipped.
  static Ref<FightMand> createFightMand(Ref<FightReport> report, FightMand::Result callback = {},
                                        Value callArg = {});
  /// Can be skipped.
  static Ref<FightMand> createNormalFightMand(Ref<FightReport> report,
                                              FightMand::Result callback = {}, Value callArg = {});
  /// The same, to the music of the contests.
  static Ref<FightMand> createContestMand(Ref<FightReport> report, FightMand::Result callback);
  /// For a stage of the campaign, fought at the difficulty `startLevel`.
  static Ref<FightMand> createPointFightMand(int pointId, int startLevel, Ref<FightReport> report,
                                             FightMand::Result callback = {}, Value callArg = {});
  static Ref<FightMand> createEliteFightMand(int dungeonId, int mode, Ref<FightReport> report,
                                             FightMand::Result callback = {}, Value callArg = {});

  static Refusal levelSkipCondition(const Ref<PointInfo>& pointInfo, int starLevel);
  static Refusal levelEliteSkipCondition(int id, int mode);
  static std::string tongTianCondition();
};

}  // namespace fight
