#pragma once

#include "game/Words.h"
#include "records/Activities.h"

namespace features::hall {

struct ActivityRecruitSender {
  enum : int { FREE, GOLD };
  /// False when the player has been told why not.
  static bool recruitSender(const Ref<ActivityDetail>& activity, int type);
};

}  // namespace features::hall
