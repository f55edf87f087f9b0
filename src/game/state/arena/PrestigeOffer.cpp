/*
 * Builds the prestige shop's list by joining table rows with the exchange counts in `ArenaModel`.
 * `all` walks the sorted rows and keeps the first of each group that is neither used up nor
 * waiting for its predecessor. An offer copies its counts, so it must be built anew after an
 * exchange.
 */
#include "game/state/arena/PrestigeOffer.h"

#include "game/state/arena/ArenaModel.h"
#include "game/state/goods/rewards/RewardsUtil.h"

namespace game {
namespace {

std::vector<Ref<PrestigeSwopConfig>> prestigeRows() {
  auto rows = LocalDataMgr::getAllCfgsByName<PrestigeSwopConfig>();
  // Sorting by `type` first keeps each group together, which `all` relies on when it compares only
  // with the last offer.
  std::ranges::sort(rows, {},
                    [](const auto& row) { return std::tuple(row->type, row->prefix, row->id); });
  return rows;
}

/// A predecessor that is not used up comes earlier in the order, and so holds the group itself.
bool waitsForPrefix(const PrestigeSwopConfig& row) {
  // Rows without a lifetime limit or a predecessor never wait.
  if (row.totalAmount <= 0 || row.prefix == 0) return false;
  const auto counts = ArenaModel::instance()->getSwopInfoByBaseId(row.prefix);
  const auto prefix = LocalDataMgr::getCfg<PrestigeSwopConfig>(row.prefix);
  return !counts || !prefix || prefix->totalAmount < counts->totalAmount;
}

}  // namespace

PrestigeOffer PrestigeOffer::of(const Ref<PrestigeSwopConfig>& row) {
  const auto counts = ArenaModel::instance()->getSwopInfoByBaseId(row->id);
  return counts ? PrestigeOffer{row, counts->amount, counts->totalAmount} : PrestigeOffer{row};
}

std::vector<PrestigeOffer> PrestigeOffer::all() {
  std::vector<PrestigeOffer> offers;
  if (!ArenaModel::instance()->playerArena) return offers;
  for (const auto& row : prestigeRows()) {
    if (!offers.empty() && offers.back().row->type == row->type) continue;
    const PrestigeOffer offer = of(row);
    if (!offer.isUsedUp() && !waitsForPrefix(*row)) offers.push_back(offer);
  }
  return offers;
}

RewardVO PrestigeOffer::goods() const {
  return RewardsUtil::firstOf(row->goods);
}

int PrestigeOffer::left() const {
  if (row->totalAmount > 0) return row->totalAmount - total;
  return row->dailyAmount > 0 ? row->dailyAmount - today : UNLIMITED;
}

// With 150 left of the lifetime limit, 127 at once and 6 left today, the answer is 6. An unlimited
// row gives 127.
int PrestigeOffer::maximum() const {
  const int most = std::min(left(), MOST_AT_ONCE);
  return row->dailyAmount > 0 ? std::min(most, row->dailyAmount - today) : most;
}

std::optional<PrestigeOffer> PrestigeOffer::successor() const {
  for (const auto& next : prestigeRows()) {
    // Starts with counts of 0, not with those of the player's record.
    if (next->type == row->type && next->prefix == row->id) return PrestigeOffer{next};
  }
  return {};
}

}  // namespace game
