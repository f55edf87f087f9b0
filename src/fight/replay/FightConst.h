#pragma once

#include "game/Words.h"

namespace fight {

struct FightConst {
  // Where the troops stand
  static constexpr int TROOP_DFEN_OFFSET = 50;      ///< a defending position is this plus the slot
  static constexpr int TROOP_COL_MAX = 3;           ///< slots in a row
  static constexpr int TROOP_X = 175;               ///< between neighbours
  static constexpr int TROOP_Y = 200;               ///< between the rows
  static constexpr int TROOP_TOP_MAG = 360;         ///< from the top to the defending front row
  static constexpr int TROOP_BTM_MAG = 300;         ///< from the bottom to the attacking front row
  static constexpr Point FRONT_TARGET_POS{0, 200};  ///< how far before a target an attacker stops
  static constexpr Point FRONT_ENEMY_POS{0, 200};   ///< and before the whole enemy troop

  // Animations of the space "feature"
  static constexpr int ANT_CLOSEUP_1 = 1;  ///< ink of the anger close-up
  static constexpr int ANT_CLOSEUP_2 = 2;  ///< its light
  static constexpr int ANT_DIE = 3;
  static constexpr int ANT_TOTAL_DMG = 4;
  static constexpr int ANT_FOREIGN_AID = 5;
  static constexpr int ANT_SMALL_CLOSEUP = 6;

  // Frame tweens
  static constexpr int A_DODGE = 5;
  static constexpr int A_CLOSEUP_SKILL = 8;
  static constexpr int A_CLOSEUP_ROLE = 9;
  static constexpr int A_CLOSEUP_BG = 10;
  static constexpr int A_MAP_MOVE = 11;
  static constexpr int A_ROLE_DIE = 13;
  static constexpr int A_TOTAL_DMG = 14;
  static constexpr int A_FOREIGN_AID = 16;
  static constexpr int A_GAUGE_RISE = 28;
  static constexpr int A_GAUGE_BREAK = 29;
  static constexpr int A_START_TITLE = 30;
  static constexpr int A_START_PROCESS = 31;
  static constexpr int A_DEL_BUFF = 32;

  static constexpr int ANT_CLOSEUP_QULITY = 5;  ///< from here on a card gets the large close-up
  static constexpr const char* ANT_ANGER_CLOSEUP_SOUND = "1015";
  static constexpr int CLOSEUP_INK = 1;           ///< picture behind the large close-up
  static constexpr int COUNTER_EFFECT_KEY = 208;  ///< the constant that names the counter skill
  static constexpr int LAST_LEADER_CARD = 4;      ///< card pictures up to here are main heroes
  static constexpr int MAX_ROUND = 30;
  static constexpr int MOVE_SPEED = 10;            ///< of the march, in pixels a frame
  static constexpr int MOVEMENT = 400;             ///< of the march, in pixels a wave
  static constexpr int ROLE_MOVE_SPEED = 6;        ///< frames of a walk
  static constexpr int DAMAGE_COMPLETE_DELAY = 6;  ///< frames of rest after a skill

  static constexpr ColorTransform COLOR_GETHIT{.greenMultiplier = 0, .blueMultiplier = 0};
  static constexpr ColorTransform COLOR_INITIAL{};
};

struct TroopType {
  static constexpr int CHLLG = 0;  ///< attacks, from the bottom
  static constexpr int DFEN = 1;   ///< defends, at the top
  static constexpr int ALL = 2;
};

/// Flags of `FightUnit::status`, counted as `BitUtil` does.
struct FightUnitStatus {
  static constexpr int ZOOM = 1;         ///< a defender at full size
  static constexpr int FOREIGN_AID = 2;  ///< makes an entry
};

/// Flags of a state mark, counted as `BitUtil` does.
struct EffectState {
  enum : int {
    DODGE = 1,
    CRIT,
    POISONING,
    BURNING,
    BLOCK,
    FIGHT_BACK,
    CURE,
    DROP_CARD,
    IMMUNE,
    RESTRAINT,
    RESTRAINED
  };

  /// The mark with this state alone.
  static int mark(int state) { return BitUtil::updateNumberByIndex(0, state, 1); }
};

/// How a skill meets its targets.
struct SkillEffectType {
  static constexpr int ARCS = 0;           ///< one effect on the attacker
  static constexpr int FLY_DIRECT = 1;     ///< a shot at each target, pointing its way
  static constexpr int BLOW = 2;           ///< an effect on each target
  static constexpr int ENEMY = 3;          ///< one effect amid the enemy troop
  static constexpr int FLY_NONDIRECT = 4;  ///< a shot at each target, as it is drawn
};

/// Where an attacker walks first; any other value lets him stay.
struct WalkActionType {
  static constexpr int FRONT_TARGET = 1;
  static constexpr int FRONT_ENEMY = 2;
};

}  // namespace fight
