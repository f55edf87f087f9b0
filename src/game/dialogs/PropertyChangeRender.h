#pragma once

#include "game/state/goods/rewards/PropertyChangeData.h"
#include "game/widgets/lists/RenderBase.h"

namespace game {

/// A line of the floater, all in pictures: "▲ 攻击 + 2.5 %".
class PropertyChangeRender : public RenderBase {
 public:
  struct Digits {
    std::string whole, fraction;
  };
  /// Of the magnitude, to five decimals and without zeros at the end.
  static Digits digitsOf(double value);

  void setData(const Value& data) override;

 private:
  void show(const PropertyChangeData& change);
  Ref<Node> append(const Ref<Node>& part, double gap);

  Ref<View> _line;
};

}  // namespace game
