#pragma once

#include <vector>

#include "runtime/Ref.h"

namespace runtime {

class Node;

/// The nodes that listen to the frame event. It reaches them all, on the stage or not.
class Frames {
 public:
  static Frames& instance();

  void add(Node* node);
  void remove(Node* node);
  /// One frame: every node that listens now hears it once.
  void fire();

 private:
  std::vector<Node*> _nodes;
};

}  // namespace runtime
