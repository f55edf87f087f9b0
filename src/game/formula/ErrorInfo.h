#pragma once

#include <cstdint>
#include <string>

namespace game::formula {

/// What can be wrong with a text: up to 106 found while parsing, from 201 on while running.
enum ErrorCode {
  BadExpression = 101,
  NoRightParenthesis,
  NoRightBrace,
  IncompleteStatement,
  BadIdentifier,
  NoStatement,
  WrongKind = 201,
  UndefinedVariable,
  WrongArgumentCount,
};

struct ErrorInfo {
  static std::string message(std::uint32_t lineNum, ErrorCode code);
};

}  // namespace game::formula
