#pragma once

#include "game/Words.h"

namespace game {

/// The talk of a guide's step: bubbles over the darkened screen, until a tap anywhere.
class GuideConverStation : public Gui {
 public:
  GuideConverStation();

 private:
  void goOn();

  int _nextID = 0;
};

}  // namespace game
