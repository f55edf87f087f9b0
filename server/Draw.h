#pragma once

#include "server/Player.h"

namespace server {

/// The silver and experience of a fight against a player.
inline void payForFight(Player& player, bool isWon, int stamina) {
  using Formula = ExpressionUtil;
  const int silver = isWon ? Formula::LOOT_TREASUE1 : Formula::LOOT_TREASUE2;
  const int exp = isWon ? Formula::COST_NAILI_FIGHT_WIN_EXP : Formula::COST_NAILI_FIGHT_LOSE_EXP;
  player.give({money(Keys::SILVER, Formula::expression(silver, player.level())),
               money(Keys::PLAYER_EXP, Formula::expression(exp, stamina, player.level()))});
}

/// All that such a fight may have changed, also by a new level.
inline Ref<List> totalsAfterFight(const Player& player) {
  return player.totals({Keys::GOLDEN, Keys::SILVER, Keys::ENERGY, Keys::NAI_LI, Keys::CONTRIBUTION,
                        Keys::PRESTIGE, Keys::PLAYER_EXP, Keys::PLAYER_LEVEL,
                        Keys::FIGHTING_CAPACITY});
}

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
