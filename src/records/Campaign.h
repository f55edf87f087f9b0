#pragma once

#include "records/Record.h"

/// The player's progress in the campaign: chapters (`DungeonInfo`), their stages (`PointInfo`) and
/// the elite stages.
namespace records {

struct ElitePointInfo : Counted {
  int baseID = 0;
  int starLevel = 0;
};

struct PlayerDungeon : Counted {
  int stars = 0;
  double autoCoolTime = Unset;  ///< until when no stage can be swept
  int eliteStars = 0;           ///< not yet exchanged
  int eliteAttacks = 0;         ///< made today
  std::vector<Ref<ElitePointInfo>> elitePointInfos;
  std::string eliteAttacksInfo;  ///< today's attacks, "stage_count|stage_count"
  int vipBuyEliteAmount = 0;     ///< purchases of elite attacks
};

struct DungeonInfo : Counted {
  int baseID = 0;
  int starLevel = 0;
  int rewardStatus = 0;  ///< flags 1 to 3: the star boxes taken; flag 4: the extra reward
  int extraAmount = 0;   ///< attacks that count for the extra reward
};

/// A name and a number that the server keeps for each difficulty of a stage.
struct PointReferenceVO : Counted {
  std::string mode1Name;
  int mode1Id = 0;
  std::string mode2Name;
  int mode2Id = 0;
  std::string mode3Name;
  int mode3Id = 0;
};

struct PointInfo : Counted {
  int baseID = 0;
  int starLevel = 0;                    ///< highest difficulty won
  int acttackTimes = 0;                 ///< wins counted today
  Ref<PointReferenceVO> referenceInfo;  ///< nothing until the server has told it
};

}  // namespace records
