#pragma once

#include <compare>
#include <string>

#include "runtime/objects/Value.h"

namespace game::formula {

using runtime::List;
using runtime::make;
using runtime::Ref;
using runtime::Value;

/// The language knows numbers, texts, truth values, arrays (shared lists) and no value (none). They
/// convert as every `Value` does, except that no value is not-a-number and "undefined".
double toNumber(const Value& value);
std::string toText(const Value& value);

/// The one addition: texts and arrays are joined as texts, anything else is added as numbers.
Value add(const Value& a, const Value& b);

/// Texts are ordered by their 16-bit units, anything else as numbers.
std::partial_ordering compare(const Value& a, const Value& b);

/// Throws when a text or an array would grow out of all proportion. The run that tried ends.
void checkSize(std::size_t size);

}  // namespace game::formula
