#pragma once

#include <algorithm>
#include <functional>
#include <numeric>
#include <type_traits>
#include <utility>
#include <vector>

namespace core {

/// Stable merge sort. It ends with every comparison, also with one that contradicts itself, and
/// gives the expected order wherever the comparison has one. `compare(a, b)` tells whether a comes
/// first, or gives a number: below 0 when a does, above 0 when b does.
template <class T, class Compare>
void sort(std::vector<T>& items, Compare compare) {
  auto inverted = [&](const T& left, const T& right) {
    if constexpr (std::is_same_v<std::invoke_result_t<Compare, const T&, const T&>, bool>) {
      return compare(right, left);
    } else {
      return compare(left, right) > 0;
    }
  };
  // Positions are sorted, so that the items are all in place should the comparison look or throw.
  const std::size_t count = items.size();
  std::vector<std::size_t> order(count), merged;
  std::iota(order.begin(), order.end(), 0);
  for (std::size_t run = 1; run < count; run *= 2) {
    merged.clear();
    for (std::size_t start = 0; start < count; start += 2 * run) {
      std::size_t left = start, middle = std::min(start + run, count);
      std::size_t right = middle, end = std::min(start + 2 * run, count);
      while (left < middle || right < end) {
        bool takeRight =
            left == middle || (right < end && inverted(items[order[left]], items[order[right]]));
        merged.push_back(order[takeRight ? right++ : left++]);
      }
    }
    order.swap(merged);
  }
  std::vector<T> result;
  result.reserve(count);
  for (std::size_t position : order) result.push_back(std::move(items[position]));
  items = std::move(result);
}

template <class T, class Compare>
std::vector<T> sorted(std::vector<T> items, Compare compare) {
  sort(items, std::move(compare));
  return items;
}

/// A sort key of which the greatest comes first: `sortBy(heroes, descending(&HeroVO::level))`.
template <class Key>
struct descending {
  Key key;
  explicit descending(Key key) : key(std::move(key)) {}
};

namespace detail {

template <class T, class Key>
int compareBy(const T& a, const T& b, const Key& key) {
  auto&& left = std::invoke(key, a);
  auto&& right = std::invoke(key, b);
  return left < right ? -1 : right < left ? 1 : 0;
}
template <class T, class Key>
int compareBy(const T& a, const T& b, const descending<Key>& key) {
  return compareBy(b, a, key.key);
}

}  // namespace detail

/// Sorts by fields or by functions of an item; a later key decides where the earlier are equal.
template <class T, class... Keys>
void sortBy(std::vector<T>& items, Keys... keys) {
  sort(items, [&](const T& a, const T& b) {
    int order = 0;
    (void)((order = detail::compareBy(a, b, keys)) || ...);
    return order;
  });
}

}  // namespace core
