// Finds and replaces text by regular expressions, within limits on the effort. A Pattern holds the
// compiled expression, and each call makes a Search that keeps the text, the state of the match
// and the work done so far. replaceAll walks from match to match and lets insertion resolve each
// "$" of the replacement. Positions are bytes in the Search's own copy of the text, so pieces have
// to be cut from that copy.
#define PCRE2_CODE_UNIT_WIDTH 8
#include "runtime/text/Pattern.h"

#include <pcre2.h>
#include <stdexcept>

#include "runtime/objects/Numbers.h"

namespace runtime {
namespace {

// These options bring the syntax close to JavaScript's. The last one refuses \C, which could end a
// match in the middle of a character.
constexpr std::uint32_t Syntax = PCRE2_UTF | PCRE2_ALT_BSUX | PCRE2_DOLLAR_ENDONLY |
                                 PCRE2_ALLOW_EMPTY_CLASS | PCRE2_MATCH_UNSET_BACKREF |
                                 PCRE2_NEVER_BACKSLASH_C;

using Context = std::unique_ptr<pcre2_match_context, decltype(&pcre2_match_context_free)>;
using MatchData = std::unique_ptr<pcre2_match_data, decltype(&pcre2_match_data_free)>;

/// The matches in a text, one after the other.
class Search {
 public:
  Search(const pcre2_code* code, std::string_view text)
      : _code(code),
        _text(toUtf8(toUtf16(text))),  // nothing but whole characters
        _context(pcre2_match_context_create(nullptr), pcre2_match_context_free),
        _data(pcre2_match_data_create_from_pattern(code, nullptr), pcre2_match_data_free) {
    constexpr std::uint32_t MostSteps = 1'000'000;
    pcre2_set_match_limit(_context.get(), MostSteps);
    // The context keeps this address, so a Search has to stay where it was made.
    pcre2_set_callout(_context.get(), &Search::count, this);
  }

  bool next(std::size_t from) {
    if (from > _text.size()) return false;
    auto* subject = reinterpret_cast<PCRE2_SPTR>(_text.data());
    // The check of the UTF-8 can be skipped because the constructor has converted the text; PCRE2
    // requires valid text here.
    _groups = pcre2_match(_code, subject, _text.size(), from, PCRE2_NO_UTF_CHECK, _data.get(),
                          _context.get());
    if (_groups == PCRE2_ERROR_CALLOUT) throw std::length_error("a search takes too long");
    return _groups > 0;
  }
  /// Whether it ended for another reason than that there is no match.
  bool hasFailed() const { return _groups < PCRE2_ERROR_NOMATCH; }

  std::size_t start() const { return pcre2_get_ovector_pointer(_data.get())[0]; }
  std::size_t end() const { return pcre2_get_ovector_pointer(_data.get())[1]; }
  /// Where to look for the next match: never at the same place twice.
  std::size_t behind() const {
    std::size_t at = end();
    if (at > start()) return at;
    // An empty match moves on by one whole character: before a two-byte "é" at 0 it goes to 2. At
    // the end of the text it goes one beyond, where `next` stops.
    do ++at;
    while (at < _text.size() && (_text[at] & 0xC0) == 0x80);
    return at;
  }

  bool hasGroup(std::size_t number) const {
    return number > 0 && number < pcre2_get_ovector_count(_data.get());
  }
  // A group that took no part in the match is empty. The number has to be 0 or one that `hasGroup`
  // accepts.
  std::string_view group(std::size_t number) const {
    const std::size_t* places = pcre2_get_ovector_pointer(_data.get()) + 2 * number;
    bool isSet = static_cast<int>(number) < _groups && places[0] != PCRE2_UNSET;
    return isSet ? text().substr(places[0], places[1] - places[0]) : std::string_view();
  }
  std::string_view text() const { return _text; }

 private:
  /// Called before each step of an untrusted pattern. A step may have run over many characters.
  static int count(pcre2_callout_block* step, void* self) {
    constexpr std::size_t MostWork = 20'000'000;
    Search& search = *static_cast<Search*>(self);
    const std::size_t at = step->current_position, before = std::exchange(search._reached, at);
    // Going back from place 100 to 40 costs 61. The sum runs on through all matches of one Search.
    search._work += 1 + std::max(at, before) - std::min(at, before);
    return search._work > MostWork ? PCRE2_ERROR_CALLOUT : 0;
  }

  std::size_t _work = 0, _reached = 0;
  const pcre2_code* _code;
  std::string _text;
  Context _context;
  MatchData _data;
  int _groups = 0;
};

bool isDigit(char c) {
  return c >= '0' && c <= '9';
}

/// What the "$" at this place of a replacement stands for; moves behind it.
std::string_view insertion(const Search& match, std::string_view replacement, std::size_t& at) {
  std::string_view rest = replacement.substr(at + 1);
  char kind = rest.empty() ? '\0' : rest[0];
  at += 2;
  if (kind == '$') return "$";
  if (kind == '&') return match.group(0);
  if (kind == '`') return match.text().substr(0, match.start());
  if (kind == '\'') return match.text().substr(match.end());
  if (isDigit(kind)) {
    std::size_t digit = kind - '0';
    // Two digits are tried first: with 3 groups, "$12" is group 1 followed by the text "2", while
    // "$01" is group 1. Zero stands for no second digit, and `hasGroup` refuses it.
    std::size_t two = rest.size() > 1 && isDigit(rest[1]) ? digit * 10 + (rest[1] - '0') : 0;
    if (match.hasGroup(two)) return ++at, match.group(two);
    if (match.hasGroup(digit)) return match.group(digit);
  }
  // The character behind the "$" was no code, so it is left to be copied as text.
  --at;
  return "$";
}

}  // namespace

Pattern::Pattern(std::string_view expression) : Pattern(expression, 0) {}

// The automatic callouts make PCRE2 call Search::count, so isIn and replaceAll may throw
// std::length_error for such a pattern.
Pattern Pattern::untrusted(std::string_view expression) {
  return {expression, PCRE2_AUTO_CALLOUT};
}

Pattern::Pattern(std::string_view expression, unsigned options) {
  int error;
  std::size_t place;
  // When the expression does not compile, the code stays null: isIn then finds nothing and
  // replaceAll returns the text unchanged.
  _code.reset(pcre2_compile(reinterpret_cast<PCRE2_SPTR>(expression.data()), expression.size(),
                            Syntax | options, &error, &place, nullptr),
              pcre2_code_free);
}

bool Pattern::isIn(std::string_view text) const {
  return _code && Search(_code.get(), text).next(0);
}

// Replaces all matches or none: a result that grows too long or a search that fails gives back the
// text as it came.
std::string Pattern::replaceAll(std::string_view text, std::string_view replacement) const {
  constexpr std::size_t Longest = 1'000'000;
  if (!_code) return std::string(text);
  std::string result;
  std::size_t copied = 0;
  Search match(_code.get(), text);
  for (std::size_t from = 0; match.next(from); from = match.behind()) {
    result += match.text().substr(copied, match.start() - copied);
    copied = match.end();
    for (std::size_t at = 0; at < replacement.size();) {
      std::size_t dollar = std::min(replacement.find('$', at), replacement.size());
      result += replacement.substr(at, dollar - at);
      at = dollar;
      if (at < replacement.size()) result += insertion(match, replacement, at);
      if (result.size() > Longest) return std::string(text);
    }
  }
  if (match.hasFailed()) return std::string(text);
  return result += match.text().substr(copied);
}

}  // namespace runtime
