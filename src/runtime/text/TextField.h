#pragma once

#include <cairo.h>
#include <memory>
#include <optional>

#include "runtime/display/Node.h"
#include "runtime/text/TextFormat.h"

namespace runtime {

class StyledText;
class TextLayout;

/// Text was typed or pasted and is about to enter the field; preventing the default keeps it out.
class TextInputEvent : public Event {
 public:
  explicit TextInputEvent(std::string text) : Event(Input, true, true), text(std::move(text)) {}
  static constexpr const char* Input = "textInput";
  const std::string text;
};

/// A link "event:TEXT" in a field was clicked.
class LinkEvent : public Event {
 public:
  explicit LinkEvent(std::string text) : Event(Link, true, false), text(std::move(text)) {}
  static constexpr const char* Link = "link";
  const std::string text;
};

/// Text in a box, plain or html, shown or edited. Positions and lengths count 16-bit units. The
/// text stands 2 pixels inside the box.
class TextField : public Node {
 public:
  static constexpr double Gutter = 2;
  enum class AutoSize { None, Left, Center, Right };

  TextField();
  ~TextField() override;

  // Content
  std::string text() const;
  virtual void setText(const std::string& text);
  /// The present content as html. Known tags: font (face, size, color), p, br, b, i, u, a.
  std::string htmlText() const;
  virtual void setHtmlText(const std::string& html);
  virtual void appendText(const std::string& text);
  void replaceText(int begin, int end, const std::string& text);
  int length() const;

  // Look
  /// The format that new text takes, typed text too. Settings that a new one lacks stay.
  const TextFormat& defaultTextFormat() const;
  void setDefaultTextFormat(const TextFormat& format);
  /// Changes the characters from `begin` up to `end`, the first and the last one when not given.
  void setTextFormat(const TextFormat& format, int begin = 0, int end = -1);
  /// What the characters have in common.
  TextFormat getTextFormat(int begin = 0, int end = -1) const;
  std::uint32_t textColor() const;
  void setTextColor(std::uint32_t color);
  /// Whether the font named in the format is the program's own rather than one of the device.
  bool embedFonts() const;
  void setEmbedFonts(bool embed);

  // Box. Its size is the node's; setting it never scales the text
  void setSize(double width, double height) { setWidth(width), setHeight(height); }
  void setWidth(double width) override;
  void setHeight(double height) override;
  /// Whether the box grows and shrinks with the text: its height, and without word wrap its width,
  /// from the left edge, the middle or the right edge.
  AutoSize autoSize() const;
  void setAutoSize(AutoSize autoSize);
  /// Room above the text: one line in the middle of a high box takes touches in all of it.
  void setTopMargin(double margin);
  bool multiline() const;  ///< whether typing can enter line breaks; other texts always can
  void setMultiline(bool multiline);
  bool wordWrap() const;
  void setWordWrap(bool wrap);
  /// Whether a line that is too long is drawn smaller rather than cut off. Metrics stay those of
  /// the full size.
  bool shrinks() const;
  void setShrinks(bool shrinks);

  // Metrics, always of the present content. Lines count from 0
  double textWidth() const;
  double textHeight() const;
  int numLines() const;
  struct LineMetrics {
    double x, width, height, ascent, descent, leading;
  };
  LineMetrics getLineMetrics(int line) const;
  int getLineOffset(int line) const;  ///< the line's first character; -1 without that line
  int getLineLength(int line) const;
  int getLineIndexOfChar(int index) const;
  /// The character's cell in the field's coordinates; nothing without that character.
  std::optional<Rect> getCharBoundaries(int index) const;
  int getCharIndexAtPoint(Point point) const;  ///< -1 where there is none

  // Lines that do not fit scroll. These count from 1
  int scrollV() const;  ///< the first visible line
  void setScrollV(int line);
  int bottomScrollV() const;  ///< the last one that is visible as a whole
  int maxScrollV() const;

  // Editing. A touch gives an editable field the focus
  bool editable() const;
  void setEditable(bool editable);
  bool selectable() const;  ///< whether drawing the pointer over an editable text marks it
  void setSelectable(bool selectable);
  int maxChars() const;  ///< for typing only; 0 is no limit
  void setMaxChars(int count);
  /// Characters that typing and pasting cannot enter.
  void setRefused(const std::string& characters);
  bool displayAsPassword() const;
  void setDisplayAsPassword(bool hidden);
  /// Whether a phone raises its keyboard while the field has the focus. `Stage::softKeyboard` tells
  /// what it covers, and events of the field when it comes and goes.
  bool needsSoftKeyboard() const;
  void setNeedsSoftKeyboard(bool needed);
  int caretIndex() const;  ///< where typed text goes; it ends the selection
  int selectionBegin() const;
  int selectionEnd() const;
  void setSelection(int begin, int end);

 protected:
  Rect contentBounds() const override;
  void paint(Painter& painter) const override;
  void textEntered(std::string_view text) override;
  void keyPressed(int key, bool shift) override;

 private:
  struct Content;
  static constexpr double CaretWidth = 2;

  void setContent(StyledText text);
  void contentChanged();
  template <class T>
  void change(T& setting, T value);
  void setSide(double& side, double size);
  const TextLayout& layout() const;
  Point textOrigin() const;
  void paintSmaller(Painter& painter) const;

  void listenToLinks();
  int placeAtPointer() const;
  void pointerClicked();
  void pointerPressed();
  void pointerMoved();
  void pointerReleased();
  void focusChanged();
  void blink();
  void moveCaret(int index, bool select);
  void showCaret();
  void paintSelection(Painter& painter, cairo_t* context) const;
  std::u16string accepted(std::string_view text) const;
  void edit(int begin, int end, std::u16string_view text);

  std::unique_ptr<Content> _content;
};

}  // namespace runtime
