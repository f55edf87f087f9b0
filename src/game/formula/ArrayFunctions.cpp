/*
 * Provides the array functions of the formula language as a table of names and functions. Each
 * entry goes through on, which fetches the list from the first argument and hands over its
 * elements by reference, together with all arguments; a function's own arguments therefore start
 * at index 1. concat and slice build a new list, while the others work on the caller's elements in
 * place.
 */
#include <limits>

#include "core/utilities/Sort.h"
#include "game/formula/SystemFunctions.h"
#include "runtime/objects/Numbers.h"

namespace game::formula {
namespace {

using Items = std::vector<Value>;

/// The functions below change the array itself; anything but an array gives no value.
template <Value (*Function)(Items&, const Arguments&)>
Value on(const Arguments& a) {
  Ref<List> array = a.list(0);
  return array ? Function(array->items, a) : Value();
}

Value insert(Items& items, Items::const_iterator place, const Value& value) {
  // The coming size is checked before the array is touched.
  checkSize(items.size() + 1);
  items.insert(place, value);
  return items.size();
}

Value unshift(Items& items, const Arguments& a) {
  return insert(items, items.begin(), a[1]);
}
Value push(Items& items, const Arguments& a) {
  return insert(items, items.end(), a[1]);
}

/// Takes elements out and gives them.
Items take(Items& items, std::size_t start, std::size_t count) {
  // start must not exceed the size, or the subtraction would wrap around. The count is cut to what
  // is there: from 5 elements, start 3 and count 10 take 2.
  auto first = items.begin() + start, last = first + std::min(count, items.size() - start);
  Items taken(first, last);
  items.erase(first, last);
  return taken;
}

Value shift(Items& items, const Arguments&) {
  return items.empty() ? Value() : take(items, 0, 1).front();
}

Value pop(Items& items, const Arguments&) {
  return items.empty() ? Value() : take(items, items.size() - 1, 1).front();
}

Value splice(Items& items, const Arguments& a) {
  if (a.size() < 3) return {};
  std::size_t start = positionIn(items.size(), runtime::toInt32(a.number(1)));
  // A negative count turns into a huge one, -1 into 4294967295, which take cuts down, so
  // everything from start on is removed.
  auto count = static_cast<std::uint32_t>(runtime::toInt32(a.number(2)));
  Items taken = take(items, start, count);
  // At most one element is put in, at the place the removed ones left.
  if (a.size() > 3) insert(items, items.begin() + start, a[3]);
  return make<List>(std::move(taken));
}

Value slice(Items& items, const Arguments& a) {
  std::size_t start = a.size() > 1 ? positionIn(items.size(), runtime::toInt32(a.number(1))) : 0;
  std::size_t end =
      a.size() > 2 ? positionIn(items.size(), runtime::toInt32(a.number(2))) : items.size();
  // An end before the start gives an empty list instead of an invalid range: 3 and 1 become 3 and
  // 3.
  return make<List>(Items(items.begin() + start, items.begin() + std::max(start, end)));
}

Value concat(Items& items, const Arguments& a) {
  // A copy, so the original stays as it is. A second list adds its elements, anything else adds
  // itself: two elements joined with a list of two make four, with a plain value three.
  auto joined = make<List>(items);
  Ref<List> more = a.list(1);
  checkSize(items.size() + (more ? more->size() : 1));
  if (more) {
    joined->items.insert(joined->items.end(), more->items.begin(), more->items.end());
  } else {
    joined->push(a[1]);
  }
  return joined;
}

template <class Key>
void sortByKey(Items& items, Key keyOf) {
  using Entry = std::pair<decltype(keyOf(Value())), Value>;
  // Each key is worked out once per element and sorted along with it; afterwards the elements are
  // written back over the old ones.
  std::vector<Entry> keyed;
  for (const Value& item : items) keyed.emplace_back(keyOf(item), item);
  core::sortBy(keyed, &Entry::first);
  std::ranges::transform(keyed, items.begin(), &Entry::second);
}

/// What is no number comes last.
double order(const Value& item) {
  double number = toNumber(item);
  // NaN compares false with everything, which would break the ordering that sorting relies on.
  return std::isnan(number) ? std::numeric_limits<double>::infinity() : number;
}

Value sort(Items& items, const Arguments& a) {
  // With the flag 9 comes before 10; without it the texts are compared by UTF-16 units, and "10"
  // comes before "9".
  if (a[1].flag()) {
    sortByKey(items, order);
  } else {
    sortByKey(items, [](const Value& item) { return runtime::toUtf16(toText(item)); });
  }
  return a[0];
}

Value reverse(Items& items, const Arguments& a) {
  std::ranges::reverse(items);
  return a[0];
}

constexpr SystemFunction ArrayTable[] = {
    {"concat", on<concat>},   {"shift", on<shift>}, {"pop", on<pop>},
    {"unshift", on<unshift>}, {"push", on<push>},   {"splice", on<splice>},
    {"slice", on<slice>},     {"sort", on<sort>},   {"reverse", on<reverse>},
};

}  // namespace

std::span<const SystemFunction> arrayFunctions() {
  return ArrayTable;
}

}  // namespace game::formula
