/*
 * Joins rewards into coloured html, a name and a count for each, with the separator only between
 * entries; an empty list gives an empty string.
 */
#include "features/hall/GoodsWords.h"

#include "game/state/Texts.h"
#include "game/state/goods/items/AllItemUtil.h"

namespace features::hall {

std::string stressed(int number) {
  return colored(std::to_string(number), ColorType::GREEN);
}

std::string goodsWords(const std::vector<RewardVO>& goods, std::optional<int> nameColor) {
  std::string words;
  for (const RewardVO& each : goods) {
    const GoodsFacts facts = AllItemUtil::facts(each.type, each.id);
    if (!words.empty()) words += "、";
    // Without nameColor, the quality itself serves as the colour.
    words += colored(facts.name, nameColor.value_or(facts.quality)) + "x" + stressed(each.num);
  }
  return words;
}

}  // namespace features::hall
