/*
 * Looks over the nodes in sight for faults that a player would notice: buttons off the screen or
 * covered, and texts cut off, unfinished or hidden. Bounds and text metrics settle the simple
 * cases; whether a text is hidden is judged by drawing it and a possible cover into bitmaps and
 * counting pixels. Exceptions for scrolled, moving and masking nodes keep ordinary screens from
 * being reported.
 */
#include "support/walking/Flaws.h"

#include <regex.h>

#include "fight/replay/scene/FightScene.h"
#include "ui/players/SequenceAnt.h"
#include "ui/scroll/AbsRoll.h"

namespace walking {

namespace {

bool isCutOff(const TextField& field) {
  if (field.editable() || field.scrollV() > 1) return false;
  const Rect box = field.bounds();
  if (!field.shrinks() && field.textWidth() > box.width) return true;
  const std::string text = field.text();
  // Breaks at the end add lines without strokes, which may overflow: "ab\n" gives 3 - 1 - 1 = 1.
  // In a text of breaks alone npos wraps round, and all of them count.
  const int breaksAtEnd = int(text.size() - 1 - text.find_last_not_of("\r\n"));
  double baseline = TextField::Gutter;
  for (int line = 0, lines = field.numLines() - breaksAtEnd; line < lines; ++line) {
    const TextField::LineMetrics metrics = field.getLineMetrics(line);
    // The last line counts only down to its baseline, so descenders may hang over: two lines of
    // height 20 and ascent 15 need the gutter plus 35.
    baseline += line + 1 < lines ? metrics.height : metrics.ascent;
  }
  return baseline > box.height;
}

bool holdsLeftover(std::string text, const std::vector<std::string>& typed) {
  static const regex_t leftover = [] {
    regex_t made;
    ::regcomp(&made, "#[0-9]|NaN|undefined|null|Infinity|</?[a-zA-Z]+( [^>]*)?/?>|&[a-z]+;",
              REG_EXTENDED | REG_NOSUB);
    return made;
  }();
  for (const std::string& own : typed) {
    // A typed name such as "null" is no leftover, so each typed text is taken out once before the
    // search.
    if (const std::size_t at = text.find(own); at != text.npos) text.erase(at, own.size());
  }
  return ::regexec(&leftover, text.c_str(), 0, nullptr, 0) == 0;
}

bool isScrolled(const Node& node) {
  for (const Node* each = &node; each && each != Mobile::root(); each = each->parent()) {
    if (each->scrollRect() || each->mask()) return true;
  }
  return false;
}

bool isOutside(const Sight& sight, const Node& button) {
  constexpr double LeastShare = 0.8;  // a glow may reach over the edge
  // A button of size 5000 is reported when less than 4000 of it is in view, unless an ancestor
  // clips it.
  return !isScrolled(button) &&
         sight.areaOf(button).size() < button.getBounds(nullptr).size() * LeastShare;
}

/// How a node looks at its place on the stage, cut to an area.
Ref<BitmapData> drawnAlone(const Node& node, const Rect& area) {
  const Matrix place = node.matrix().then(node.parent()->stageMatrix());
  ColorTransform color;
  // Joins in the fading of all ancestors, without which a cover in a half transparent container
  // would look opaque.
  for (const Node* each = &node; each; each = each->parent()) {
    color = color.then(each->colorTransform());
  }
  auto drawn = make<BitmapData>(int(area.width), int(area.height));
  drawn->draw(node, place.then({.tx = -area.x, .ty = -area.y}), color);
  return drawn;
}

/// The share of a text's strokes that something drawn later hides.
double hiddenShare(const Sight& sight, const Node& text, const Node& above) {
  constexpr std::uint32_t Stroke = 0x80, Opaque = 0xD0;
  const Rect area = sight.areaOf(text).wholePixels();
  const Rect both = area.shared(sight.areaOf(above));
  if (both.empty()) return 0;
  // Both pictures span the text's area, so the same x and y mean the same spot on the stage in
  // each.
  const Ref<BitmapData> strokes = drawnAlone(text, area), cover = drawnAlone(above, area);
  int all = 0, hidden = 0;
  for (int y = 0; y < strokes->height(); ++y) {
    for (int x = 0; x < strokes->width(); ++x) {
      // The top byte of a pixel is its alpha; faint edges of the letters are left out of the
      // count.
      if (strokes->pixel(x, y) >> 24 < Stroke) continue;
      ++all;
      hidden += both.contains({area.x + x, area.y + y}) && cover->pixel(x, y) >> 24 >= Opaque;
    }
  }
  // With 50 of 200 stroke pixels hidden this is 0.25, over the limit in coverOf. A text without
  // strokes gives 0.
  return all ? double(hidden) / all : 0;
}

/// Effects and the figures of a fight move on, and what hides under a list's edge can be scrolled.
bool isPassing(const Node& text, const Node& above) {
  if (nearest<SequenceAnt>(above) || nearest<fight::FightScene>(above)) return true;
  const AbsRoll* list = nearest<AbsRoll>(text);
  // A picture in the content of the same list scrolls along with the text, so it still counts as a
  // cover.
  return list && !above.isWithin(list->content());
}

/// The picture or shape of the same screen under which a text can't be read.
const Node* coverOf(const Sight& sight, const Node& text) {
  constexpr double Readable = 0.2;  // as a price that is struck out
  const Sight::Nodes& nodes = sight.nodes();
  auto isMask = [&](const Node& node) {
    return std::ranges::any_of(nodes, [&](const Node* each) { return each->mask() == &node; });
  };
  for (auto each = std::ranges::find(nodes, &text); each != nodes.end(); ++each) {
    const Node& above = **each;
    // The search ends at the first node of another screen, so a window opened on top is no flaw.
    if (&screenOf(above) != &screenOf(text)) break;
    const bool isDrawn = !dynamic_cast<const Container*>(&above) && !above.isWithin(&text);
    // The drawing in hiddenShare is costly, so the cheap tests come first. A mask is among the
    // nodes too, but it only cuts others and hides nothing itself.
    if (isDrawn && !isPassing(text, above) && hiddenShare(sight, text, above) > Readable &&
        !isMask(above)) {
      return &above;
    }
  }
  return nullptr;
}

}  // namespace

std::vector<std::string> flawsIn(const Sight& sight, const std::vector<std::string>& typed) {
  std::vector<std::string> flaws;
  for (const Node* node : sight.nodes()) {
    // Only the button's own node passes, so the parts within it don't report it again.
    if (node == buttonOf(*node) && isOutside(sight, *node)) {
      flaws.push_back("a button outside the screen: " + pathOf(*node));
    }
    const auto* button = dynamic_cast<const ButtonBase*>(node);
    if (const Node* cover = button ? sight.coverOf(*button) : nullptr) {
      flaws.push_back("a button is covered: " + pathOf(*node) + " by " + pathOf(*cover));
    }
    const TextField* field = fieldOf(*node);
    if (!field || field->length() == 0 || !sight.isInView(*node)) continue;
    const std::string which = pathOf(*node) + " \"" + field->text() + "\"";
    if (isCutOff(*field)) flaws.push_back("a text is cut off: " + which);
    if (holdsLeftover(field->text(), typed)) flaws.push_back("a text is unfinished: " + which);
    if (const Node* cover = coverOf(sight, *node)) {
      flaws.push_back("a text is covered: " + which + " by " + pathOf(*cover));
    }
  }
  return flaws;
}

}  // namespace walking
