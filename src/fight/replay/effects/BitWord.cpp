/*
 * Turns a list of bitmaps into a row of pictures, reusing the children it has and adding or
 * removing only the difference.
 */
#include "fight/replay/effects/BitWord.h"

namespace fight {

void BitWord::init(const Glyphs& datas) {
  constexpr double Interval = -16;
  while (numChildren() > std::ssize(datas)) removeChildAt(numChildren() - 1);
  while (numChildren() < std::ssize(datas)) addChild(make<Picture>(nullptr, true));

  double tallest = 0;
  for (int index = 0; index < numChildren(); ++index) {
    auto* view = static_cast<Picture*>(childAt(index));
    view->setBitmapData(datas[index]);
    tallest = std::max(tallest, view->height());
  }
  double x = 0;
  for (const Ref<Node>& view : children()) {
    view->setPosition(x, toInt32(tallest - view->height()) >> 1);
    // A picture without width takes no step, or the next would slip 16 to the left. After one 40
    // wide the next starts at 24.
    if (view->width() > 0) x += view->width() + Interval;
  }
}

}  // namespace fight
