#include "support/walking/Flaws.h"

#include <regex.h>

namespace walking {

namespace {

bool isCutOff(const TextField& field) {
  if (field.editable() || field.scrollV() > 1) return false;
  const Rect box = field.bounds();
  if (!field.shrinks() && field.textWidth() > box.width) return true;
  const std::string text = field.text();
  const int breaksAtEnd = int(text.size() - 1 - text.find_last_not_of("\r\n"));
  double baseline = TextField::Gutter;
  for (int line = 0, lines = field.numLines() - breaksAtEnd; line < lines; ++line) {
    const TextField::LineMetrics metrics = field.getLineMetrics(line);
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
  return !isScrolled(button) &&
         sight.areaOf(button).size() < button.getBounds(nullptr).size() * LeastShare;
}

}  // namespace

std::vector<std::string> flawsIn(const Sight& sight, const std::vector<std::string>& typed) {
  std::vector<std::string> flaws;
  for (const Node* node : sight.nodes()) {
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
  }
  return flaws;
}

}  // namespace walking
