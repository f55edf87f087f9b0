#pragma once

namespace game {

/// Binds the window that a tap on an item's cell opens.
void registerWidgets();

}  // namespace game
