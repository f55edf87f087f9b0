/*
 * Builds an event's sentence in one pass over the content, replacing marks by pieces of the info.
 */
#include "features/alliance/events/EventText.h"

#include "core/utilities/Split.h"

namespace features::alliance {

std::string eventText(std::string_view content, std::string_view info) {
  // Empty info counts as one empty piece: the first mark vanishes and later ones stay.
  const auto pieces = info.empty() ? std::vector<std::string>{""} : core::split(info);
  auto piece = pieces.begin();
  std::string text;
  for (std::size_t at = 0; at < content.size();) {
    // Each step takes one character and the digits after it, so "#12" is one mark, and a "#"
    // without digits is plain text.
    const std::size_t end =
        std::min(content.find_first_not_of("0123456789", at + 1), content.size());
    const bool isFilled = content[at] == '#' && end > at + 1 && piece != pieces.end();
    text += isFilled ? *piece++ : content.substr(at, end - at);
    at = end;
  }
  return text;
}

}  // namespace features::alliance
