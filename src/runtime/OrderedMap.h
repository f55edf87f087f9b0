#pragma once

#include <functional>
#include <list>
#include <unordered_map>
#include <utility>
#include <vector>

namespace runtime {

/// A map that keeps the order in which its keys were first stored. Entries stay where they are, so
/// storing and removing others does not disturb a walk; a walk whose body may remove anything goes
/// over `keys()` or `values()`, which are snapshots.
template <class Key, class T, class Hash = std::hash<Key>>
class OrderedMap {
 public:
  using Entry = std::pair<const Key, T>;

  OrderedMap() = default;
  OrderedMap(const OrderedMap& other) { *this = other; }
  OrderedMap(OrderedMap&&) noexcept = default;
  OrderedMap& operator=(OrderedMap&&) noexcept = default;
  OrderedMap& operator=(const OrderedMap& other) {
    if (this == &other) return *this;
    clear();
    for (const Entry& entry : other) put(entry.first, entry.second);
    return *this;
  }

  /// The value stored under the key, or nothing; the pointer holds until the key is removed.
  T* find(const Key& key) {
    auto found = _index.find(key);
    return found == _index.end() ? nullptr : &found->second->second;
  }
  const T* find(const Key& key) const { return const_cast<OrderedMap*>(this)->find(key); }
  bool contains(const Key& key) const { return _index.contains(key); }

  /// Stores a value; a key that is there keeps its place.
  void put(const Key& key, T value) {
    if (T* present = find(key)) {
      *present = std::move(value);
      return;
    }
    _entries.emplace_back(key, std::move(value));
    _index.emplace(key, std::prev(_entries.end()));
  }
  T& operator[](const Key& key) {
    if (!contains(key)) put(key, T{});
    return *find(key);
  }

  bool remove(const Key& key) {
    auto found = _index.find(key);
    if (found == _index.end()) return false;
    auto entry = found->second;
    _index.erase(found);
    _entries.erase(entry);
    return true;
  }
  void clear() {
    _index.clear();
    std::list<Entry> dropped;  // destroyed last: what goes may look into the map again
    dropped.swap(_entries);
  }

  std::size_t size() const { return _index.size(); }
  bool empty() const { return _index.empty(); }
  auto begin() { return _entries.begin(); }
  auto end() { return _entries.end(); }
  auto begin() const { return _entries.begin(); }
  auto end() const { return _entries.end(); }

  std::vector<Key> keys() const {
    std::vector<Key> all;
    all.reserve(size());
    for (const Entry& entry : _entries) all.push_back(entry.first);
    return all;
  }
  std::vector<T> values() const {
    std::vector<T> all;
    all.reserve(size());
    for (const Entry& entry : _entries) all.push_back(entry.second);
    return all;
  }

 private:
  std::list<Entry> _entries;
  std::unordered_map<Key, typename std::list<Entry>::iterator, Hash> _index;
};

}  // namespace runtime
