#pragma once

#include "features/friends/FriendSubViews.h"
#include "game/widgets/frames/BackdropScene.h"
#include "game/widgets/inputs/TabBar.h"

namespace features::friends {

/// The player's friends, the search for more, and their gifts: a tab each.
class FriendView : public BackdropScene, public ICareData {
 public:
  FriendView();

  void refresh(const Value& sceneData) override;
  void updateData(const Topics& typeStack) override;

 private:
  void showTab(int tab);

  Ref<TabBar> _tabs;
  Ref<FriendSubView> _subView;
};

}  // namespace features::friends
