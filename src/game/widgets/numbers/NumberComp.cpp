/*
 * Shows a number as picture digits, wrapped and aligned in a box. A new value goes from text to
 * digit clips and ends in a layout. The children of `_line` are the first clips of `_digits`; the
 * rest are kept for a longer number.
 */
#include "game/widgets/numbers/NumberComp.h"

#include "game/widgets/SkinParts.h"

namespace game {

NumberComp::NumberComp(std::string className, double width, double height, std::string align)
    : _className(std::move(className)), _align(std::move(align)), _box{0, 0, width, height} {
  addChild(_line);
}

void NumberComp::setValue(int value) {
  _value = value;
  setDigits(std::to_string(std::max(value, 0)));
}

void NumberComp::setDigits(std::string_view digits) {
  const int count = static_cast<int>(digits.size());
  // Frames count from 1, so '0' stops at frame 1 and '7' at frame 8.
  for (int place = 0; place < count; ++place) digitAt(place).gotoAndStop(digits[place] - '0' + 1);
  while (_line->numChildren() > count) _line->removeChildAt(count);
  layout();
}

// Places must be asked for in order from 0, as a call adds at most one clip.
Clip& NumberComp::digitAt(int place) {
  if (place == std::ssize(_digits)) _digits.push_back(Skin(_className).root());
  if (place == _line->numChildren()) _line->addChild(_digits[place]);
  return *_digits[place];
}

void NumberComp::setAlign(std::string align) {
  _align = std::move(align);
  layout();
}

void NumberComp::layout() {
  int column = 0, row = 0;
  for (const Ref<Node>& digit : _line->children()) {
    const double pitch = digit->width() + offsetX;
    // The first digit of a line stays even if it is wider than the box. With digits 40 wide and a
    // box of 150, the fourth would end at 160 and wraps.
    if (wordWrap && column > 0 && column * pitch + digit->width() > _box.width) ++row, column = 0;
    digit->setPosition(column++ * pitch, row * (digit->height() + offsetY));
  }
  const double room = _box.width - _line->width();
  if (_align == LEFT) _line->setX(0);
  if (_align == RIGHT) _line->setX(room);
  // The shift rounds down, also below 0: a room of -5 gives -3.
  if (_align == CENTER) _line->setX(toInt32(room) >> 1);
}

void NumberComp::destroy() {
  _line->removeChildren();
  _digits.clear();
  View::destroy();
}

Ref<NumberComp> numberIn(const Skin& skin, Skin::Path path, const std::string& digits,
                         const std::string& align, double offsetX) {
  if (Ref<NumberComp> made = skin.find<NumberComp>(path)) return made;
  const Rect place = skin.area(path);
  auto number = make<NumberComp>(digits, place.width, place.height, align);
  number->wordWrap = false;
  number->offsetX = offsetX;
  replaceCentred(skin, path, number, skinSize(digits).height);
  return number;
}

}  // namespace game
