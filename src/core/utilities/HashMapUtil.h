#pragma once

#include "core/Contracts.h"
#include "core/utilities/HashMap.h"
#include "core/utilities/Sort.h"

namespace core {

/// Helpers over `HashMap` and, where they speak of a `dic`, over plain tables.
struct HashMapUtil {
  template <class Key, class T>
  static std::vector<T> hashToArray(const HashMap<Key, T>& hash) {
    return hash.values();
  }
  template <class Key, class T, class Compare>
  static std::vector<T> hashToArray(const HashMap<Key, T>& hash, Compare compare) {
    return sorted(hash.values(), std::move(compare));
  }
  template <class Table>
  static auto dicToArray(const Table& dic) {
    return dic.values();
  }
  template <class Table, class Compare>
  static auto dicToArray(const Table& dic, Compare compare) {
    return sorted(dic.values(), std::move(compare));
  }

  /// Empties a map, or every map in a list, lists in lists included. Anything else stays as it is.
  template <class T>
  static void clearHash(T&) {}
  template <class Key, class T>
  static void clearHash(HashMap<Key, T>& hash) {
    hash.clear();
  }
  template <class T>
  static void clearHash(std::vector<T>& hashes) {
    for (T& hash : hashes) clearHash(hash);
  }

  static int getDictionaryLength(const Ref<Dictionary>& dic) {
    return dic ? static_cast<int>(dic->items.size()) : 0;
  }
  static Ref<Dictionary> cloneDic(const Ref<Dictionary>& source) {
    return source ? make<Dictionary>(*source) : make<Dictionary>();
  }
};

}  // namespace core
