#pragma once

#include "game/state/goods/rewards/RewardData.h"

namespace game {

/// Goods texts, and the bundles in which the server tells what the player has now.
struct RewardsUtil {
  using Bundles = std::vector<Ref<RewardsVO>>;

  /// The attributes that are shown as gains.
  static inline const std::vector<int> SHOW_ATTRIBUTES{1, 2, 6, 7, 9, 10, 25, 21, 23, 24, 22};

  /// Reads "kind_id_count|kind_id_count". What is missing or no number is 0, and no entry is
  /// skipped: the empty text is one entry of zeros.
  static std::vector<RewardVO> handlerRewards(std::string_view reward);
  static RewardVO firstOf(std::string_view reward) { return handlerRewards(reward).front(); }
  /// An entry with how many the player has; nothing when its table lacks it.
  static Ref<RewardData> handlerRewardVo(const RewardVO& rewardVO);
  static Ref<RewardData> getRewardDataByTypeAndID(int id, int type, int num = 1) {
    return handlerRewardVo({type, id, num});
  }

  // Storing. The models keep the bundle's own records.
  static void updateRewardsVoToModels(const Ref<RewardsVO>& vo, bool sendUpdate = true);
  static void updateRewardsVoArrToModels(const Bundles& arr);
  static void handlerLettoryVO(const Ref<LettoryVO>& vo);

  // Showing. Gains are measured against the models, so all this comes before the storing.
  /// One bundle with one record for each kind of goods.
  static Ref<RewardsVO> integrateRewardsVO(const Bundles& arr);
  static GoodsList handlerRewardsVoToArray(const Ref<RewardsVO>& vo,
                                           const std::vector<int>& attributeArr = SHOW_ATTRIBUTES);
  /// One record of a bundle with its gain.
  static Ref<RewardData> handlerRewardsVO(const Ref<Counted>& vo);
  /// All that a bundle gains.
  static Gains gainsOf(const Ref<RewardsVO>& vo,
                       const std::vector<int>& attributeArr = SHOW_ATTRIBUTES);
  /// All that the bundles gain; of the attributes only gold.
  static Gains getChangesRewardVO(const Bundles& arr);
  /// The same, and then they are stored.
  static Gains storeGains(const Bundles& arr);
  /// The heroes that are good enough to be presented.
  static std::vector<Reveal> getRewardShowList(const Ref<RewardsVO>& rewards);
};

}  // namespace game
