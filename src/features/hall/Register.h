#pragma once

namespace features::hall {

void registerHall();

}  // namespace features::hall
