#pragma once

#include "game/widgets/frames/BackdropScene.h"

namespace features::power {

/// Tells the player where his growth falls short.
class DetectCapacityView : public BackdropScene {
 public:
  DetectCapacityView();
  void refresh(const Value& sceneData) override;

 private:
  void showPage(const Ref<View>& page);
  void startCheck();

  Ref<View> _page;
};

}  // namespace features::power
