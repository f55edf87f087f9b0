/*
 * Keeps the arena's ladders and the player's record, and finds or replaces entries in them. The
 * exchange counts live inside `playerArena`, so they exist only while it does.
 * `updateArenaAnnounce` sends its own update, while `updateSwopGoodsAmount` sends none and leaves
 * that to `updateSwopGoods`.
 */
#include "game/state/arena/ArenaModel.h"

#include "game/state/arena/ArenaUtil.h"

namespace game {

Ref<ArenaModel> ArenaModel::instance() {
  return Managers::models().getInstance<ArenaModel>();
}

// Replaces the entry of the same `swopId` or appends a new one, which keeps one entry for each id.
void ArenaModel::updateSwopGoodsAmount(const Ref<ArenaSwopInfo>& info) {
  if (!playerArena || !info) return;
  for (Ref<ArenaSwopInfo>& kept : playerArena->swopInfo) {
    if (kept->swopId != info->swopId) continue;
    kept = info;
    return;
  }
  playerArena->swopInfo.push_back(info);
}

Ref<ArenaSwopInfo> ArenaModel::getSwopInfoByBaseId(int id) const {
  if (!playerArena) return nullptr;
  for (const Ref<ArenaSwopInfo>& info : playerArena->swopInfo) {
    if (info->swopId == id) return info;
  }
  return nullptr;
}

void ArenaModel::updateArenaAnnounce(const std::string& word) {
  if (const std::optional<int> index = ownIndex()) {
    ArenaTarget& own = *arenaTarget[*index];
    own.announce = word;
    // Ranks start at 1 and the list at 0, so rank 3 is entry 2. The entry found there is still
    // checked to be the player's, since the two ladders are separate lists and may disagree.
    const bool isAtTop = own.rank >= 1 && own.rank <= std::ssize(rankArenaTarget);
    if (isAtTop && ArenaUtil::isOwn(*rankArenaTarget[own.rank - 1]))
      rankArenaTarget[own.rank - 1]->announce = word;
  }
  updateData({UpdateType::UPDATE_ARENA_ANNOUNCE});
}

std::optional<int> ArenaModel::ownIndex() const {
  for (int i = 0; i < std::ssize(arenaTarget); ++i) {
    if (ArenaUtil::isOwn(*arenaTarget[i])) return i;
  }
  return {};
}

void ArenaModel::destroy() {
  arenaTarget.clear();
  rankArenaTarget.clear();
  luckRankPlayer.clear();
  curRankArr.clear();
  swopInfo = nullptr;
  playerArena = nullptr;
}

}  // namespace game
