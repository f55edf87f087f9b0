/*
 * Ties the scroller to the vertical axis; asking for another orientation only prints a message.
 */
#include "ui/scroll/VScroller.h"

#include "core/Console.h"
#include "ui/utilities/Direction.h"

namespace ui {

VScroller::VScroller() : AbsScroller(Axis::vertical(), Direction::VERTICAL) {}

void VScroller::setOrientation(const std::string&) {
  core::Console::print("外部不能动态更改竖向滚动组件方向");
}

}  // namespace ui
