#pragma once

#include "features/arena/ArenaBubbleCom.h"
#include "features/arena/ArenaLadderViews.h"
#include "game/widgets/frames/BackdropScene.h"
#include "game/widgets/inputs/TabBar.h"

namespace features::arena {

/// The arena's scene: opponents, the top of the ladder and the prestige shop. On a ladder one entry
/// after another speaks its declaration.
class ArenaView : public BackdropScene, public ICareData {
 public:
  ArenaView();

  std::vector<int> getMenuProxy(const Value& sceneData) override;
  void refresh(const Value& sceneData) override;
  void updateData(const Topics& typeStack) override;
  void destroy() override;

 private:
  void changeTab(int tab);
  /// The page shown; nothing when it is of another class.
  template <class T>
  Ref<T> page() const {
    return _page.as<T>();
  }

  /// Unless one is showing.
  void startBubble();
  void nextBubble();
  std::string bubbleWord() const;

  const Ref<TabBar> _tabs =
      tabsIn(_skin, {"tab_0", "tab_1", "tab_2"}, {this, &ArenaView::changeTab});
  const Ref<ArenaBubbleCom> _bubble =
      make<ArenaBubbleCom>(Callback<>{this, &ArenaView::nextBubble});
  Ref<View> _page;
  int _tab = 0;
  int _speaker = -1;  // the entry of the last bubble
};

}  // namespace features::arena
