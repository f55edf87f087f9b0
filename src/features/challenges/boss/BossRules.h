#pragma once

#include "game/state/activities/ActivityUtil.h"

namespace features::challenges {

/// Where the day stands for the world boss, and the instant at which that ends by the clock.
struct BossPhase {
  enum Kind { WAITING, SPAWNING, FIGHTING, DEAD };
  Kind kind = WAITING;
  double until = 0;
  /// The window is open, and all that is known of the boss was heard before it opened.
  bool isStale = false;
};

/// The answer of the damage ranking, laid out.
struct BossRanking {
  std::vector<Ref<BossRankPlayer>> rows;  ///< by rank; none where no entry took one
  Ref<BossRankPlayer> own;
};

/// The rules of the world boss's screens.
struct BossRules {
  static constexpr int NOT_RANKED_TEXT = 2021;

  /// `heard` is the server time of the last answer about the boss's state.
  static BossPhase phase(const ClockWindow& window, int bossHP, double heard);
  /// Entries without a rank are given one.
  static BossRanking ranking(const std::vector<Ref<BossRankPlayer>>& entries, double playerId);

  static int paidAttackPrice();
  static int goldInspirePrice(const PlayerBoss& record);
  static int autoAttackPrice();
  /// No inspiration raises the attack any further.
  static bool isAtCap(const PlayerBoss& record);
  /// Silver inspires only so often.
  static bool isCoolingDown(const PlayerBoss& record);

  // Whether the player may do it now; if not, the player has been told why
  static bool checkAlive();
  static bool checkRecord();
  static bool checkAttack(bool tellWait);
  static bool checkPaidAttack();
  static bool checkAutoAttack();
  static bool checkSilverInspire();
  static bool checkGoldInspire();

  static std::string rankText(int rank);
  /// Of the boss's hit points, as "2.500%".
  static std::string shareText(int damage, int bossMaxHP);
  /// Milliseconds as minutes and seconds.
  static std::string timeText(double left);
};

}  // namespace features::challenges
