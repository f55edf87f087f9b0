/*
 * Fills a skin with a speaker's portrait and words, and centers and places them.
 */
#include "game/guide/GuideBubble.h"

#include "core/utilities/Split.h"
#include "game/widgets/Touches.h"

namespace game {

GuideBubble::GuideBubble(const std::string& suffix) : _skin(*this, "Guide.Conversation" + suffix) {
  letTouchesThrough(*this);
  _skin.image("icon.portrait")->setSource("resource/img/guide/speaker" + suffix + ".img");
}

void GuideBubble::say(const std::string& html, const std::string& place) {
  // The text goes in before it is measured, since both offsets come from the laid-out size;
  // rounding keeps them on whole units.
  const Ref<EmfontTF> words = _skin.text("border.info");
  words->setHtmlText(html);
  words->setPosition(std::round((_border.width - words->skinTF()->textWidth()) / 2),
                     std::round((_border.height - words->skinTF()->textHeight()) / 2));
  const Point at = pointOf(place);
  setPosition(at.x, at.y);
}

Point GuideBubble::pointOf(const std::string& text) {
  std::vector<int> numbers = splitIntegers(text);
  // Pads with zeros and drops extra numbers, so "120" gives (120, 0).
  numbers.resize(2);
  return {double(numbers[0]), double(numbers[1])};
}

}  // namespace game
