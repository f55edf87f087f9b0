/*
 * Binds the page of the power check to its view, after describing the configuration it uses.
 */
#include "features/power/Register.h"

#include "features/power/DetectCapacityView.h"
#include "features/power/DetectIngResultData.h"
#include "game/state/Pages.h"

namespace features::power {

void registerPower() {
  describeDetectCapacityConfig();
  pages::powerCheck.bind<DetectCapacityView>();
}

}  // namespace features::power
