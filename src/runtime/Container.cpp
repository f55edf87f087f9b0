/*
 * Keeps children in an ordered list, back to front, and passes painting, measuring and touches
 * through them. The list and each child's `_parent` change together, so a child has one parent at
 * a time. Listeners run in the middle of adding and removing and may move the child, so its place
 * or parent is looked up again afterwards. Painting walks the list forwards; hit tests walk it
 * backwards through `eachChildAt`.
 */
#include "runtime/Container.h"

#include <algorithm>

#include "runtime/Painter.h"
#include "runtime/Stage.h"

namespace runtime {
namespace {

// The event is made only if the child or something above it listens, which spares the work for
// most changes of the tree.
void tell(Node& child, const char* type) {
  if (child.isHeard(type)) child.dispatch(make<Event>(type, true));
}

}  // namespace

Container::~Container() {
  for (const Ref<Node>& child : _children) {
    // Children may outlive the container. The link is cut first, so that events sent by `setStage`
    // cannot climb into an object that is being destroyed.
    child->_parent = nullptr;
    child->setStage(nullptr);
  }
}

Node* Container::childAt(int index) const {
  return index >= 0 && index < numChildren() ? _children[index].get() : nullptr;
}

Node* Container::child(std::string_view name) const {
  auto found = std::ranges::find_if(_children, [&](auto& child) { return child->_name == name; });
  return found == _children.end() ? nullptr : found->get();
}

int Container::indexOf(const Node* child) const {
  // The parent link answers for strangers without a search; once it matches, the child is sure to
  // be in the list.
  if (!child || child->_parent != this) return -1;
  auto found = std::ranges::find_if(_children, [&](auto& c) { return c.get() == child; });
  return static_cast<int>(found - _children.begin());
}

void Container::addChildAt(const Ref<Node>& added, int index) {
  // A container cannot take itself or one of its own ancestors, which would close the tree into a
  // ring.
  if (!added || isWithin(added.get())) return;
  Ref<Node> child = added;  // the caller's reference may be the old parent's own
  if (child->_parent == this) return setChildIndex(child.get(), index);
  child->removeFromParent();
  // Clamped only now, because listeners to the removal may have changed this list.
  index = std::clamp(index, 0, numChildren());
  _children.insert(_children.begin() + index, child);
  child->_parent = this;
  child->areaChanged();
  tell(*child, Event::Added);
  // A listener to `Added` may have taken the child elsewhere, and then its stage is no longer this
  // one's business.
  if (child->_parent == this) child->setStage(_stage);
}

void Container::setChildIndex(Node* child, int index) {
  int from = indexOf(child);
  if (from < 0) return;
  int to = std::clamp(index, 0, numChildren() - 1);
  if (from == to) return;
  auto first = _children.begin();
  if (from < to) {
    // With A B C D, moving 0 to 2 gives B C A D; moving 3 to 1 in the other branch gives A D B C.
    std::rotate(first + from, first + from + 1, first + to + 1);
  } else {
    std::rotate(first + to, first + from, first + from + 1);
  }
  // The order changes what covers what but not the bounds, so the cached areas stay.
  child->lookChanged();
}

// For a node that is not a child the index is -1, and nothing happens.
void Container::removeChild(Node* child) { removeChildAt(indexOf(child)); }

Ref<Node> Container::removeChildAt(int index) {
  Ref<Node> child = childAt(index);
  if (!child) return nullptr;
  tell(*child, Event::Removed);
  index = indexOf(child.get());  // a listener may have moved or removed it
  if (index < 0) return child;
  // The stage and the ancestors are told while the child still hangs here; after `_parent` is
  // cleared the change could not climb.
  if (_stage) _stage->leaveHole(*child);
  child->areaChanged();
  _children.erase(_children.begin() + index);
  child->_parent = nullptr;
  child->setStage(nullptr);
  return child;
}

void Container::removeChildren() {
  while (numChildren() > 0) removeChildAt(numChildren() - 1);
}

Rect Container::contentBounds() const {
  Rect all;
  // Invisible children and masks count too.
  for (const Ref<Node>& child : _children) {
    all = all.united(child->_matrix.apply(child->scrolledBounds()));
  }
  return all;
}

void Container::paint(Painter& painter) const {
  for (const Ref<Node>& child : _children) painter.draw(*child);
}

/// Calls `visit` with each visible child that shows something at the point, top-most first, and the
/// point in the child's own area, until it returns true.
template <class Visit>
void Container::eachChildAt(Point point, Visit visit) const {
  for (int i = numChildren() - 1; i >= 0; --i) {
    Node& child = *_children[i];
    if (!child._visible || child._masked) continue;
    Point inChild = child._matrix.inverse().apply(point);
    // The child's content is shifted by its scroll window: with a window at x 100, a point 10 from
    // the left edge is 110 in the content.
    if (const auto& window = child._scrollRect) inChild = {inChild.x + window->x, inChild.y + window->y};
    if (!child.clipsAway(inChild) && visit(child, inChild)) return;
  }
}

bool Container::covers(Point point) const {
  bool covered = false;
  eachChildAt(point, [&](Node& child, Point inChild) { return covered = child.covers(inChild); });
  return covered;
}

Node* Container::touchedAt(Point point) {
  // With `_touchChildren` off, the children still give the shape, but the container answers for
  // them.
  if (!_touchChildren) return touchable() && covers(point) ? this : nullptr;
  Node* touched = nullptr;
  eachChildAt(point, [&](Node& child, Point inChild) {
    touched = child.touchedAt(inChild);
    // A child that takes no input hands the touch to this container. If this one is not touchable
    // either, the search goes on with the children beneath.
    if (touched && !touched->takesInput()) touched = touchable() ? this : nullptr;
    return touched != nullptr;
  });
  return touched;
}

}  // namespace runtime
