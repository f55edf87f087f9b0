#pragma once

#include "game/Words.h"

namespace fight {

struct StageDefeat {
  int totalStar = 0;
  int lv = 0;  ///< the difficulty
  int baseID = 0;
  int type = 0;          ///< of `DungeonType`; other features have 0
  int currentTroop = 0;  ///< the wave that was lost, from 1
};

/// Defeat on a stage: back, to the power check, or on an elite stage up again for gold. Other
/// features derive from it and set `_levelName` in their constructor.
class LevelBattleLoseWin : public Window {
 public:
  explicit LevelBattleLoseWin(const StageDefeat& defeat);
  void destroy() override;

 private:
  Skin _view{*this, "Level.LoseView"};

 protected:
  /// OK was pressed: closes, and leaves the fight's scene.
  virtual void onClickHandler();

  const Ref<EmfontTF> _levelName = _view.text("levelName");
  const Ref<Button> _ok = _view.button("ok", {this, &LevelBattleLoseWin::onClickHandler});
  const Ref<Button> _rebirth = _view.button("rebirth", {this, &LevelBattleLoseWin::offerRevive});

 private:
  void showStage();
  void offerRevive();
  void closeHandler(int flag);
  void checkPower();

  const StageDefeat _defeat;
};

}  // namespace fight
