#pragma once

#include "game/Words.h"

namespace home {

/// The player bar under the strip. A tap on it opens the player's information.
class MainInfoView : public Gui, public ICareData {
 public:
  MainInfoView();
  void updateData(const Topics& typeStack) override;

 private:
  void refresh();

  Skin _skin{*this, "Main.InfoView"};
};

}  // namespace home
