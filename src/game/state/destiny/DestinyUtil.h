#pragma once

#include "game/state/destiny/DestinyConfig.h"
#include "game/state/goods/rules/Properties.h"
#include "game/state/player/PlayerAttributeKeys.h"

namespace game {

/// What the nodes of the main card's destiny give.
struct DestinyUtil {
  static constexpr int DESTINY_MIN_ID = 1;

  struct Bonus {
    int DestinyConfig::* field;
    int key;
  };
  /// The kinds of bonus, in the order in which they are shown.
  static constexpr std::array<Bonus, 7> DESTINY_ADD_PROPERTY{{
      {&DestinyConfig::addHp, PlayerAttributeKeys::HP},
      {&DestinyConfig::addAtk, PlayerAttributeKeys::ATTACK},
      {&DestinyConfig::addDefens, PlayerAttributeKeys::PHYSICAL_DEFENSE},
      {&DestinyConfig::addSpellDef, PlayerAttributeKeys::SPELL_DEFENSE},
      {&DestinyConfig::addVitality, PlayerAttributeKeys::VITALITY},
      {&DestinyConfig::addStrength, PlayerAttributeKeys::STRENGTH},
      {&DestinyConfig::addWakan, PlayerAttributeKeys::WAKAN},
  }};

  /// The bonuses that the node has.
  static PropertyList destinyPropertyById(int id);
  /// One sum for each kind; a kind that none of these nodes raises has the key 0.
  static PropertyList destinyPropertyToId(int toId, int fromId = DESTINY_MIN_ID);
  static bool destinyIdIsMax(int id);

  /// The red dot as it was last stored.
  static bool destinyTip();
  /// Whether the next node can be lit now.
  static bool checkDestinyTip();
};

}  // namespace game
