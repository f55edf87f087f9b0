#pragma once

#include "game/widgets/frames/BaseEquipAlertWin.h"

namespace features::estate {

/// The servant town's log, as it is when the window opens.
class DongfuRecordWin : public BaseEquipAlertWin {
 public:
  DongfuRecordWin();
};

}  // namespace features::estate
