#pragma once

#include "game/Words.h"
#include "ui/players/FrameTween.h"

namespace fight {

/// Plays a frame tween on a role, from where it stands.
class ActionAnt final : public FrameTween {
 public:
  /// Takes the place of the action that runs, whose callbacks never come. An inverted one goes the
  /// opposite way, as a defender's must.
  void action(Node& role, bool isInvert, int faDataId, FrameScript triggleCallback,
              CompleteScript completeCallback);
  void updateTween(const Ref<Node>&, int, FrameScript) override {}  ///< that is for `action`

 protected:
  Matrix getMatrix(const FAFData& faf) const override;
  void setPlayState(bool state) override;

 private:
  bool _isInvert = false;
};

}  // namespace fight
