#pragma once

#include "game/state/tower/TowerConfigs.h"
#include "game/state/tower/TowerModel.h"

namespace game {

struct TowerUtil {
  /// Every so many layers stars buy a bonus, and score is paid.
  static constexpr int BONUS_EVERY = 3, REWARD_EVERY = 5;

  /// To the front scene, or into the run that has begun. It checks no opening level; a player who
  /// has outgrown the tower is told so, and then it is false.
  static bool openTowerView();
  /// The same from a scene that has no other way out: who has outgrown the tower gets to the
  /// trials.
  static void returnToTower();
  /// After a won fight, to the reward or the bonus that its layer brings. False if there is none.
  static bool openTowerWinRewardView();
  /// Asks for the bonuses of the run in the player's kind of tower, which begins it if need be.
  static void enter();

  /// The kind of tower for a level; 0 for none.
  static int getTypeByLv(int lv);
  static int ownType();
  static int runsLeft();

  /// How far it is from that layer, by default the last one cleared, to the next score.
  static std::string rewardLayerStr(int layer = 0);
  /// The score of the first reward layer above that one.
  static int scoreAbove(int layer, int type);
  /// The stars of a victory, before the team's multiple.
  static int gradeOf(int unitsLost) { return unitsLost == 0 ? 3 : unitsLost <= 2 ? 2 : 1; }

  // Positions as requests name them: from 1, or -1
  static int findTowerTargetIndexByBaseID(int baseID);
  static int findTowerAttributeIndexByKey(int key);
};

}  // namespace game
