#pragma once

#include "game/widgets/frames/BackdropWindow.h"
#include "records/Goods.h"

namespace features::heroes {

/// Base of the full-screen windows about one hero. They lie below the broadcast strip.
class HeroWindow : public BackdropWindow {
 protected:
  HeroWindow(const std::string& skinName, Ref<Hero> hero, EffectIds effects = {});

  /// Takes the model's record of the hero, which every answer replaces.
  void rereadHero();

  Ref<Hero> _hero;
};

}  // namespace features::heroes
