#pragma once

#include <algorithm>
#include <utility>
#include <vector>

namespace core {

/// A list whose items may add and remove items, themselves included, while it is walked. A removed
/// item is not visited any more, an added one not before the next walk.
template <class T>
class WalkedList {
 public:
  int size() const { return static_cast<int>(_items.size()); }
  auto begin() { return _items.begin(); }
  auto end() { return _items.end(); }
  auto begin() const { return _items.begin(); }
  auto end() const { return _items.end(); }

  void add(T item) { _items.push_back(std::move(item)); }

  /// Removes the first item for which `which` is true; false when there is none.
  template <class Which>
  bool removeIf(Which which) {
    auto found = std::ranges::find_if(_items, which);
    if (found == _items.end()) return false;
    int index = static_cast<int>(found - _items.begin());
    T removed = std::move(*found);  // goes last: its end may change the list again
    _items.erase(found);
    if (index < _next) --_next;
    if (index < _end) --_end;
    return true;
  }

  void clear() {
    std::vector<T> removed;
    removed.swap(_items);
    _next = _end = 0;
  }

  /// The reference holds until the list changes.
  template <class Visit>
  void walk(Visit visit) {
    _end = size();
    for (_next = 0; _next < _end;) visit(_items[_next++]);
    _next = _end = 0;
  }

 private:
  std::vector<T> _items;
  int _next = 0, _end = 0;  // what the present walk visits next, and where it ends
};

}  // namespace core
