#pragma once

namespace features::power {

void registerPower();

}  // namespace features::power
