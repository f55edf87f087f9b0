#pragma once

#include "game/widgets/numbers/RollingNumber.h"

namespace game {

/// Two rolling numbers with a slash between them, as energy and its limit.
class RollingDoubleNumber : public View {
 public:
  /// `gap` lies on either side of the slash.
  explicit RollingDoubleNumber(double value = NAN, double total = NAN, const RollingLook& look = {},
                               double gap = 0);

  double value() const { return _value->value(); }
  double total() const { return _total->value(); }
  void rollToValue(double value, double total, bool rolling = true);
  double height() const override { return _value->height() * scaleY(); }

 protected:
  void enteredStage() override { layout(); }  // leaving it has ended the rolls without a call

 private:
  void layout();

  const Ref<RollingNumber> _value, _total;
  const Ref<Picture> _slash;
  const double _gap;
};

/// In a placeholder, in the middle of its height; asking again gives the same one.
Ref<RollingDoubleNumber> rollingPairIn(const Skin& skin, Skin::Path path);

}  // namespace game
