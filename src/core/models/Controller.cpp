/*
 * Serves the controller registry through `getInstance`, where its full type is known.
 */
#include "core/models/ControllerMgr.h"

namespace core {

ControllerMgr& Managers::controllers() {
  return getInstance<ControllerMgr>();
}

}  // namespace core
