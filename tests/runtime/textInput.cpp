/*
 * Drives a text field as a player would and checks its text, caret, selection, focus and events
 * after each action. Each test starts with a new stage of 300 by 200 that holds one editable field
 * with the focus already set, so keys and text given to the stage reach the field. A listener
 * counts the changes, which tells edits made through the stage from those made by setText. The
 * positions rest on characters 20 wide that begin after a gutter of 2.
 */
#include <gtest/gtest.h>

#include "runtime/display/Stage.h"
#include "runtime/text/TextField.h"
#include "support/Steps.h"

namespace runtime {
namespace {

class TextInput : public testing::Test {
 protected:
  TextInput() {
    field->setDefaultTextFormat({.size = 20});
    field->setSize(204, 30);
    field->setEditable(true);
    stage->addChild(field);
    stage->setFocus(field.get());
    field->on(Event::Change, [this] { ++changes; });
  }

  void press(int key, bool shift = false) { stage->pressKey(key, shift); }
  void touch(double x, double y = 15) {
    stage->pressPointer(x, y);
    stage->releasePointer(x, y);
  }

  support::Steps steps;
  Ref<Stage> stage = make<Stage>(300, 200);
  Ref<TextField> field = make<TextField>();
  int changes = 0;
};

TEST_F(TextInput, TypesAtTheCaret) {
  stage->enterText("ac");
  press(KeyEvent::ArrowLeft);
  stage->enterText("中");
  EXPECT_EQ(field->text(), "a中c");
  EXPECT_EQ(field->caretIndex(), 2);
  EXPECT_EQ(changes, 2);
  field->setText("code");  // not the player's change
  EXPECT_EQ(changes, 2);
  EXPECT_EQ(field->caretIndex(), 4);
}

TEST_F(TextInput, EditsByKeys) {
  field->setText("a😀bc");
  press(KeyEvent::Home);
  press(KeyEvent::ArrowRight);
  // The caret stands at 1, and one press takes out the whole emoji, never a part of it.
  press(KeyEvent::Delete);
  EXPECT_EQ(field->text(), "abc");
  press(KeyEvent::End, true);
  EXPECT_EQ(field->selectionBegin(), 1);
  EXPECT_EQ(field->selectionEnd(), 3);
  stage->enterText("x");
  EXPECT_EQ(field->text(), "ax");
  press(KeyEvent::Backspace);
  press(KeyEvent::Backspace);
  // The third Backspace finds the field empty and sends no change. Delete, the x and two
  // Backspaces make the 4.
  press(KeyEvent::Backspace);
  EXPECT_EQ(field->text(), "");
  EXPECT_EQ(changes, 4);
}

TEST_F(TextInput, MovesBetweenLines) {
  field->setMultiline(true);
  field->setHeight(100);
  field->setText("abc\nd\nef");
  press(KeyEvent::Enter);
  EXPECT_EQ(field->text(), "abc\nd\nef\n");
  field->setSelection(3, 3);
  // The first line is left at column 3, but the second holds one letter, from 4 to 5, so the caret
  // stops at that line's end.
  press(KeyEvent::ArrowDown);
  EXPECT_EQ(field->caretIndex(), 5);
  press(KeyEvent::Home);
  EXPECT_EQ(field->caretIndex(), 4);
  press(KeyEvent::ArrowUp);
  EXPECT_EQ(field->caretIndex(), 0);
  press(KeyEvent::End);
  EXPECT_EQ(field->caretIndex(), 3);
}

TEST_F(TextInput, KeepsOutWhatMayNotEnter) {
  field->setMaxChars(4);
  field->setRefused("　#");
  stage->enterText("a#　\nb\x07");
  EXPECT_EQ(field->text(), "ab");
  // After "ab" the c is the third of 4. The emoji counts for more than the one place left, so it
  // stays out, and so does the d behind it, though it would fit alone.
  stage->enterText("c😀d");  // only a whole character counts as fitting
  EXPECT_EQ(field->text(), "abc");
  stage->enterText("de");
  EXPECT_EQ(field->text(), "abcd");
  stage->enterText("f");
  EXPECT_EQ(changes, 3);
  field->setText("longer than typing may");
  EXPECT_EQ(field->length(), 22);
}

TEST_F(TextInput, AsksBeforeTextEnters) {
  std::vector<std::string> asked;
  field->setText("12345");
  field->setMaxChars(4);
  // The limit has to be applied after the listener has run: the field holds 5 characters where 4
  // may be, and the 6 gets in because the text is "12" by then.
  field->on(TextInputEvent::Input, [&](Event& event) {
    asked.push_back(dynamic_cast<TextInputEvent&>(event).text);
    if (asked.back() == "no") event.preventDefault();
    if (asked.back() == "6") field->setText("12");  // a listener may make room
  });
  stage->enterText("no");
  EXPECT_EQ(field->text(), "12345");
  stage->enterText("6");
  EXPECT_EQ(field->text(), "126");
  EXPECT_EQ(asked, (std::vector<std::string>{"no", "6"}));
}

TEST_F(TextInput, TakesTouchesAboveItsLine) {
  field->setSize(204, 64);
  field->setTopMargin(18);
  field->setText("中文字");
  // The margin pushes the line below y = 5. The first character spans 2 to 22, so x = 25 sets the
  // caret behind it.
  touch(2 + 20 + 3, 5);
  EXPECT_EQ(stage->focus(), field.get());
  EXPECT_EQ(field->caretIndex(), 1);
}

TEST_F(TextInput, TakesTheFocusByTouch) {
  field->setText("中文字");
  touch(250);
  EXPECT_EQ(stage->focus(), nullptr);
  stage->enterText("x");
  EXPECT_EQ(field->text(), "中文字");
  touch(2 + 20 + 3);
  EXPECT_EQ(stage->focus(), field.get());
  EXPECT_EQ(field->caretIndex(), 1);

  stage->pressPointer(5, 15);
  // 40 is nearer to 42, the end of the second character, than to 22, so the selection ends at 2.
  stage->movePointer(2 + 38, 15);
  stage->releasePointer(2 + 38, 15);
  EXPECT_EQ(field->selectionBegin(), 0);
  EXPECT_EQ(field->selectionEnd(), 2);
  field->setEditable(false);
  touch(250), touch(5);
  EXPECT_EQ(stage->focus(), nullptr);
}

TEST_F(TextInput, BlinksOnlyWhileFocused) {
  stage->render();
  auto redraws = [&] {
    int count = 0;
    for (int frame = 0; frame < 50; ++frame) {
      steps.frame();
      count += !stage->render().empty();
    }
    return count;
  };
  EXPECT_EQ(redraws(), 3);  // twice a second
  stage->setFocus(nullptr);
  // Uses up the redraw that losing the focus may cause, so that it is not counted as blinking.
  stage->render();
  EXPECT_EQ(redraws(), 0);
}

TEST_F(TextInput, KeepsTheCaretInSight) {
  for (int i = 0; i < 20; ++i) stage->enterText("中");
  Rect last = *field->getCharBoundaries(19);
  // Twenty characters need 400 where 200 fit, so the text must have scrolled until its end is
  // within the right gutter.
  EXPECT_LE(last.right(), 202);
  press(KeyEvent::Home);
  EXPECT_EQ(field->getCharBoundaries(0)->x, TextField::Gutter);
}

TEST_F(TextInput, HearsOfThePhonesKeyboard) {
  std::vector<std::string> heard;
  auto listen = [&](Event& event) { heard.push_back(event.type); };
  field->on(Event::SoftKeyboardActivate, listen);
  field->on(Event::SoftKeyboardDeactivate, listen);
  stage->setSoftKeyboard({0, 120, 300, 80});
  // A keyboard that merely changes its size is noted without a second activation.
  stage->setSoftKeyboard({0, 110, 300, 90});
  EXPECT_EQ(stage->softKeyboard().height, 90);
  stage->setSoftKeyboard({});
  EXPECT_EQ(heard,
            (std::vector<std::string>{Event::SoftKeyboardActivate, Event::SoftKeyboardDeactivate}));
}

TEST_F(TextInput, SurvivesAListenerThatTakesTheFieldAway) {
  // The parent's and the fixture's references both go while the change is still being sent, so the
  // stage may not rely on either of them afterwards.
  auto drop = [this] {
    field->removeFromParent();
    field = nullptr;
  };
  field->on(Event::Change, drop);
  stage->enterText("x");
  EXPECT_EQ(stage->focus(), nullptr);
}

}  // namespace
}  // namespace runtime
