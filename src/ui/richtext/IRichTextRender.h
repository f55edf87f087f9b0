#pragma once

#include "core/Contracts.h"
#include "runtime/text/TextField.h"

namespace ui {

class IRichTextELERender;

/// One of the two layers of a rich text: its characters, or the elements that lie above them.
class IRichTextRender : public core::IDestroy {
 public:
  virtual runtime::Node& render() = 0;
  virtual void clear() = 0;
};

/// The characters. Each element has a placeholder among them, which is as wide as the element, so
/// that lines break around it. Positions count 16-bit units, placeholders like any other.
class IRichTextTXTRender : public IRichTextRender {
 public:
  static constexpr const char* INPUT = "input";  ///< the types
  static constexpr const char* DYNAMIC = "dynamic";

  virtual IRichTextELERender* eleRender() const = 0;
  virtual void setEleRender(IRichTextELERender* eleRender) = 0;
  virtual const std::string& placeholder() const = 0;
  /// Pixels that an element keeps free on either side, and above and below.
  virtual int placeholderMarginH() const = 0;
  virtual void setPlaceholderMarginH(int margin) = 0;
  virtual int placeholderMarginV() const = 0;
  virtual void setPlaceholderMarginV(int margin) = 0;
  virtual const runtime::TextFormat& defaultTextFormat() const = 0;
  virtual void setDefaultTextFormat(const runtime::TextFormat& format) = 0;
  virtual std::string text() const = 0;
  virtual void setText(const std::string& text) = 0;
  virtual std::string htmlText() const = 0;
  virtual void setHtmlText(const std::string& html) = 0;
  /// An input text is edited by the player; a dynamic one grows downwards with its lines.
  virtual const std::string& type() const = 0;
  virtual void setType(const std::string& type) = 0;
  virtual int caretIndex() const = 0;
  virtual void setCaretIndex(int index) = 0;
  virtual int scrollV() const = 0;  ///< the first visible line, from 1
  virtual int bottomScrollV() const = 0;
  virtual int length() const = 0;

  virtual void setSize(double width, double height) = 0;
  /// New text takes the default format again, not that of what stands before it.
  virtual void recoverDefaultFormat() = 0;
  virtual void appendText(const std::string& newText) = 0;
  virtual void replaceText(int beginIndex, int endIndex, const std::string& newText) = 0;
  virtual void setTextFormat(const runtime::TextFormat& format, int beginIndex, int endIndex) = 0;

  virtual int getLineOffset(int lineIndex) const = 0;
  virtual int getLineLength(int lineIndex) const = 0;
  virtual std::optional<runtime::Rect> getCharBoundaries(int charIndex) const = 0;
  virtual runtime::TextField::LineMetrics getLineMetrics(int lineIndex) const = 0;
  virtual int getLineIndexOfChar(int charIndex) const = 0;
  /// The format that makes a placeholder as large as an element, with its margins.
  virtual runtime::TextFormat calcPlaceholderFormat(double width, double height) const = 0;
  virtual bool isElementAt(int index) const = 0;  ///< whether a placeholder stands there
  virtual void getFoucs() = 0;
};

/// The elements, by the positions of their placeholders.
class IRichTextELERender : public IRichTextRender {
 public:
  virtual IRichTextTXTRender* txtRender() const = 0;
  virtual void setTxtRender(IRichTextTXTRender* txtRender) = 0;
  virtual bool interact() const = 0;  ///< whether elements can be touched
  virtual void setInteract(bool interact) = 0;
  virtual int numElements() const = 0;

  /// Puts the elements of the visible lines onto their placeholders in the next frame.
  virtual void update() = 0;
  virtual runtime::Node* getElement(int index) const = 0;
  virtual int getElementIndex(const runtime::Node* element) const = 0;  ///< -1 when it is not here
  /// Moves the elements beyond `changeIndex - changeLength` by that length; whether there were any.
  virtual bool adjustElementsIndex(int changeIndex, int changeLength) = 0;
  /// An element that is there already stays.
  virtual void insertElement(const core::Ref<runtime::Node>& element, int index) = 0;
  virtual void removeElement(int index) = 0;
};

}  // namespace ui
