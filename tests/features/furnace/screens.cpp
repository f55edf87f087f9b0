/*
 * Plays two smeltings in a row, the first answered only after its time-out.
 */
#include "support/GameTest.h"

namespace features::furnace {
namespace {

using FurnaceScreens = support::GameTest;

TEST_F(FurnaceScreens, SmeltsAgainAfterAnAnswerThatMissedItsTimeOut) {
  // The second smelting needs spare heroes and a furnace freed by the late answer; mend comes
  // before sending again.
  play(R"(server raise-spare-heroes 12
          login veteran
          open furnace
          tap addPartner
          fault REFINING_OR_REBIRTH late 15s
          tap downComp/refining
          rest 20s
          mend
          tap 重发
          tap BoilerRefinWin/ok
          tap addPartner
          tap downComp/refining
          tap BoilerRefinWin/ok
          agree)");
}

}  // namespace
}  // namespace features::furnace
