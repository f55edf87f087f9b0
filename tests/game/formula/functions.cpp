/*
 * Checks the functions that a formula can call without declaring them, by evaluating short texts
 * and comparing the written form of the result. Tables of cases go through expect, while the
 * functions that change an array run inside whole programs, because the array has to be looked at
 * after the call. The random test swaps a device that other code shares and puts it back at its
 * end. The last tests use a Compiler directly to hear its output or to replace a function.
 */
#include "game/formula/Evaluated.h"
#include "game/formula/FunctionBase.h"
#include "runtime/devices/Device.h"
#include "support/FixedRandom.h"

namespace game::formula {
namespace {

// A failed row does not stop the rows after it, and the message carries the formula, since the
// outcome alone would not tell which row went wrong.
void expect(const std::vector<Case>& cases) {
  for (const auto& [text, outcome] : cases) EXPECT_EQ(evaluated(text), outcome) << text;
}

// Halves round upwards, so 2.5 gives 3 and -2.5 gives -2, while int rounds down and takes -2.5 to
// -3. The value just below 0.5 guards against adding 0.5 and rounding down, which in doubles gives
// 1.
TEST(SystemFunctions, Numbers) {
  expect({
      {"Math.round(2.5)", "3"},
      {"Math.round(-2.5)", "-2"},
      {"Math.round(0.49999999999999994)", "0"},
      {"int(2.7)", "2"},
      {"int(-2.5)", "-3"},
      {"int(3000000000.5)", "3000000000"},
      {"Math.floor(-1.5) + Math.ceil(-1.5)", "-3"},
      {"Math.abs(0 - 3, nosuch())", "3"},
      {"Math.abs()", "NaN"},
      {"Math.pi(delay())", "3.141592653589793"},
      {"Math.cos(0) + Math.sin(0) + Math.tan(0)", "1"},
      {"Math.asin(2)", "NaN"},
      {"Math.acos(1) + Math.atan(0)", "0"},
      {"Math.log(0)", "-Infinity"},
      {"Math.pow(2, 10)", "1024"},
      {"Math.pow(1, 'x')", "NaN"},
      {"Math.pow(2)", "none"},
      {"Math.sqrt(0 - 1)", "NaN"},
      {"Math.max(3, '7', true)", "7"},
      {"Math.min(3, 'x', 1)", "NaN"},
      {"Math.max()", "NaN"},
  });
}

TEST(SystemFunctions, RandomNumbersLieWithinTheirBounds) {
  auto random = make<support::FixedRandom>();
  // The device is shared by everything that draws numbers, so the previous one is kept for the end
  // of the test.
  Ref<runtime::Random> before = std::exchange(runtime::device<runtime::Random>(), random);
  expect({{"Math.random(5, 1)", "1"}, {"Math.random(2.9, 2.1)", "2"}, {"Math.random(7)", "0"}});
  // A draw just below 1 must reach the upper bound: 0.999 * 5 rounded down is 4, and counted from
  // 1 that is 5.
  random->value = 0.999;
  expect({{"Math.random(5, 1)", "5"}, {"Math.random(2.9, 2.1)", "2"}, {"Math.random()", "0.999"}});
  runtime::device<runtime::Random>() = before;
}

// A missing argument is not an empty one: Number('') is 0 but Number() is NaN. A text that is not
// empty is true, even 'false'.
TEST(SystemFunctions, Conversions) {
  expect({
      {"String(1.50)", "'1.5'"},
      {"String(0.0000001)", "'1e-7'"},
      {"String()", "'undefined'"},
      {"Number(' 12 ')", "12"},
      {"Number('')", "0"},
      {"Number()", "NaN"},
      {"Boolean('false')", "true"},
      {"Boolean()", "false"},
      {"[isString('1'), isNumber('1'), isBoolean(1), isArray([])]", "[true, false, false, true]"},
      {"[isNumber(0 / 0), isBoolean(true)]", "[true, true]"},
  });
}

// Lengths count UTF-16 units, so the emoji adds 2. A negative start of indexOf means the beginning
// in a text, but counts from the end in an array.
TEST(SystemFunctions, Texts) {
  expect({
      {"length('龙😀')", "3"},
      {"length([1, 2])", "2"},
      {"length('')", "0"},
      {"length(12)", "none"},
      {"subStr('abcdef', 2)", "'cdef'"},
      {"subStr('abcdef', 0 - 2, 1)", "'e'"},
      {"subStr('abcdef', 0 - 9, 2)", "'ab'"},
      {"subStr('abcdef', 9, 2)", "''"},
      {"subStr('abcdef', 'x', 0 - 1)", "''"},
      {"subStr(12345, 1, 1000000000000)", "'2345'"},
      {"subStr()", "none"},
      {"indexOf('abcabc', 'c', 3)", "5"},
      {"indexOf('abcabc', 'a', 0 - 1)", "0"},
      {"indexOf('abc')", "-1"},
      {"indexOf([1, '1', 1], '1')", "1"},
      {"indexOf([1, 2, 1], 1, 0 - 1)", "2"},
      {"indexOf([1])", "none"},
      {"indexOf(11, 1)", "none"},
      {"replace('a1b22', '([0-9]+)', '<$1>')", "'a<1>b<22>'"},
      {"replace('a.b', '.', '$&$&')", "'aa..bb'"},
      {"replace('a(b', '(', 'x')", "'a(b'"},
      {"replace('undefined')", "'undefined'"},
      {"toUpperCase('aß龙')", "'ASS龙'"},
      {"toLowerCase('ÀB')", "'àb'"},
      {"split('a,b,c', ',', 2)", "['a', 'b']"},
      {"split('a,b,', ',', 0 - 1)", "['a', 'b', '']"},
      {"split('龙b', '')", "['龙', 'b']"},
      {"split('', ',')", "['']"},
      {"split('a')", "none"},
  });
}

// sort compares as text unless its second argument is true, hence 10 before 9 in the first case.
TEST(SystemFunctions, Arrays) {
  expect({
      {"concat([1], [2, [3]])", "[1, 2, [3]]"},
      {"concat([1])", "[1, none]"},
      {"slice([1, 2, 3, 4], 1, 0 - 1)", "[2, 3]"},
      {"slice([1, 2], 1, 0)", "[]"},
      {"slice()", "none"},
      {"sort([10, 9, 1])", "[1, 10, 9]"},
      {"sort([10, 9, 'x', 1], true)", "[1, 9, 10, 'x']"},
      {"sort()", "none"},
      {"reverse([1, 2, 3])", "[3, 2, 1]"},
      {"push('a', 1)", "none"},
  });
}

TEST(SystemFunctions, ChangeTheArrayItself) {
  for (const auto& [call, outcome] : std::vector<Case>{
           {"shift(b)", "[1, [2, 3]]"},
           {"pop(b)", "[3, [1, 2]]"},
           {"unshift(b, 0)", "[4, [0, 1, 2, 3]]"},
           {"push(b)", "[4, [1, 2, 3, none]]"},
           {"splice(b, 1, 0 - 1)", "[[2, 3], [1]]"},
           {"splice(b, 0 - 2, 1, 'x', 'y')", "[[2], [1, 'x', 3]]"},
           {"splice(b, 1)", "[none, [1, 2, 3]]"},
           {"length(reverse(b))", "[3, [3, 2, 1]]"},
       }) {
    // The call gets b but the result shows a, so a function that worked on a copy would leave [1,
    // 2, 3] there and fail.
    std::string program = "var a = [1, 2, 3]; var b = a; var r = [" + call + ", a];";
    EXPECT_EQ(ran(program), outcome) << call;
  }
}

TEST(SystemFunctions, TraceTellsItsArguments) {
  auto compiler = make<Compiler>("[trace(1, 'x', true), trace()]");
  // The listener has to be there before result() runs, because trace speaks during the evaluation.
  auto heard = make<Heard>(*compiler);
  EXPECT_EQ(shown(compiler->result()), "[none, none]");
  EXPECT_EQ(heard->prints, "1\tx\ttrue\n\n");
}

TEST(SystemFunctions, AHostMayReplaceThem) {
  auto compiler = make<Compiler>("int(7)");
  EXPECT_EQ(compiler->result(), 7);
  // The compiler has already given a result here, so the 14 below also shows that result()
  // evaluates again instead of keeping the 7.
  compiler->addSystemFunction(
      make<FunctionBase>("int", [](const Arguments& a) -> Value { return a.number(0) * 2; }));
  EXPECT_EQ(compiler->result(), 14);
}

TEST(Rounding, KeepsTheSignOfZero) {
  // 0 and -0 compare equal; only the division tells them apart.
  EXPECT_EQ(evaluated("1 / Math.round(-0.5)"), "-Infinity");
}
}  // namespace
}  // namespace game::formula
