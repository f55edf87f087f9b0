/*
 * Holds the built-in functions that convert a value or test its kind, as a constant table of names
 * and lambdas that read the first argument.
 */
#include "game/formula/SystemFunctions.h"

namespace game::formula {
namespace {

constexpr SystemFunction ConversionTable[] = {
    {"String", [](const Arguments& a) -> Value { return a.text(0); }},
    {"isString", [](const Arguments& a) -> Value { return a[0].isText(); }},
    {"Number", [](const Arguments& a) -> Value { return a.number(0); }},
    {"isNumber", [](const Arguments& a) -> Value { return a[0].isNumber(); }},
    {"Boolean", [](const Arguments& a) -> Value { return a[0].flag(); }},
    {"isBoolean", [](const Arguments& a) -> Value { return a[0].kind() == Value::Kind::Flag; }},
    {"isArray", [](const Arguments& a) -> Value { return a[0].kind() == Value::Kind::List; }},
};

}  // namespace

// The span only views the table, which is static and so outlives its users.
std::span<const SystemFunction> conversionFunctions() {
  return ConversionTable;
}

}  // namespace game::formula
