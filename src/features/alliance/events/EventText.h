#pragma once

#include <string>
#include <string_view>

namespace features::alliance {

/// The marks of the content ("#1") take the pieces of `info` ("a_b") in their order of appearance,
/// whatever their numbers. Marks beyond the pieces stay.
std::string eventText(std::string_view content, std::string_view info);

}  // namespace features::alliance
