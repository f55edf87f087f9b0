#pragma once

#include "game/widgets/highlight/UIModelView.h"

namespace game {

/// Remembers which button a jump wants marked, until its page is there and the player presses it.
class UIModelGuideMgr : public Counted, public IManager {
 public:
  static UIModelGuideMgr& instance() { return Managers::getInstance<UIModelGuideMgr>(); }

  /// Where the mark stands, from the button's corner.
  void effectOffset(double offsetx, double offsety) { _offset = {offsetx, offsety}; }
  double effectOffsetX() const { return _offset.x; }
  double effectOffsetY() const { return _offset.y; }

  /// Arms it for the time in which a view of that class is there.
  void setGuideCls(const ClassInfo* value, std::string params);
  /// The guide may be a part of that view.
  void startGuide(const Ref<IUIModelGuide>& guide);
  void stopGuide();

  void cleanup() override { stopGuide(); }

 private:
  const Ref<UIModelView> _uiModelView =
      make<UIModelView>(Callback<>{this, &UIModelGuideMgr::stopGuide});
  const ClassInfo* _guideCls = nullptr;
  std::string _params;
  Point _offset;
};

}  // namespace game
