/*
 * Converts, adds and orders values for the language. `isJoined` decides between text and number,
 * but `add` needs just one such side and `compare` both.
 */
#include "game/formula/Conversions.h"

#include <limits>
#include <stdexcept>

#include "runtime/objects/Numbers.h"

namespace game::formula {
namespace {

bool isJoined(const Value& value) {
  return value.isText() || value.kind() == Value::Kind::List;
}

}  // namespace

double toNumber(const Value& value) {
  return value.isNone() ? std::numeric_limits<double>::quiet_NaN() : value.number();
}

std::string toText(const Value& value) {
  return value.isNone() ? "undefined" : value.text();
}

Value add(const Value& a, const Value& b) {
  if (!isJoined(a) && !isJoined(b)) return toNumber(a) + toNumber(b);
  std::string joined = toText(a) + toText(b);
  checkSize(joined.size());
  return joined;
}

std::partial_ordering compare(const Value& a, const Value& b) {
  if (isJoined(a) && isJoined(b)) return runtime::toUtf16(a.text()) <=> runtime::toUtf16(b.text());
  // None becomes not-a-number here, which is unordered, so <, <=, > and >= are all false for it.
  return toNumber(a) <=> toNumber(b);
}

void checkSize(std::size_t size) {
  constexpr std::size_t Most = 1'000'000;
  if (size > Most) throw std::length_error("a formula's text or array grew too long");
}

}  // namespace game::formula
