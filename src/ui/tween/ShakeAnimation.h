#pragma once

#include <vector>

#include "ui/tween/AnimationBase.h"

namespace ui {

/// Jumps to and fro around the place where it stands.
class ShakeAnimation final : public AnimationBase {
 public:
  ShakeAnimation(Tween tween, int amount = 1, int distance = 3, int shakeType = 0);

  void launch() override { addHeartbeat(); }

 protected:
  void run() override;
  void revertDisplay() override { _display->setPosition(_beforPoint.x, _beforPoint.y); }

 private:
  const runtime::Point _beforPoint;
  std::vector<runtime::Point> _cycle;  // places, one a step; after them it rests for a step
  std::size_t _next = 0;
  int _cyclesLeft;
};

}  // namespace ui
