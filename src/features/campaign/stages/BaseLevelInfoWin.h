#pragma once

#include "game/state/campaign/DungeonUtil.h"

namespace features::campaign {

/// A stage with a row for each of its difficulties. Without the stage's record it shows nothing
/// until that arrives, and closes if it does not.
class BaseLevelInfoWin : public Window, public ICareData {
 public:
  void onMade();
  void updateData(const Topics& typeStack) override;

 protected:
  BaseLevelInfoWin(const Ref<PointInfo>& vo, int pointID, std::string mcPath);

  virtual void update();

  const Ref<PointConfig> _row;
  std::optional<Skin> _skin;

 private:
  void giveUpWaiting();
  void init();
  void hanlderLevelComp();
  void closeForFight();

  const std::string _mcPath;
  const bool _wasLoaded;
  Ref<PointInfo> _stage;
  Ref<View> _rows;
};

/// Of a stage that drops goods.
class LevelEliteInfoWin : public BaseLevelInfoWin {
 public:
  LevelEliteInfoWin(const Ref<PointInfo>& vo, int pointID)
      : BaseLevelInfoWin(vo, pointID, "Level.EliteInfo") {}

 protected:
  void update() override;
};

class LevelDogfaceInfoWin : public BaseLevelInfoWin {
 public:
  LevelDogfaceInfoWin(const Ref<PointInfo>& vo, int pointID)
      : BaseLevelInfoWin(vo, pointID, "Level.DogfaceInfo") {}
};

}  // namespace features::campaign
