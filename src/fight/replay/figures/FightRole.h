#pragma once

#include "fight/replay/FightConst.h"
#include "fight/replay/effects/FightEffect.h"
#include "fight/replay/figures/RoleMold.h"
#include "fight/replay/motions/ActionAnt.h"
#include "fight/replay/motions/GethitAnt.h"
#include "fight/replay/motions/ScaleAnt.h"
#include "fight/replay/motions/WalkAnt.h"

namespace fight {

/// A card as it acts in a fight. A motion takes the place of the running one of its kind, whose
/// callbacks never come; motions of different kinds run side by side.
class FightRole final : public RoleMold {
 public:
  Point place() const { return {x(), y()}; }
  /// The way along y that leads away from the enemy: 1 or -1.
  int backwards() const { return troopType() == TroopType::CHLLG ? 1 : -1; }

  void addBuff(int buffId, int effectId);
  void removeBuff(int buffId);
  /// Whether it has the buff, and shakes it off with a motion.
  bool delBuffWithAct(int buffId) const;

  void walk(Point end, Callback<> completeCallback = {});
  void stopWalk() { _walkAnt->clear(); }
  /// Plays a frame tween, which is made for an attacker.
  void doAction(int faDataId, Callback<int> triggleCallback = {}, Callback<> completeCallback = {},
                bool loop = false);
  void stopAction() { _actionAnt->stop(); }
  /// Grows with each `doAction`, so that one can tell whether an action was replaced.
  int actionsBegun() const { return _actionsBegun; }
  void doGethit(double damage, Callback<> complete = {}, bool isBlock = false);
  void stopGethit() { _gethitAnt->clear(); }
  void doScale(double endScale, Callback<> completeCallback = {});
  void stopScale() { _scaleAnt->clear(); }
  /// Tints the card but not its name and health. The dead keep their colour.
  void discolor(const ColorTransform& colorTransform);
  /// Ends all motions and undoes what they did.
  void standAtHome();

  void revert();
  void destroy() override;

 private:
  struct Buff {
    int effectId;
    Ref<FightEffect> effect;
  };
  void tint(const ColorTransform& colorTransform);

  std::map<int, Buff> _buffs;
  const Ref<WalkAnt> _walkAnt = make<WalkAnt>();
  const Ref<ScaleAnt> _scaleAnt = make<ScaleAnt>();
  const Ref<ActionAnt> _actionAnt = make<ActionAnt>();
  const Ref<GethitAnt> _gethitAnt = make<GethitAnt>();
  int _actionsBegun = 0;
};

using Roles = std::vector<Ref<FightRole>>;

}  // namespace fight
