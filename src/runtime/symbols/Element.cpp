/*
 * Turns the attribute text of pugixml elements into words, numbers, points, choices and colours.
 * The getters split the text at blanks, convert the words and check the outcome. A failure goes
 * through complain to the shared Problems, and the caller gets a fallback value so that reading
 * can go on. Palette resolves colour words, both where a colour is defined and where an element
 * lists some.
 */
#include "runtime/symbols/Element.h"

#include <algorithm>
#include <charconv>
#include <cmath>

#include "runtime/objects/Numbers.h"

namespace runtime::symbols {
namespace {

constexpr double MostPixels = 10000;

}  // namespace

// The words are views into the text, so the text must outlive them.
std::vector<std::string_view> splitWords(std::string_view text) {
  std::vector<std::string_view> words;
  for (std::size_t begin = 0; (begin = text.find_first_not_of(" \t\r\n", begin)) != text.npos;) {
    // Behind the last word find_first_of gives npos, which min turns into the end of the text.
    std::size_t end = std::min(text.find_first_of(" \t\r\n", begin), text.size());
    words.push_back(text.substr(begin, end - begin));
    begin = end;
  }
  return words;
}

std::string sourceOf(pugi::xml_node element) {
  struct Writer : pugi::xml_writer {
    void write(const void* data, std::size_t size) override {
      text.append(static_cast<const char*>(data), size);
    }
    std::string text;
  } writer;
  element.print(writer, "", pugi::format_raw);
  return std::move(writer.text);
}

bool Palette::define(const std::string& name, std::string_view color) {
  std::optional<Color> found = find(color);
  if (found) _colors[name] = *found;
  return found.has_value();
}

std::optional<Palette::Color> Palette::find(std::string_view text) const {
  std::size_t at = text.find('@');
  std::string_view name = text.substr(0, at);
  Color color;
  if (auto named = _colors.find(name); named != _colors.end()) {
    color = named->second;
  } else {
    if (name.size() != 7 || name[0] != '#') return std::nullopt;
    auto [end, error] = std::from_chars(name.data() + 1, name.data() + 7, color.rgb, 16);
    // Stopping before the sixth digit means that a character was not hexadecimal.
    if (end != name.data() + 7) return std::nullopt;
  }
  if (at != text.npos) {
    // Opacities multiply: a name defined with 0.5 and used with "@0.5" gives 0.25.
    color.alpha *= textToNumber(text.substr(at + 1));
    // The negated test also refuses not-a-number, for which both comparisons are false.
    if (!(color.alpha >= 0 && color.alpha <= 1)) return std::nullopt;
  }
  return color;
}

void Element::complain(const std::string& what) const {
  _problems.add(std::string("<") + node.name() + "> " + what);
}

void Element::expect(std::string_view known) const {
  std::vector<std::string_view> words = splitWords(known);
  for (pugi::xml_attribute attribute : node.attributes()) {
    if (std::ranges::find(words, attribute.name()) == words.end()) {
      complain(std::string("takes no ") + attribute.name());
    }
  }
}

std::vector<double> Element::numbers(const char* name, std::size_t most) const {
  std::vector<double> all;
  for (std::string_view word : splitWords(text(name))) all.push_back(textToNumber(word));
  // One unusable number discards the whole list; not-a-number fails the comparison too.
  bool sound = !all.empty() && all.size() <= most && std::ranges::all_of(all, [](double number) {
    return std::abs(number) <= MostPixels;
  });
  if (has(name) && !sound)
    complain("cannot use " + std::string(name) + "=\"" + std::string(text(name)) + "\"");
  return sound ? all : std::vector<double>();
}

double Element::number(const char* name, double otherwise) const {
  std::vector<double> all = numbers(name, 1);
  return all.empty() ? otherwise : all[0];
}

Point Element::pair(const char* name, Point otherwise) const {
  std::vector<double> all = numbers(name, 2);
  // With a single number front and back are the same element, so "5" gives 5 and 5.
  return all.empty() ? otherwise : Point{all.front(), all.back()};
}

bool Element::flag(const char* name, bool otherwise) const {
  // Absence is tested first because choice answers 0 for it, which would read as "no".
  return has(name) ? choice(name, {"no", "yes"}) == 1 : otherwise;
}

int Element::choice(const char* name, std::initializer_list<std::string_view> words) const {
  auto found = std::ranges::find(words, text(name));
  if (found != words.end()) return static_cast<int>(found - words.begin());
  if (has(name)) complain("knows no " + std::string(name) + " \"" + std::string(text(name)) + "\"");
  return 0;
}

std::vector<Palette::Color> Element::colors(const char* name, const Palette& palette) const {
  std::vector<Palette::Color> all;
  for (std::string_view word : splitWords(text(name))) {
    std::optional<Palette::Color> color = palette.find(word);
    if (!color) complain("knows no colour \"" + std::string(word) + "\"");
    // Opaque black takes the place of an unknown colour, so that the later ones keep their
    // positions in the list.
    all.push_back(color.value_or(Palette::Color{}));
  }
  return all;
}

}  // namespace runtime::symbols
