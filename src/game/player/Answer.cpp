/*
 * Treats result 0 as success and hands other results to the linked error handler.
 */
#include "game/player/Answer.h"

#include "game/player/Links.h"

namespace game {

bool Answer::succeeded(int cmd) const {
  if (result() == 0) return true;
  links().handlerErrorCode(cmd, _fields);
  return false;
}

}  // namespace game
