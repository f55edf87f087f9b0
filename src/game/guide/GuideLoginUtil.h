#pragma once

#include "game/guide/GuideConditionUtil.h"

namespace game {

class GuideLoginUtil : public GuideConditionUtil {
 public:
  static GuideLoginUtil& getIns();

  /// After a login the guide goes on at the first step, from the saved one on, that the player's
  /// state shows to be still undone.
  void findReloginID() const;
};

}  // namespace game
