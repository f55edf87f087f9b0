#pragma once

#include "game/formula/Conversions.h"

namespace game::formula {

/// The words that cannot be names.
struct KeyWord {
  static constexpr std::string_view CONTINUE = "continue", BOOLEAN = "boolean", BREAK = "break",
                                    ELSE = "else", FALSE = "false", FOR = "for",
                                    FUNCTION = "function", IF = "if", NUMBER = "number",
                                    RETURN = "return", STRING = "string", TRUE = "true",
                                    VAR = "var";
};

/// What a character can be part of: a number, a name, or neither.
struct Character {
  enum Type { NUMBER, STRING, OTHER };
  static Type getType(char c);
  static bool isNumber(char c) { return getType(c) == NUMBER; }
  static bool isString(char c) { return getType(c) == STRING; }
  static bool isOther(char c) { return getType(c) == OTHER; }
};

/// One step through a text: the token that begins at a position.
class CheckWord {
 public:
  static constexpr const char* Literal = "#n";
  static constexpr const char* Name = "#v";

  CheckWord(std::string_view script, std::size_t index);

  std::string word;        ///< the token; empty for white space and comments
  std::size_t length = 1;  ///< in bytes
  Value value;             ///< of a `Literal` its value, of a `Name` the name
  bool isBroken = false;   ///< no token can begin so

 private:
  using Reader = bool (CheckWord::*)(std::string_view);

  // Each takes what it knows from the front of the text, or leaves the step as it is.
  bool space(std::string_view text);
  bool comment(std::string_view text);
  bool keyword(std::string_view text);
  bool mark(std::string_view text);
  bool quoted(std::string_view text);
  bool numberOrName(std::string_view text);
};

}  // namespace game::formula
