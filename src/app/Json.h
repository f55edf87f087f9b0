#pragma once

#include <string_view>

#include "runtime/objects/Value.h"

namespace app {

/// The JSON text as a value, so that a number that came as a text reads like a number, and the
/// other way round. None for what is no JSON or is nested beyond reason.
runtime::Value readJson(std::string_view text);

}  // namespace app
