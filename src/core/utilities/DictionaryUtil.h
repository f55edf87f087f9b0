#pragma once

#include "runtime/objects/OrderedMap.h"

namespace core {

/// Helpers over plain tables: an `OrderedMap`, or the `items` of a `Dictionary`.
struct DictionaryUtil {
  template <class Table>
  static void clearDictionary(Table& dic) {
    dic.clear();
  }
  template <class Table>
  static auto values(const Table& dic) {
    return dic.values();
  }
  template <class Table, class F>
  static void eachValue(const Table& dic, F&& func) {
    for (const auto& value : dic.values()) func(value);
  }
  template <class Table, class F>
  static void eachKey(const Table& dic, F&& func) {
    for (const auto& key : dic.keys()) func(key);
  }
};

}  // namespace core
