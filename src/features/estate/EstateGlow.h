#pragma once

#include "data/types/EffectType.h"
#include "game/Words.h"
#include "ui/players/EAnt.h"

namespace features::estate {

/// The light around a ripe fruit and a lucky deal; hidden at first.
inline Ref<EAnt> makeGlow() {
  const auto glow = make<EAnt>();
  glow->setSmoothEnable(true);
  glow->setLoop(true);
  glow->setVisible(false);
  glow->updateAnt("ui", EffectType::TIPS_EFFECT);
  return glow;
}

inline void showGlow(EAnt& glow, bool isShown) {
  glow.setVisible(isShown);
  isShown ? glow.gotoAndPlay(0) : glow.stop();
}

}  // namespace features::estate
