/*
 * Draws a text field into a bitmap and shows that, while the field goes on holding the text. A
 * change goes to the field first and then through forceUpdate, which drops the old picture,
 * follows the field's shift and draws anew. Without a field, texts read as empty and changes are
 * ignored.
 */
#include "ui/text/BitText.h"

#include <cmath>

#include "core/views/DisplayObjectUtil.h"

namespace ui {

using runtime::BitmapData;
using runtime::Matrix;
using runtime::Ref;
using runtime::TextField;

BitText::BitText(Ref<TextField> textField, bool replace) : _skinTF(std::move(textField)) {
  if (!_skinTF) return;
  // Remembered so that followField can later tell how far the field has moved by itself.
  _fieldAt = {_skinTF->matrix().tx, _skinTF->matrix().ty};
  if (replace) {
    core::DisplayObjectUtil::replaceDisplay(_skinTF, this);
  } else {
    setTransform(_skinTF->transform());
  }
}

std::string BitText::text() const {
  return _skinTF ? _skinTF->text() : "";
}

void BitText::setText(const std::string& text) {
  if (!_skinTF || _skinTF->text() == text) return;
  _skinTF->setText(text);
  forceUpdate();
}

std::string BitText::htmlText() const {
  return _skinTF ? _skinTF->htmlText() : "";
}

void BitText::setHtmlText(const std::string& html) {
  if (!_skinTF || _skinTF->htmlText() == html) return;
  _skinTF->setHtmlText(html);
  forceUpdate();
}

void BitText::appendText(const std::string& newText) {
  if (!_skinTF) return;
  _skinTF->appendText(newText);
  forceUpdate();
}

void BitText::forceUpdate() {
  // The old picture goes before the checks below, so a field that has become empty shows nothing.
  show(nullptr);
  if (!_skinTF) return;
  followField();
  if (_skinTF->length() == 0) return;
  runtime::Rect box = _skinTF->bounds();
  // Rounded up so that a broken pixel at the edge is not cut off: a width of 40.2 gives 41.
  auto drawn = runtime::make<BitmapData>(static_cast<int>(std::ceil(box.width)),
                                         static_cast<int>(std::ceil(box.height)));
  drawn->draw(*_skinTF);
  show(drawn);
}

/// The pixels shown until now are freed at once.
void BitText::show(Ref<BitmapData> drawn) {
  Ref<BitmapData> old = bitmapData();
  // The base class is called by name, since this class's own setBitmapData does nothing.
  SmoothBitmap::setBitmapData(std::move(drawn));
  if (old) old->dispose();
}

/// A field that grows from its middle or its right edge moves as its text changes.
void BitText::followField() {
  const Matrix& field = _skinTF->matrix();
  // Only the difference is passed on, so a place given to the bitmap itself is kept: a field going
  // from 100 to 90 moves it 10 to the left.
  double dx = field.tx - _fieldAt.x, dy = field.ty - _fieldAt.y;
  _fieldAt = {field.tx, field.ty};
  if (dx != 0) Node::setX(matrix().tx + dx);
  if (dy != 0) Node::setY(matrix().ty + dy);
}

void BitText::destroy() {
  _skinTF = nullptr;
  show(nullptr);
}

}  // namespace ui
