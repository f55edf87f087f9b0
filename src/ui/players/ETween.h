#pragma once

#include "ui/players/FrameTween.h"

namespace ui {

/// A `FrameTween` that runs by itself, on the shared timeline, while it plays. It does not stand on
/// the display: a view that has a looping one destroys it, any other ends by itself.
class ETween : public FrameTween {
 protected:
  void setPlayState(bool state) override;
};

}  // namespace ui
