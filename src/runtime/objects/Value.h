#pragma once

#include <concepts>
#include <cstdint>
#include <string>
#include <string_view>
#include <type_traits>
#include <vector>

#include "runtime/objects/OrderedMap.h"
#include "runtime/objects/Ref.h"

namespace runtime {

class List;
class Dictionary;

/// A value whose kind is known only at run time: a table's field, a request's argument, what a
/// window was opened with. Lists, dictionaries and objects are shared, the rest is copied.
/// Conversions follow ECMAScript and never fail.
class Value {
 public:
  enum class Kind : std::uint8_t { None, Flag, Integer, Real, Text, List, Dictionary, Object };

  Value() = default;
  Value(std::nullptr_t) {}
  template <std::same_as<bool> T>  // no pointer turns into a flag
  Value(T flag) : _kind(Kind::Flag), _content{.flag = flag} {}
  Value(std::int32_t integer) : _kind(Kind::Integer), _content{.integer = integer} {}
  Value(double real) : _kind(Kind::Real), _content{.real = real} {}
  Value(std::uint32_t number);
  Value(std::int64_t number);
  Value(std::size_t number);
  Value(std::string text);
  Value(std::string_view text) : Value(std::string(text)) {}
  Value(const char* text) : Value(std::string(text)) {}
  template <class T>
  Value(const Ref<T>& object) : Value(object.get()) {}
  template <class T>
    requires std::is_class_v<T>
  Value(T* object) {
    share(countedOf(object));
  }

  Value(const Value& other) : _kind(other._kind), _content(other._content) {
    if (_kind >= Kind::Text) _content.shared->addRef();
  }
  Value(Value&& other) noexcept
      : _kind(std::exchange(other._kind, Kind::None)), _content(other._content) {}
  Value& operator=(Value other) noexcept {
    std::swap(_kind, other._kind);
    std::swap(_content, other._content);
    return *this;
  }
  ~Value() {
    if (_kind >= Kind::Text) _content.shared->dropRef();
  }

  Kind kind() const { return _kind; }
  bool isNone() const { return _kind == Kind::None; }
  bool isNumber() const { return _kind == Kind::Integer || _kind == Kind::Real; }
  bool isText() const { return _kind == Kind::Text; }

  bool flag() const;              ///< false for none, false, 0, not-a-number and ""
  double number() const;          ///< none 0, a text its number or not-a-number
  std::int32_t integer() const {  ///< the number cut toward zero and wrapped to 32 bits
    return _kind == Kind::Integer ? _content.integer : convertedInteger();
  }
  std::string text() const;  ///< none "null", a number its shortest decimal text
  /// The text itself, without a copy; "" when the value is of another kind.
  const std::string& heldText() const;

  /// The shared content; an empty reference when the value is of another kind.
  Ref<List> list() const;
  Ref<Dictionary> dictionary() const;
  Ref<Counted> object() const;
  template <class T>
  Ref<T> as() const {
    return Ref<T>(dynamic_cast<T*>(counted()));
  }

  /// The same kind and the same value (whole and real numbers compare as numbers); shared content
  /// is the same only when it is the very same object.
  friend bool operator==(const Value& a, const Value& b);

 private:
  union Content {
    bool flag;
    std::int32_t integer;
    double real;
    const Counted* shared;  // from `Kind::Text` on
  };

  void share(const Counted* object);
  Counted* counted() const {
    return _kind > Kind::Text ? const_cast<Counted*>(_content.shared) : nullptr;
  }
  std::int32_t convertedInteger() const;

  Kind _kind = Kind::None;
  Content _content{};
};

/// Equality with conversion: 292 equals "292", "" equals 0, true equals 1.
bool looselyEqual(const Value& a, const Value& b);

/// A shared list of values. Reading outside it gives none.
class List final : public Counted {
 public:
  List() = default;
  List(std::initializer_list<Value> values) : items(values) {}
  explicit List(std::vector<Value> values) : items(std::move(values)) {}
  ~List() override;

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
  MapKey(Value value);
  template <class T>
    requires std::convertible_to<T, Value>
  MapKey(const T& value) : MapKey(Value(value)) {}

  /// The number where the key was given as a number's text.
  const Value& value() const { return _value; }
  operator const Value&() const { return _value; }
  friend bool operator==(const MapKey& a, const MapKey& b) { return a._value == b._value; }

  struct Hash {
    std::size_t operator()(const MapKey& key) const;
  };

 private:
  Value _value;
};

/// A shared map from any value to any value, in the order of storing.
class Dictionary final : public Counted {
 public:
  /// How files keep it: as a map with keys of any kind, or as a record, whose keys are names.
  enum class Form { Map, Record };

  explicit Dictionary(Form form = Form::Map) : form(form) {}

  Value at(const MapKey& key) const {
    const Value* found = items.find(key);
    return found ? *found : Value();
  }
  bool contains(const MapKey& key) const { return items.contains(key); }
  void put(const MapKey& key, Value value) { items.put(key, std::move(value)); }

  OrderedMap<MapKey, Value, MapKey::Hash> items;
  const Form form;
};

}  // namespace runtime

template <>
struct std::hash<runtime::MapKey> : runtime::MapKey::Hash {};
