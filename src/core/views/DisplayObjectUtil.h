#pragma once

#include <string>
#include <vector>

#include "core/Contracts.h"
#include "runtime/display/Container.h"
#include "runtime/text/TextField.h"

namespace core {

struct DisplayObjectUtil {
  /// The new node takes the old one's place, size, turn and colour, and its index in the parent.
  static void replaceDisplay(const Ref<runtime::Node>& oldDisplay,
                             const Ref<runtime::Node>& newDisplay);
  /// A valid child index: a negative one counts from the end.
  static int getTrueDepth(int depth, int numChild);

  /// Switch a text field to the program's own font of that name, and back to one of the device.
  static void embedFont(runtime::TextField& tf, const std::string& fontName);
  static void revertFont(runtime::TextField& tf, const std::string& fontName);

  /// Has a moved scroll rectangle take effect at once, as it does here by itself.
  static void immediateScrollDisplay(runtime::Node&) {}

  /// The nodes without children under a rectangle in the container's coordinates, the top one
  /// first. A zero width or height of the rectangle is raised to 1.
  static std::vector<Ref<runtime::Node>> getObjectUnderRect(const runtime::Container& container,
                                                            runtime::Rect& rect);
  /// The pixels it would cover if its own matrix undid its whole way to the stage.
  static runtime::Rect getFullBounds(const runtime::Node& displayObject);
};

}  // namespace core
