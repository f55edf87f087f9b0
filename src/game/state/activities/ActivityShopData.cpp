/*
 * Reads the offers of a limited sale and works out what is left of them. Purchases are counted
 * from the sale's own texts, the player's in `values` and everybody's in `info`. `notePurchase`
 * appends to those same texts, so the next count includes it.
 */
#include "game/state/activities/ActivityShopData.h"

#include "core/utilities/Split.h"
#include "game/state/goods/rewards/RewardsUtil.h"

namespace game {

std::vector<ActivityShopData> ActivityShopDataUtil::activityShopDataArray(
    const ActivityDetail& sale) {
  constexpr std::size_t Fields = 7;
  std::vector<ActivityShopData> offers;
  for (const std::string& entry : split(sale.rewards, '|')) {
    std::vector<int> field = splitIntegers(entry);
    // Keeps one offer for each entry, so positions still match the text.
    if (field.size() < Fields) field.assign(Fields, 0);
    offers.push_back({sale.activityId, field[0], field[1], field[2], field[3], field[4], field[5]});
  }
  return offers;
}

int ActivityShopData::personalLeft(const ActivityDetail& sale) const {
  return std::max(0, pNum - countIn(sale.values));
}

int ActivityShopData::commonLeft(const ActivityDetail& sale) const {
  // Without a common limit this is 0 or less, so check `gNum` before taking it for sold out.
  return gNum - countIn(sale.info);
}

void ActivityShopData::notePurchase(ActivityDetail& sale) const {
  // Type 2 and id 15 give "|2_15_1".
  const std::string entry = "|" + std::to_string(itemType) + "_" + std::to_string(id) + "_1";
  sale.values += entry;
  if (gNum != 0) sale.info += entry;
}

int ActivityShopData::countIn(std::string_view purchases) const {
  int count = 0;
  for (const RewardVO& bought : RewardsUtil::handlerRewards(purchases)) {
    if (bought.type == itemType && bought.id == id) count += bought.num;
  }
  return count;
}

}  // namespace game
