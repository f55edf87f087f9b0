#pragma once

#include <vector>

#include "runtime/display/Geometry.h"

namespace runtime {

class Node;

/// Finds the parts of the screen that must be drawn again: where changed nodes were and where they
/// are now. Only branches of the tree in which something changed are visited.
class Damage {
 public:
  void add(const Rect& area);
  void collect(Node& root, const Rect& screen);

  /// The areas in whole pixels, no two of them meeting.
  const std::vector<Rect>& areas() const { return _areas; }
  void clear() { _areas.clear(); }

 private:
  void joinClosest();
  void markMovedMasks(const Node& root);
  Rect visit(Node& node, const Matrix& parent, const Rect& window, bool moved);
  Rect visitContent(Node& node, Matrix matrix, Rect window, bool moved);
  void settle(Node& node);

  std::vector<Rect> _areas;
};

}  // namespace runtime
