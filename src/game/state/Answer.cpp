#include "game/state/Answer.h"

#include "game/state/Links.h"

namespace game {

bool Answer::succeeded(int cmd) const {
  if (result() == 0) return true;
  links().handlerErrorCode(cmd, _fields);
  return false;
}

}  // namespace game
