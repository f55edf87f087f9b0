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

template <class List, class T>
bool holds(const List& list, const T& value) {
  return std::ranges::find(list, value) != list.end();
}

template <class T, class... Lists>
void append(std::vector<T>& to, const Lists&... lists) {
  (to.insert(to.end(), lists.begin(), lists.end()), ...);
}

/// A comparison's result for an order in which the greater key goes first.
template <class Key>
int greaterFirst(const Key& a, const Key& b) {
  return (a < b) - (b < a);
}

/// Sorts in that order, stably. Keys come from the tables, so each is worked out only once.
template <class KeyOf>
void sortGreaterFirst(Ids& ids, KeyOf keyOf) {
  using Keyed = std::pair<std::invoke_result_t<KeyOf, double>, double>;
  std::vector<Keyed> keyed;
  keyed.reserve(ids.size());
  for (double id : ids) keyed.emplace_back(keyOf(id), id);
  sortBy(keyed, descending(&Keyed::first));
  std::ranges::transform(keyed, ids.begin(), &Keyed::second);
}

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

template <class Chip>
int chipsOfKind(const ById<Chip>& chips, int baseId) {
  return sumOver(chips, [&](const Chip& chip) { return chip.baseId == baseId ? chip.amount : 0; });
}

template <class Chip>
int chipsInStack(const ById<Chip>& chips, double id) {
  const Ref<Chip> stack = chips.getValue(id);
  return stack ? stack->amount : 0;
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
  made->value = toInt32(value);
  return made;
}

}  // namespace game
