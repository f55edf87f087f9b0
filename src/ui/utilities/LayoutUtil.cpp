/*
 * Places nodes in rows and columns and fits one node onto another. The row and column methods
 * first pick the nodes that count, then work out a start and a gap from their total size; most of
 * them leave the placing to line(). An Axis lets the same arithmetic serve both directions.
 */
#include "ui/utilities/LayoutUtil.h"

#include <cmath>

#include "core/views/Align.h"
#include "runtime/display/Container.h"
#include "ui/scroll/Axis.h"

namespace ui {

using core::Align;
using runtime::Node;
using runtime::Ref;

namespace {

using Nodes = std::vector<Ref<Node>>;

constexpr Axis Across = Axis::horizontal(), Down = Axis::vertical();

Nodes shown(const Nodes& all) {
  Nodes nodes;
  for (const Ref<Node>& node : all) {
    // Null references are skipped here too.
    if (node && node->visible() && node->parent()) nodes.push_back(node);
  }
  return nodes;
}

double lengthOf(const Nodes& nodes, Axis axis) {
  double length = 0;
  for (const Ref<Node>& node : nodes) length += axis.size(*node);
  return length;
}

/// One after the other, each on a whole pixel.
void line(const Nodes& nodes, Axis axis, double start, double gap) {
  double place = std::trunc(start);
  for (const Ref<Node>& node : nodes) {
    axis.setBegin(*node, place);
    // Cut after every node, so fractions do not pile up: a size of 10.5 and a gap of 2 go from 0
    // to 12.
    place = std::trunc(place + axis.size(*node) + gap);
  }
}

bool isLength(double value) {
  return value != 0 && !std::isnan(value);
}

}  // namespace

void LayoutUtil::layoutByCount(const Displays& disList, double parentW,
                               std::string_view direction) {
  bool across = direction == Direction::HORIZONTAL;
  // Any other direction, such as AUTO, moves nothing.
  if (!isLength(parentW) || (!across && direction != Direction::VERTICAL)) return;
  Axis axis = across ? Across : Down;
  Nodes nodes = shown(disList);
  // One gap more than there are nodes: three of 60 in 300 get gaps of 30 and stand at 30, 120 and
  // 210.
  double gap = (parentW - lengthOf(nodes, axis)) / double(nodes.size() + 1);
  line(nodes, axis, gap, gap);
}

void LayoutUtil::layoutCenter(const Displays& disList, double parentW, double gap) {
  if (!isLength(parentW)) return;
  Nodes nodes = shown(disList);
  // The count becomes a double before 1 is taken off, so an empty list does not wrap round.
  double row = lengthOf(nodes, Across) + gap * (double(nodes.size()) - 1);
  line(nodes, Across, std::floor(std::trunc(parentW - row) / 2), gap);
}

void LayoutUtil::layoutListStarY(const Displays& disList, double listH, double bottom) {
  if (!isLength(listH) || std::isnan(bottom)) return;
  Nodes nodes = shown(disList);
  // Three of 60 in 300 get gaps of 60. A single node divides by 0, but its place is set before the
  // gap is used.
  double gap = (listH - lengthOf(nodes, Down)) / (double(nodes.size()) - 1);
  for (auto node = nodes.rbegin(); node != nodes.rend(); ++node) {
    bottom -= (*node)->height();
    (*node)->setY(bottom);
    bottom -= gap;
  }
}

void LayoutUtil::layOutMCs(const Displays& disArr, double gap, std::string_view direction) {
  if (disArr.empty()) return;
  Axis axis = direction == Direction::HORIZONTAL ? Across : Down;
  Nodes visible = disArr;
  std::erase_if(visible, [](const Ref<Node>& node) { return !node->visible(); });
  // The start comes from the first node of the full list, even if that one is hidden.
  line(visible, axis, axis.begin(*disArr.front()), gap);
}

void LayoutUtil::autoSizeCenter(Node& target, const Node& consult) {
  double width = target.width(), height = target.height();
  double dw = width - consult.width(), dh = height - consult.height();
  double factor = 1;
  // The side with the larger difference decides the factor: 200 by 100 on 100 by 80 is halved to
  // 100 by 50.
  if (std::abs(dw) > std::abs(dh)) {
    if (dw > 0) factor = consult.width() / width;
  } else if (dh > 0) {
    factor = consult.height() / height;
  }
  target.setWidth(width * factor);
  target.setHeight(height * factor);
  Align::update(target, Align::CENTER_MIDDLE, consult.width(), consult.height());
  // A child's place already counts from the other node, so only a target elsewhere needs the
  // offset.
  if (target.parent() == &consult) return;
  target.setPosition(target.x() + consult.x(), target.y() + consult.y());
}

}  // namespace ui
