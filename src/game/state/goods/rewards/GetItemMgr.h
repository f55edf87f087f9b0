#pragma once

#include "game/state/goods/rewards/RewardData.h"

namespace game {

/// Presents new heroes one at a time, and after them the list of all that was received.
class GetItemMgr : public Counted, public IManager {
 public:
  static GetItemMgr& instance() { return Managers::getInstance<GetItemMgr>(); }

  /// Without gains nothing opens, and the callback, which is for the list's button, is not called.
  void handleRewards(const Ref<RewardsVO>& rewards, bool save = true, Callback<> callBack = {});
  void handleRewardsArr(const std::vector<Ref<RewardsVO>>& rewardsArr, bool save = true,
                        Callback<> callBack = {});

  /// The last one is shown first. The action follows when none is left.
  void showItems(const std::vector<Reveal>& reveals, Callback<> closeAction = {});
  void showItem(int type, int baseId, Callback<> closeAction = {});
  bool checkNeedShowItem(int type, int baseId) const;

  void cleanup() override;

 private:
  void nextStep();
  void finish();

  std::vector<Reveal> _pending;
  std::vector<Callback<>> _closeActions;
};

}  // namespace game
