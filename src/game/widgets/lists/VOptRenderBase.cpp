/*
 * Fills a row from _pending when it is shown and clears it when hidden.
 */
#include "game/widgets/lists/VOptRenderBase.h"

namespace game {

VOptRenderBase::VOptRenderBase(double width, double height) : ListRenderBase(width, height) {
  setVisible(false);
}

void VOptRenderBase::setShown(bool shown) {
  setVisible(shown);
  if (shown == isFill()) return;
  // Copied, since setData writes to _pending while its argument is still in use.
  shown ? setData(Value(_pending)) : clear();
}

void VOptRenderBase::setData(const Value& data) {
  _pending = data;
  ListRenderBase::setData(data);
}

void VOptRenderBase::destroy() {
  _pending = {};
  ListRenderBase::destroy();
}

}  // namespace game
