#include "features/estate/Register.h"

#include "game/state/Pages.h"

namespace features::estate {

void registerEstate() {}

}  // namespace features::estate
