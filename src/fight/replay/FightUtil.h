#pragma once

#include "fight/replay/FightConst.h"
#include "game/Words.h"
#include "game/state/goods/SkillConfig.h"
#include "records/FightReport.h"
#include "ui/players/SequenceAnt.h"

namespace fight {

class FightRole;

struct FightUtil {
  /// Of `TroopType`.
  static int troopByPos(int position) {
    return position > FightConst::TROOP_DFEN_OFFSET ? TroopType::DFEN : TroopType::CHLLG;
  }
  /// How many of a troop, or of `TroopType::ALL`, are alive in the end.
  static int numSurvivor(const FightReport& report, int troop);

  /// Whether a card's anger skill gets the large close-up.
  static bool checkAngerCU(int quality) { return quality >= FightConst::ANT_CLOSEUP_QULITY; }
  /// The change of HP that the new values bring: below 0 for a loss, 0 when they tell no HP.
  static std::int64_t getDamage(int currentHp, const Attributes& attrChanges);
  static Ref<SkillConfig> counterSkill();

  static bool hasState(int stateMark, int state) {
    return BitUtil::getNumberByIndex(stateMark, state);
  }
  static int setState(int stateMark, int state, int value) {
    return BitUtil::updateNumberByIndex(stateMark, state, value);
  }
  /// The `EffectState`s of a mark, in ascending order.
  static std::vector<int> getTriggleStates(int stateMark);

  /// A pooled figure of the unit, at its slot.
  static Ref<FightRole> instanceRole(const Ref<FightUnit>& unitVo);
  /// Gives a player an animation with those of its materials that are loaded.
  static void initAntRes(SequenceAnt& ant, const std::string& space, int id);

  /// The speed grade that the player chose last.
  static int savedQuick();
  static void saveQuick(int quickGrade);
};

}  // namespace fight
