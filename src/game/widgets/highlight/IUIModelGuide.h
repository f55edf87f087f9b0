#pragma once

#include "game/Words.h"

namespace game {

/// A view in which a jump marks the button that serves what the player seeks. Once its list is
/// filled it calls `UIModelGuideMgr::instance().startGuide(this)`.
class IUIModelGuide {
 public:
  virtual ~IUIModelGuide() = default;

  /// Brought into view first; nothing when none matches.
  virtual Ref<Node> guideBtn(const std::string& params) = 0;
  /// The button's event that ends the mark.
  virtual std::string guideBtnEvent(const std::string& /*params*/) {
    return ClickEvent::BUTTON_CLICK;
  }
};

}  // namespace game
