/*
 * Keeps two records of the figures: a dictionary of the living by position, and the layer that
 * shows them. A role that dies leaves the dictionary first and stays in the layer until its grave
 * replaces it, so being visible does not mean being alive here. Roles and graves both go back to
 * pools when removed.
 */
#include "fight/replay/scene/SceneLiving.h"

#include "core/views/DisplayObjectUtil.h"
#include "fight/replay/FightGlobals.h"
#include "fight/replay/figures/RoleGrave.h"

namespace fight {

Ref<FightRole> SceneLiving::getRole(int position) const {
  const auto found = _livingDic.find(position);
  return found == _livingDic.end() ? nullptr : found->second;
}

Roles SceneLiving::getTroops(int troop) const {
  Roles roles;
  // The map is ordered, so the roles come out by rising position.
  for (const auto& [position, role] : _livingDic) {
    if (troop == TroopType::ALL || role->troopType() == troop) roles.push_back(role);
  }
  return roles;
}

Ref<FightRole> SceneLiving::delRole(int position) {
  // This reference keeps the figure alive past the erase; its place in the layer is untouched.
  Ref<FightRole> role = getRole(position);
  _livingDic.erase(position);
  return role;
}

void SceneLiving::addLive(const Ref<Node>& display, int depth) {
  // What is already in the layer keeps its depth, whatever depth is asked for.
  if (display->parent() == _liveLayer.get()) return;
  _liveLayer->addChildAt(display,
                         DisplayObjectUtil::getTrueDepth(depth, _liveLayer->numChildren()));
}

void SceneLiving::removeLive(const Ref<Node>& display) {
  FightRolePoolVar.inject(display.as<FightRole>());
  FightDeadPoolVar.inject(display.as<RoleGrave>());
}

void SceneLiving::setRoleDepth(FightRole& role, int depth) {
  _liveLayer->setChildIndex(&role,
                            DisplayObjectUtil::getTrueDepth(depth, _liveLayer->numChildren()));
}

void SceneLiving::clearLiveLayer() {
  _livingDic.clear();
  // Walks a copy, because giving figures back may change the layer's children.
  for (const Ref<Node>& live : std::vector(_liveLayer->children())) removeLive(live);
}

}  // namespace fight
