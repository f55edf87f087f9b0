/*
 * Empties a finished command, so that it no longer holds the report, the callbacks or the panels.
 */
#include "fight/replay/FightMand.h"

namespace fight {

void FightMand::destroy() {
  report = nullptr;
  callback = {};
  callArg = {};
  readyCallback = {};
  businessUIList.clear();
  quickAlert.clear();
  skipAlert.clear();
}

}  // namespace fight
