/*
 * Converts and compares values held in a variant whose order matters: indexes 0 to 4 match the
 * kinds None to Text, and index 5 holds a shared object, which kind() tells apart by dynamic_cast.
 * Conversions build on each other: integer falls back on number, and number reads lists and
 * dictionaries through text. MapKey uses the same conversions to bring numeric texts and numbers
 * to one key.
 */
#include "runtime/Value.h"

#include <cmath>
#include <limits>

#include "runtime/Numbers.h"

namespace runtime {
namespace {

/// A whole number that fits is held as an integer, any other as a real.
template <class T>
Value wholeNumber(T number) {
  // The lower bound is compared as double, because the smallest int32 cast to an unsigned type
  // would become a huge number. 3000000000 is above 2147483647 and becomes a real.
  if (number <= static_cast<T>(std::numeric_limits<std::int32_t>::max()) &&
      static_cast<double>(number) >= std::numeric_limits<std::int32_t>::min()) {
    return static_cast<std::int32_t>(number);
  }
  return static_cast<double>(number);
}

std::string listText(const List& list) {
  std::string text;
  for (std::size_t i = 0; i < list.size(); ++i) {
    if (i) text += ',';
    // None leaves its place empty: 1, none, 3 gives "1,,3".
    if (!list.items[i].isNone()) text += list.items[i].text();
  }
  return text;
}

}  // namespace

Value::Value(std::uint32_t number) : Value(wholeNumber(number)) {}
Value::Value(std::int64_t number) : Value(wholeNumber(number)) {}
Value::Value(std::size_t number) : Value(wholeNumber(number)) {}

Value::Value(Ref<Counted> object) {
  // A null reference stays None, so kind() can count on an object at index 5.
  if (object) _data = std::move(object);
}

Value::Kind Value::kind() const {
  if (_data.index() < 5) return static_cast<Kind>(_data.index());
  const Counted* object = std::get<Ref<Counted>>(_data).get();
  if (dynamic_cast<const List*>(object)) return Kind::List;
  return dynamic_cast<const Dictionary*>(object) ? Kind::Dictionary : Kind::Object;
}

bool Value::flag() const {
  switch (_data.index()) {
    case 0: return false;
    case 1: return std::get<bool>(_data);
    case 2: return std::get<std::int32_t>(_data) != 0;
    case 3: return std::get<double>(_data) != 0 && !std::isnan(std::get<double>(_data));
    case 4: return !std::get<std::string>(_data).empty();
    default: return true;
  }
}

double Value::number() const {
  switch (_data.index()) {
    case 0: return 0;
    case 1: return std::get<bool>(_data);
    case 2: return std::get<std::int32_t>(_data);
    case 3: return std::get<double>(_data);
    case 4: return textToNumber(std::get<std::string>(_data));
    // A list counts as its text does: one holding just 7 gives "7" and so 7.
    default: return kind() == Kind::Object ? std::nan("") : textToNumber(text());
  }
}

std::int32_t Value::integer() const {
  if (auto* whole = std::get_if<std::int32_t>(&_data)) return *whole;
  return toInt32(number());
}

std::string Value::text() const {
  switch (kind()) {
    case Kind::None: return "null";
    case Kind::Flag: return std::get<bool>(_data) ? "true" : "false";
    case Kind::Integer: return std::to_string(std::get<std::int32_t>(_data));
    case Kind::Real: return numberToText(std::get<double>(_data));
    case Kind::Text: return std::get<std::string>(_data);
    case Kind::List: return listText(*list());
    default: return "[object Object]";
  }
}

Ref<Counted> Value::object() const {
  auto* shared = std::get_if<Ref<Counted>>(&_data);
  return shared ? *shared : Ref<Counted>();
}

Ref<List> Value::list() const { return as<List>(); }
Ref<Dictionary> Value::dictionary() const { return as<Dictionary>(); }

bool operator==(const Value& a, const Value& b) {
  if (a.isNumber() && b.isNumber()) return a.number() == b.number();
  return a._data == b._data;
}

bool looselyEqual(const Value& a, const Value& b) {
  // None equals only none, although its number() is 0. Values of one kind need no conversion.
  if (a.kind() == b.kind() || a.isNone() || b.isNone()) return a == b;
  bool aShared = a.object() != nullptr, bShared = b.object() != nullptr;
  if (aShared && bShared) return a == b;
  if (aShared && b.isText()) return a.text() == b.text();
  if (bShared && a.isText()) return a.text() == b.text();
  return a.number() == b.number();
}

MapKey::MapKey(const Value& value) : _value(value) {
  if (value.kind() != Value::Kind::Text) return;
  std::string text = value.text();
  if (text.empty() || text.size() > 22) return;
  double number = textToNumber(text);
  // Only a text that comes back unchanged becomes a number: "7" does, "07" would return as "7" and
  // stays a text. Not-a-number is left out because it does not equal itself and could not be found
  // again.
  if (numberToText(number) == text && !std::isnan(number)) _value = number;
}

std::size_t MapKey::Hash::operator()(const MapKey& key) const {
  const Value& value = key.value();
  // Equal keys must hash alike, so the integer 7 and the real 7 are both hashed as a double.
  if (value.isNumber()) return std::hash<double>()(value.number());
  if (value.isText()) return std::hash<std::string>()(value.text());
  if (Ref<Counted> object = value.object()) return std::hash<const void*>()(object.get());
  return value.flag() ? 1 : 2;
}

}  // namespace runtime
