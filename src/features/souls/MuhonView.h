#pragma once

#include "features/souls/MuhonTab.h"
#include "game/widgets/frames/BackdropScene.h"
#include "game/widgets/inputs/TabBar.h"

namespace features::souls {

/// The home of the war souls: the hunt and the list, with the ways to the exchange and the lineup.
class MuhonView : public BackdropScene, public ICareData {
 public:
  MuhonView();
  void refresh(const Value& sceneData) override;
  void updateData(const Topics& typeStack) override;
  void destroy() override;

 private:
  void loadWhatIsMissing();
  void switchTab(int tab);
  void buildTab();

  const Ref<TabBar> _tabs = tabsIn(_skin, {"tab_0", "tab_1"}, {this, &MuhonView::switchTab});
  std::optional<int> _type;  // the tab, from the first refresh on
  Ref<MuhonTab> _curView;
};

}  // namespace features::souls
