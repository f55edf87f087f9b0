#pragma once

#include "features/campaign/CampaignRules.h"
#include "game/guide/IGuide.h"

namespace features::campaign {

/// A star box with its goods and its claim. The first look at the featured box shows its hero too.
class LevelBoxRewardWin : public Window, public IGuide {
 public:
  /// `fun` follows the closing without a claim, or the window of the claimed goods.
  LevelBoxRewardWin(Ref<DungeonInfo> vo, const std::string& boxInfo, Callback<> fun);
  void onMade() { initView(); }

  Ref<Node> switchFun(const std::string& key, const std::string&) override;

 private:
  void showState();
  void showGoods();
  void showHero(const FeaturedHero& hero);
  void claim();
  void dismiss();

  const Ref<DungeonInfo> _chapter;
  const StarBox _box;
  const Callback<> _fun;
  const Skin _skin{*this, "Level.BoxReward"};
};

}  // namespace features::campaign
