#pragma once

#include "game/Words.h"
#include "game/state/goods/SkillConfig.h"
#include "records/FightReport.h"

namespace fight {

/// The files that the replay of a report needs. What the tables lack is passed over.
class ReportAnalysis {
 public:
  struct Files {
    Paths dinamic;  ///< of the attacking troop, which the next fight is likely to need too
    Paths temp;
  };

  ReportAnalysis() = default;
  explicit ReportAnalysis(const FightReport& report);

  /// Adds the materials of an animation that the list lacks; id 0 is none.
  static void aAnimation(const char* space, int id, Paths& res);

  Files first;  ///< what the scene shows at once
  Files last;   ///< what only the actions need

 private:
  void aRounds(const FightReport& report);
  void aAction(const FightReport& report, const FightInfo& action, int attacks);
  void aCloseup(const FightUnit* actor, const SkillConfig& skill);
};

}  // namespace fight
