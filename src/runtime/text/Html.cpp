/*
 * Turns html into styled text and back. Reader cuts the input into tags and the text between them;
 * text is decoded and appended with the format that the open tags give together, and tags only
 * change which ones are open. TagParts splits a tag into name and attributes, and formatOf makes
 * settings of them. Both directions go through eachAttribute, with a readValue and a valueText for
 * each type of setting, so a new type needs both.
 */
#include "runtime/text/Html.h"

#include <algorithm>
#include <array>
#include <glib.h>

#include "runtime/objects/Numbers.h"

namespace runtime {
namespace {

// Settings as attributes

constexpr std::array<std::string_view, 3> Aligns = {"left", "center", "right"};

/// Calls `visit` with the name and the member of each setting that is an attribute of font and p.
/// The later ones exist so that every text can be written.
template <class Visit>
void eachAttribute(Visit visit) {
  // These names are matched against names in lower case, so they have to be written that way.
  visit("face", &TextFormat::font);
  visit("size", &TextFormat::size);
  visit("color", &TextFormat::color);
  visit("letterspacing", &TextFormat::letterSpacing);
  visit("leading", &TextFormat::leading);
  visit("align", &TextFormat::align);
  visit("bold", &TextFormat::bold);
  visit("italic", &TextFormat::italic);
  visit("underline", &TextFormat::underline);
}

void readValue(const std::string& value, std::optional<std::string>& setting) {
  constexpr std::size_t Longest = 1000;  // it is copied into the format of every text within
  if (value.size() <= Longest) setting = value;
}
// Unlike the other types, this one is set by whatever value comes: all but exactly "true" means
// false.
void readValue(const std::string& value, std::optional<bool>& setting) {
  setting = value == "true";
}

// A number that is not finite leaves the setting as it was, so an outer tag or the base still
// decides.
void readValue(const std::string& value, std::optional<double>& setting) {
  double number = textToNumberPrefix(value);
  if (std::isfinite(number)) setting = number;
}

// "#FF8800" gives 0xFF8800. Of longer numbers the lowest six digits count, and without a digit
// behind "#" nothing is set.
void readValue(const std::string& value, std::optional<std::uint32_t>& setting) {
  char* end = nullptr;
  const char* digits = value.c_str() + 1;
  if (!value.starts_with('#')) return;
  unsigned long color = std::strtoul(digits, &end, 16);
  if (end != digits) setting = static_cast<std::uint32_t>(color & 0xFFFFFF);
}

void readValue(const std::string& value, std::optional<TextAlign>& setting) {
  auto found = std::ranges::find(Aligns, value);
  // The position in Aligns is the value of the enum, so both need the same order; valueText relies
  // on it too.
  if (found != Aligns.end()) setting = static_cast<TextAlign>(found - Aligns.begin());
}

std::string valueText(const std::string& value) {
  return value;
}
std::string valueText(bool value) {
  return value ? "true" : "false";
}
std::string valueText(double value) {
  return numberToText(value);
}
std::string valueText(std::uint32_t color) {
  return "#" + integerToHex(color);
}
std::string valueText(TextAlign align) {
  return std::string(Aligns[static_cast<int>(align)]);
}

// Entities

constexpr std::array<std::pair<std::string_view, std::string_view>, 6> Entities = {
    {{"lt", "<"}, {"gt", ">"}, {"amp", "&"}, {"quot", "\""}, {"apos", "'"}, {"nbsp", "\u00A0"}}};

/// The text of an entity's name; nothing when it means no character.
std::string entityText(std::string_view name) {
  if (!name.starts_with('#')) {
    auto found = std::ranges::find(Entities, name, [](auto& entity) { return entity.first; });
    return found == Entities.end() ? std::string() : std::string(found->second);
  }
  // Setting the bit 0x20 makes "X" and "x" equal. "#x41" is thus read as hexadecimal 41, which is
  // 65 and gives "A".
  bool hex = name.size() > 1 && (name[1] | 0x20) == 'x';
  std::string digits(name.substr(hex ? 2 : 1));
  constexpr const char* Allowed[] = {"0123456789", "0123456789abcdefABCDEF"};
  if (digits.find_first_not_of(Allowed[hex]) != std::string::npos) return {};
  unsigned long code = std::strtoul(digits.c_str(), nullptr, hex ? 16 : 10);
  // Zero, values beyond Unicode and surrogates are no characters. A missing number reads as zero
  // and one that overflows as the largest value, so both end here as well.
  if (code == 0 || code > 0x10FFFF || (code >= 0xD800 && code < 0xE000)) return {};
  char bytes[6];
  return std::string(bytes, g_unichar_to_utf8(static_cast<gunichar>(code), bytes));
}

// Replaces entities in a single pass, so that what one yields is not read again: "&amp;lt;"
// becomes "&lt;" and not "<". An "&" that begins no known entity stays, and reading goes on right
// behind it.
std::string decode(std::string_view text) {
  constexpr std::size_t Longest = 10;
  std::string decoded;
  for (std::size_t at = 0; at < text.size();) {
    std::size_t entity = std::min(text.find('&', at), text.size());
    decoded += text.substr(at, entity - at);
    if (entity == text.size()) break;
    // Looking for the ";" within ten characters only keeps the time linear for a text full of "&".
    std::string_view name = text.substr(entity + 1, Longest);
    name = name.substr(0, name.find(';'));
    bool closed = entity + 1 + name.size() < text.size() && text[entity + 1 + name.size()] == ';';
    std::string meant = closed ? entityText(name) : std::string();
    decoded += meant.empty() ? "&" : meant;
    at = entity + 1 + (meant.empty() ? 0 : name.size() + 1);
  }
  return decoded;
}

// The double quote is replaced too because writeHtml also puts the result between double quotes.
// Bytes of longer UTF-8 characters pass unchanged.
std::string encode(std::string_view text) {
  std::string encoded;
  for (char c : text) {
    switch (c) {
      case '<':
        encoded += "&lt;";
        break;
      case '>':
        encoded += "&gt;";
        break;
      case '&':
        encoded += "&amp;";
        break;
      case '"':
        encoded += "&quot;";
        break;
      default:
        encoded += c;
    }
  }
  return encoded;
}

// Tags

bool isLetter(char c) {
  return (c | 0x20) >= 'a' && (c | 0x20) <= 'z';
}
bool isSpace(char c) {
  return c == ' ' || (c >= '\t' && c <= '\r');
}

std::string lowerCase(std::string_view name) {
  std::string lower(name);
  for (char& c : lower) c = c >= 'A' && c <= 'Z' ? static_cast<char>(c | 0x20) : c;
  return lower;
}

/// The length of the tag that the text begins with, from "<" to ">"; 0 when it begins with none. A
/// "<" ends the search unless it is quoted, so that no part of a text is searched more than three
/// times, whatever it holds.
std::size_t tagLength(std::string_view text) {
  // The text has to begin with "<". For <a href="x>y"> the search meets the quote at 8, jumps to
  // its partner at 12 and finds the ">" at 13, so the length is 14.
  std::size_t at = text.size() > 1 && text[1] == '/' ? 2 : 1;
  if (at >= text.size() || !isLetter(text[at])) return 0;
  while (true) {
    at = text.find_first_of("<>'\"", at);
    if (at == std::string_view::npos || text[at] == '<') return 0;
    if (text[at] == '>') return at + 1;
    at = text.find(text[at], at + 1);
    if (at == std::string_view::npos) return 0;
    ++at;
  }
}

/// A tag's name and attributes, taken one after the other.
class TagParts {
 public:
  explicit TagParts(std::string_view inside) : _rest(inside) {}

