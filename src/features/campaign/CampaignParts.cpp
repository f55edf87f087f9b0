/*
 * Fills pieces that several campaign screens share: the player's level and the attacks or tickets
 * for elite stages. Parts are found by name, so the skin passed in has to contain them.
 */
#include "features/campaign/CampaignParts.h"

#include "core/utilities/Split.h"
#include "features/campaign/CampaignRules.h"
#include "game/state/Texts.h"
#include "game/state/goods/items/ItemModel.h"
#include "game/state/player/UserModel.h"
#include "game/widgets/bars/ProcessBar.h"
#include "game/widgets/numbers/NumberComp.h"

namespace features::campaign {

Point placeOf(const std::string& position) {
  std::vector<int> fields = splitIntegers(position);
  // Missing numbers become 0 and surplus ones are dropped, so both reads below are in range: "120"
  // gives the point (120, 0).
  fields.resize(2);
  return {1.0 * fields[0], 1.0 * fields[1]};
}

void showPlayerLevel(const Skin& skin) {
  const int level = playerLevel();
  numberIn(skin, "lvMc", "NUM.YellowNum")->setValue(level);
  barIn(skin, "expProBar", "expTxt")
      ->setCurrent(playerHas(PlayerAttributeKeys::PLAYER_EXP), experienceNeededAt(level));
}

void showEliteAttacks(const Skin& skin) {
  const int left = DungeonUtil::eliteAttacksLeft();
  skin.show("comp1", left > 0);
  skin.show("comp2", left == 0);
  skin.text("comp1.atkTimes")->setText(std::to_string(left));
  // Filled even while "comp2" is hidden, so its number is current whenever it appears.
  showEliteTickets(skin);
}

void showEliteTickets(const Skin& skin) {
  const double tickets = ItemModel::instance()->getItemCountByBaseId(DungeonUtil::ELITE_TICKET_ID);
  // Three tickets show as a green 3 followed by a plain "/1".
  skin.text("comp2.num")->setHtmlText(colored(numberToText(tickets), ColorType::GREEN) + "/1");
}

}  // namespace features::campaign
