#pragma once

#include "game/widgets/frames/BaseEquipAlertWin.h"
#include "game/widgets/inputs/RadioButton.h"
#include "game/widgets/inputs/TabBar.h"
#include "ui/scroll/VRollTile.h"

namespace features::chat {

/// Chooses which of the player's heroes stands for him, from a tab for each star level.
class ChatChangeIconWin : public BaseEquipAlertWin {
 public:
  ChatChangeIconWin();
  /// A tile was tapped.
  void choose(int baseId);

 private:
  static constexpr int FewestStars = 3;

  void showChosen();
  void showTab(int tab);
  void selectTile(int baseId);
  void takeDefault();
  void confirm();

  const Ref<TabBar> _tabs;
  const Ref<VRollTile> _tiles;
  const Ref<RadioButton> _default = make<RadioButton>(_panel.part("choiceBtn"));
  int _chosen;  // whose tile is selected when a tab is shown
  int _shownStars = 0;
  std::vector<int> _baseIds;  // of the tiles
};

}  // namespace features::chat
