/*
 * Holds the number functions of the language and the table that names them. Each takes the
 * evaluated arguments, reads them as doubles and gives a value, with not-a-number passing through
 * as an ordinary result. The table is what systemFunctions() wraps into callable objects, so a
 * function becomes known to scripts by its entry there.
 */
#include <limits>

#include "game/formula/SystemFunctions.h"
#include "runtime/devices/Device.h"
#include "runtime/objects/Numbers.h"

namespace game::formula {
namespace {

constexpr double NotANumber = std::numeric_limits<double>::quiet_NaN();

// Makes a table entry out of a plain function of one double; further arguments are ignored.
template <double (*Function)(double)>
Value of(const Arguments& a) {
  return Function(a.number(0));
}

/// Halves go up: 2.5 gives 3, -2.5 gives -2.
double round(double number) {
  double below = std::floor(number);
  // The sign is copied back for results of zero: -0.3 rounds to 0 and is given as -0.
  return std::copysign(number - below >= 0.5 ? below + 1 : below, number);
}

/// 0 to below 1, or with two bounds a whole number from one to the other.
Value random(const Arguments& a) {
  double chance = runtime::randomNumber();
  if (a.size() < 2) return chance;
  bool isOrdered = a.number(0) <= a.number(1);
  double low = runtime::toInt32(a.number(isOrdered ? 0 : 1));
  double high = runtime::toInt32(a.number(isOrdered ? 1 : 0));
  // For the bounds 5 and 2, low is 2 and high is 5; a chance of 0.5 gives 2 + floor(0.5 * 4) = 4.
  // Without the + 1 the upper bound would not come up.
  return low + std::floor(chance * (high - low + 1));
}

Value pow(const Arguments& a) {
  if (a.size() < 2) return {};
  double base = a.number(0), exponent = a.number(1);
  // std::pow gives 1 for 1 to the power of not-a-number, and for 1 or -1 to an infinite power.
  // Here these cases are not-a-number.
  bool isUndecided = std::isnan(exponent) || (std::abs(base) == 1 && std::isinf(exponent));
  return isUndecided ? NotANumber : std::pow(base, exponent);
}

/// The number that comes before all others, or not-a-number when one of them is none.
template <class Order>
Value first(const Arguments& a) {
  double best = a.number(0);
  for (std::size_t i = 1; i < a.size(); ++i) {
    // Once best is not-a-number it stays so, because no comparison with it is true.
    if (std::isnan(a.number(i)) || Order()(a.number(i), best)) best = a.number(i);
  }
  return best;
}

constexpr SystemFunction NumberTable[] = {
    {"Math.round", of<round>},        {"int", of<std::floor>},
    {"Math.floor", of<std::floor>},   {"Math.ceil", of<std::ceil>},
    {"Math.random", random},          {"Math.abs", of<std::abs>},
    {"Math.sin", of<std::sin>},       {"Math.cos", of<std::cos>},
    {"Math.tan", of<std::tan>},       {"Math.asin", of<std::asin>},
    {"Math.acos", of<std::acos>},     {"Math.atan", of<std::atan>},
    {"Math.log", of<std::log>},       {"Math.pow", pow},
    {"Math.sqrt", of<std::sqrt>},     {"Math.max", first<std::greater<>>},
    {"Math.min", first<std::less<>>},
};

}  // namespace

std::span<const SystemFunction> numberFunctions() {
  return NumberTable;
}

}  // namespace game::formula
