/*
 * Sends the treasure commands, each with a record that `TreasureController` reads back when the
 * answer comes. The handlers use it to change local state, such as owners, food and chips, without
 * the answer having to repeat the ids.
 */
#include "game/state/goods/treasures/TreasureRequests.h"

#include "game/state/Answer.h"
#include "net/commands/TreasureCmd.h"

namespace game {

void TreasureRequests::strengthen(double treasureId, const Ids& foodIds, Callback<> refused) {
  requestWith(Strengthen{std::move(refused), foodIds}, TreasureCmd::TREASURE_STRENG, treasureId,
              listOf(foodIds));
}

void TreasureRequests::refine(double treasureId, Callback<> refused) {
  requestWith(Refine{std::move(refused)}, TreasureCmd::TREASURE_REFINE, treasureId);
}

void TreasureRequests::dress(double heroId, double treasureId, double replacedId) {
  requestWith(Dress{heroId, treasureId, replacedId}, TreasureCmd::USER_DRESS_TREASURE, heroId,
              treasureId, replacedId);
}

void TreasureRequests::takeOff(double heroId, double treasureId) {
  // The hero's id is sent but not kept: the handler sets the treasure's owner to 0 and needs only
  // the treasure.
  requestWith(TakeOff{treasureId}, TreasureCmd::USER_DISBOARD_TREASURE, heroId, treasureId);
}

void TreasureRequests::compound(const Ref<TreasureConfig>& config) {
  // `config` must not be null, as its id is read here.
  requestWith(Compound{config}, TreasureCmd::TREASURE_CHIP_COMPOUND, config->id);
}

void TreasureRequests::listChipsAndRob(const pages::Plunder& sceneData) {
  requestWith(OpenRobPage{sceneData}, TreasureCmd::LIST_TREASURECHIP);
}

}  // namespace game
