/*
 * Common course of an attack's presentation: `play` stores the hits and resets the totals, then
 * `present` of the derived class shows them. Derived classes bring hits down through `announce`
 * and `land`, which keep the damage total and the panel in step.
 */
#include "fight/replay/attacks/AttackPlayer.h"

#include "fight/replay/FightConst.h"
#include "fight/replay/FightGlobals.h"
#include "fight/replay/panel/FightUI.h"
#include "fight/replay/players/FightHandler.h"
#include "fight/replay/scene/FightScene.h"

namespace fight {

void AttackPlayer::play(const Ref<FightRole>& activeRole, const DamageInfos& damageInfos,
                        const Ref<PlaySkillConfig>& playSkillCfg) {
  if (!begin()) return;
  _activeRole = activeRole;
  _damageInfos = damageInfos;
  _playSkillCfg = playSkillCfg;
  // Counts the hits of the report, including those that are dodged or whose target is gone.
  _totalGethits = static_cast<int>(damageInfos.size());
  _totalDamage = 0;
  present();
}

void AttackPlayer::onStop() {
  _activeRole = nullptr;
  _damageInfos.clear();
}

bool AttackPlayer::announce(FightRole& target, int state) {
  FightHandler::stateFlipHandle(target, state);
  return !FightHandler::dodgeHandle(target, state);
}

void AttackPlayer::land(const Ref<FightRole>& target, int state, std::int64_t damage,
                        const Attributes& attrChanges) {
  // Without a change of HP nothing is added to the total and no hit is shown.
  if (damage == 0) return FightHandler::attrChangeHandle(target, attrChanges);
  addDamage(damage);
  FightHandler::roleGethitHandle(target, *_playSkillCfg, state, damage, attrChanges);
}

void AttackPlayer::addDamage(std::int64_t value) {
  _totalDamage += value;
  // Credited to the troop of the acting figure, not to that of the target.
  FightUIVar->updateDamage(_activeRole->troopType(), value);
}

Ref<FightEffect> AttackPlayer::effectAt(Point place, int troopType) const {
  return FightEffect::at(place, _playSkillCfg->turn != 0 && troopType == TroopType::DFEN);
}

void AttackPlayer::playSound() {
  if (!_playSkillCfg->soundId.empty()) SoundManager::instance().normalPlay(_playSkillCfg->soundId);
}

void AttackPlayer::shake() const {
  if (_playSkillCfg->shake != 0) FightSceneVar->shake();
}

void AttackPlayer::forEachTarget(const std::function<void(std::size_t, const FightRole&)>& start) {
  _unfinished = 0;
  for (std::size_t index = 0; index < _damageInfos.size(); ++index) {
    const Ref<FightRole> target = FightSceneVar->getRole(_damageInfos[index]->index);
    if (!target) continue;
    // Counted just before its effect starts, so no effect may finish within `start`: the first of
    // two would bring the count from 1 back to 0 and complete too early.
    ++_unfinished;
    start(index, *target);
  }
  // With no target on the scene nobody would call `targetFinished`, and the replay would wait
  // forever.
  if (_unfinished == 0) dispatchComplete();
}

void AttackPlayer::targetFinished() {
  if (--_unfinished == 0) dispatchComplete();
}

}  // namespace fight
