// How a text field answers to the player: links, caret, selection and typing.
#include <algorithm>

#include "runtime/devices/Device.h"
#include "runtime/display/Painter.h"
#include "runtime/display/Stage.h"
#include "runtime/objects/Numbers.h"
#include "runtime/text/TextFieldContent.h"

namespace runtime {

// Links

void TextField::listenToLinks() {
  // One run with a url is enough to make the field listen to clicks; a text without any gets no
  // listener here.
  auto isLink = [](const StyledText::Run& run) { return run.format.url.has_value(); };
  if (std::ranges::any_of(_content->text.runs(), isLink)) {
    on(PointerEvent::Click, {this, &TextField::pointerClicked});
  }
}

// Goes from the pointer to the character under it and from there to that character's format. A
// click on a character without a url, or with one that lacks the scheme, raises nothing.
void TextField::pointerClicked() {
  constexpr std::string_view Scheme = "event:";
  const TextFormat* format = _content->text.formatAt(getCharIndexAtPoint(pointer()));
  if (!format || !format->url || !format->url->starts_with(Scheme)) return;
  // The scheme is cut off, so that "event:shop" reaches the listeners as "shop".
  dispatch(make<LinkEvent>(format->url->substr(Scheme.size())));
}

// Settings

bool TextField::editable() const {
  return _content->editable;
}

void TextField::setEditable(bool editable) {
  // An unchanged value must stop here: otherwise the listeners below would be added or removed a
  // second time.
  if (_content->editable == editable) return;
  change(_content->editable, editable);
  auto listen = [&](const char* type, auto method) {
    editable ? on(type, {this, method}) : off(type, {this, method});
  };
  listen(PointerEvent::Down, &TextField::pointerPressed);
  listen(PointerEvent::Move, &TextField::pointerMoved);
  listen(PointerEvent::Up, &TextField::pointerReleased);
  listen(PointerEvent::Out, &TextField::pointerReleased);
  listen(Event::FocusIn, &TextField::focusChanged);
  listen(Event::FocusOut, &TextField::focusChanged);
  // The field may hold the stage's focus already, and then no focus event follows. Working the
  // state out here starts the caret at once, or stops its blinking when editing is turned off.
  if (stage()) focusChanged();
}

bool TextField::selectable() const {
  return _content->selectable;
}
void TextField::setSelectable(bool selectable) {
  _content->selectable = selectable;
}
int TextField::maxChars() const {
  return _content->maxChars;
}
// Limits what textEntered() lets in; 0 or less means no limit. Text that is already there is not
// cut.
void TextField::setMaxChars(int count) {
  _content->maxChars = count;
}
// Kept in UTF-16, because accepted() compares it unit by unit.
void TextField::setRefused(const std::string& characters) {
  _content->refused = toUtf16(characters);
}
bool TextField::displayAsPassword() const {
  return _content->hidden;
}
void TextField::setDisplayAsPassword(bool hidden) {
  change(_content->hidden, hidden);
}
bool TextField::needsSoftKeyboard() const {
  return _content->needsSoftKeyboard;
}
void TextField::setNeedsSoftKeyboard(bool needed) {
  _content->needsSoftKeyboard = needed;
}

// Caret and selection

int TextField::caretIndex() const {
  return _content->caret;
}
int TextField::selectionBegin() const {
  return std::min(_content->anchor, _content->caret);
}
int TextField::selectionEnd() const {
  return std::max(_content->anchor, _content->caret);
}

// The first call puts the anchor down, the second leaves it and moves the caret. The order may be
// reversed: (5, 2) leaves the caret at 2 and selects from 2 to 5.
void TextField::setSelection(int begin, int end) {
  moveCaret(begin, false);
  moveCaret(end, true);
}

/// Moves the caret; the selection follows it or is dropped.
void TextField::moveCaret(int index, bool select) {
  Content& content = *_content;
  // An index equal to the length is valid: it is the place behind the last character.
  content.caret = std::clamp(index, 0, length());
  if (!select) content.anchor = content.caret;
  // The blinking starts anew at each move, so the caret stays in sight while it travels.
  content.blinkStart = processTime();
  content.caretShown = true;
  // Without focus the new place is only remembered; the field neither scrolls nor redraws for it.
  if (!content.focused) return;
  showCaret();
  lookChanged();
}

/// Scrolls to the caret's line, and along a line that is longer than the box.
void TextField::showCaret() {
  Content& content = *_content;
  // The layout counts lines from 0, scrollV from 1.
  int line = layout().lineOf(content.caret) + 1;
  if (line < scrollV()) setScrollV(line);
  while (line > bottomScrollV()) setScrollV(scrollV() + 1);
  double x = layout().cell(content.caret).x;
  double room = std::max(0.0, content.innerWidth() - CaretWidth);
  double farthest = std::max(0.0, layout().width() - room);
  // The inner clamp moves the line just far enough to keep the caret in the box, the outer one
  // stops at the ends of the text. With room 100, caret at 130 and a text 150 wide, a shift of 0
  // becomes 30; a caret back at 10 then makes it 10.
  content.scrollH = std::clamp(std::clamp(content.scrollH, x - room, x), 0.0, farthest);
}

int TextField::placeAtPointer() const {
  Point at = pointer(), origin = textOrigin();
  return layout().placeAt({at.x - origin.x, at.y - origin.y});
}

void TextField::pointerPressed() {
  if (!stage()) return;
  stage()->setFocus(this);
  // focusChanged() sets this flag only for an editable field that has the stage's focus, so the
  // caret is not moved without it.
  if (!_content->focused) return;
  moveCaret(placeAtPointer(), false);
  // In a field that is not selectable a press still places the caret, but dragging marks nothing.
  _content->selecting = _content->selectable;
}

void TextField::pointerMoved() {
  if (_content->selecting) moveCaret(placeAtPointer(), true);
}

// Also answers to the pointer leaving the field, so a drag ends at its edge.
void TextField::pointerReleased() {
  _content->selecting = false;
}

// Asks the stage instead of the event, so it serves both focus events and setEditable(). The
// exchange returns the old state; a repeated call ends there and adds no second frame listener.
void TextField::focusChanged() {
  Content& content = *_content;
  bool focused = content.editable && stage() && stage()->focus() == this;
  if (std::exchange(content.focused, focused) == focused) return;
  content.selecting = false;
  content.scrollH = 0;
  if (focused) {
    on(Event::Frame, {this, &TextField::blink});
    // Moving the caret to where it is, with the anchor kept, brings back the old selection,
    // scrolls to it and restarts the blinking.
    moveCaret(content.caret, true);
  } else {
    off(Event::Frame, {this, &TextField::blink});
    lookChanged();
  }
}

void TextField::blink() {
  constexpr double HalfPeriod = 500;
  Content& content = *_content;
  // The time since the last move is taken modulo 1000: at 1200 the rest is 200 and the caret
  // shows, at 1700 it is 700 and hidden.
  bool shown = std::fmod(processTime() - content.blinkStart, 2 * HalfPeriod) < HalfPeriod;
  if (std::exchange(content.caretShown, shown) != shown) lookChanged();
}

/// In the layout's coordinates, below the text.
void TextField::paintSelection(Painter& painter, cairo_t* context) const {
  const Content& content = *_content;
  constexpr std::uint32_t Marked = 0x3D7BD9;
  painter.setSource(Marked);
  // A unit that does not begin a character has the cell of the one before it, so its rectangle
  // covers the same place again. All of them form one path that is filled once.
  for (int index = selectionBegin(); index < selectionEnd(); ++index) {
    Rect cell = layout().cell(index);
    cairo_rectangle(context, cell.x, cell.y, cell.width, cell.height);
  }
  cairo_fill(context);
  if (!content.caretShown) return;
  Rect caret = layout().cell(content.caret);
  painter.setSource(textColor());
  cairo_rectangle(context, caret.x, caret.y, CaretWidth, caret.height);
  cairo_fill(context);
}

// Typing

void TextField::textEntered(std::string_view text) {
  std::u16string typed = accepted(text);
  if (!_content->editable || typed.empty()) return;
  // A false result drops the text before anything has changed.
  if (!dispatch(make<TextInputEvent>(toUtf8(typed)))) return;
  // Listeners may have changed the text, so only now is it known what still fits.
  int begin = selectionBegin(), end = selectionEnd();
  if (_content->maxChars > 0) {
    // The selection will be replaced, so it does not count: with a limit of 10, a length of 9 and
    // 2 marked, 3 units still fit.
    int room = std::max(0, _content->maxChars - (length() - (end - begin)));
    typed = typed.substr(0, room);
    // The cut may fall inside a surrogate pair; half a pair is no character, so it goes too.
    if (!typed.empty() && isHighSurrogate(typed.back())) typed.pop_back();
  }
  if (!typed.empty()) edit(begin, end, typed);
}

/// What of a typed or pasted text may enter.
std::u16string TextField::accepted(std::string_view text) const {
  std::u16string typed = shownUnits(text);
  std::erase_if(typed, [&](char16_t c) {
    // A line break is judged by `multiline` alone; the refused characters are not consulted for
    // it.
    if (c == '\n') return !_content->multiline;
    return c < ' ' || c == 0x7F || _content->refused.find(c) != std::u16string::npos;
  });
  return typed;
}

/// A change by the player.
void TextField::edit(int begin, int end, std::u16string_view text) {
  // Backspace at the start or Delete at the end of the text comes here with nothing to do, and
  // must raise no Change event.
  if (begin == end && text.empty()) return;
  _content->text.replace(begin, end, text, _content->format);
  contentChanged();
  // Must follow the change of the text, since the index is clamped to the new length. The event
  // comes last, so listeners find text and caret in their new state.
  moveCaret(begin + static_cast<int>(text.size()), false);
  dispatch(make<Event>(Event::Change, true));
}

void TextField::keyPressed(int key, bool shift) {
  if (!_content->editable) return;
  int caret = _content->caret, begin = selectionBegin(), end = selectionEnd();
  const TextLayout& text = layout();
  // All places are worked out before any edit, because `text` refers to the layout of the text as
  // it is now.
  int before = text.step(caret, -1), after = text.step(caret, 1), line = text.lineOf(caret);
  bool marked = begin != end;
  switch (key) {
    case KeyEvent::Backspace:
      // Without a selection `end` is the caret, so the range reaches one step back. A step covers
      // a whole character, even one of several units.
      return edit(marked ? begin : before, end, {});
    case KeyEvent::Delete:
      return edit(begin, marked ? end : after, {});
    case KeyEvent::ArrowLeft:
      // Without shift an arrow leaves a selection at its edge: from 2 to 5, left goes to 2 and
      // right to 5.
      return moveCaret(marked && !shift ? begin : before, shift);
    case KeyEvent::ArrowRight:
      return moveCaret(marked && !shift ? end : after, shift);
    case KeyEvent::ArrowUp:
      return moveCaret(text.stepLine(caret, -1), shift);
    case KeyEvent::ArrowDown:
      return moveCaret(text.stepLine(caret, 1), shift);
    case KeyEvent::Home:
      return moveCaret(text.lines()[line].begin, shift);
    case KeyEvent::End:
      return moveCaret(text.lineEnd(line), shift);
    case KeyEvent::Enter:
      // Takes the way of typed text, so a field of one line refuses it and the length limit holds.
      return textEntered("\n");
  }
}

}  // namespace runtime
