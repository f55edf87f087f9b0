#pragma once

#include "features/heroes/HeroListTabs.h"
#include "game/guide/IGuide.h"
#include "game/state/Pages.h"
#include "game/widgets/frames/BackdropScene.h"
#include "game/widgets/inputs/TabBar.h"

namespace features::heroes {

/// The player's heroes on one tab, and the chips that make new ones on the other.
class HeroView : public BackdropScene, public ICareData, public IGuide {
 public:
  static constexpr int TYPE_PARTNER = pages::HeroTab::PARTNER, TYPE_CHIP = pages::HeroTab::CHIP;

  HeroView();

  void refresh(const Value& sceneData) override;
  void updateData(const Topics& typeStack) override;
  Ref<Node> switchFun(const std::string& key, const std::string&) override;
  void updateCount();
  void destroy() override;

 private:
  void tabClicked(int tab);
  void showTab(int tab);
  void openFurnace();

  Ref<TabBar> _tabs;
  int _tab = TYPE_PARTNER;
  Ref<HeroListTab> _tabView;
};

}  // namespace features::heroes
