#pragma once

#include "game/Words.h"

namespace game {

/// Cuts a bar of a skin off on the right. The bar is any part, drawn full, from its origin on.
class BarMask {
 public:
  explicit BarMask(Ref<Node> bar);

  Node& bar() const { return *_bar; }
  double fullWidth() const { return _fullWidth; }
  /// What is shown of it; it may be more than there is.
  double width() const { return _width; }
  void setWidth(double width);
  /// The bar is whole again.
  void remove() { _bar->setScrollRect(std::nullopt); }

 private:
  const Ref<Node> _bar;
  const double _fullWidth;
  double _width;
};

/// From 0 to 1; 0 where the quotient is no number.
double shareOf(double current, double total);
/// Writes "35/100", if there is a label.
void showShare(const Ref<EmfontTF>& label, double current, double total);

}  // namespace game
