#pragma once

#include <string>
#include <string_view>

#include "runtime/text/StyledText.h"

namespace runtime {

/// Reads the html of text fields: font (face, size, color), p, br, b, i, u and a. Players type into
/// it, so anything is a text: a "<" that begins no complete tag stays as it is, unknown tags are
/// dropped, and tags may be missing or too many. Takes time linear in the length.
/// What the html does not say comes from `base`.
StyledText readHtml(std::string_view html, const TextFormat& base);

/// Html from which `readHtml` makes the same text again, given the same base.
std::string writeHtml(const StyledText& text, const TextFormat& base);

}  // namespace runtime
