#pragma once

namespace features::ranks {

/// Binds the page of the ranking boards.
void registerRanks();

}  // namespace features::ranks
