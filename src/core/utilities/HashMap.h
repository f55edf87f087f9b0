#pragma once

#include <stdexcept>
#include <string>
#include <vector>

#include "runtime/objects/Value.h"

namespace core {

/// Whether a value counts as null: an empty reference, an empty callback, none. Numbers and texts
/// never do.
template <class T>
bool isNull(const T& value) {
  if constexpr (std::is_same_v<T, runtime::Value>) {
    return value.isNone();
  } else if constexpr (std::is_same_v<T, runtime::MapKey>) {
    return value.value().isNone();
  } else if constexpr (requires { value == nullptr; }) {
    return value == nullptr;
  } else {
    return false;
  }
}

/// The system's map. It never holds a null: storing one removes the key, and an absent key reads as
/// null (for numbers and texts 0 and ""). Keys that may be texts or numbers are `runtime::MapKey`.
template <class Key, class T>
class HashMap {
 public:
  int length() const { return static_cast<int>(_content.size()); }
  bool isEmpty() const { return _content.empty(); }

  /// Stores a value and gives the one that the key held before.
  T put(const Key& key, T value) {
    if (isNull(key)) {
      throw std::invalid_argument("cannot put a value with undefined or null key!");
    }
    if (isNull(value)) return remove(key);
    if (T* present = _content.find(key)) return std::exchange(*present, std::move(value));
    _content.put(key, std::move(value));
    return T();
  }
  T getValue(const Key& key) const {
    const T* found = _content.find(key);
    return found ? *found : T();
  }
  /// Gives the removed value.
  T remove(const Key& key) {
    T* found = _content.find(key);
    if (!found) return T();
    T removed = std::move(*found);
    _content.remove(key);
    return removed;
  }

  bool containsKey(const Key& key) const { return _content.contains(key); }
  bool containsValue(const T& value) const {
    for (const auto& entry : _content) {
      if (entry.second == value) return true;
    }
    return false;
  }

  std::vector<Key> keys() const { return _content.keys(); }
  std::vector<T> values() const { return _content.values(); }
  /// The function may change the map: it is called with what was there at the beginning.
  template <class F>
  void eachKey(F&& func) const {
    for (const Key& key : keys()) func(key);
  }
  template <class F>
  void eachValue(F&& func) const {
    for (const T& value : values()) func(value);
  }

  void clear() { _content.clear(); }
  HashMap clone() const { return *this; }
  std::string toString() const {
    std::string text = "HashMap Content:\n";
    for (const auto& [key, value] : _content) {
      text += runtime::Value(key).text() + " -> " + runtime::Value(value).text() + "\n";
    }
    return text;
  }

  runtime::OrderedMap<Key, T> _content;  ///< walked directly where the body leaves the map alone
};

}  // namespace core
