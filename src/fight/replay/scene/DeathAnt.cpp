/*
 * Holds the roles whose death motion is playing and, as each motion ends, swaps the role for a
 * pooled grave at the same spot.
 */
#include "fight/replay/scene/DeathAnt.h"

#include "fight/replay/FightConst.h"
#include "fight/replay/FightGlobals.h"
#include "fight/replay/figures/RoleGrave.h"
#include "fight/replay/scene/FightScene.h"

namespace fight {

void DeathAnt::start(const Ref<FightRole>& dieRole) {
  _dying.push_back(dieRole);
  dieRole->doAction(FightConst::A_ROLE_DIE, {}, {this, &DeathAnt::bury, Weak<FightRole>(dieRole)});
}

void DeathAnt::bury(const Weak<FightRole>& fallen) {
  const Ref<FightRole> role = fallen.lock();
  // After clear the role is no longer listed, so a late callback buries nobody.
  if (std::erase(_dying, role) == 0) return;
  const Ref<RoleGrave> grave = FightDeadPoolVar.getIns();
  // Taken before the role goes back to its pool, so that the grave can have the same depth.
  const int depth = FightSceneVar->getRoleDepth(*role);
  grave->setPosition(role->troopX(), role->troopY());
  FightSceneVar->removeLive(role);
  FightSceneVar->addLive(grave, depth);
  grave->play();
}

void DeathAnt::clear() {
  for (const Ref<FightRole>& role : std::exchange(_dying, {})) role->stopAction();
}

}  // namespace fight
