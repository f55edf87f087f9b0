#pragma once

#include "game/Words.h"

namespace features::plunder {

/// Tells in a skin's "cdDescTF" and "cdTF" how long the peace shield still holds, while it does.
class ShieldCountdown {
 public:
  explicit ShieldCountdown(const Skin& skin) : _skin(skin) {}
  void restart();

 private:
  const Skin _skin;
  Countdown _countdown;
};

}  // namespace features::plunder
