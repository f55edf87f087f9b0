#include "ui/scroll/OptCanvas.h"

namespace ui {

void BaseOptCanvas::checkItems(const runtime::Rect& viewport) {
  // Items may come and go while others are shown.
  for (int i = 0, count = numChildren(); i < std::min(count, numChildren()); ++i) {
    runtime::Ref<runtime::Node> item = childAt(i);
    showItem(*item, checkItemVisible(*item, viewport));
  }
}

}  // namespace ui