  std::string name() {
    return lowerCase(takeUntil([](char c) { return isSpace(c) || c == '/'; }));
  }

  // Takes the next attribute and returns false at the end of the tag. Spaces around "=" are
  // allowed, and an attribute without "=" has an empty value. A stray "=" gives an empty name but
  // is consumed, so each call moves on.
  bool next(std::string& name, std::string& value) {
    takeUntil([](char c) { return !isSpace(c) && c != '/'; });
    if (_rest.empty()) return false;
    name = lowerCase(takeUntil([](char c) { return isSpace(c) || c == '='; }));
    takeUntil([](char c) { return !isSpace(c); });
    value.clear();
    if (!_rest.starts_with('=')) return true;
    _rest.remove_prefix(1);
    takeUntil([](char c) { return !isSpace(c); });
    value = decode(takeValue());
    return true;
  }

 private:
  template <class Stop>
  std::string_view takeUntil(Stop stop) {
    auto end = std::ranges::find_if(_rest, stop);
    std::string_view taken(_rest.begin(), end);
    _rest = {end, _rest.end()};
    return taken;
  }
  std::string_view takeValue() {
    char quote = _rest.empty() ? ' ' : _rest[0];
    if (quote != '"' && quote != '\'') return takeUntil(isSpace);
    _rest.remove_prefix(1);
    std::string_view value = takeUntil([=](char c) { return c == quote; });
    if (!_rest.empty()) _rest.remove_prefix(1);
    return value;
  }

  // A view into the html, which has to outlive this object.
  std::string_view _rest;
};

// When an attribute is repeated, the last value that can be read wins.
TextFormat formatOf(TagParts& parts) {
  TextFormat format;
  for (std::string name, value; parts.next(name, value);) {
    eachAttribute([&](std::string_view known, auto member) {
      if (name == known) readValue(value, format.*member);
    });
    if (name == "href") readValue(value, format.url);
  }
  return format;
}

// Reading

/// Each kind of tag is open or closed on its own, so tags that overlap mean what they seem to.
class Reader {
 public:
  explicit Reader(const TextFormat& base) : _base(base) {}

