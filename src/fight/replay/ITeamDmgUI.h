#pragma once

namespace fight {

/// A panel among a fight's `businessUIList` that follows the damage which one troop deals.
struct ITeamDmgUI {
  virtual ~ITeamDmgUI() = default;
  virtual int teamType() const = 0;  ///< of `TroopType`
  /// The change of HP by one hit: below 0 for damage.
  virtual void newDamage(double dmg) = 0;
};

}  // namespace fight
