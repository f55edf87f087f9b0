#pragma once

#include "runtime/objects/OrderedMap.h"
#include "runtime/objects/Ref.h"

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
  OrderedMap<Node*, Weak<Node>> _nodes;
};

}  // namespace runtime
