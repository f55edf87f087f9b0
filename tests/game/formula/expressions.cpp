/*
 * Pins down the formula language through tables of source texts and outcomes, then uses the
 * interpreter objects directly. evaluated() computes a single expression with n1 = 10 and n2 = 4,
 * while ran() executes a program and reads its variable r. An outcome is the value followed by the
 * errors, each as code@line. The later tests cover using one compiler again with other variables
 * or scripts, and listeners that call into it during a run.
 */
#include "game/formula/Evaluated.h"

namespace game::formula {
namespace {

// Operators of equal rank go from left to right: 'x' + n1 + n2 joins to 'x10' and then 'x104',
// while n1 + n2 + 'x' adds up to 14 first. Evaluation ends with the first complete expression, so
// "3 7" gives 3 and "n1 > n2" gives 10. After "!" a comparison does belong to the expression and
// is negated as a whole: !n1 == n2 means not (10 == 4), which is true.
TEST(Expressions, Compute) {
  for (const auto& [text, outcome] : std::vector<Case>{
           {"n1 / n2", "2.5"},
           {"n1 - n2 * 2", "2"},
           {"(n1 - n2) * 2", "12"},
           {"-n1 + 3", "-7"},
           {"2 * -n2", "-8"},
           {"n1 - -n2", "14"},
           {"8 / 2 / 2", "2"},
           {"1 / 0 - 1 / 0", "NaN"},
           {"3 7", "3"},
           {"n1 * 2; n1 * 3", "20"},
           {"2 // two\n+ /* and\n*/ 3", "5"},
           // texts and truth values
           {"n1 + 'x'", "'10x'"},
           {"'x' + n1 + n2", "'x104'"},
           {"n1 + n2 + 'x'", "'14x'"},
           {"'3' * 2", "6"},
           {"'a' * 2", "NaN"},
           {"true + 1", "2"},
           {"1 - true", "0"},
           {"-true", "true"},
           {"true * 3", "3"},
           // arrays and no value
           {"[n1, [], 'a',]", "[10, [], 'a']"},
           {"[", "[]"},
           {"split('a,b', ',')", "['a', 'b']"},
           {"split('5,6', ',') + 1", "'5,61'"},
           {"nosuch(1)", "none"},
           {"nosuch(1) + 1", "NaN"},
           {"1 + nosuch(1)", "none"},
           {"String([1, nosuch(), [2, 3]])", "'1,,2,3'"},
           // a comparison only after "!": else it is left over
           {"n1 > n2", "10"},
           {"!(n1 > n2)", "false"},
           {"!n1 == n2", "true"},
           {"!n1", "false"},
           {"!0 && !'' && n1 == 10", "true"},
           {"-!n1", "false"},
       }) {
    EXPECT_EQ(evaluated(text), outcome) << text;
  }
}

TEST(Expressions, TellTheFirstErrorAndItsLine) {
  for (const auto& [text, outcome] : std::vector<Case>{
           // while parsing: no value
           {"n1 *", "none 101@1"},
           {"n1 +\n* 2", "none 101@1"},
           {"\n2 * )", "none 101@2"},
           {"(n1", "none 102@1"},
           {"(n1 > n2)", "none 102@1"},
           {"()", "none 101@1"},
           {"1 + []", "none 101@1"},
           {"!!n1", "none 101@1"},
           {"[n1 n2]", "none 101@1"},
           {"[1", "none 101@1"},
           {"!(n1", "none 102@1"},
           {"!n1 == !n2 ==", "none 101@1"},
           {"!n1 < !n2", "none 101@1"},
           {"Math.max(1 2)", "none 104@1"},
           {"Math.max(1, 2", "none 101@1"},
           {"\r\nn1 % 3", "none 101@3"},
           {"n1 + 'x", "none 101@1"},
           // while running: the value reached so far
           {"n1 - 'x' + 5", "10 201@1"},
           {"n1 * true", "10 201@1"},
           {"2 * 'a'", "2 201@1"},
           {"1 + slice([])", "1 201@1"},
           {"- - 'a' + nosuch", "none 201@1"},
           {"\n\ny + z", "none 202@3"},
           {"n1 + y + 1", "NaN 202@1"},
           // nothing at all
           {"", "none"},
           {" \t\n", "none"},
           {"/* n1", "none"},
       }) {
    EXPECT_EQ(evaluated(text), outcome) << text;
  }
}

TEST(Expressions, ErrorMessageNamesCodeAndLine) {
  auto compiler = make<Compiler>("1 +\n\ny");
  auto heard = make<Heard>(*compiler);
  compiler->result();
  // Heard cuts code and line out of this text by position: the code follows the six bytes of the
  // first two characters, and the line follows the tab. A change of wording here breaks the
  // outcomes of the other tests.
  EXPECT_EQ(heard->message, "错误202: 使用未定义变量。\t第 3 行。");
}

// The conditions stand in an if, where comparisons need no "!". Two texts compare by character, so
// '10' < '9' holds; with a number on one side both count as numbers, so n1 <= '9' does not. 'x' is
// no number, which makes both < and >= false. Chains go from left to right: n1 == n2 == 0 compares
// false with 0. Texts are ordered by UTF-16 units: U+FF01 lies above the emoji's first unit, D83D,
// though its code point is lower.
TEST(Expressions, Compare) {
  for (const auto& [condition, isTrue] : std::vector<std::pair<std::string, bool>>{
           {"n1 > n2 && n2 > 5", false},
           {"'10' == n1", true},
           {"'10' < '9'", true},
           {"'ab' < 'abc'", true},
           {"n1 < 'x'", false},
           {"n1 >= 'x'", false},
           {"n1 >= 10", true},
           {"n1 <= '9'", false},
           {"n1 == n2 == 0", true},
           {"n1 != n2 != true", false},
           {"true == 1", true},
           {"'\uFF01' > '😀'", true},
           {"split('10', ',') == n1", true},
           {"nosuch() == 0", false},
           {"0 || n1 < n2 || !n2 == 5", true},
           {"0 + (n1 + 1) > 2", true},
           {"(n1 > n2) == (n2 > 0)", true},
       }) {
    std::string program = "var n1 = 10; var n2 = 4; var r = 0; if (" + condition + ") { r = 1; }";
    EXPECT_EQ(ran(program), isTrue ? "1" : "0") << condition;
  }
}

// An index that is no whole number within the array gives no value and no error. b[a[0] - 5] is
// b[0], which makes 'xy' with b[1]. An index on something that is no array gives the thing itself:
// n[nosuch] is 3, and the undefined name is not reported.
TEST(Expressions, ElementsOfArrays) {
  for (const auto& [text, outcome] : std::vector<Case>{
           {"a[1]", "6"},
           {"a[2]", "none"},
           {"a[0.5]", "none"},
           {"a[-1]", "none"},
           {"-a[0]", "-5"},
           {"2 * -a[0]", "none 201@1"},
           {"a + 1", "'5,61'"},
           {"1 + a", "1 201@1"},
           {"-a", "0 201@1"},
           {"b[a[0] - 5] + b[1]", "'xy'"},
           {"n[nosuch]", "3"},
       }) {
    std::string program = "var a = [5, 6]; var b = ['x', 'y']; var n = 3; var r = " + text;
    EXPECT_EQ(ran(program), outcome) << text;
  }
}

TEST(Compiler, EvaluatesAgainWithOtherVariables) {
  auto compiler = make<Compiler>("n1 * 2");
  compiler->addParam({{"n1", "5"}});
  EXPECT_EQ(compiler->result(), 10);
  EXPECT_EQ(compiler->result(), 10);
  // Each call replaces the whole set of variables: null counts as 0 here, and after the empty set
  // below n1 is undefined, which gives NaN.
  compiler->addParam({{"n1", nullptr}, {"n7", 1}});
  EXPECT_EQ(compiler->result(), 0);
  compiler->addParam({});
  EXPECT_EQ(shown(compiler->result()), "NaN");
  // A new script is parsed at the next result, and a failed one does not spoil the script after
  // it.
  compiler->script = "7 +";
  EXPECT_TRUE(compiler->result().isNone());
  compiler->script = "7 + 1";
  EXPECT_EQ(compiler->result(), 8);
}

TEST(Compiler, GivesANewArrayEachTime) {
  auto compiler = make<Compiler>("[1]");
  Ref<List> first = compiler->result().list();
  // Changes the array that was handed out; the next result must not show it.
  first->push(2);
  EXPECT_EQ(shown(compiler->result()), "[1]");
}

TEST(Compiler, RunsNoStatementsAndNeverPauses) {
  auto compiler = make<Compiler>("1 + delay() + 2");
  // A single expression has no statements to execute. Its delay() ends the sum at 1 instead of
  // pausing, so goonExecute() has nothing to continue.
  EXPECT_THROW(compiler->execute(), std::logic_error);
  EXPECT_EQ(compiler->result(), 1);
  EXPECT_FALSE(compiler->isDelay());
  compiler->goonExecute();
  EXPECT_EQ(compiler->result(), 1);
}

/// A listener that asks the same interpreter for another result, or ends it.
struct Meddler : runtime::Counted {
  explicit Meddler(MainCompiler& compiler) : compiler(&compiler) {
    compiler.on(CompilerEvent::PRINT, {this, &Meddler::onPrint});
  }
  void onPrint() {
    // The flag is set before the call, so that a print caused by the meddling itself does not
    // start it again.
    if (!std::exchange(isDone, true)) meddle();
  }
  // A plain pointer that does not keep the interpreter alive, which the last test relies on.
  MainCompiler* compiler;
  std::function<void()> meddle;
  bool isDone = false;
};

TEST(Compiler, ListenersMayUseItWhileItRuns) {
  auto compiler = make<Compiler>("[trace(1), 2, 3]");
  auto meddler = make<Meddler>(*compiler);
  Value inner;
  meddler->meddle = [&] {
    // Swaps the script in the middle of a run. The inner result follows the new script, while the
    // outer run finishes the old one; afterwards the new script stays.
    compiler->script = "4 + 5";
    inner = compiler->result();
  };
  EXPECT_EQ(shown(compiler->result()), "[none, 2, 3]");
  EXPECT_EQ(inner, 9);
  EXPECT_EQ(compiler->result(), 9);

  auto program = make<MainCompiler>("var r = 1; trace(); r = r + 1;");
  auto ender = make<Meddler>(*program);
  // Gives up the test's reference and destroys the interpreter while its execute() is still on the
  // stack. The run must get out without touching freed memory.
  ender->meddle = [&] { std::exchange(program, nullptr)->destroy(); };
  program->execute();
  EXPECT_FALSE(program);
}

}  // namespace
}  // namespace game::formula
