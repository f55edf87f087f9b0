#pragma once

#include "game/widgets/frames/BaseEquipAlertWin.h"

namespace features::alliance {

/// The members whom other players hold, as the model has them when it opens.
class AllianceSaveWin : public BaseEquipAlertWin {
 public:
  AllianceSaveWin();
};

}  // namespace features::alliance
