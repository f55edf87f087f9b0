#pragma once

#include "game/Words.h"
#include "game/state/goods/rules/Candidates.h"

namespace features::lineup {

// The rules by which the changer treats equipment and treasures alike.

/// The owned hero who wears it, if any.
Ref<Hero> wearerOf(const Gear& gear);
bool isFree(const Gear& gear);
bool canBeRefined(const Gear& gear);
/// Those that complete the most fates first, then as in their bag.
void sortCandidates(std::vector<GearCandidate>& candidates);
/// Asks the server to put it on that hero, in place of what the hero wears in its slot.
void dress(double heroId, int mainType, const Gear& gear);

/// What a row tells of it beyond what a slot does.
struct GearDetails {
  int mainType = 0, potential = 0;
  int bonus = 0;  ///< ranks of a piece, refinements of a treasure
  std::string properties, picture;
};
/// Its table must have it.
GearDetails detailsOf(const Gear& gear);

}  // namespace features::lineup
