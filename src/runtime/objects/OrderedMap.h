#pragma once

#include <cstddef>
#include <functional>
#include <iterator>
#include <type_traits>
#include <utility>
#include <vector>

namespace runtime {

/// A map that keeps the order in which its keys were first stored. Entries stay where they are, so
/// storing and removing others does not disturb a walk; a walk whose body may remove anything goes
/// over `keys()` or `values()`, which are snapshots.
template <class Key, class T, class Hash = std::hash<Key>>
class OrderedMap {
  struct Node;
  template <class E>
  class Walk;

 public:
  using Entry = std::pair<const Key, T>;

  OrderedMap() = default;
  OrderedMap(const OrderedMap& other) {
    for (const Entry& entry : other) put(entry.first, entry.second);
  }
  OrderedMap(OrderedMap&& other) noexcept { swap(other); }
  OrderedMap& operator=(OrderedMap other) noexcept {
    swap(other);
    return *this;
  }
  ~OrderedMap() { clear(); }

  void swap(OrderedMap& other) noexcept {
    std::swap(_first, other._first);
    std::swap(_last, other._last);
    std::swap(_size, other._size);
    _buckets.swap(other._buckets);
  }

  /// The value stored under the key, or nothing; the pointer holds until the key is removed.
  T* find(const Key& key) {
    Node* node = findNode(key, spread(key));
    return node ? &node->entry.second : nullptr;
  }
  const T* find(const Key& key) const { return const_cast<OrderedMap*>(this)->find(key); }
  bool contains(const Key& key) const { return find(key) != nullptr; }

  /// Stores a value; a key that is there keeps its place.
  void put(const Key& key, T value) {
    std::size_t hash = spread(key);
    if (Node* present = findNode(key, hash)) {
      present->entry.second = std::move(value);
    } else {
      append(new Node{{key, std::move(value)}, hash, _last});
    }
  }
  T& operator[](const Key& key) {
    if (!contains(key)) put(key, T{});
    return *find(key);
  }

  bool remove(const Key& key) {
    Node* node = findNode(key, spread(key));
    if (!node) return false;
    unchain(node);
    (node->before ? node->before->after : _first) = node->after;
    (node->after ? node->after->before : _last) = node->before;
    --_size;
    delete node;  // last: what goes may look into the map again
    return true;
  }
  void clear() {
    Node* dropped = std::exchange(_first, nullptr);
    _last = nullptr;
    _size = 0;
    _buckets.clear();
    while (dropped) delete std::exchange(dropped, dropped->after);
  }

  std::size_t size() const { return _size; }
  bool empty() const { return _size == 0; }
  auto begin() { return Walk<Entry>(_first); }
  auto end() { return Walk<Entry>(); }
  auto begin() const { return Walk<const Entry>(_first); }
  auto end() const { return Walk<const Entry>(); }

  std::vector<Key> keys() const {
    std::vector<Key> all;
    all.reserve(size());
    for (const Entry& entry : *this) all.push_back(entry.first);
    return all;
  }
  std::vector<T> values() const {
    std::vector<T> all;
    all.reserve(size());
    for (const Entry& entry : *this) all.push_back(entry.second);
    return all;
  }

 private:
  static constexpr std::size_t MostWithoutBuckets = 16;  // a short list is searched as quickly

  struct Node {
    Entry entry;
    std::size_t hash;
    Node* before;
    Node* after = nullptr;
    Node* chained = nullptr;  // the next in the same bucket
  };

  template <class E>
  class Walk {
   public:
    using iterator_category = std::forward_iterator_tag;
    using value_type = std::remove_const_t<E>;
    using difference_type = std::ptrdiff_t;
    using pointer = E*;
    using reference = E&;

    explicit Walk(Node* node = nullptr) : _node(node) {}
    E& operator*() const { return _node->entry; }
    E* operator->() const { return &_node->entry; }
    Walk& operator++() {
      _node = _node->after;
      return *this;
    }
    Walk operator++(int) { return Walk(std::exchange(_node, _node->after)); }
    friend bool operator==(const Walk&, const Walk&) = default;

   private:
    Node* _node;
  };

  /// Many hashes are the number or the address itself; the upper bits of the product are even.
  static std::size_t spread(const Key& key) {
    std::size_t product = Hash()(key) * std::size_t(0x9E3779B97F4A7C15);
    return product ^ (product >> 32);
  }

  Node*& bucket(std::size_t hash) { return _buckets[hash & (_buckets.size() - 1)]; }

  Node* findNode(const Key& key, std::size_t hash) {
    bool all = _buckets.empty();
    for (Node* node = all ? _first : bucket(hash); node; node = all ? node->after : node->chained) {
      if (node->hash == hash && node->entry.first == key) return node;
    }
    return nullptr;
  }

  void append(Node* node) {
    (_last ? _last->after : _first) = node;
    _last = node;
    ++_size;
    if (_size > MostWithoutBuckets && _size > _buckets.size()) {
      _buckets.assign(_buckets.empty() ? 4 * MostWithoutBuckets : 2 * _buckets.size(), nullptr);
      for (Node* each = _first; each; each = each->after) chain(each);
    } else if (!_buckets.empty()) {
      chain(node);
    }
  }
  void chain(Node* node) { node->chained = std::exchange(bucket(node->hash), node); }
  void unchain(Node* node) {
    if (_buckets.empty()) return;
    Node** link = &bucket(node->hash);
    while (*link != node) link = &(*link)->chained;
    *link = node->chained;
  }

  Node* _first = nullptr;
  Node* _last = nullptr;
  std::size_t _size = 0;
  std::vector<Node*> _buckets;  // a power of two; none while the map is small
};

}  // namespace runtime
