#pragma once

#include "game/Words.h"

namespace game {

/// Base of the small modal windows: one panel, in the middle of the screen. A subclass fills the
/// panel in its constructor.
class BaseEquipAlertWin : public Window {
 public:
  void onMade() { layout(); }

 protected:
  explicit BaseEquipAlertWin(const std::string& skinName) : _panel(*this, skinName) {
    setModalAble(true);
  }

  /// One whose height changes arranges its content, and then calls this.
  virtual void layout() { centreModal(*_panel.root()); }

  const Skin _panel;
};

}  // namespace game
