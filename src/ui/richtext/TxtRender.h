/*
 * Declares the text half of a pair of layers that know each other. Most calls pass straight to the
 * text field; those that change the text also renew the remembered length, against which the
 * player's next edit is measured. A second field serves only to measure the placeholder.
 */
#pragma once

#include "ui/richtext/IRichTextRender.h"

namespace ui {

/// The text layer: a text field in which placeholders keep the elements' places.
class TxtRender : public runtime::Counted, public IRichTextTXTRender {
 public:
  TxtRender();

  runtime::Node& render() override { return *_field; }
  // Goes through `setText` so that the remembered length follows. The elements are not touched;
  // whoever clears the text clears them too.
  void clear() override { setText(""); }
  void destroy() override;

  IRichTextELERender* eleRender() const override { return _eleRender.get(); }
  // Kept weakly, so this layer does not keep the other alive; `edited` has to check that it is
  // still there.
  void setEleRender(IRichTextELERender* eleRender) override { _eleRender = eleRender; }
  const std::string& placeholder() const override { return Placeholder; }
  int placeholderMarginH() const override { return _placeholderMarginH; }
  // Counts for placeholders formatted from now on; those already in the text keep their format.
  void setPlaceholderMarginH(int margin) override { _placeholderMarginH = margin; }
  int placeholderMarginV() const override { return _placeholderMarginV; }
  void setPlaceholderMarginV(int margin) override { _placeholderMarginV = margin; }
  const runtime::TextFormat& defaultTextFormat() const override { return _defaultTextFormat; }
  void setDefaultTextFormat(const runtime::TextFormat& format) override;
  std::string text() const override { return _field->text(); }
  void setText(const std::string& text) override;
  std::string htmlText() const override { return _field->htmlText(); }
  void setHtmlText(const std::string& html) override;
  const std::string& type() const override { return _type; }
  void setType(const std::string& type) override;
  int caretIndex() const override { return _field->caretIndex(); }
  // Both ends are the same, so nothing is selected.
  void setCaretIndex(int index) override { _field->setSelection(index, index); }
  int scrollV() const override { return _field->scrollV(); }
  int bottomScrollV() const override { return _field->bottomScrollV(); }
  int length() const override { return _field->length(); }

  void setSize(double width, double height) override { _field->setSize(width, height); }
  void recoverDefaultFormat() override { _field->setDefaultTextFormat(_defaultTextFormat); }
  void appendText(const std::string& newText) override;
  void replaceText(int beginIndex, int endIndex, const std::string& newText) override;
  // `endIndex` itself is left out: a single placeholder is formatted with `index` and `index + 1`.
  void setTextFormat(const runtime::TextFormat& format, int beginIndex, int endIndex) override {
    _field->setTextFormat(format, beginIndex, endIndex);
  }

  int getLineOffset(int line) const override { return _field->getLineOffset(line); }
  int getLineLength(int line) const override { return _field->getLineLength(line); }
  std::optional<runtime::Rect> getCharBoundaries(int index) const override {
    return _field->getCharBoundaries(index);
  }
  runtime::TextField::LineMetrics getLineMetrics(int line) const override {
    return _field->getLineMetrics(line);
  }
  int getLineIndexOfChar(int index) const override { return _field->getLineIndexOfChar(index); }
  // Gives a placeholder the room of an element of this size, margins included.
  runtime::TextFormat calcPlaceholderFormat(double width, double height) const override;
  bool isElementAt(int index) const override;
  void getFoucs() override;

 private:
  static const std::string Placeholder;

  void edited();

  core::Ref<runtime::TextField> _field = core::make<runtime::TextField>();
  // Its font comes with the default format, its size with each call of `calcPlaceholderFormat`,
  // which is const and still changes this field.
  core::Ref<runtime::TextField> _measured = core::make<runtime::TextField>();  // one placeholder
  core::Weak<IRichTextELERender> _eleRender;
  runtime::TextFormat _defaultTextFormat{.letterSpacing = 0};
  // The color of the last default format that had one; a format without a color leaves it.
  std::uint32_t _placeholderColor = 0;
  // Each counts on both sides: with 1, an element 20 wide takes 22.
  int _placeholderMarginH = 1, _placeholderMarginV = 0;
  // Matches how the constructor sets up the field, so a first `setType(DYNAMIC)` has nothing to
  // do.
  std::string _type = DYNAMIC;
  int _length = 0;  // before the player's next edit
};

}  // namespace ui
