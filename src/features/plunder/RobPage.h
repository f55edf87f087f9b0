#pragma once

#include "features/plunder/BaseTreasureChipView.h"
#include "features/plunder/ShieldCountdown.h"
#include "game/guide/IGuide.h"
#include "game/state/plunder/RobModel.h"
#include "game/widgets/frames/BackdropScene.h"
#include "game/widgets/inputs/TabBar.h"

namespace features::plunder {

/// The plunder's scene: mounts or magic items, each with the chips that make it.
class RobPage : public BackdropScene, public ICareData, public IGuide {
 public:
  RobPage();

  std::vector<std::string> getPreloads(const Value&) override;
  void refresh(const Value& sceneData) override;
  void updateData(const Topics& typeStack) override;
  Ref<Node> switchFun(const std::string& key, const std::string& compValue) override;
  void destroy() override;

  /// Redraws the chips, with the selection as the model keeps it.
  void updateChips();

 private:
  void changeTab(int tab);
  void compoundShown();

  const Ref<RobModel> _model = RobModel::instance();
  const Ref<TabBar> _tabs = tabsIn(_skin, {"mountBtn", "fabaoBtn"}, {this, &RobPage::changeTab});
  ShieldCountdown _shield{_skin};
  Ref<BaseTreasureChipView> _chips;
};

}  // namespace features::plunder
