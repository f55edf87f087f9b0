/*
 * Holds a row's value and its filled state through reuse; `clear` leaves `_isInited` set, so a
 * refilled row is not built twice.
 */
#include "game/widgets/lists/ListRenderBase.h"

namespace game {

ListRenderBase::ListRenderBase(double width, double height) {
  _width = width;
  _height = height;
}

void ListRenderBase::setData(const Value& data) {
  _data = data;
  _isFill = true;
  // Comes last, so `init` can already read the value.
  if (!std::exchange(_isInited, true)) init();
}

void ListRenderBase::setSelected(bool selected) {
  _selected = selected;
  showSelection();
}

void ListRenderBase::clear() {
  _data = {};
  _isFill = false;
}

void ListRenderBase::destroy() {
  _isFill = false;
  Renderer::destroy();
}

}  // namespace game
