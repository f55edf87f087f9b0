#pragma once

#include "game/Words.h"

namespace features::challenges {

/// Ends a challenge that pays by damage: how much was dealt, and what that earned.
class ActivityResultView : public Window {
 public:
  static inline bool isOpen = false;

  explicit ActivityResultView(int activityId);
  void destroy() override;

 private:
  void leave();

  Skin _skin{*this, "acitvity.activityResultView"};
};

}  // namespace features::challenges
