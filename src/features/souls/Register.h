#pragma once

namespace features::souls {

void registerSouls();

}  // namespace features::souls
