#pragma once

#include "core/time/Timeline.h"
#include "game/Words.h"

namespace fight {

/// Jolts a node and puts it back.
class ShakeAnt final : public Counted, public IAnt {
 public:
  enum : int { CROSS = 1, HORIZONTAL, VERTICAL };

  /// Shakes `amount` times by `distance` pixels. Ignored while it shakes.
  void start(Node* display, int amount, int distance, int shakeType, Callback<> callback = {});
  void clear();
  void frameHandler() override;

 private:
  static std::vector<Point> jolts(int shakeType, double distance);

  Weak<Node> _display;
  Point _beforPoint;
  std::vector<Point> _offsets;  // one a frame
  std::size_t _frame = 0;
  Callback<> _completeCallback;
};

}  // namespace fight
