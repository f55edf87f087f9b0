#include "game/state/Links.h"

namespace game {

Links& links() {
  static Links* all = new Links;  // managers may still use it while the process ends
  return *all;
}

}  // namespace game
