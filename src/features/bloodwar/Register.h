#pragma once

namespace features::bloodwar {

/// Binds the blood war's scene.
void registerBloodWar();

}  // namespace features::bloodwar
