/*
 * Ties the escort entry in `pages` to the EscortPage class.
 */
#include "features/escort/Register.h"

#include "features/escort/EscortPage.h"
#include "game/state/Pages.h"

namespace features::escort {

void registerEscort() {
  pages::escort.bind<EscortPage>();
}

}  // namespace features::escort
