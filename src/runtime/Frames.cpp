#include "runtime/Frames.h"

#include <algorithm>

#include "runtime/Node.h"

namespace runtime {

Frames& Frames::instance() {
  static Frames* frames = new Frames;  // outlives every node
  return *frames;
}

void Frames::add(Node* node) {
  if (std::ranges::find(_nodes, node) == _nodes.end()) _nodes.push_back(node);
}

void Frames::remove(Node* node) { std::erase(_nodes, node); }

void Frames::fire() {
  std::vector<Weak<Node>> due(_nodes.begin(), _nodes.end());
  Ref<Event> frame = make<Event>(Event::Frame);
  for (const Weak<Node>& weak : due) {
    if (Ref<Node> node = weak.lock()) node->dispatch(frame);
  }
}

}  // namespace runtime
