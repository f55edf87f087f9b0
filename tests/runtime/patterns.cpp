/*
 * Checks searching and replacing with regular expressions in UTF-8 texts.
 */
#include <gtest/gtest.h>

#include "runtime/text/Pattern.h"

namespace runtime {
namespace {

TEST(Pattern, IsFoundAnywhere) {
  EXPECT_TRUE(Pattern("b|龙").isIn("小龙女"));
  EXPECT_TRUE(Pattern("\\u9f99").isIn("小龙女"));
  EXPECT_FALSE(Pattern("Ab").isIn("xabx"));
  // An expression that cannot be compiled matches nothing, not even its own text.
  EXPECT_FALSE(Pattern("a(").isIn("a("));
}

TEST(Pattern, ReplacesEveryMatch) {
  // A group without a match inserts nothing. With a single group, $10 means $1 followed by a 0.
  // Nested repetition, as in (a+)+b, must come back with the text unchanged instead of trying
  // every split.
  struct {
    const char *expression, *text, *replacement, *outcome;
  } cases[] = {
      {"([0-9])([a-z])?", "1a2", "<$2$1>", "<a1><2>"},
      {"b", "abc", "[$`|$&|$'|$$|$1|$]", "a[a|b|c|$|$1|$]c"},
      {"x*", "龙x", "-", "-龙--"},
      {"(a)", "a", "$01$10", "aa0"},
      {"[", "a[", "-", "a["},
      {"(a+)+b", "aaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaa!", "-",
       "aaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaa!"},
      {"a", "a\xFF", "b", "b\uFFFD"},
  };
  for (const auto& [expression, text, replacement, outcome] : cases) {
    EXPECT_EQ(Pattern(expression).replaceAll(text, replacement), outcome) << expression;
  }
}

}  // namespace
}  // namespace runtime
