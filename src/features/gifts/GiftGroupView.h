#pragma once

#include "features/gifts/GiftPages.h"
#include "game/widgets/frames/BackdropScene.h"
#include "game/widgets/inputs/FunctionButton.h"
#include "game/widgets/inputs/TabBar.h"

namespace features::gifts {

/// The welfare scene: a tab for each kind of gift of which some are left.
class GiftGroupView : public BackdropScene, public ICareData {
 public:
  GiftGroupView();

  void refresh(const Value& sceneData) override;
  void updateData(const Topics& typeStack) override;

 private:
  enum Tab : int { NONE = -1, LEVEL, OPENING, ONLINE };

  static Ref<GiftBaseWin> makePage(int tab);
  void checkTabs();
  void showPage(int tab);

  std::vector<Ref<FunctionButton>> _buttons;
  std::vector<double> _slots;  // where the first, second and third of the shown tabs stand
  Ref<TabBar> _tabs;
  int _tab = NONE;
  Ref<GiftBaseWin> _page;
};

}  // namespace features::gifts
