/*
 * Runs small programs and compares what becomes of their variable r. An outcome is the value of r,
 * followed by an error code and its line if an error was told. The first tests cover statements
 * and syntax errors, the next ones calls and the variables that they see. The pause tests then
 * check that a program stopped by delay() goes on where it was, first by comparing runs with and
 * without pauses, then step by step through MainCompiler.
 */
#include "game/formula/Evaluated.h"

namespace game::formula {
namespace {

void expect(const std::vector<Case>& cases) {
  for (const auto& [program, outcome] : cases) EXPECT_EQ(ran(program), outcome) << program;
}

// Semicolons between statements may be left out. Writing to index 5 of a list of two fills the gap
// with none, while a fractional, negative or text index changes nothing. A stray closing brace
// ends the program, so r stays 1.
TEST(Statements, DeclareAndAssign) {
  expect({
      {"var r;", "NaN"},
      {"var r = trace();", "none"},
      {"r = 5;", "none"},
      {"var r = 1; r = 'x' r = r + 2", "'x2'"},
      {"var r = [1, 2]; r[5] = 'x'", "[1, 2, none, none, none, 'x']"},
      {"var r = [1, 2]; r[0.5] = 3; r[0 - 1] = 3; r['x'] = 3", "[1, 2]"},
      {"var r = 3; r[1] = 7", "7"},
      {"var r = 1; } r = 2", "1"},
  });
}

TEST(Statements, Branch) {
  expect({
      {"var r = 0; if (1 < 2) { r = 1 } else { r = 2 }", "1"},
      {"var r = 0; if (1 > 2) { r = 1 } else { r = 2 }", "2"},
      {"var r = 0; if (1 > 2) { r = 1 }", "0"},
      {"var r = 0; if (0) { } else { }", "0"},
  });
}

// continue still runs the step of the loop, otherwise i would stay 1 for ever. break leaves the
// inner loop only: that one adds 1 in each of three rounds, which gives 3.
TEST(Statements, Loop) {
  expect({
      {"var r = 0; for (var i = 0; i < 3; i = i + 1) { r = r + i }", "3"},
      {"var i = 7; var r = 0; for (; i > 5;) { i = i - 1; r = r + 1 }", "2"},
      {"var r = 0; for (;;) { r = r + 1; if (r > 4) { break; r = 100 } } r = r * 2", "10"},
      {"var r = ''; for (var i = 0; i < 4; i = i + 1) { if (i == 1) { continue } r = r + i }",
       "'023'"},
      {"var r = 0; for (var i = 0; i < 3; i = i + 1) { for (;;) { r = r + 1; break; } }", "3"},
      {"var r = 1; for (;;) { return; } r = 2", "1"},
      {"var r = 0; for (r = 0; r < 9; r = r + 1) { }", "9"},
  });
}

// The whole text is read before anything runs: in the first case r is none and not 1, although its
// own statement is correct.
TEST(Statements, AProgramWithAnErrorDoesNotRun) {
  expect({
      {"var r = 1; var", "none 105@1"},
      {"var r = 1;\nvar x = ", "none 101@2"},
      {"var r = 1; r = ;", "none 101@1"},
      {"var r = [1]; r[] = 2", "none 101@1"},
      {"if 1", "none 102@1"},
      {"if ()", "none 101@1"},
      {"if (1", "none 102@1"},
      {"if (1) r = 1", "none 104@1"},
      {"if (1) {", "none 103@1"},
      {"if (1) {} else", "none 104@1"},
      {"for 1", "none 104@1"},
      {"for (;;", "none 102@1"},
      {"for (;;) r", "none 104@1"},
      {"for (;;) {", "none 103@1"},
      {"if (1) {};", "none 106@1"},
      {"var r = 1;\n\n3", "none 106@3"},
      {"var r = 1 > 2", "none 106@1"},
      {"number x", "none 106@1"},
  });
}

// Functions are known before the first statement runs, so a call may stand above the declaration.
// Of two with the same name the later one counts, but a system function such as length goes before
// one of the program.
TEST(Calls, ReachFunctionsOfTheProgram) {
  expect({
      {"var r = f(2); function f(n) { return n * n }", "4"},
      {"function f() { return 1 } function f() { return 2 } var r = f()", "2"},
      {"function f(a, b = 5) { return a * 10 + b } var r = f(1)", "15"},
      {"function f(a b) { return a - b } var r = f(3, 1,)", "2"},
      {"function f(n) { } var r = [f(1)]", "[none]"},
      {"function f(n) var r = [f(1)]", "[none]"},
      {"function f() { break; } function g() { return } var r = [f(), g()]", "[none, none]"},
      {"function length() { return 7 } var r = length('ab')", "2"},
  });
}

// Names are looked up when the body runs, not when the function is declared: g finds the x that f
// declares after it. In the case of f(2), the innermost call sets the shared n to 0, and the outer
// calls then return that 0.
TEST(Calls, SeeTheVariablesAroundThem) {
  expect({
      {"var x = 1; function f() { return x } var r = f()", "1"},
      {"var x = 1; function f() { var x = 2; } f(); var r = x", "1"},
      {"var x = 1; function f() { x = 2; } f(); var r = x", "2"},
      {"function f() { function g() { return x } var x = 3; return g() } var r = f()", "3"},
      {"function f() { function g() { return 1 } } f(); var r = [g()]", "[none]"},
      // all calls of a function share its variables
      {"function f(n) { if (n > 0) { f(n - 1) } return n } var r = f(2)", "0"},
      {"function f(n) { if (n > 0) { return f(n - 1) + 1 } return 0 } var r = f(50)", "50"},
  });
}

// An argument too many keeps the body from running and gives none. One too few is told as well,
// but the body runs, and the parameter still holds what the call before left in it, here 3.
TEST(Calls, TellWrongArguments) {
  expect({
      {"function f(a) { return 1 } var r = [f(1, 2)]", "[none] 203@1"},
      {"function f(a) { return 1 }\nvar r = [f()]", "[1] 203@1"},
      {"function f(a) { return a }\nvar r = [f(3), f()]", "[3, 3] 203@1"},
      {"function", "none 105@1"},
      {"function f", "none 104@1"},
      {"function f(1)", "none 104@1"},
      {"function f(a = )", "none 101@1"},
      {"function f() {", "none 103@1"},
      {"f(1 2)", "none 104@1"},
      {"return *", "none 101@1"},
  });
}

/// Each program runs as it is, and again with every call of w pausing: both must come to the same.
TEST(Pause, ChangesNothing) {
  for (std::string program : {
           "var r = w(1) + w(2) * w(3) - w(4) / (1 + w(1));",
           "var r = [w(1), [w(2), 'x'], w('y') + w('z')];",
           "var a = [1, 2, 3]; a[w(1)] = w(7); var r = [a[w(0)], a[w(w(1))]];",
           "var r = 0; if (w(0) || w(1) && !w(0) == w(1)) { r = w(1); r = r + w(2); }",
           "var r = 0; if (w(1) > w(2)) { r = w(1) } else { r = w(2); r = r * w(3) }",
           R"(var r = ''; for (var i = w(0); i < w(5); i = i + w(1)) {
                if (w(i) == 1) { continue; } if (i == w(3)) { w(0); break; } r = r + w(i); })",
           "var r = f(w(1), 2); function f(a, b, c = w(3)) { var d = w(a); return [d, b, w(c)]; }",
           "var r = Math.max(w(1), w(9), w(3)) + length(concat([w(1)], [w(2), 3]));",
           "function f(n) { if (n > 0) { return w(1) + f(w(n - 1)) } return w(0) } var r = f(3);",
       }) {
    int pauses = 0;
    // w can be appended at the end because functions are known before the program starts. The two
    // versions differ in delay() alone, so any difference in outcome comes from pausing.
    std::string straight = ran(program + "function w(x) { return x; }");
    EXPECT_EQ(ran(program + "function w(x) { delay(); return x; }", &pauses), straight) << program;
    // Without this, a delay() that did not pause at all would pass the comparison.
    EXPECT_GE(pauses, 4) << program;
  }
}

TEST(Pause, LastsUntilTheHostGoesOn) {
  auto program = make<MainCompiler>("var r = 1; delay(); r = 2;");
  program->execute();
  EXPECT_TRUE(program->isDelay());
  EXPECT_EQ(program->varList.getValue("r"), 1);
  program->goonExecute();
  EXPECT_FALSE(program->isDelay());
  program->goonExecute();
  // r is read after two calls of goonExecute, so this does not tell which of them ran the
  // statement behind delay().
  EXPECT_EQ(program->varList.getValue("r"), 2);
  program->execute();  // from the beginning
  EXPECT_EQ(program->varList.getValue("r"), 1);
  // The program waits at delay() again, as the 1 in r shows, so this destroys a paused program and
  // the flag must go with it.
  program->destroy();
  EXPECT_FALSE(program->isDelay());
}

}  // namespace
}  // namespace game::formula
