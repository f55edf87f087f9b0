#pragma once

#include "features/campaign/chapter/LevelSelectMapView.h"
#include "features/campaign/chapter/PassLevelAnt.h"
#include "features/campaign/chapter/StarBoxBar.h"

namespace features::campaign {

/// A chapter, where the player picks a stage, opens star boxes and goes on to the next one.
class LevelSelectView : public Scene, public ICareData, public IGuide {
 public:
  LevelSelectView();

  std::vector<std::string> getPreloads(const Value& sceneData) override;
  void refresh(const Value& sceneData) override;
  void updateData(const Topics& typeStack) override;
  Ref<Node> switchFun(const std::string& key, const std::string& compValue) override;

 private:
  void update();
  void showTexts();
  void showExtraReward();
  void showSpecialReward();
  void openDueWindows();

  void goBack();
  void goToPrevious();
  /// "" when the next chapter can be entered.
  std::string obstacleToNext() const;
  void goToNext();
  void openBox(int number);

  const Ref<LevelSelectMapView> _map = make<LevelSelectMapView>();
  const Skin _skin{*this, "Level.LevelSelectView"};
  const Ref<StarBoxBar> _bar =
      make<StarBoxBar>(_skin.in("downComp"), Callback<int>{this, &LevelSelectView::openBox});
  Ref<PassLevelAnt> _badge;
  Ref<View> _cover;  // lets only the featured box be touched

  Ref<DungeonInfo> _chapter;
  Ref<DungeonConfig> _row;
  bool _isPreloaded = false;
};

}  // namespace features::campaign
