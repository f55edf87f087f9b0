#pragma once

#include "fight/replay/attacks/AttackPlayer.h"

namespace fight {

/// For a skill that cannot be shown as its tables say: all hits land at once.
class InstantAtkPlayer final : public AttackPlayer {
 public:
  using AttackPlayer::AttackPlayer;

 private:
  void present() override;
};

}  // namespace fight
