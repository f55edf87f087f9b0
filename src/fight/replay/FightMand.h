#pragma once

#include "data/types/SoundType.h"
#include "fight/replay/FightConst.h"
#include "game/Words.h"
#include "records/FightReport.h"

namespace fight {

/// A report to replay, and how. `FightMandUtil` builds one for each replay; it belongs to the
/// driver from `FightMgr::play` on.
struct FightMand final : Counted, IDestroy {
  /// Receives whether the attacking troop won and, if it takes it, `callArg`.
  using Result = Callback<bool, const Value&>;

  FightMand(Ref<FightReport> report, Result callback, Value callArg = {})
      : report(std::move(report)), callback(std::move(callback)), callArg(std::move(callArg)) {}
  void destroy() override;

  Ref<FightReport> report;
  Result callback;  ///< not called when the fight is left before its end
  Value callArg;
  Callback<> readyCallback;  ///< the fight's scene has come onto the screen

  int totalRounds = FightConst::MAX_ROUND;
  bool showTop = true, showBottom = true;
  bool showChllgAnger = true, showDfenAnger = true;
  std::vector<Ref<Gui>> businessUIList;  ///< the feature's own panels

  int quick = 0;  ///< the speed grade to begin with; 0 is one above the last fight's
  int maxQuick = 3;
  std::string quickAlert;  ///< told when the player asks for more
  bool skipAble = false;
  std::string skipAlert = "当前战斗不能跳过！";

  bool marchBefore = false;  ///< the troop marches up to its enemy
  int fightCount = 1;        ///< waves
  int fightIndex = 1;        ///< which of them this is, from 1
  std::string bgSound = BackgroundSound::BGF1;
};

}  // namespace fight
