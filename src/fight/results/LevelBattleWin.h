#pragma once

#include "game/state/Pages.h"
#include "game/state/goods/rewards/RewardData.h"
#include "game/widgets/lists/Lists.h"

namespace fight {

/// Victory on a stage: what it brought, and the way back through bonus and level-up. Other features
/// derive from it with type 0, and replace two steps:
///
///     TrialWin(int mode, Gains gains)
///         : LevelBattleWin({.totalStar = 3, .mode = mode, .gains = std::move(gains)}) {}
///     void updateInfo() override { showInfo(name, silver, 0, 0); }
///     void onClickHandler() override { close(); SceneMgr::instance().back(); }
///
/// The steps run after all constructors.
class LevelBattleWin : public Window {
 public:
  explicit LevelBattleWin(pages::StageResult result) : _result(std::move(result)) {}
  void onMade();

  // Those of the skin, whatever lies beyond it
  double width() const override { return _size.width; }
  double height() const override { return _size.height; }
  void destroy() override;

 protected:
  /// Builds the skin; a replacement passes another with the same parts.
  virtual void init(const std::string& skinName);
  /// Fills the tiles with the gains.
  virtual void updateComp();
  /// Fills the four texts; the base knows only the campaign's stages.
  virtual void updateInfo();
  /// OK was pressed.
  virtual void onClickHandler();

  void showInfo(const std::string& levelName, int silver, int xianhun, int exp);
  const Skin& view() const { return *_view; }

  const pages::StageResult _result;
  Ref<VRollTile> rip;

 private:
  bool isCampaign() const;
  void update();
  int levelBeforeFight() const;
  int experienceFor(int energy) const;
  void growExperience();
  void hideGains();
  void showExperience();
  void showLevel(int level);

  std::optional<Skin> _view;
  Rect _size;
};

/// The same for a fight that brought no goods.
class LevelBattleWinNoRewardsWin : public LevelBattleWin {
 public:
  using LevelBattleWin::LevelBattleWin;

 protected:
  void init(const std::string& skinName) override;
};

}  // namespace fight
