/*
 * Sends the frame event to the nodes that `Node::on` enters here, until `Node::off` or the node's
 * destructor takes them out.
 */
#include "runtime/Frames.h"

#include "runtime/Node.h"

namespace runtime {

Frames& Frames::instance() {
  static Frames* frames = new Frames;  // outlives every node
  return *frames;
}

void Frames::add(Node* node) {
  _nodes.put(node, node);
}
void Frames::remove(Node* node) {
  _nodes.remove(node);
}

void Frames::fire() {
  // One event serves all, since `dispatch` sets its target and flags anew.
  Ref<Event> frame = make<Event>(Event::Frame);
  for (const Weak<Node>& weak : _nodes.values()) {
    if (Ref<Node> node = weak.lock()) node->dispatch(frame);
  }
}

}  // namespace runtime
