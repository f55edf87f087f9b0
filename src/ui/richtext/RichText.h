#pragma once

#include <variant>

#include "runtime/display/Container.h"
#include "runtime/objects/Classes.h"
#include "ui/richtext/EleRender.h"
#include "ui/richtext/TxtRender.h"

namespace ui {

/// A display object, or the name or the class of one that is to be made.
using ElementSource =
    std::variant<core::Ref<runtime::Node>, std::string, const runtime::ClassInfo*>;

/// An element and the character of the new text before which it stands. One that has no place in
/// the text stands behind it.
struct RichElement {
  ElementSource src;
  int index = -1;
  bool cache = false;  ///< for a picture that never changes
};

/// Text with display objects in it, such as emoticons, that flow with the characters. The elements
/// come to their places in the next frame.
class RichText : public runtime::Container, public core::IDestroy {
 public:
  RichText();

  /// Whether `append` takes html and makes each text a paragraph.
  bool html() const { return _html; }
  void setHtml(bool html) { _html = html; }
  /// Higher elements are made smaller to fit; 0 leaves them as they are.
  int lineHeight() const { return _lineHeight; }
  void setLineHeight(int height) { _lineHeight = height; }
  const runtime::TextFormat& defaultTextFormat() const { return _txtRender->defaultTextFormat(); }
  void setDefaultTextFormat(const runtime::TextFormat& format) {
    _txtRender->setDefaultTextFormat(format);
  }
  /// "input" or "dynamic".
  const std::string& type() const { return _txtRender->type(); }
  void setType(const std::string& type) { _txtRender->setType(type); }
  void setSize(double width, double height);
  void locatRender(double tx = 0, double ty = 0);

  /// With `autoWordWrap` the text ends its line. A format is for plain text only.
  void append(std::string newText, std::vector<RichElement> newElements = {},
              bool autoWordWrap = false, const runtime::TextFormat* format = nullptr);
  /// The characters from `startIndex` up to `endIndex` give way to the new text.
  void replace(int startIndex, int endIndex, std::string newText,
               std::vector<RichElement> newElements = {});
  /// Stands at the end without a valid index. Throws for a source that is no display object.
  void insertElement(const ElementSource& newElement, int index = -1, bool autoRender = true,
                     bool cache = false);
  void clear();

  /// All characters, with and without the placeholders that stand for elements.
  std::string content() const { return _txtRender->text(); }
  int contentLength() const { return _txtRender->length(); }
  std::string text() const;
  int textLength() const { return contentLength() - numElements(); }
  const std::string& placeholder() const { return _txtRender->placeholder(); }

  int numElements() const { return _eleRender->numElements(); }
  runtime::Node* getElement(int index) const { return _eleRender->getElement(index); }
  bool isElementAt(int index) const { return _txtRender->isElementAt(index); }

  int caretIndex() const { return _txtRender->caretIndex(); }
  void setCaretIndex(int index) { _txtRender->setCaretIndex(index); }
  void getFocus() { _txtRender->getFoucs(); }

  IRichTextTXTRender& txtRender() const { return *_txtRender; }
  IRichTextELERender& eleRender() const { return *_eleRender; }

  void destroy() override;

 private:
  void appendText(const std::string& text, const runtime::TextFormat* format);
  void insertElements(std::vector<RichElement> elements, int start, int end);
  std::string withoutPlaceholders(std::string text) const;

  const core::Ref<TxtRender> _txtRender = core::make<TxtRender>();
  const core::Ref<EleRender> _eleRender = core::make<EleRender>();
  bool _html = false;
  int _lineHeight = 0;
};

}  // namespace ui
