#pragma once

#include "game/Words.h"
#include "records/Rewards.h"

namespace game {

/// Records of any of the nine kinds that a `RewardsVO` holds.
using GoodsList = std::vector<Ref<Counted>>;

/// One entry of a goods text.
struct RewardVO {
  int type = 0;  ///< of `ItemType`
  int id = 0;    ///< the base id, or the key of an attribute
  int num = 0;

  bool operator==(const RewardVO&) const = default;
};

/// Goods as a screen tells of them.
struct RewardData : Counted {
  std::string name;  ///< html, in the colour of the quality
  double num = 0;
  double changeNum = 0;  ///< how many more than the player has; never below 0
  int type = 0;          ///< of `ItemType`
  int baseID = 0;
  std::string desc;
  double has = 0;  ///< how many the player has
};

/// What an answer has brought, for the screen that tells of it. It is worked out before the
/// answer's totals are stored, and they are stored at once: never wait for a screen with them.
using Gains = std::vector<Ref<RewardData>>;

/// Goods that are presented on their own, before the list of all that was received.
struct Reveal {
  int type = 0;  ///< of `ItemType`
  int baseId = 0;

  bool operator==(const Reveal&) const = default;
};

/// What an answer has brought, for the windows that present it.
struct Received {
  std::vector<Reveal> reveals;
  GoodsList goods;

  void add(const Received& more) {
    reveals.insert(reveals.end(), more.reveals.begin(), more.reveals.end());
    goods.insert(goods.end(), more.goods.begin(), more.goods.end());
  }
};

}  // namespace game
