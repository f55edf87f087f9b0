/*
 * Turns ids into picture sources, and stretches the small goods picture to a fixed size.
 */
#include "game/widgets/icons/IconItem.h"

#include "game/state/goods/items/AllItemUtil.h"
#include "ui/pictures/ImageResPathUtil.h"

namespace game {

void IconItem::update(int key) {
  setSource(ImageResPathUtil::getAttributeSImageByBaseID(key));
}

SmallItemImg::SmallItemImg(bool smoothing) {
  setSmoothing(smoothing);
}

void SmallItemImg::updateImg(int type, int baseId) {
  setSource(AllItemUtil::getItemSmallImgSource(type, baseId));
}

void SmallItemImg::updateData(const Ref<ImgData>& imgData) {
  SimpleImg::updateData(imgData);
  const Rect own = img().bounds();
  // An empty picture would mean a division by zero below.
  if (own.empty()) return;
  // A picture of 60 × 40 is scaled by 0.5 across and 0.75 down, so proportions are not kept.
  img().setMatrix({WIDTH / own.width, 0, 0, HEIGHT / own.height, 0, 0});
  setSmoothing(smoothing());  // it decides by the new scale
}

}  // namespace game
