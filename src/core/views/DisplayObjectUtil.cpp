/*
 * Helpers for nodes on the display: swapping one for another, normalising child indexes, switching
 * fonts, finding what lies under a rectangle and measuring bounds.
 */
#include "core/views/DisplayObjectUtil.h"

#include <algorithm>

namespace core {

using runtime::Container;
using runtime::Matrix;
using runtime::Node;
using runtime::Point;
using runtime::Rect;
using runtime::TextField;

namespace {

void setFont(TextField& tf, const std::string& fontName, bool embedded) {
  tf.setEmbedFonts(embedded);
  runtime::TextFormat format = tf.defaultTextFormat();
  format.font = fontName;
  tf.setDefaultTextFormat(format);
  // The default format alone is not relied on for text that is already in the field, so that gets
  // the format as well.
  if (tf.length() > 0) tf.setTextFormat(format);
}

void collectUnder(const Container& container, const Rect& rect, std::vector<Ref<Node>>& found) {
  // From the last child to the first, which puts the topmost node at the front of the result.
  for (int i = container.numChildren() - 1; i >= 0; --i) {
    Node* child = container.childAt(i);
    if (auto* inner = dynamic_cast<Container*>(child)) {
      // A container is searched and not reported itself. The corner goes by way of the stage into
      // its coordinates, because its children are measured against it.
      Point corner = inner->fromStage(container.toStage({rect.x, rect.y}));
      collectUnder(*inner, {corner.x, corner.y, rect.width, rect.height}, found);
    } else if (rect.meets(child->getBounds(&container))) {
      found.push_back(child);
    }
  }
}

}  // namespace

void DisplayObjectUtil::replaceDisplay(const Ref<Node>& oldDisplay, const Ref<Node>& newDisplay) {
  // Done before the parent is looked at, so a node that hangs nowhere still hands its transform
  // on.
  newDisplay->setTransform(oldDisplay->transform());
  Ref<Container> parent = oldDisplay->parent();
  if (!parent) return;
  // The new node takes the index and pushes the old one up by one; removing the old one then
  // closes the gap.
  parent->addChildAt(newDisplay, parent->indexOf(oldDisplay.get()));
  parent->removeChild(oldDisplay.get());
}

int DisplayObjectUtil::getTrueDepth(int depth, int numChild) {
  // With 5 children, -1 gives 4 and -7 gives 0; from the other side, 9 gives 4. Without children
  // the result is 0.
  if (depth < 0) return std::max(numChild + depth, 0);
  return std::clamp(depth, 0, std::max(numChild - 1, 0));
}

void DisplayObjectUtil::embedFont(TextField& tf, const std::string& fontName) {
  setFont(tf, fontName, true);
}

void DisplayObjectUtil::revertFont(TextField& tf, const std::string& fontName) {
  setFont(tf, fontName, false);
}

std::vector<Ref<Node>> DisplayObjectUtil::getObjectUnderRect(const Container& container,
                                                             Rect& rect) {
  // This changes the caller's own rectangle, which is passed by reference.
  if (rect.width == 0) rect.width = 1;
  if (rect.height == 0) rect.height = 1;
  std::vector<Ref<Node>> found;
  collectUnder(container, rect, found);
  return found;
}

Rect DisplayObjectUtil::getFullBounds(const Node& displayObject) {
  // The inverse of the way to the stage comes first, then the parent's way to it. The order
  // matters, as matrices do not commute; without a parent the inverse stands alone.
  Matrix undone = displayObject.stageMatrix().inverse();
  if (const Container* parent = displayObject.parent()) undone = undone.then(parent->stageMatrix());
  return undone.apply(displayObject.bounds()).wholePixels();
}

}  // namespace core
