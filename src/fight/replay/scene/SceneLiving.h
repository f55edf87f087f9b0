#pragma once

#include "fight/replay/FightConst.h"
#include "fight/replay/figures/FightRole.h"
#include "fight/replay/scene/SceneStruct.h"

namespace fight {

/// Who stands on the fight's scene, and who before whom. A depth of -1 moves a role to the top, and
/// puts a new one just below it.
class SceneLiving : public SceneStruct {
 public:
  /// Those that have not died, by their positions.
  const std::map<int, Ref<FightRole>>& getLiving() const { return _livingDic; }
  Ref<FightRole> getRole(int position) const;
  /// Whether this very figure still fights. One that does not may be in the pool by now.
  bool holds(const Ref<FightRole>& role) const { return role && getRole(role->position()) == role; }
  /// Of a `TroopType`.
  Roles getTroops(int troop) const;
  Roles getChllgTroops() const { return getTroops(TroopType::CHLLG); }
  Roles getDfenTroops() const { return getTroops(TroopType::DFEN); }

  void addLive(const Ref<Node>& display, int depth = -1);
  /// Gives a role or a grave back to its pool.
  void removeLive(const Ref<Node>& display);
  int getRoleDepth(const FightRole& role) const { return _liveLayer->indexOf(&role); }
  void setRoleDepth(FightRole& role, int depth = -1);

 protected:
  void saveRole(const Ref<FightRole>& role) { _livingDic[role->position()] = role; }
  Ref<FightRole> delRole(int position);
  void clearLiveLayer();

 private:
  std::map<int, Ref<FightRole>> _livingDic;
};

}  // namespace fight
