/*
 * Runs one recorded action through three helper players, each of which calls back a method here
 * that starts the next stage. The attack or the cure leads to playEffects, and the genius player
 * leads to finish, which reports completion. Whatever the skill is, the path goes through
 * playEffects, so the gauges and the later stages are not passed over.
 */
#include "fight/replay/players/TricksPlayer.h"

#include "fight/replay/FightConst.h"
#include "fight/replay/FightGlobals.h"
#include "fight/replay/panel/FightUI.h"
#include "fight/replay/players/FightHandler.h"
#include "fight/replay/scene/FightScene.h"
#include "game/state/goods/SkillConfig.h"

namespace fight {

void TricksPlayer::play(const Ref<FightInfo>& fightInfo) {
  if (!begin()) return;
  _fightInfo = fightInfo;
  _activeRole = FightSceneVar->getRole(fightInfo->index);
  // The ids returned are kept, because the buffs are removed only after the A_DEL_BUFF motion, or
  // at once if that motion is not played.
  _delWithActBuffs = FightHandler::triggleBuffHandle(_activeRole, fightInfo->prefixBuffers);
  // One whom a buff has killed is falling, and no other motion may interrupt that
  if (_delWithActBuffs.empty() || !FightSceneVar->holds(_activeRole)) return dropEndedBuffs();
  _activeRole->doAction(FightConst::A_DEL_BUFF, {}, later(&TricksPlayer::dropEndedBuffs));
}

void TricksPlayer::dropEndedBuffs() {
  for (int buffId : _delWithActBuffs) _activeRole->removeBuff(buffId);
  playSkill();
}

void TricksPlayer::playSkill() {
  const auto skill = LocalDataMgr::getCfg<SkillConfig>(_fightInfo->skillId);
  // The type is read only if there is a config and the actor still lives; otherwise 0 stands in
  // for it.
  switch (skill && FightSceneVar->holds(_activeRole) ? skill->damageType : 0) {
    case SkillDamageType::PHYSICS:
    case SkillDamageType::MAGIC:
      return _attackDmgPlayer->play(_activeRole, skill, _fightInfo->damageInfos);
    case SkillDamageType::CURE:
      return _cureDmgPlayer->play(_activeRole, skill, _fightInfo->effectInfos);
    default:
      // No helper player runs here, so none would call back, and the next stage is started
      // directly.
      return playEffects(false);
  }
}

void TricksPlayer::playEffects(bool cured) {
  FightHandler::skillEffectHandle(_fightInfo->effectInfos, cured);
  FightUIVar->updateDefenAnger(_fightInfo->defenseTeamPower);
  FightUIVar->updateChllgAnger(_fightInfo->attackTeamPower);
  _geniusPlayer->play(_fightInfo->geniusEffectInfos);
}

void TricksPlayer::finish() {
  FightHandler::attrChangeHandle(_activeRole, _fightInfo->attrChanges);
  dispatchComplete();
}

void TricksPlayer::onStop() {
  // The stage under way is not recorded, so all three helpers are stopped.
  _attackDmgPlayer->stop();
  _cureDmgPlayer->stop();
  _geniusPlayer->stop();
  _fightInfo = nullptr;
  _activeRole = nullptr;
}

}  // namespace fight
