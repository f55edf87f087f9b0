/*
 * Joins a count and, for one type, a total into a single text, and passes it on for drawing only
 * when it differs from the last.
 */
#include "game/widgets/goods/GridDigital.h"

namespace game {

void GridDigital::initBackground() {
  Grid::initBackground();
  _countText = countText(_position);
}

void GridDigital::setColorCount(std::string html) {
  _count = std::move(html);
  redraw();
}

void GridDigital::setTotal(int total) {
  _total = total;
  redraw();
}

void GridDigital::redraw() {
  setText(_type == TYPE_TOTAL ? _count + "/" + std::to_string(_total) : _count);
}

void GridDigital::setText(const std::string& value) {
  // `exchange` stores the new text and yields the old one.
  if (std::exchange(_text, value) != value) showCount(_text);
}

}  // namespace game
