#pragma once

#include <cairo.h>
#include <string_view>

namespace runtime::symbols {

/// Adds an outline to the context's path, written as in SVG: M L H V C Q Z, and the same in small
/// letters for steps from the present point. False when it cannot be read to its end.
bool addPath(cairo_t* cairo, std::string_view data);

}  // namespace runtime::symbols
