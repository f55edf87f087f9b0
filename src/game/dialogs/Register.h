#pragma once

namespace game {

/// Binds the windows that any feature opens.
void registerDialogs();

}  // namespace game
