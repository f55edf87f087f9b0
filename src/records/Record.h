#pragma once

#include <limits>

#include "runtime/objects/Classes.h"

/// Plain records that the server speaks about. Ids and server times are 64-bit and held as reals.
namespace records {

using runtime::Counted;
using runtime::Ref;

/// What a 64-bit id, time or amount holds until it is set.
constexpr double Unset = std::numeric_limits<double>::quiet_NaN();

}  // namespace records
