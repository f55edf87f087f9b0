/*
 * Works out what the score shop has on offer. The rows are sorted by type, prefix and id, and the
 * first open row of a type takes that type's place, so at most one offer per type comes out.
 */
#include "features/tower/TowerOffers.h"

namespace features::tower {

// The total limit hides the daily one: with a total of 10, a daily limit of 2 and 3 bought in all,
// 7 remain.
std::optional<int> TowerOffer::remaining() const {
  if (config->totalAmount > 0) return config->totalAmount - total;
  if (config->dailyAmount > 0) return config->dailyAmount - today;
  return {};
}

std::vector<TowerOffer> listOffers(std::vector<Ref<TowerSwopConfig>> rows,
                                   const std::vector<Ref<TowerSwopInfo>>& bought, int level) {
  const auto countsOf = [&](int id) -> Ref<TowerSwopInfo> {
    const auto found =
        std::ranges::find_if(bought, [=](const auto& one) { return one && one->swopId == id; });
    return found == bought.end() ? nullptr : *found;
  };
  const auto hasBeenReached = [&](int prefix) {
    const Ref<TowerSwopInfo> counts = countsOf(prefix);
    const auto before = std::ranges::find(rows, prefix, &TowerSwopConfig::id);
    return counts && before != rows.end() && counts->totalAmount <= (*before)->totalAmount;
  };

  std::ranges::sort(rows, {},
                    [](const auto& row) { return std::tuple(row->type, row->prefix, row->id); });
  std::vector<TowerOffer> offers;
  for (const Ref<TowerSwopConfig>& row : rows) {
    // Sorting has put rows of one type next to each other, so a look at the last offer is enough
    // to see that the type is served.
    if (row->minLevel > level || (!offers.empty() && offers.back().config->type == row->type))
      continue;
    const Ref<TowerSwopInfo> counts = countsOf(row->id);
    const TowerOffer offer{row, counts ? counts->amount : 0, counts ? counts->totalAmount : 0};
    // A row without a total limit stays listed even when today's limit is used up.
    const bool isOpen =
        row->totalAmount <= 0 ||
        (offer.total < row->totalAmount && (row->prefix == 0 || hasBeenReached(row->prefix)));
    if (isOpen) offers.push_back(offer);
  }
  return offers;
}

}  // namespace features::tower
