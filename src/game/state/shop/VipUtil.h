#pragma once

#include "game/state/goods/rewards/RewardData.h"
#include "game/state/shop/ShopConfigs.h"

namespace game {

struct VipUtil {
  static constexpr int OWN_LEVEL = -1;
  static constexpr int FIRST_RECHARGE_GIFT_ID = 3199;

  /// The player's level, and its row; nothing for a level beyond the table.
  static int level();
  static Ref<VIPConfig> row() { return LocalDataMgr::getCfg<VIPConfig>(level()); }
  /// The gold that the player has bought so far.
  static int rechargeTotal();
  /// All rows, from level 0 on.
  static std::vector<Ref<VIPConfig>> levels();
  static int getMaxVip();
  /// The lowest level that may buy back energy and stamina.
  static int getBackResOpenLV();

  /// The gift of a level; until the first recharge, the gift for that.
  static std::vector<RewardVO> getVipReward(int vip = OWN_LEVEL);
  /// What a pack holds; nothing for an item that is unknown.
  static std::vector<RewardVO> contentsOf(int packId);
  static bool isSoldOut(const VIPConfig& level);
  /// How many more of an item the shop sells at that level.
  static int getVipAddBuyItemCount(int vip, int baseId);

  /// Shows the player's level on a badge that has a frame for each.
  static void setVipLevel(const Ref<Clip>& movie);
};

}  // namespace game
