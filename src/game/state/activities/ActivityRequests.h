#pragma once

#include "game/state/activities/ActivityShopData.h"

namespace game {

/// The commands about activities whose answers must find something again. The others are sent by
/// a plain `request`.
struct ActivityRequests {
  struct Gift {
    int id = 0;
    Callback<> claimed;
  };
  struct Tier {
    int activityId = 0, tier = 0;
  };
  /// The slots that were drawn, numbered from 1; none when the draw was refused.
  using Drawn = Callback<const std::vector<int>&>;
  struct Lottery {
    int activityId = 0;
    Drawn drawn;
  };
  struct Challenge {
    int id = 0, mode = 0;
  };
  struct Inspiration {};
  struct BossInfo {
    Callback<> loaded;
  };

  // Gifts
  static void claimContinueLoginGift(int id, Callback<> claimed = {});
  static void claimKaiFuGift(int id, Callback<> claimed = {});
  static void claimLevelGift(int id, Callback<> claimed = {});
  static void claimOnlineGift(Callback<> claimed = {});

  // The hall
  /// Tiers are numbered from 1.
  static void claimTier(int activityId, int tier);
  static void buyOffer(const ActivityShopData& offer);
  static void drawLottery(int activityId, Drawn drawn);
  static void recruit(int activityId, bool forGold);
  static void challengeWhiteDemon(int stagesWon);

  // Daily challenges. The rules of entry are the caller's
  static void enterChallenge(int id, int mode, bool forced);
  static void fightWave(Challenge challenge, int wave);

  // The world boss
  static void loadBossInfo(Callback<> loaded = {});
  static void attackBoss(int attackType);
  static void inspire(bool forGold);
  static void setAutoUseItem(bool wanted);
  static void setAutoAttack(bool wanted);
};

}  // namespace game
