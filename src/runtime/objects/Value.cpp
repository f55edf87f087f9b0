/*
 * Implements the run-time value, its conversions and equalities, the teardown of nested lists and
 * the keys of dictionaries. A value is a kind and a small union; from `Kind::Text` on, the union
 * holds a counted pointer, of which each value owns one reference. Conversions switch on the kind,
 * and lists and objects reach a number by way of their text. `MapKey` brings equal keys into one
 * form before they are hashed, and its hash relies on that.
 */
#include "runtime/objects/Value.h"

#include <cmath>
#include <limits>
#include <optional>
#include <typeinfo>

#include "runtime/objects/Numbers.h"

namespace runtime {
namespace {

// The text cannot change, so copies of a value can share it and only count.
struct Text final : Counted {
  explicit Text(std::string text) : text(std::move(text)) {}
  const std::string text;
};

/// A whole number that fits is held as an integer, any other as a real.
template <class T>
Value wholeNumber(T number) {
  // The upper bound fits every type used here and is compared as such; the lower one is compared
  // as a real, because cast to an unsigned type it would wrap to a huge number.
  if (number <= static_cast<T>(std::numeric_limits<std::int32_t>::max()) &&
      static_cast<double>(number) >= std::numeric_limits<std::int32_t>::min()) {
    return static_cast<std::int32_t>(number);
  }
  return static_cast<double>(number);
}

/// Joins the elements' texts. A list may hold itself: what lies too deep, and what would make the
/// text too long, is left out.
void appendList(std::string& text, const List& list, int depth = 0) {
  constexpr int Deepest = 100;
  constexpr std::size_t Longest = 1 << 20;
  if (depth > Deepest) return;
  // The length is tested before each element, so the last one may still carry the text beyond the
  // limit. An empty element keeps its comma: 1, none, 2 gives "1,,2".
  for (std::size_t i = 0; i < list.size() && text.size() < Longest; ++i) {
    if (i) text += ',';
    const Value& item = list.items[i];
    if (Ref<List> inner = item.list()) {
      appendList(text, *inner, depth + 1);
    } else if (!item.isNone()) {
      text += item.text();
    }
  }
}

/// The number that a text writes in just the way in which the number itself is written.
std::optional<double> writtenNumber(const std::string& text) {
  constexpr std::size_t LongestNumber = 24;
  if (text.empty() || text.size() > LongestNumber) return std::nullopt;
  if (text[0] > '9' && text[0] != 'I') return std::nullopt;  // "Infinity"
  double number = textToNumber(text);
  // "292" passes, while "0292", "1.0" and " 5" come back differently and stay texts.
  return numberToText(number) == text ? std::optional(number) : std::nullopt;
}

}  // namespace

Value::Value(std::uint32_t number) : Value(wholeNumber(number)) {}
Value::Value(std::int64_t number) : Value(wholeNumber(number)) {}
Value::Value(std::size_t number) : Value(wholeNumber(number)) {}

Value::Value(std::string text)
    : _kind(Kind::Text),
      _content{.shared = new Text(std::move(text))} {}  // its first count is ours

void Value::share(const Counted* object) {
  if (!object) return;
  // Both classes are final, so comparing the exact type is enough. The kind set here is what the
  // static casts in `list()` and `dictionary()` rely on.
  const std::type_info& type = typeid(*object);
  _kind = type == typeid(List)         ? Kind::List
          : type == typeid(Dictionary) ? Kind::Dictionary
                                       : Kind::Object;
  _content.shared = object;
  object->addRef();
}

bool Value::flag() const {
  switch (_kind) {
    case Kind::None:
      return false;
    case Kind::Flag:
      return _content.flag;
    case Kind::Integer:
      return _content.integer != 0;
    case Kind::Real:
      return _content.real != 0 && !std::isnan(_content.real);
    case Kind::Text:
      return !heldText().empty();
    default:
      return true;
  }
}

double Value::number() const {
  switch (_kind) {
    case Kind::None:
      return 0;
    case Kind::Flag:
      return _content.flag;
    case Kind::Integer:
      return _content.integer;
    case Kind::Real:
      return _content.real;
    case Kind::Text:
      return textToNumber(heldText());
    default:
      // An empty list gives "" and so 0, a list of just 7 gives 7, and an object's fixed text
      // gives not-a-number.
      return textToNumber(text());
  }
}

std::int32_t Value::convertedInteger() const {
  return toInt32(number());
}

std::string Value::text() const {
  switch (_kind) {
    case Kind::None:
      return "null";
    case Kind::Flag:
      return _content.flag ? "true" : "false";
    case Kind::Integer:
      return std::to_string(_content.integer);
    case Kind::Real:
      return numberToText(_content.real);
    case Kind::Text:
      return heldText();
    case Kind::List: {
      std::string joined;
      appendList(joined, *list());
      return joined;
    }
    default:
      return "[object Object]";
  }
}

// The reference points into the shared text and holds only as long as some value keeps that text.
const std::string& Value::heldText() const {
  static const std::string none;
  return _kind == Kind::Text ? static_cast<const Text*>(_content.shared)->text : none;
}

Ref<List> Value::list() const {
  return _kind == Kind::List ? static_cast<List*>(counted()) : nullptr;
}
Ref<Dictionary> Value::dictionary() const {
  return _kind == Kind::Dictionary ? static_cast<Dictionary*>(counted()) : nullptr;
}
Ref<Counted> Value::object() const {
  return counted();
}

bool operator==(const Value& a, const Value& b) {
  // An integer 1 and a real 1.0 are equal although their kinds differ.
  if (a._kind != b._kind) return a.isNumber() && b.isNumber() && a.number() == b.number();
  switch (a._kind) {
    case Value::Kind::None:
      return true;
    case Value::Kind::Flag:
      return a._content.flag == b._content.flag;
    case Value::Kind::Integer:
      return a._content.integer == b._content.integer;
    case Value::Kind::Real:
      return a._content.real == b._content.real;
    case Value::Kind::Text:
      return a._content.shared == b._content.shared || a.heldText() == b.heldText();
    default:
      return a._content.shared == b._content.shared;
  }
}

bool looselyEqual(const Value& a, const Value& b) {
  // None equals only none here; it is not converted to 0.
  if (a.kind() == b.kind() || a.isNone() || b.isNone()) return a == b;
  bool aShared = a.kind() > Value::Kind::Text, bShared = b.kind() > Value::Kind::Text;
  if (aShared && bShared) return false;
  // A list of 1 and 2 equals the text "1,2".
  if ((aShared && b.isText()) || (bShared && a.isText())) return a.text() == b.text();
  return a.number() == b.number();
}

/// Lists within lists are taken apart one after the other: a list may nest deeper than the stack.
List::~List() {
  static auto& waiting = *new std::vector<std::vector<Value>>;  // until the process has ended
  static bool isBusy = false;
  auto isList = [](const Value& item) { return item.kind() == Value::Kind::List; };
  if (std::ranges::none_of(items, isList)) return;
  waiting.push_back(std::move(items));
  // When an outer call is already emptying `waiting`, the elements are left to it. This is what
  // keeps the destructor from recursing once per level.
  if (std::exchange(isBusy, true)) return;
  while (!waiting.empty()) {
    // `next` dies at the end of each pass, and lists that go with it push their own elements onto
    // `waiting`. It is therefore taken out and popped before that happens.
    std::vector<Value> next = std::move(waiting.back());
    waiting.pop_back();
  }
  isBusy = false;
}

MapKey::MapKey(Value value) : _value(std::move(value)) {
  if (_value.isText()) {
    if (auto number = writtenNumber(_value.heldText())) _value = *number;
  }
  // A number read from a text is a real by now, so "5", 5.0 and 5 all end as the integer 5.
  // Without this they could be equal and yet hash differently.
  if (_value.kind() != Value::Kind::Real) return;
  double number = _value.number();
  if (std::isnan(number)) {
    _value = "NaN";  // as a number it would never be found again
  } else if (number == toInt32(number)) {
    _value = toInt32(number);
  }
}

std::size_t MapKey::Hash::operator()(const MapKey& key) const {
  const Value& value = key.value();
  switch (value.kind()) {
    case Value::Kind::None:
      return 0;
    case Value::Kind::Flag:
      // These may collide with the hashes of small integers, which costs a comparison but does not
      // mix up the keys.
      return value.flag() ? 1 : 2;
    case Value::Kind::Integer:
      return std::hash<std::int32_t>()(value.integer());
    case Value::Kind::Real:
      return std::hash<double>()(value.number());
    case Value::Kind::Text:
      return std::hash<std::string>()(value.heldText());
    default:
      return std::hash<const void*>()(value.object().get());
  }
}

}  // namespace runtime
