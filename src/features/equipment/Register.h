#pragma once

namespace features::equipment {

/// Binds the bags and the info windows of equipment and treasures.
void registerEquipment();

}  // namespace features::equipment
