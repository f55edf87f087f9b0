#pragma once

#include "game/widgets/frames/BackdropScene.h"

namespace features::souls {

/// The souls that could go into one slot of a hero.
class ChangeMuhonView : public BackdropScene {
 public:
  ChangeMuhonView() : BackdropScene("muhon.muhonSelectView") { _skin.backButton("backBtn"); }
  void refresh(const Value& sceneData) override;
};

}  // namespace features::souls
