/*
 * Both lookups add a type number to a fixed base, to get an attribute key or the id of a text.
 */
#include "game/state/goods/GoodsTypes.h"

#include "data/tables/LanguageMgr.h"
#include "game/state/player/PlayerAttributeKeys.h"

namespace game {

int ElementsType::getPropertyByType(int type) {
  if (type < GOLDEN || type > FIRE) return 0;
  // The five keys must follow one another in the enum's order: WOOD (2) gives ELEMENTS_GOLDEN + 1.
  return PlayerAttributeKeys::ELEMENTS_GOLDEN + (type - GOLDEN);
}

std::string RewardSourceType::getNameByType(int type, const std::string& extraInfo) {
  constexpr int FirstTitle = 7500;
  return data::textOf(FirstTitle + type, extraInfo);
}

}  // namespace game
