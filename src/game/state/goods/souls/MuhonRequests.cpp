/*
 * Sends the war soul commands. Hunting, strengthening and dressing attach a record of what was
 * asked, so that the handling of the answer can find it again; `exchange` sends its base id with
 * nothing attached.
 */
#include "game/state/goods/souls/MuhonRequests.h"

#include "game/state/Answer.h"
#include "net/commands/MuhonCmd.h"

namespace game {

void MuhonRequests::hunt(int kind) {
  requestWith(Hunt{kind}, MuhonCmd::CATCH_MUHON, kind);
}

void MuhonRequests::exchange(int baseId) {
  request(MuhonCmd::EXCHANGE_MUHON, baseId);
}

void MuhonRequests::strengthen(double muhonId, const Ids& foodIds) {
  requestWith(Strengthen{foodIds}, MuhonCmd::STRENG_MUHON, muhonId, listOf(foodIds));
}

void MuhonRequests::dress(double heroId, double muhonId, double replacedId, int position) {
  requestWith(Dress{heroId, muhonId, replacedId, position}, MuhonCmd::EQUIP_MUHON, heroId, muhonId,
              replacedId, position);
}

}  // namespace game
