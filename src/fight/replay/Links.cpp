/*
 * Keeps the optional hooks in one shared object, and goes straight on when the story's is not set.
 */
#include "fight/replay/Links.h"

namespace fight {

Links& links() {
  static Links all;
  return all;
}

void checkTrrigger(const DialogueTrigger& trigger, Callback<> goOn) {
  if (!links().checkTrrigger) return goOn();
  links().checkTrrigger(trigger, std::move(goOn));
}

}  // namespace fight
