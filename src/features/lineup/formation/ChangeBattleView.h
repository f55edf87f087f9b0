/*
 * Declares a window that owns no lineup data itself: it forwards data topics and the player's
 * decision to the editor it holds.
 */
#pragma once

#include "features/lineup/formation/BattleChangeView.h"
#include "game/widgets/frames/BackdropWindow.h"

namespace features::lineup {

/// The full-screen window around the formation's editor.
class ChangeBattleView : public BackdropWindow, public ICareData, public IGuide {
 public:
  ChangeBattleView();
  void onMade();
  void updateData(const Topics& typeStack) override;
  Ref<Node> switchFun(const std::string& key, const std::string& compValue) override;

 private:
  void build() override;
  void confirm();
  void leave();

  // Null until `build`; the button handlers are connected there too.
  Ref<BattleChangeView> _editor;
};

}  // namespace features::lineup
