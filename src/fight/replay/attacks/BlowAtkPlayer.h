#pragma once

#include "fight/replay/attacks/MuiltAttackPlayer.h"

namespace fight {

/// An effect on each target, with blows of its own.
class BlowAtkPlayer final : public MuiltAttackPlayer {
 public:
  using MuiltAttackPlayer::MuiltAttackPlayer;

 private:
  void showEffects() override;
  void triggle(std::size_t index);
  void effectEnded(std::size_t index);
};

}  // namespace fight
