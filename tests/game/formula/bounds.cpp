/*
 * Feeds the formula interpreter input that nests, recurses, grows or searches without a sensible
 * end, and checks that it stops in a value or an error. The helpers evaluated() and ran() put the
 * errors behind the value as code@line, so one text shows both how far a formula came and how it
 * ended.
 */
#include <gmock/gmock.h>
#include <random>
#include <sstream>

#include "game/formula/Evaluated.h"

namespace game::formula {
namespace {

std::string repeated(std::string_view part, int times) {
  std::string text;
  while (times--) text += part;
  return text;
}

TEST(Bounds, StopWhatNestsTooDeep) {
  // A depth of 90 must still work. 100000 must end in an ordinary error before the native stack
  // runs out.
  EXPECT_EQ(evaluated(repeated("(", 90) + "1" + repeated(")", 90)), "1");
  for (const char* opening : {"(", "[", "!(", "f(", "-a[", "f(!("}) {
    EXPECT_EQ(evaluated(repeated(opening, 100000)), "none 101@1") << opening;
  }
  EXPECT_EQ(ran(repeated("if (1) {", 100000)), "none 101@1");
}

TEST(Bounds, StopEndlessCalls) {
  // Each call sits inside 90 brackets, so the depth of calls and the depth of nesting add up.
  std::string deep = repeated("(1 + ", 90) + "f(n)" + repeated(")", 90);
  EXPECT_EQ(ran("var r = 1; function f(n) { return " + deep + "; } r = f(1);"), "1 101@1");
  // Two calls in each body double the work per level. The error must end the whole program: r = 2
  // is not reached.
  EXPECT_EQ(ran("var r = 1; function f(n) { f(n); f(n); } f(1); r = 2;"), "1 101@1");
}

TEST(Bounds, StopWhatGrowsWithoutEnd) {
  for (const char* step : {"r = r + r;", "a = concat(a, a);", "a[1e12] = 1;"}) {
    std::string program = "var r = 'x'; var a = [1]; for (;;) { " + std::string(step) + " }";
    EXPECT_THAT(ran(program), testing::EndsWith("101@1")) << step;
  }
  // Twenty fourfold growths would make 4^20, about 10^12, characters.
  std::string grown = "'x'";
  for (int i = 0; i < 20; ++i) grown = "replace(" + grown + ", 'x', 'xxxx')";
  EXPECT_LT(evaluated(grown).size(), 1'000'000u);
}

TEST(Bounds, StopHopelessSearches) {
  std::string text = repeated("a", 40) + "!";
  // The pattern can split the 40 letters in about 2^40 ways before it fails. The search is given
  // up and the text stays unchanged, without an error.
  EXPECT_EQ(evaluated("replace('" + text + "', '(a+)+b', '')"), "'" + text + "'");
}

TEST(Bounds, EndBrokenProgramsInAValueOrOneError) {
  // Spaces around each token let the loop swap and cut whole tokens.
  std::istringstream program(
      "var a = [ 1 , 'x' , [ 2 ] ] ; function f ( x , y = 2 ) { if ( x > 0 && ! y == false ) { "
      "return f ( x - 1 ) + a [ y ] ; } else { delay ( ) ; } return [ x , - y ] } "
      "var r = f ( 2 ) ; a = replace ( 'x' + r , 'x' , split ( a , ',' ) ) / Math.max ( 3 , r )");
  const std::vector<std::string> words(std::istream_iterator<std::string>(program), {});
  // The fixed seed gives the same broken programs in each run.
  std::mt19937 random(1);
  for (int i = 0; i < 1000; ++i) {
    // The remainder is below the size, so at least one word is left to swap.
    std::vector<std::string> broken(words.begin(), words.end() - random() % words.size());
    for (int changes = random() % 4; changes > 0; --changes) {
      std::swap(broken[random() % broken.size()], broken[random() % broken.size()]);
    }
    std::string text;
    for (const std::string& word : broken) text += word + " ";
    EXPECT_LE(std::ranges::count(ran(text), '@'), 1) << text;
    EXPECT_LE(std::ranges::count(evaluated(text), '@'), 1) << text;
  }
}

TEST(Bounds, StopSearchesAndSplitsThatAreCheapOnlyOneByOne) {
  // Each position is a quick match that looks ahead to the end, but 200000 of them add up to about
  // 2 * 10^10 steps.
  EXPECT_THAT(evaluated("replace('" + repeated("a", 200000) + "', '(?=a*$)', '')"),
              testing::EndsWith("101@1"));
  EXPECT_THAT(evaluated(repeated("split(", 60) + "'ab'" + repeated(", '')", 60)),
              testing::EndsWith("101@1"));
}
}  // namespace
}  // namespace game::formula
