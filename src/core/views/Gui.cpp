/*
 * Aligns a view in the design surface and signs it off from `GuiMgr` when it is destroyed.
 */
#include "core/views/Gui.h"

#include "core/Mobile.h"
#include "core/views/Align.h"
#include "core/views/GuiMgr.h"

namespace core {

void Gui::updateAlign(int align, double realWidth, double realHeight) {
  Align::update(*this, align, Mobile::rootWidth(), Mobile::rootHeight(), realWidth, realHeight);
}

void Gui::destroy() {
  // The id is zeroed first, so a second call removes nothing.
  if (_id != 0) Managers::guis().remove(std::exchange(_id, 0));
  View::destroy();
}

}  // namespace core
