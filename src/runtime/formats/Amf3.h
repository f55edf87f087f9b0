#pragma once

#include <optional>
#include <string>

#include "runtime/formats/Bytes.h"
#include "runtime/objects/Value.h"

namespace runtime {

/// The published AMF3 data format. Lists are its arrays, `Bytes` its byte arrays, dictionaries its
/// maps or its objects without a class, as their form says; a described record is an object of its
/// class path, with its fields.

/// Reads the one value at the buffer's position and moves behind it. Objects become records of the
/// described class of that name, or else dictionaries; dates become numbers, vectors lists. Damaged
/// data gives nothing, and so does content that contains itself, which could never be freed.
std::optional<Value> readAmf3(Bytes& bytes);

/// Throws for what the format cannot hold: objects without described fields, and content that
/// contains itself.
std::string writeAmf3(const Value& value);

}  // namespace runtime
