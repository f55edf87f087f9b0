#pragma once

#include <optional>
#include <string>
#include <string_view>

namespace runtime {

/// The content of a zlib stream; nothing when it is damaged, cut off, or longer than `limit` bytes.
std::optional<std::string> inflated(std::string_view stream, std::size_t limit);
/// A zlib stream that holds the content.
std::string deflated(std::string_view content);

}  // namespace runtime
