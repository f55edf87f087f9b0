#pragma once

namespace features::tower {

/// Binds the tower's pages.
void registerTower();

}  // namespace features::tower
