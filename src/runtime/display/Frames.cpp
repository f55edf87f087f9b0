/*
 * Sends one shared frame event to the listed nodes that are alive and still listen, and drops the
 * others from the list on the way.
 */
#include "runtime/display/Frames.h"

#include "runtime/display/Node.h"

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
  Ref<Event> frame = make<Event>(Event::Frame);
  for (Node* key : _nodes.keys()) {
    // Looked up again for each key, since a listener called before may have removed or freed this
    // node.
    const Weak<Node>* listed = _nodes.find(key);
    Ref<Node> node = listed ? listed->lock() : nullptr;
    if (node && node->hasListener(Event::Frame)) {
      node->dispatch(frame);
    } else {
      _nodes.remove(key);  // the objects that listened are gone
    }
  }
}

}  // namespace runtime
