#pragma once

#include "game/Words.h"

namespace home {

class MenuMgr : public Counted, public IManager {
 public:
  static MenuMgr& instance() { return Managers::getInstance<MenuMgr>(); }

  /// Closes the pop-up menu, also of a bottom menu that is off the screen.
  void cleanPopMenuView();
  void cleanup() override {}
};

}  // namespace home
