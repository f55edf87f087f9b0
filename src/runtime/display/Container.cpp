/*
 * Keeps an ordered list of child nodes and answers for them as a whole: their bounds, their
 * painting and what lies under a point. List order is drawing order, so painting runs forwards and
 * the search at a point backwards. Adding and removing settle the list, the parent link and the
 * stage before the Added or Removed event goes out, because listeners may change the tree again.
 * References held meanwhile keep both nodes alive.
 */
#include "runtime/display/Container.h"

#include <algorithm>

#include "runtime/display/Painter.h"
#include "runtime/display/Stage.h"

namespace runtime {

Container::~Container() {
  // Others may still hold references to the children, which would be left pointing at a destroyed
  // parent.
  for (const Ref<Node>& child : _children) child->_parent = nullptr;
}

Node* Container::childAt(int index) const {
  return index >= 0 && index < numChildren() ? _children[index].get() : nullptr;
}

Node* Container::child(std::string_view name) const {
  auto found = std::ranges::find_if(_children, [&](auto& child) { return child->_name == name; });
  return found == _children.end() ? nullptr : found->get();
}

int Container::indexOf(const Node* child) const {
  // The parent link answers for strangers without a search, and ensures that the search below
  // finds the child.
  if (!child || child->_parent != this) return -1;
  auto found = std::ranges::find_if(_children, [&](auto& c) { return c.get() == child; });
  return static_cast<int>(found - _children.begin());
}

void Container::addChildAt(const Ref<Node>& added, int index) {
  Ref<Node> child = added, kept(this);  // the caller's reference may be the old parent's own
  if (!child || isWithin(child.get())) return;
  if (child->_parent == this) return setChildIndex(child.get(), index);
  child->removeFromParent();
  if (child->_parent || isWithin(child.get())) return;  // a listener put it elsewhere
  // The index is limited only now, since the child's leaving and its listeners may have shortened
  // this list.
  _children.insert(_children.begin() + std::clamp(index, 0, numChildren()), child);
  child->_parent = this;
  child->placeChanged();
  child->setStage(_stage);
  if (child->isHeard(Event::Added)) child->dispatch(make<Event>(Event::Added, true));
  child->tellStage();
}

void Container::setChildIndex(Node* child, int index) {
  int from = indexOf(child);
  if (from < 0) return;
  // The index is the one the child has afterwards: in A, B, C, D, moving A to 2 gives B, C, A, D,
  // and moving D to 1 gives A, D, B, C.
  int to = std::clamp(index, 0, numChildren() - 1);
  if (from == to) return;
  auto first = _children.begin();
  if (from < to) {
    std::rotate(first + from, first + from + 1, first + to + 1);
  } else {
    std::rotate(first + to, first + from, first + from + 1);
  }
  child->markChanged();
}

Ref<Node> Container::removeChildAt(int index) {
  Ref<Node> child = childAt(index);
  if (!child) return nullptr;
  Ref<Container> kept(this);
  // The way is taken while the child still has its parent; after the removal there would be no
  // path up to send the event along.
  Way way = child->isHeard(Event::Removed) ? child->wayUp(true) : Way{};
  child->placeChanged();
  _children.erase(_children.begin() + index);
  child->_parent = nullptr;
  child->setStage(nullptr);
  if (Ref<Stage> stage = _stage) stage->nodeLeft(*child);
  if (!way.empty()) dispatch(*make<Event>(Event::Removed, true), way);
  child->tellStage();
  return child;
}

void Container::removeChildren() {
  // The count is fixed at the start, so listeners that add children cannot keep the loop going. If
  // they remove some, the index becomes -1 and nothing happens.
  for (int left = numChildren(); left > 0; --left) removeChildAt(numChildren() - 1);
}

Rect Container::contentBounds() const {
  Rect all;
  for (const Ref<Node>& child : _children) {
    all = all.united(child->_matrix.apply(child->shownArea()));
  }
  return all;
}

double Container::contentOverhang() const {
  double most = 0;
  for (const Ref<Node>& child : _children) {
    if (double own = child->overhang(); own > 0) {
      // An overhang is measured in the child's own units: 4 in a child scaled by 2 is 8 here.
      most = std::max(most, own * child->_matrix.scale());
    }
  }
  return most;
}

void Container::paint(Painter& painter) const {
  for (const Ref<Node>& child : _children) painter.draw(*child);
}

bool Container::paintsOnce() const {
  // Two or more children might overlap, so they count as painting more than once without a look at
  // where they are.
  return _children.empty() || (_children.size() == 1 && _children[0]->paintsOnce() &&
                               _children[0]->_blendMode == BlendMode::Normal);
}

/// Calls `visit` with each visible child that shows something at the point, top-most first, and the
/// point in the child's own area, until it returns true.
template <class Visit>
void Container::eachChildAt(Point point, Visit visit) const {
  for (int i = numChildren() - 1; i >= 0; --i) {
    Node& child = *_children[i];
    if (!child._visible || child._masked) continue;
    // The box is tested first, which spares most children the inverse matrix and the finer tests.
    if (!child._matrix.apply(child.shownArea()).contains(point)) continue;
    Point inChild = child.inParent().inverse().apply(point);
    if (!child.clipsAway(inChild) && visit(child, inChild)) return;
  }
}

bool Container::covers(Point point) const {
  bool covered = false;
  eachChildAt(point, [&](Node& child, Point inChild) { return covered = child.covers(inChild); });
  return covered;
}

Node* Container::touchedAt(Point point) {
  if (!_touchChildren) return touchable() && covers(point) ? this : nullptr;
  Node* touched = nullptr;
  eachChildAt(point, [&](Node& child, Point inChild) {
    touched = child.touchedAt(inChild);
    // A touched child that takes no input passes the touch to this node. If this node is not
    // touchable either, the result is empty and the search goes on with the children below.
    if (touched && !touched->takesInput()) touched = touchable() ? this : nullptr;
    return touched != nullptr;
  });
  return touched;
}

}  // namespace runtime
