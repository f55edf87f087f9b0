#pragma once

namespace features::lineup {

void registerLineup();

}  // namespace features::lineup
