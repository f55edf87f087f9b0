#pragma once

#include "game/Words.h"
#include "records/Rewards.h"

namespace features::gifts {

/// A gift of any kind, as its row shows it.
struct Gift : Counted {
  enum class State { NOT_YET, RECEIVED, CLAIMABLE };

  int id = 0;
  std::string title, rewards;
  State state = State::NOT_YET;
};
using Gifts = std::vector<Ref<Gift>>;

// Each kind as it stands for the player now, by ascending id
Gifts levelGifts();
Gifts openingGifts();
Gifts loginGifts();
/// Without those that were claimed.
Gifts onlineGifts();

/// Where a list opens: at the first gift that can be claimed, else at the last that was.
int placeOfInterest(const Gifts& gifts);
/// The place of the latest day among the `loginGifts` that the player has reached.
int placeOfToday(const Gifts& gifts);

/// The entries of the reward centre, the oldest first.
std::vector<Ref<RewardEntity>> waitingRewards();
/// Whole days until an entry expires.
int daysLeft(const RewardEntity& entry, double now);

}  // namespace features::gifts
