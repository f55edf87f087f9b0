#pragma once

#include <vector>

#include "runtime/display/Node.h"

namespace runtime {

/// Filled rectangles. A fully transparent one is not seen, but takes touches.
class Shape : public Node {
 public:
  void fillRect(const Rect& area, std::uint32_t color, double alpha = 1);
  /// Fills the outer rectangle except for the inner one.
  void fillFrame(const Rect& outer, const Rect& inner, std::uint32_t color, double alpha = 1);
  void clear();

 protected:
  Rect contentBounds() const override;
  void paint(Painter& painter) const override;
  bool paintsOnce() const override { return _fills.size() <= 1; }
  bool covers(Point point) const override;
  bool takesInput() const override { return false; }

 private:
  struct Fill {
    Rect area, hole;
    std::uint32_t color;
    double alpha;
  };
  std::vector<Fill> _fills;
};

}  // namespace runtime