  // `from` is where the text not yet appended begins, and `at` is where the search for the next
  // tag goes on. In "a<b <b>c" the first "<" begins no tag, so just `at` moves on; at the second
  // one "a<b " is appended as a whole. The result is moved out, so a Reader reads once.
  StyledText read(std::string_view html) {
    for (std::size_t from = 0, at = 0; from < html.size();) {
      at = std::min(html.find('<', at), html.size());
      std::size_t length = at < html.size() ? tagLength(html.substr(at)) : 0;
      if (length == 0 && at < html.size()) {
        ++at;
        continue;
      }
      addText(decode(html.substr(from, at - from)));
      if (length > 0) tag(html.substr(at + 1, length - 2));
      from = at += length;
    }
    return std::move(_text);
  }

 private:
  void addText(const std::string& text) {
    if (text.empty()) return;
    // The break after a paragraph waits until more text comes, so "</p>" at the end leaves no
    // empty line.
    if (_paragraphEnded) breakLine();
    _text.append(shownUnits(text), format());
    _begun = true;
  }

  void breakLine() {
    _text.append(u"\n", format());
    _begun = true;
    _paragraphEnded = false;
  }

  void tag(std::string_view inside) {
    bool closes = inside.starts_with('/');
    if (closes) inside.remove_prefix(1);
    TagParts parts(inside);
    std::string name = parts.name();
    if (name == "br" && !closes) addText("\n");
    if (name == "p") closes ? endParagraph() : beginParagraph(formatOf(parts));
    if (name == "font") closes ? pop(_fonts) : push(_fonts, formatOf(parts));
    if (name == "a") closes ? pop(_links) : push(_links, {.url = formatOf(parts).url});
    for (auto& [known, setting, depth] : _styles) {
      // Surplus closing tags must not count below zero, or a later opening tag would have no
      // effect.
      if (name == known) depth = std::max(0, depth + (closes ? -1 : 1));
    }
    // This has to come last: a line break above may just have computed the format from the state
    // before the tag.
    _formatKnown = false;
  }

  /// What the open tags say together.
  const TextFormat& format() {
    if (std::exchange(_formatKnown, true)) return _format;
    _format = _base.with(_paragraph);
    for (const Stack* open : {&_fonts, &_links}) {
      if (!open->empty()) _format = _format.with(open->back());
    }
    for (auto& [name, setting, depth] : _styles) {
      if (depth > 0) _format.*setting = true;
    }
    return _format;
  }

  using Stack = std::vector<TextFormat>;  // the last one holds the settings of all before it
  static void push(Stack& open, const TextFormat& format) {
    // Merging here lets `format` look at the last entry alone and `pop` restore the outer settings
    // by dropping one. A size tag with a color tag inside leaves an entry with both.
    open.push_back(open.empty() ? format : open.back().with(format));
  }
  static void pop(Stack& open) {
    if (!open.empty()) open.pop_back();
  }

  void beginParagraph(const TextFormat& format) {
    // The break comes before the new settings, so it still has the old format. It also uses up a
    // waiting break: "<p>a</p><p>b</p>" gives one line break and not two.
    if (_begun) breakLine();
    _paragraph = format;
    _begun = _inParagraph = true;
  }
  void endParagraph() {
    if (_inParagraph) _paragraphEnded = true;
    _inParagraph = false;
    _paragraph = {};
  }

  struct Style {
    std::string_view name;
    std::optional<bool> TextFormat::* setting;
    int depth = 0;
  };

  // Not a copy: the base has to live as long as the Reader.
  const TextFormat& _base;
  TextFormat _format, _paragraph;
  bool _formatKnown = false;
  Stack _fonts, _links;
  std::array<Style, 3> _styles{
      {{"b", &TextFormat::bold}, {"i", &TextFormat::italic}, {"u", &TextFormat::underline}}};
  bool _begun = false, _inParagraph = false, _paragraphEnded = false;
  StyledText _text;
};

}  // namespace

StyledText readHtml(std::string_view html, const TextFormat& base) {
  return Reader(base).read(html);
}

// Writes each run on its own, with a font tag for the settings that differ from the base and a
// link inside it. A run that agrees with the base gets no tags.
std::string writeHtml(const StyledText& text, const TextFormat& base) {
  std::string html;
  int begin = 0;
  for (const StyledText::Run& run : text.runs()) {
    std::string attributes;
    eachAttribute([&](std::string_view name, auto member) {
      const auto& setting = run.format.*member;
      if (!setting || setting == base.*member) return;
      attributes.append(" ").append(name) += "=\"" + encode(valueText(*setting)) + "\"";
    });
    bool link = run.format.url && run.format.url != base.url;
    if (!attributes.empty()) html += "<font" + attributes + ">";
    if (link) html += "<a href=\"" + encode(*run.format.url) + "\">";
    // Runs follow each other without gaps, so each begins where the last one ended. The ends count
    // UTF-16 units, hence the cut comes before the conversion to UTF-8.
    html += encode(toUtf8(std::u16string_view(text.units()).substr(begin, run.end - begin)));
    if (link) html += "</a>";
    if (!attributes.empty()) html += "</font>";
    begin = run.end;
  }
  return html;
}

}  // namespace runtime
