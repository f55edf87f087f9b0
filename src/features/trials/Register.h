#pragma once

namespace features::trials {

/// Binds the hub and its two windows.
void registerTrials();

}  // namespace features::trials
