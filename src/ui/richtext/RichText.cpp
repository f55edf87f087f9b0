/*
 * Joins a text layer and an element layer into one flow: for each element the text holds a
 * placeholder character, and the element layer knows the element by that character's index. A
 * change of the text is therefore followed by a matching change of the element indexes and then by
 * an update that places the elements anew. `append` and `replace` work out the range of the new
 * characters and hand it to `insertElements`, which puts the elements in one by one and leaves the
 * update to its caller.
 */
#include "ui/richtext/RichText.h"

#include <algorithm>
#include <stdexcept>

#include "runtime/symbols/SymbolLibrary.h"

namespace ui {
namespace {

using core::Ref;
using runtime::ClassInfo;
using runtime::Node;

Ref<Node> made(const ClassInfo* info) {
  return info ? info->create().as<Node>() : nullptr;
}
Ref<Node> made(const Ref<Node>& node) {
  return node;
}
/// The name of a skin, or the path of a class of the program.
Ref<Node> made(const std::string& name) {
  // A skin wins over a class of the same name. A name that is neither ends as null through the
  // overload for classes.
  Ref<Node> skin = runtime::SymbolLibrary::program().createNode(name);
  return skin ? skin : made(runtime::findClass(name));
}

std::string nameOf(const ClassInfo* info) {
  return info ? info->path : "null";
}
// Asked only after `made` gave nothing, which for a reference means that it was null itself.
std::string nameOf(const Ref<Node>&) {
  return "null";
}
std::string nameOf(const std::string& name) {
  return name;
}

Ref<Node> elementFrom(const ElementSource& source) {
  Ref<Node> element = std::visit([](const auto& from) { return made(from); }, source);
  if (element) return element;
  std::string name = std::visit([](const auto& from) { return nameOf(from); }, source);
  throw std::invalid_argument("Specific element:" + name + " is not a valid display object!");
}

}  // namespace

RichText::RichText() {
  _txtRender->setEleRender(_eleRender.get());
  _eleRender->setTxtRender(_txtRender.get());
  // The text goes in first, so the elements are drawn over it.
  addChild(&_txtRender->render());
  addChild(&_eleRender->render());
}

void RichText::destroy() {
  _eleRender->destroy();
  _txtRender->destroy();
}

void RichText::clear() {
  _eleRender->clear();
  _txtRender->clear();
}

void RichText::setSize(double width, double height) {
  _txtRender->setSize(width, height);
  // A new size can break the lines elsewhere, and the placeholders move with them.
  _eleRender->update();
}

void RichText::locatRender(double tx, double ty) {
  _txtRender->render().setPosition(tx, ty);
  _eleRender->render().setPosition(tx, ty);
}

std::string RichText::text() const {
  return withoutPlaceholders(content());
}

std::string RichText::withoutPlaceholders(std::string text) const {
  for (std::size_t at; (at = text.find(placeholder())) != std::string::npos;) {
    text.erase(at, placeholder().size());
  }
  return text;
}

// Text

void RichText::append(std::string newText, std::vector<RichElement> newElements, bool autoWordWrap,
                      const runtime::TextFormat* format) {
  // Without new text and without a line end both stay at the old length, so the elements go behind
  // what is there.
  int start = contentLength(), end = start;
  if (!newText.empty() || autoWordWrap) {
    // One character for one, so the indexes of the new elements still fit.
    std::ranges::replace(newText, '\r', '\n');
    bool endsLine = autoWordWrap && !_html, newParagraph = _html && start > 0;
    appendText(endsLine ? newText + "\n" : newText, format);
    // The added line break stays outside the range, so elements without a place stand before it: 4
    // characters, "ab" and its break make 7, and the range is 4 to 6.
    end = contentLength() - (endsLine ? 1 : 0);
    if (newParagraph) start = std::min(start + 1, end);  // behind the line break between the two
  }
  insertElements(std::move(newElements), start, end);
  _eleRender->update();
}

void RichText::appendText(const std::string& text, const runtime::TextFormat* format) {
  _txtRender->recoverDefaultFormat();
  if (_html) return _txtRender->setHtmlText(_txtRender->htmlText() + "<p>" + text + "</p>");
  int start = contentLength();
  _txtRender->appendText(text);
  _txtRender->setTextFormat(format ? *format : defaultTextFormat(), start, contentLength());
}

void RichText::replace(int startIndex, int endIndex, std::string newText,
                       std::vector<RichElement> newElements) {
  int before = contentLength();
  endIndex = std::clamp(endIndex, 0, before);
  // Clamped against the end that is already clamped, so a reversed range becomes an empty one: 9
  // and 4 give 4 and 4.
  startIndex = std::clamp(startIndex, 0, endIndex);
  // A placeholder in the new text would keep room for an element that does not exist.
  _txtRender->replaceText(startIndex, endIndex, withoutPlaceholders(std::move(newText)));
  // With 10 characters, "ab" in place of 2 to 5 makes a change of -1 and an end of 4.
  int change = contentLength() - before, end = endIndex + change;
  if (end > startIndex) _txtRender->setTextFormat(defaultTextFormat(), startIndex, end);
  // These are indexes from before the change, so the elements must go before the others are
  // adjusted.
  for (int index = startIndex; index < endIndex; ++index) _eleRender->removeElement(index);
  _eleRender->adjustElementsIndex(end - 1, change);
  insertElements(std::move(newElements), startIndex, end);
  _eleRender->update();
}

// Elements

/// Into the text from `start` up to `end`. Elements without a place there follow the others.
void RichText::insertElements(std::vector<RichElement> elements, int start, int end) {
  int size = end - start;
  auto order = [&](const RichElement& element) {
    return std::pair(element.index < 0 || element.index > size, element.index);
  };
  std::ranges::stable_sort(elements, {}, order);
  for (int inserted = 0; const RichElement& element : elements) {
    // Each element already put in has pushed the rest on by one. With a start of 10, a size of 3
    // and the indexes 0, 2 and -1, the placeholders land at 10, 13 and 15.
    int offset = order(element).first ? size : element.index;
    insertElement(element.src, start + offset + inserted++, false, element.cache);
  }
}

/// Pictures are drawn from their pixels as they are, so there is nothing to cache.
void RichText::insertElement(const ElementSource& newElement, int index, bool autoRender,
                             bool /*cache*/) {
  // Throws before the text or the elements have been touched.
  Ref<Node> element = elementFrom(newElement);
  if (double height = element->height(); _lineHeight > 0 && height > _lineHeight) {
    // Keeps the proportions: 60 by 40 at a line height of 20 becomes 30 by 20.
    element->setWidth(element->width() * _lineHeight / height);
    element->setHeight(_lineHeight);
  }
  if (index < 0 || index > contentLength()) index = contentLength();
  _txtRender->replaceText(index, index, placeholder());
  _txtRender->setTextFormat(_txtRender->calcPlaceholderFormat(element->width(), element->height()),
                            index, index + 1);
  // Comes before the new element is entered, so that only those already there are moved.
  _eleRender->adjustElementsIndex(index, 1);
  _eleRender->insertElement(element, index);
  if (autoRender) _eleRender->update();
}

}  // namespace ui
