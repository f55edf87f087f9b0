/*
 * Builds the Chinese message for an error from its code, its text in a map and the line number.
 */
#include "game/formula/ErrorInfo.h"

#include <map>

namespace game::formula {
namespace {

const std::map<ErrorCode, const char*> Texts = {
    {BadExpression, "表达式错误。"},
    {NoRightParenthesis, "无对应的右括号。"},
    {NoRightBrace, "无对应的右大括号。"},
    {IncompleteStatement, "语句不完整。"},
    {BadIdentifier, "标识符错误。"},
    {NoStatement, "语句不可解析。"},
    {WrongKind, "String 类型值的隐式强制指令的目标是非相关类型 Number。"},
    {UndefinedVariable, "使用未定义变量。"},
    {WrongArgumentCount, "参数个数不正确。"},
};

}  // namespace

std::string ErrorInfo::message(std::uint32_t lineNum, ErrorCode code) {
  // `at` throws for a code without a text, so a new `ErrorCode` needs an entry above.
  return "错误" + std::to_string(code) + ": " + Texts.at(code) + "\t第 " + std::to_string(lineNum) +
         " 行。";
}

}  // namespace game::formula
