/*
 * Ties the page handles of the trials to their classes, so that callers need only the handle.
 */
#include "features/trials/Register.h"

#include "features/trials/LilianView.h"
#include "features/trials/LilianWins.h"
#include "game/state/Pages.h"

namespace features::trials {

void registerTrials() {
  pages::trials.bind<LilianView>();
  pages::resourceTrials.bind<LilianResWin>();
  pages::treasureTrials.bind<LilianTreWin>();
}

}  // namespace features::trials
