#pragma once

namespace features::estate {

/// Binds the estate's pages.
void registerEstate();

}  // namespace features::estate
