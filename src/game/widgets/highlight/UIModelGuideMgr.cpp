/*
 * Holds a jump's class and parameters until a guide reports itself, then hands them to the view
 * that draws the mark.
 */
#include "game/widgets/highlight/UIModelGuideMgr.h"

namespace game {

void UIModelGuideMgr::setGuideCls(const ClassInfo* value, std::string params) {
  _guideCls = value;
  _params = std::move(params);
}

void UIModelGuideMgr::startGuide(const Ref<IUIModelGuide>& guide) {
  if (!guide || !_guideCls || !Managers::guis().contains(*_guideCls)) return;
  _uiModelView->setGuideView(guide, _params, _offset);
}

void UIModelGuideMgr::stopGuide() {
  // Disarmed first, so that a later `startGuide` does nothing.
  setGuideCls(nullptr, "");
  _uiModelView->clear();
}

}  // namespace game
