#pragma once

#include "game/state/goods/rewards/RewardData.h"

namespace game {

/// Shows the player what an answer has brought. Answers tell new totals, so the gains are measured
/// against the models before those are stored.
struct GetItemPageUtil {
  /// The callback is for the window's button; without gains there is no window.
  static void saveRewardsAndShow(const Ref<RewardsVO>& rewards, bool save = true,
                                 Callback<> callback = {});
  static void saveRewardsArrAndShow(const std::vector<Ref<RewardsVO>>& rewardsArr,
                                    bool save = true);
  /// The gains of a bundle that is not stored yet: each stack and attribute holds the difference.
  static GoodsList gotRewardHandler(const Ref<RewardsVO>& rewardVo, bool show = true,
                                    Callback<> callback = {});
  /// Pairs of a key and its new value. A loss is shown too.
  static void showAttributeAndSave(const std::vector<std::pair<int, double>>& attrs,
                                   bool save = true);
  /// Measures each stack against all that the player has of its kind.
  static void showUserItemAndSave(const std::vector<Ref<UserItem>>& items,
                                  const GoodsList& othersShow = {}, bool save = true);
};

}  // namespace game
