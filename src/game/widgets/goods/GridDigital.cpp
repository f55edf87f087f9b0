#include "game/widgets/goods/GridDigital.h"

namespace game {

void GridDigital::initBackground() {
  Grid::initBackground();
  _countText = countText(_position);
}

void GridDigital::setColorCount(std::string html) {
  _count = std::move(html);
  showCount();
}

void GridDigital::setTotal(int total) {
  _total = total;
  showCount();
}

void GridDigital::showCount() {
  setText(_type == TYPE_TOTAL ? _count + "/" + std::to_string(_total) : _count);
}

void GridDigital::setText(const std::string& value) {
  if (std::exchange(_text, value) != value) _countText->setHtmlText(_text);
}

}  // namespace game
