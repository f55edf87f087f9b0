/*
 * Takes a role through a whole skill: close-up, walk, charge, strike, walk back and rest, each
 * step starting the next through a callback. The strike comes during the charge, so charge and
 * presentation run side by side, and the walk back waits for both. The records and the role are
 * held until onStop.
 */
#include "fight/replay/players/SkillDmgPlayer.h"

#include "data/AntData.h"
#include "fight/replay/FightConst.h"
#include "fight/replay/FightGlobals.h"
#include "fight/replay/FightUtil.h"
#include "fight/replay/closeups/AngerCloseup.h"
#include "fight/replay/closeups/AngerSCloseup.h"
#include "fight/replay/effects/FightEffect.h"
#include "fight/replay/scene/FightLayoutUtil.h"
#include "fight/replay/scene/FightScene.h"
#include "records/FightReport.h"

namespace fight {

void SkillDmgPlayer::play(const Ref<FightRole>& activeRole, const Ref<SkillConfig>& skillCfg,
                          const DamageInfos& damageInfos) {
  if (!begin()) return;
  initConfig(skillCfg);
  if (damageInfos.empty()) {
    Console::print(_skillConfig->id, "技能攻击，没有受击者!");
    // Completes at once, without the closing delay or delayCompleteCall, so an attack without
    // targets has no counters either.
    return dispatchComplete();
  }
  _activeRole = activeRole;
  _damageInfos = damageInfos;
  _hasStruck = _chargeFinish = _attackFinish = false;
  // Kept so that rest can put the role back at its old depth.
  _attackDepth = FightSceneVar->getRoleDepth(*activeRole);
  FightSceneVar->setRoleDepth(*activeRole);
  showCloseup();
}

void SkillDmgPlayer::showCloseup() {
  // Only an ANGER skill of the CHLLG troop has a close-up; the role's quality decides which of the
  // two.
  if (_skillConfig->type != SkillType::ANGER || _activeRole->troopType() != TroopType::CHLLG) {
    walkUp();
  } else if (FightUtil::checkAngerCU(_activeRole->quality())) {
    FightAngerCUVar->start(_activeRole->cardId(), _playSkillConfig->id,
                           later(&SkillDmgPlayer::walkUp));
  } else {
    FightAngerSCUVar->start(_activeRole->place(), later(&SkillDmgPlayer::walkUp));
  }
}

void SkillDmgPlayer::walkUp() {
  const std::optional<Point> goal = walkGoal();
  // Remembered for walkBack: a role that never left its place is not sent home.
  _hasWalk = goal.has_value();
  goal ? _activeRole->walk(*goal, later(&SkillDmgPlayer::charge)) : charge();
}

std::optional<Point> SkillDmgPlayer::walkGoal() const {
  constexpr int MiddleFront = 2;
  const auto before = [this](Point enemy, Point distance) {
    // Only the y distance turns with the role's facing: if backwards() gives -1, a distance of (0,
    // 100) from an enemy at (300, 200) leads to (300, 100).
    return Point{enemy.x + distance.x, enemy.y + distance.y * _activeRole->backwards()};
  };
  if (_playSkillConfig->walkAction == WalkActionType::FRONT_ENEMY) {
    const bool attacks = _activeRole->troopType() == TroopType::CHLLG;
    return before(attacks ? FightLayoutUtil::getDfenPoint(MiddleFront)
                          : FightLayoutUtil::getChllgPoint(MiddleFront),
                  FightConst::FRONT_ENEMY_POS);
  }
  if (_playSkillConfig->walkAction != WalkActionType::FRONT_TARGET) return {};
  // The first target still in the scene is approached; if there is none, the role strikes from
  // where it stands.
  for (const Ref<SkillDamageInfo>& hit : _damageInfos) {
    if (const auto target = FightSceneVar->getRole(hit->index))
      return before(target->place(), FightConst::FRONT_TARGET_POS);
  }
  return {};
}

void SkillDmgPlayer::charge() {
  if (_playSkillConfig->chargeEffectId != 0) {
    FightEffect::at(_activeRole->place())
        ->act(AntDataSpace::READY, _playSkillConfig->chargeEffectId);
  }
  _activeRole->doAction(_playSkillConfig->chargeActionId, later(&SkillDmgPlayer::strike),
                        later(&SkillDmgPlayer::chargeComplete));
  // Taken after doAction, so that it counts the charge itself; a higher count later means that
  // another action has begun.
  _chargeAction = _activeRole->actionsBegun();
}

void SkillDmgPlayer::strike() {
  _hasStruck = true;
  playAttack(_activeRole, _damageInfos);
}

void SkillDmgPlayer::chargeComplete() {
  _chargeFinish = true;
  // The charge ended without a strike. The hits must still land, and skillComplete then finds the
  // charge finished and walks back.
  if (!_hasStruck) return landAtOnce(_activeRole, _damageInfos);
  // Whichever of charge and presentation ends last starts the walk back.
  if (_attackFinish) walkBack();
}

void SkillDmgPlayer::skillComplete() {
  _attackFinish = true;
  // A healer who is among his own targets reacts to that, and never ends his charge
  const bool interrupted = _activeRole->actionsBegun() != _chargeAction;
  if (_chargeFinish || interrupted) walkBack();
}

void SkillDmgPlayer::walkBack() {
  // The role may no longer be in the scene; the sequence then still goes on to rest, or it would
  // never complete.
  if (!_hasWalk || !FightSceneVar->holds(_activeRole)) return rest();
  _activeRole->walk(_activeRole->home(), later(&SkillDmgPlayer::rest));
}

void SkillDmgPlayer::rest() {
  if (FightSceneVar->holds(_activeRole)) FightSceneVar->setRoleDepth(*_activeRole, _attackDepth);
  registDelayComplete();
}

void SkillDmgPlayer::onStop() {
  DamagePlayer::onStop();
  _activeRole = nullptr;
  _damageInfos.clear();
}

}  // namespace fight
