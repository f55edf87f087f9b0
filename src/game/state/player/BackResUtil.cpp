/*
 * Answers from the player's counts of missed resources and the VIP table whether something can be
 * bought back.
 */
#include "game/state/player/BackResUtil.h"

#include "data/types/ConstantType.h"
#include "game/state/player/UserModel.h"
#include "game/state/shop/VipUtil.h"

namespace game {

bool BackResUtil::checkFruit() {
  return UserModel::getIns()->backResNum.getValue(BackResType::FRUIT) != 0;
}

// Either resource is enough by itself, and a count equal to its constant already passes.
bool BackResUtil::checkEnergyNaili() {
  const auto& missed = UserModel::getIns()->backResNum;
  return missed.getValue(BackResType::ENERGY) >= constant(ConstantType::BACK_ENERGY_EVERYTIMES) ||
         missed.getValue(BackResType::NAI_LI) >= constant(ConstantType::BACK_NAILI_EVERYTIMES);
}

bool BackResUtil::checkVipLv() {
  // Without a row for the VIP level the answer is no.
  const Ref<VIPConfig> row = VipUtil::row();
  return row && row->backResources == 1;
}

}  // namespace game
