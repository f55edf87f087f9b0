/*
 * Keeps one elite dungeon row, which cannot be exchanged after construction, so another stage
 * needs another window. initView() is left to onMade() and not called in the constructor's
 * declaration; later changes come in through updateData.
 */
#pragma once

#include "game/guide/IGuide.h"
#include "game/state/campaign/CampaignConfigs.h"

namespace features::campaign {

/// An elite stage: what it costs and brings, and its attack.
class LevelSelectEliteLevelWin : public Window, public IGuide, public ICareData {
 public:
  static constexpr int MODE = DungeonMode::EASY;

  explicit LevelSelectEliteLevelWin(int baseID);
  void onMade() { initView(); }

  void updateData(const Topics& typeStack) override;
  Ref<Node> switchFun(const std::string& key, const std::string& compValue) override;

 private:
  void showStage();
  void showDrops();
  void attack();

  const Ref<EliteDungeonConfig> _row;
  const Skin _skin{*this, "Level.SelectEliteLevel"};
};

}  // namespace features::campaign
