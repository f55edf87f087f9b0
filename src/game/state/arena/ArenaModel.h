#pragma once

#include "game/Words.h"
#include "records/Arena.h"

namespace game {

using Ladder = std::vector<Ref<ArenaTarget>>;

/// The arena as the server last told it.
class ArenaModel : public Model {
 public:
  static Ref<ArenaModel> instance();

  Ref<PlayerArena> playerArena;  ///< nothing until the arena was first visited
  int preArenaRank = 0;          ///< the best rank before the last challenge
  int rankGoldReward = 0;        ///< for a new best rank, until the player has been told
  Ladder arenaTarget;            ///< the player's opponents, and the player among them
  Ladder rankArenaTarget;        ///< the top, from rank 1
  std::vector<Ref<LuckRankPlayer>> luckRankPlayer;  ///< of the last settlement
  std::vector<int> curRankArr;                      ///< the ranks that are lucky now
  Ref<ArenaSwopInfo> swopInfo;                      ///< of the last exchange

  void updateArenaInfo() { updateData({UpdateType::UPDATE_ARENA_INFO}); }
  void updateArenaTarget() { updateData({UpdateType::UPDATE_ARENA_TARGET}); }
  void updateRankArenaTarget() { updateData({UpdateType::UPDATE_ARENA_RANK_TARGET}); }
  void updateLuckRankPlayer() { updateData({UpdateType::UPDATE_ARENA_LUCK_RANK_PLAYER}); }
  void updateSwopGoods() { updateData({UpdateType::UPDATE_ARENA_SWOP_GOODS}); }

  void updateSwopGoodsAmount(const Ref<ArenaSwopInfo>& info);
  Ref<ArenaSwopInfo> getSwopInfoByBaseId(int id) const;
  /// Writes the player's new declaration into both ladders.
  void updateArenaAnnounce(const std::string& word);
  /// Where the player stands in `arenaTarget`.
  std::optional<int> ownIndex() const;

  void destroy() override;
};

}  // namespace game
