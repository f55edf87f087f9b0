#pragma once

#include <cmath>

#include "game/Words.h"
#include "records/Rewards.h"

namespace game {

/// Pieces, cards or stacks by the id that the server gave them, in the order of their arrival.
template <class T>
using ById = HashMap<double, Ref<T>>;

using Ids = std::vector<double>;
using GoodsChanges = std::vector<Ref<GoodsChangeVO>>;

/// Whether a piece of equipment, a treasure or a war soul names a wearer.
template <class Gear>
bool isWorn(const Gear& gear) {
  return gear.heroId != 0 && !std::isnan(gear.heroId);
}

/// The sum over all records of what `amount` makes of each; a flag counts as one.
template <class T, class Amount>
int sumOver(const ById<T>& owned, Amount amount) {
  int sum = 0;
  for (const auto& [id, record] : owned._content) sum += amount(*record);
  return sum;
}

/// All that one hero wears passes to another.
template <class Gear>
void passGear(const ById<Gear>& owned, double newHeroId, double preHeroId) {
  for (const auto& [id, gear] : owned._content) {
    if (gear->heroId == preHeroId) gear->heroId = newHeroId;
  }
}

/// New counts for stacks of chips. One that is not held is skipped, one without chips is gone.
template <class Chip>
void changeChipCounts(ById<Chip>& chips, const GoodsChanges& changes) {
  for (const Ref<GoodsChangeVO>& change : changes) {
    const Ref<Chip> held = change ? chips.getValue(change->id) : nullptr;
    if (!held) continue;
    if (change->num > 0) {
      held->amount = change->num;
    } else {
      chips.remove(change->id);
    }
  }
}

inline Ref<AttributeVO> makeAttribute(int key, double value) {
  auto made = make<AttributeVO>();
  made->key = key;
  made->value = static_cast<int>(value);
  return made;
}

}  // namespace game
