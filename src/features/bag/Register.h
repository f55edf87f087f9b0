#pragma once

namespace features::bag {

/// Binds the bag's scene.
void registerBag();

}  // namespace features::bag
