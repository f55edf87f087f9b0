#pragma once

namespace features::shop {

/// Describes the feature's classes.
void registerShop();

}  // namespace features::shop
