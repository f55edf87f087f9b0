#pragma once

#include <cstdint>
#include <string>
#include <string_view>
#include <variant>
#include <vector>

#include "runtime/OrderedMap.h"
#include "runtime/Ref.h"

namespace runtime {

class List;
class Dictionary;

/// A value whose kind is known only at run time: a table's field, a request's argument, what a
/// window was opened with. Lists, dictionaries and objects are shared, the rest is copied.
/// Conversions follow ECMAScript and never fail.
class Value {
 public:
  enum class Kind { None, Flag, Integer, Real, Text, List, Dictionary, Object };

  Value() = default;
  Value(std::nullptr_t) {}
  Value(bool flag) : _data(flag) {}
  Value(std::int32_t integer) : _data(integer) {}
  Value(double real) : _data(real) {}
  Value(std::uint32_t number);
  Value(std::int64_t number);
  Value(std::size_t number);
  Value(std::string text) : _data(std::move(text)) {}
  Value(std::string_view text) : _data(std::string(text)) {}
  Value(const char* text) : _data(std::string(text)) {}
  Value(Ref<Counted> object);
  template <class T>
  Value(const Ref<T>& object) : Value(Ref<Counted>(const_cast<Counted*>(countedOf(object.get())))) {}

  Kind kind() const;
  bool isNone() const { return kind() == Kind::None; }
  bool isNumber() const { return kind() == Kind::Integer || kind() == Kind::Real; }
  bool isText() const { return kind() == Kind::Text; }

  bool flag() const;             ///< false for none, false, 0, not-a-number and ""
  double number() const;         ///< none 0, a text its number or not-a-number
  std::int32_t integer() const;  ///< the number cut toward zero and wrapped to 32 bits
  std::string text() const;      ///< none "null", a number its shortest decimal text

  /// The shared content; an empty reference when the value is of another kind.
  Ref<List> list() const;
  Ref<Dictionary> dictionary() const;
  Ref<Counted> object() const;
  template <class T>
  Ref<T> as() const {
    return object().as<T>();
  }

  /// The same kind and the same value (whole and real numbers compare as numbers); shared content
  /// is the same only when it is the very same object.
  friend bool operator==(const Value& a, const Value& b);

 private:
  std::variant<std::monostate, bool, std::int32_t, double, std::string, Ref<Counted>> _data;
};

/// Equality with conversion: 292 equals "292", "" equals 0, true equals 1.
bool looselyEqual(const Value& a, const Value& b);

/// A shared list of values. Reading outside it gives none.
class List : public Counted {
 public:
  List() = default;
  List(std::initializer_list<Value> values) : items(values) {}
  explicit List(std::vector<Value> values) : items(std::move(values)) {}

  std::size_t size() const { return items.size(); }
  Value at(std::size_t index) const { return index < items.size() ? items[index] : Value(); }
  void push(Value value) { items.push_back(std::move(value)); }

  std::vector<Value> items;
};

/// A list value from its elements, as `list(7, "x", hero)`.
template <class... T>
Ref<List> list(T&&... values) {
  return make<List>(std::vector<Value>{Value(std::forward<T>(values))...});
}

/// A key of a dictionary: numbers and the texts that write them are one key, objects are keys by
/// identity.
class MapKey {
 public:
  MapKey(const Value& value);
  const Value& value() const { return _value; }
  friend bool operator==(const MapKey& a, const MapKey& b) { return a._value == b._value; }

  struct Hash {
    std::size_t operator()(const MapKey& key) const;
  };

 private:
  Value _value;
};

/// A shared map from any value to any value, in the order of storing.
class Dictionary : public Counted {
 public:
  Value at(const Value& key) const {
    const Value* found = items.find(key);
    return found ? *found : Value();
  }
  bool contains(const Value& key) const { return items.contains(key); }
  void put(const Value& key, Value value) { items.put(key, std::move(value)); }

  OrderedMap<MapKey, Value, MapKey::Hash> items;
};

}  // namespace runtime
