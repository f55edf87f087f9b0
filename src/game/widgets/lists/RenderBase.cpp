/*
 * Gives a row its value and can flatten what it built into one bitmap. setData stores the value
 * before clear and init, so both see the new one. redraw takes the live parts out, draws the rest
 * into _contentBmp and puts the live parts back in front.
 */
#include "game/widgets/lists/RenderBase.h"

namespace game {

void RenderBase::setData(const Value& data) {
  _data = data;
  clear();
  init();
}

void RenderBase::setSelect(bool select) {
  _selected = select;
  showSelection();
}

void RenderBase::redraw() {
  std::vector<Ref<Node>> live = _mouseEventArray;
  std::erase_if(live, [](const Ref<Node>& part) { return !part || !part->parent(); });
  for (const Ref<Node>& part : live) part->removeFromParent();
  dropPicture();
  if (numChildren() > 0) flatten();
  for (const Ref<Node>& part : live) addChild(part);
}

/// A side without a fixed size is taken where the parts lie, so that it measures as they did.
void RenderBase::flatten() {
  Rect area = bounds();
  if (!std::isnan(_width)) area.x = 0, area.width = _width;
  if (!std::isnan(_height)) area.y = 0, area.height = _height;
  area = area.wholePixels();
  auto pixels = make<BitmapData>(toInt32(area.width), toInt32(area.height));
  // Shifted by the corner of the area: with area.x at -5 the parts are drawn 5 further right, and
  // the bitmap is then placed at -5.
  pixels->draw(*this, {1, 0, 0, 1, -area.x, -area.y});
  removeChildren();
  _contentBmp = make<SmoothBitmap>();
  _contentBmp->setBitmapData(pixels);
  _contentBmp->setPosition(area.x, area.y);
  addChild(_contentBmp);
}

void RenderBase::dropPicture() {
  DisplayRemover::removeFromParent(std::exchange(_contentBmp, nullptr));
}

void RenderBase::destroy() {
  _mouseEventArray.clear();
  dropPicture();
  Renderer::destroy();
}

}  // namespace game
