/*
 * Gives the widget tests a stage with one view, a finger that presses and drags on it, and a log
 * in which callbacks leave words. A test builds a widget on one of the skins, moves the finger,
 * lets frames pass and compares the words from told(). The list rows derived from Noting write to
 * the same log, the number when they are filled and their row when they are tapped.
 */
#pragma once

#include <gmock/gmock.h>
#include <numeric>

#include "game/widgets/lists/Lists.h"
#include "runtime/symbols/SymbolLibrary.h"
#include "support/Pointer.h"
#include "support/ScreenTest.h"
#include "ui/Register.h"

namespace game {

/// A screen with one view on it, a finger, and a log of what the widgets told.
struct WidgetTest : support::ScreenTest {
  // Sizes and order matter to the tests: a Test.Page fills the 300 by 200 list exactly, the bar is
  // 100 wide so that its width reads as a percentage, and the first child of bars is the one used
  // as preview.
  static constexpr const char* Skins = R"(<skins>
    <clip name="Test.Window"><area name="list" size="300 200"/></clip>
    <clip name="Test.Row"><area size="300 50" touch="yes"/><button name="go" at="200 0" size="100 50"/></clip>
    <clip name="Test.Cell"><area size="100 50" touch="yes"/></clip>
    <clip name="Test.Page"><area size="300 200" touch="yes"/></clip>
    <digits name="Test.Digits" size="20 30" glyphs="0 1 2 3 4 5 6 7 8 9 万 亿 /"/>
    <clip name="Test.Controls">
      <each n="0..2"><tab name="tab{n}" at="{n*150} 0"/></each>
      <bar name="bar" at="0 100" size="100 18"/>
      <text name="share" at="0 120" size="100 24"/>
      <clip name="bars" at="0 150"><bar size="100 18"/><bar size="100 18"/></clip>
      <text name="name" at="0 200" size="300 64" text="hint"/>
      <text name="say" at="0 300" size="300 64" input="yes"/>
      <each n="0 1">
        <clip name="radio{n}" at="{n*200} 400">
          <area size="200 64" touch="yes"/><star name="btn"/><text name="txt" at="40 0" size="100 30"/>
        </clip>
      </each>
      <area name="number" at="0 500" size="100 50"/>
    </clip>
  </skins>)";

  WidgetTest() {
    registerUi();
    // The symbol library outlasts a single test, so the skins are loaded just once per program.
    if (!SymbolLibrary::program().contains("Test.Window")) SymbolLibrary::program().load(Skins);
    root->addChild(view);
    // The log is static, so words left by an earlier test would otherwise show up in this one.
    log.clear();
  }

  static Ref<List> upTo(int count) {
    std::vector<int> numbers(count);
    std::iota(numbers.begin(), numbers.end(), 0);
    return listOf(numbers);
  }
  Skin window() { return Skin(*view, "Test.Window"); }
  void frames(int count) {
    while (count-- > 0) steps.frame();
  }
  void swipe(double dx, double dy = 0) {
    // The middle of the 300 by 200 list, which leaves room to both sides.
    finger.press({150, 100});
    finger.drag(dx, dy);
    finger.release();
  }

  /// What was noted since the last time, joined by spaces.
  static std::string told() { return std::exchange(log, {}); }
  static void note(const std::string& what) { log += (log.empty() ? "" : " ") + what; }

  // Static, so that lambdas without a capture and rows that don't know the fixture can write to
  // it.
  static inline std::string log;
  const Ref<View> view = make<View>();
  support::Pointer finger{*stage, steps};
};

/// Notes the numbers that it shows, and taps.
template <class Base>
struct Noting : ListRow<int, Base> {
  explicit Noting(const char* skin) : ListRow<int, Base>(skin) {}
  // The base depends on a template parameter, so its members are found only through this.
  void build() override { this->on(PointerEvent::Click, {this, &Noting::tapped}); }
  void show(const int& number) override { WidgetTest::note(std::to_string(number)); }
  void showSelected(bool selected) override { isMarked = selected; }
  void tapped() { WidgetTest::note("tap" + std::to_string(this->row())); }

  bool isMarked = false;
};

template <class Base = ListRenderBase>
struct NotingRow : Noting<Base> {
  NotingRow() : Noting<Base>("Test.Row") {}
};

template <class Base = ListRenderBase>
struct NotingCell : Noting<Base> {
  NotingCell() : Noting<Base>("Test.Cell") {}
};

}  // namespace game
