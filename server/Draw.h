#pragma once

#include "server/Player.h"

namespace server {

/// The cards after a won fight against a player, who is given the first.
inline Ref<LettoryVO> drawOf(Player& player, const Bundle& cards) {
  auto draw = make<LettoryVO>();
  for (const Goods& goods : cards) {
    auto card = make<GoodsVO>();
    card->type = goods.type;
    card->rewardID = goods.id;
    card->num = goods.num;
    draw->rewards.push_back(card);
  }
  draw->reward = player.give({cards.front()});
  return draw;
}

}  // namespace server
