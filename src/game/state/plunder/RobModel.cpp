/*
 * Keeps the targets that can be robbed by their id, the time of protection and the wish to skip
 * fights. Changes to targets and time are announced through updateData; the wish is stored
 * silently and depends on the player's VIP level.
 */
#include "game/state/plunder/RobModel.h"

#include "game/state/goods/GoodsConfigs.h"
#include "game/state/player/UserModel.h"
#include "game/state/plunder/RobUtil.h"

namespace game {

Ref<RobModel> RobModel::instance() {
  return Managers::models().getInstance<RobModel>();
}

RobModel::RobModel() = default;
RobModel::~RobModel() = default;

void RobModel::updateRobTarget(const std::vector<Ref<RobTarget>>& targets) {
  _targets.clear();
  for (const Ref<RobTarget>& target : targets) _targets.put(target->id, target);
  // An empty list clears the targets without an update.
  if (!targets.empty()) updateData({UpdateType::UPDATE_LIST_ROB_TARGETS});
}

void RobModel::updateAvoidTime(double time) {
  // The new time is stored first and compared with the old one, so a repeated value sends no
  // update.
  if (std::exchange(_avoidTime, time) != time) updateData({UpdateType::UPDATE_AVOID_TIME});
}

bool RobModel::isInAvoid() const {
  return RobUtil::isInAvoid(_avoidTime);
}

int RobModel::skipFightLV() const {
  return constant(ConstantType::ROB_SKIP_FIGHT);
}

bool RobModel::maySkipFight() const {
  return playerHas(PlayerAttributeKeys::VIP_LEVEL) >= skipFightLV();
}

bool RobModel::setSkipFight(bool value) {
  // Returns what was stored: with VIP 2 where 3 is needed, asking for true stores and returns
  // false.
  return _skipFight = value && maySkipFight();
}

}  // namespace game
