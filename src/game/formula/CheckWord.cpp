/*
 * Splits formula text into tokens, one per CheckWord. The constructor tries its readers in turn on
 * the text from the given index, and the first that recognises something sets length, and word and
 * value where they apply. A caller moves on by length to reach the next token. If no reader
 * succeeds, the step is marked as broken and keeps its length of 1.
 */
#include "game/formula/CheckWord.h"

#include "runtime/objects/Numbers.h"

namespace game::formula {
namespace {

// The last three take several bytes in UTF-8, so spaces are matched as text and not as single
// characters.
constexpr std::string_view Spaces[] = {" ",  "\t",     "\r",     "\n",    "\f",
                                       "\v", "\u00A0", "\u3000", "\uFEFF"};

constexpr std::string_view Keywords[] = {
    KeyWord::CONTINUE, KeyWord::BOOLEAN,  KeyWord::BREAK, KeyWord::ELSE,   KeyWord::FALSE,
    KeyWord::FOR,      KeyWord::FUNCTION, KeyWord::IF,    KeyWord::NUMBER, KeyWord::RETURN,
    KeyWord::STRING,   KeyWord::TRUE,     KeyWord::VAR};

// leading takes the first match, so with "<" ahead of "<=" the latter would fall into two marks.
constexpr std::string_view Marks[] = {
    "==", "!=", "<=", ">=", "&&", "||", ",", ";", ":", "(", ")", "{",
    "}",  "[",  "]",  "+",  "-",  "*",  "/", "=", "!", "<", ">"};  // the longer ones first

/// The word of the table that the text begins with, or nothing.
template <std::size_t N>
std::string_view leading(const std::string_view (&words)[N], std::string_view text) {
  auto found = std::ranges::find_if(words, [&](auto word) { return text.starts_with(word); });
  return found == std::end(words) ? std::string_view() : *found;
}

}  // namespace

Character::Type Character::getType(char c) {
  if (c >= '0' && c <= '9') return NUMBER;
  return (c >= 'a' && c <= 'z') || (c >= 'A' && c <= 'Z') || c == '_' ? STRING : OTHER;
}

CheckWord::CheckWord(std::string_view script, std::size_t index) {
  // The order matters: comments come before marks, or "//" would be two divisions, and keywords
  // before names, or "if" would be a name. There must be a character at index, as quoted looks at
  // the first one.
  constexpr Reader Readers[] = {&CheckWord::space, &CheckWord::comment, &CheckWord::keyword,
                                &CheckWord::mark,  &CheckWord::quoted,  &CheckWord::numberOrName};
  std::string_view text = script.substr(index);
  isBroken = std::ranges::none_of(Readers, [&](Reader read) { return (this->*read)(text); });
}

bool CheckWord::space(std::string_view text) {
  std::string_view found = leading(Spaces, text);
  if (found.empty()) return false;
  length = found.size();
  return true;
}

bool CheckWord::comment(std::string_view text) {
  std::size_t end;
  if (text.starts_with("//")) {
    end = text.find_first_of("\r\n");
  } else if (text.starts_with("/*")) {
    end = text.find("*/", 1);  // "/*/" is a whole comment
    // An unclosed comment must stay at npos, since adding 2 would wrap around to 1; the minimum
    // below then makes it reach to the end of the text.
    if (end != text.npos) end += 2;
  } else {
    return false;
  }
  length = std::min(end, text.size());
  return true;
}

bool CheckWord::keyword(std::string_view text) {
  std::string_view found = leading(Keywords, text);
  if (found.empty()) return false;
  // A keyword must not run on into a longer name: "form" starts with "for", but the "m" after it
  // makes it a name.
  if (found.size() < text.size() && !Character::isOther(text[found.size()])) return false;
  length = found.size();
  bool isTrue = found == KeyWord::TRUE;
  if (isTrue || found == KeyWord::FALSE) {
    // true and false reach the parser as literals with a boolean value and not as keywords.
    word = Literal;
    value = isTrue;
  } else {
    word = found;
  }
  return true;
}

bool CheckWord::mark(std::string_view text) {
  word = leading(Marks, text);
  if (word.empty()) return false;
  length = word.size();
  return true;
}

bool CheckWord::quoted(std::string_view text) {
  char quote = text[0];
  if (quote != '"' && quote != '\'') return false;
  // There are no escapes: the next quote of the same kind ends the text, while the other kind may
  // stand inside. Without an end, no later reader accepts the quote either, and the step is
  // broken.
  std::size_t end = text.find(quote, 1);
  if (end == text.npos) return false;
  word = Literal;
  value = text.substr(1, end - 1);
  length = end + 1;
  return true;
}

bool CheckWord::numberOrName(std::string_view text) {
  // Dots belong to the run, so "a.b" is one name and "2.5" one number. A sign does not: "-3" is a
  // mark followed by 3.
  auto end = std::ranges::find_if(text, [](char c) { return Character::isOther(c) && c != '.'; });
  std::string_view run = text.substr(0, end - text.begin());
  if (run.empty()) return false;
  length = run.size();
  // The first character decides: a letter or underscore makes a name, a digit or dot sends the
  // whole run to textToNumber.
  if (Character::isString(run[0])) {
    word = Name;
    value = run;
  } else {
    word = Literal;
    value = runtime::textToNumber(run);
  }
  return true;
}

}  // namespace game::formula
