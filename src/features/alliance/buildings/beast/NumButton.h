#pragma once

#include "game/Words.h"

namespace features::alliance {

/// A button with a count on its upper right corner.
class NumButton : public Button {
 public:
  /// How far the badge stands out at the right.
  explicit NumButton(double offset = 10) : _offset(offset) {}
  void setSkinByMovie(const Ref<Clip>& movie, bool replace = true) override;
  void setCount(int count);

 private:
  const double _offset;
  const Skin _badge{"BORDER.TIPS"};
};

}  // namespace features::alliance
