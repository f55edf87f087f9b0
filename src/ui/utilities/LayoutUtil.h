#pragma once

#include <string_view>
#include <vector>

#include "runtime/display/Node.h"
#include "ui/utilities/Direction.h"

namespace ui {

/// Lines up what is on the display. Only what is visible and has a parent counts and moves, unless
/// told otherwise.
struct LayoutUtil {
  /// Any list of nodes, written out or as a vector of references to some kind of them.
  struct Displays : std::vector<runtime::Ref<runtime::Node>> {
    Displays(std::initializer_list<runtime::Ref<runtime::Node>> nodes) : vector(nodes) {}
    template <class T>
    Displays(const std::vector<runtime::Ref<T>>& nodes) : vector(nodes.begin(), nodes.end()) {}
  };

  /// Spreads them over the parent's width, or its height, with equal gaps, at both ends too.
  static void layoutByCount(const Displays& disList, double parentW,
                            std::string_view direction = Direction::HORIZONTAL);
  /// Centres them as a row.
  static void layoutCenter(const Displays& disList, double parentW, double gap = 0);
  /// Stacks them upwards from the bottom line with equal gaps, so that they fill the height.
  static void layoutListStarY(const Displays& disList, double listH, double bottom);
  /// One after the other, from where the first one is. Those without a parent count too.
  static void layOutMCs(const Displays& disArr, double gap,
                        std::string_view direction = Direction::HORIZONTAL);

  /// Puts the target on the middle of the other node, and shrinks it when it is too large.
  static void autoSizeCenter(runtime::Node& target, const runtime::Node& consult);
};

}  // namespace ui
