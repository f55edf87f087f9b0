/*
 * Checks how a formula text is cut into tokens, without building or running commands. Scanner
 * parses with a stand-by callback that makes nothing, then writes out the orders and the values
 * that they point to, or their lines are read directly.
 */
#include <gtest/gtest.h>

#include "game/formula/Evaluated.h"

namespace game::formula {
namespace {

/// An interpreter whose tokens can be looked at before anything takes them.
struct Scanner : MainCompiler {
  explicit Scanner(const std::string& text) : MainCompiler(text) {
    // The callback returns an empty Ref, so no command takes the tokens away.
    parse([](MainCompiler&, const std::string&) { return Ref<Command>(); });
  }
  /// "#v0 + #n1 | 'x' 1": the tokens and the values that they point to.
  std::string tokens() {
    std::string text;
    for (const Order& order : partList().orders()) text += order.str + " ";
    text += "|";
    for (const Value& value : partList().values()) text += " " + shown(value);
    return text;
  }
};

// Names (#v) and constants (#n) are numbered together, as both point into one list of values.
TEST(CheckWord, CutsATextIntoTokens) {
  for (const auto& [text, tokens] : std::vector<Case>{
           {"x+1", "#v0 + #n1 | 'x' 1"},
           {"Math.round(n1 / 3)", "#v0 ( #v1 / #n2 ) | 'Math.round' 'n1' 3"},
           {"a=b==c<=d!=!e", "#v0 = #v1 == #v2 <= #v3 != ! #v4 | 'a' 'b' 'c' 'd' 'e'"},
           {"a&&b||c", "#v0 && #v1 || #v2 | 'a' 'b' 'c'"},
           {"true True", "#n0 #v1 | true 'True'"},
           {"if(iffy)", "if ( #v0 ) | 'iffy'"},
           {"for.x", "for #n0 | NaN"},
           {"'a\"b' \"\" 'it''s'", "#n0 #n1 #n2 #n3 | 'a\"b' '' 'it' 's'"},
           {"1e3 0x10 .5 1abc 1.2.3", "#n0 #n1 #n2 #n3 #n4 | 1000 16 0.5 NaN NaN"},
           {"1e+3-5", "#n0 + #n1 - #n2 | NaN 3 5"},
           {"a/*/b/**/c//d\n/e", "#v0 #v1 #v2 / #v3 | 'a' 'b' 'c' 'e'"},
           {"a\u00A0\u3000b", "#v0 #v1 | 'a' 'b'"},
       }) {
    EXPECT_EQ(Scanner(text).tokens(), tokens) << text;
  }
}

TEST(CheckWord, CountsLines) {
  Scanner scanner("a\r\nb '\n' /*\n\n*/ c // d\n d");
  std::vector<std::uint32_t> lines;
  for (const Order& order : scanner.partList().orders()) lines.push_back(order.line);
  EXPECT_EQ(lines, (std::vector<std::uint32_t>{1, 3, 3, 6, 7}));
}

}  // namespace
}  // namespace game::formula
