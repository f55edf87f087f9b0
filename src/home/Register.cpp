#include "home/Register.h"

#include "game/state/Links.h"
#include "home/Jumps.h"

namespace home {

void registerHome() {
  game::links().jumpToFeature = &Jumps::toFeature;
  game::links().jumpToUi = &Jumps::toUi;
}

}  // namespace home
