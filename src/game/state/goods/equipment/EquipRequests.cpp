/*
 * Sends the player's equipment commands. Each method passes `requestWith` a record of the request
 * and then the values for the server; the answer's handler gets that record back through
 * `answer.sent`. The record can therefore hold things that are not sent.
 */
#include "game/state/goods/equipment/EquipRequests.h"

#include "game/state/Answer.h"
#include "net/commands/EquipCmd.h"

namespace game {

void EquipRequests::strengthen(double equipId, int kind, Callback<> refused) {
  requestWith(Strengthen{std::move(refused)}, EquipCmd::EQUIP_STRENG, equipId, kind);
}

void EquipRequests::refine(double equipId, int grade, int count, Callback<> refused) {
  requestWith(Refine{std::move(refused), grade, count}, EquipCmd::EQUIP_REFINE, equipId, grade,
              count);
}

void EquipRequests::upgrade(double equipId, Callback<> refused) {
  // The piece's id is kept as well as sent, because the handler raises the rank of that piece
  // itself.
  requestWith(Upgrade{std::move(refused), equipId}, EquipCmd::EQUIP_UPLEVEL, equipId);
}

void EquipRequests::dress(double heroId, double equipId, double replacedId) {
  requestWith(Dress{heroId, equipId, replacedId}, EquipCmd::USER_DRESS_EQUIP, heroId, equipId,
              replacedId);
}

void EquipRequests::takeOff(double equipId) {
  requestWith(TakeOff{equipId}, EquipCmd::USER_DISBOARD_EQUIP, equipId);
}

void EquipRequests::compound(double chipId, int need) {
  // `need` stays on this side: the handler uses it to take the chips from the stacks.
  requestWith(Compound{chipId, need}, EquipCmd::EQUIP_CHIP_COMPOUND, chipId);
}

void EquipRequests::oneKey(double heroId, int kind, int target) {
  requestWith(OneKey{kind, target}, EquipCmd::ONE_KEY_EQUIPMENT, heroId, kind, target);
}

}  // namespace game
