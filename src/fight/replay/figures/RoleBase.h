#pragma once

#include "game/Words.h"

namespace fight {

/// Base of all that stands on the field. What is added to it is shown smaller than it is drawn.
class RoleBase : public View {
 public:
  static constexpr double SCALE_RATE = 0.72;

  RoleBase() {
    View::addChildAt(_container, 0);
    setRuleScaleAble(true);
  }

  /// Without it the figure has its full size.
  bool ruleScaleAble() const { return _container->scaleX() != 1; }
  void setRuleScaleAble(bool scaled) { _container->setScale(scaled ? SCALE_RATE : 1); }

  void addChild(const Ref<Node>& child) override { _container->addChild(child); }
  void addChildAt(const Ref<Node>& child, int index) override {
    _container->addChildAt(child, index);
  }

 private:
  const Ref<Container> _container = make<Container>();
};

}  // namespace fight
