/*
 * Searches texts for the words of ForbidWordMgr's list in two ways. checkForbidWords1 walks the
 * text character by character and looks each run up in the list string itself, where every word
 * must stand between underscores, the first and last included. hasForbidWords only answers yes or
 * no, with patterns that it keeps between calls.
 */
#include "game/state/social/ForbidWordUtil.h"

#include "core/utilities/Split.h"
#include "data/tables/ForbidWordMgr.h"
#include "game/Words.h"
#include "runtime/text/Pattern.h"

namespace game {
namespace {

/// The bytes of the character that begins here.
std::size_t characterSize(std::string_view text, std::size_t at) {
  // Needs a place inside the text. The result is at least 1, even at a stray byte, so a walk by it
  // moves on.
  std::size_t end = at + 1;
  while (end < text.size() && (text[end] & 0xC0) == 0x80) ++end;
  return end - at;
}

/// The longest run from that place on with which a listed word begins.
std::string candidateAt(const std::string& text, std::size_t at, const std::string& listed) {
  std::string candidate;
  while (at < text.size()) {
    const std::string next = text.substr(at, characterSize(text, at));
    if (listed.find("_" + candidate + next) == listed.npos) break;
    candidate += next;
    at += next.size();
  }
  return candidate;
}

/// One expression holds only so many words.
std::vector<Pattern> patternsOf(const std::string& listed) {
  constexpr std::size_t MostEntries = 3000;
  constexpr const char* FallbackWord = "bot";
  // Puts a backslash before these signs so that they match literally: a.b becomes a\.b.
  const std::vector<std::string> entries =
      split(Pattern(R"([\\/.*?()+\-{}\[\]])").replaceAll(listed, "\\$&"));
  std::vector<Pattern> patterns;
  for (std::size_t first = 0; first < entries.size(); first += MostEntries) {
    std::string choices;
    for (std::size_t i = first; i < std::min(first + MostEntries, entries.size()); ++i) {
      if (!entries[i].empty()) choices += "|" + entries[i];
    }
    // Drops the leading bar, which would otherwise add an empty choice that matches everywhere.
    if (!choices.empty()) patterns.emplace_back(choices.substr(1));
  }
  if (patterns.empty()) patterns.emplace_back(FallbackWord);
  return patterns;
}

}  // namespace

std::string ForbidWordUtil::checkForbidWords1(const std::string& word) {
  const std::string& listed = ForbidWordMgr::instance().listed();
  std::string masked;
  for (std::size_t at = 0; at < word.size();) {
    // With "_bad_badly_" listed, "badlo" yields "badl", which is no whole word, so "b" is copied
    // and the walk resumes at "a".
    const std::string candidate = candidateAt(word, at, listed);
    const bool isWhole = !candidate.empty() && listed.find("_" + candidate + "_") != listed.npos;
    const std::size_t taken = isWhole ? candidate.size() : characterSize(word, at);
    if (!isWhole) masked += word.substr(at, taken);
    // Neighbouring words share one mask: "badbad" becomes "**".
    if (isWhole && !masked.ends_with(FORBID_WORD_XING)) masked += FORBID_WORD_XING;
    at += taken;
  }
  return masked;
}

bool ForbidWordUtil::hasForbidWords(const std::string& word) {
  static std::optional<std::string> builtFrom;
  static std::vector<Pattern> patterns;
  const std::string& listed = ForbidWordMgr::instance().listed();
  // The unset value differs from every string, so the first call builds the patterns even from an
  // empty list.
  if (builtFrom != listed) patterns = patternsOf(builtFrom.emplace(listed));
  return std::ranges::any_of(patterns, [&](const Pattern& pattern) {
    return pattern.replaceAll(word, FORBID_WORD_XING) != word;
  });
}

std::string ForbidWordUtil::replaceForbidWords1(const std::string& word) {
  // Stars that the writer typed go as well, pair by pair: "***" leaves "*".
  return Pattern(R"(\*\*)").replaceAll(word, "");
}

}  // namespace game
