/*
 * Looks up how a skill is presented, hands the hits to a matching attack player and follows up
 * when that ends. A subclass calls initConfig first, then playAttack or landAtOnce, and is told by
 * skillComplete. It asks for the closing delay itself, after which delayCompleteCall runs.
 */
#include "fight/replay/players/DamagePlayer.h"

#include "fight/replay/FightConst.h"
#include "fight/replay/FightGlobals.h"
#include "fight/replay/attacks/BlowAtkPlayer.h"
#include "fight/replay/attacks/FlyAtkPlayer.h"
#include "fight/replay/attacks/FocusMuiltAtkPlayer.h"
#include "fight/replay/attacks/InstantAtkPlayer.h"
#include "fight/replay/closeups/AllDmgCloseup.h"
#include "fight/replay/time/FightDelay.h"

namespace fight {

Ref<SkillDamageInfo> DamagePlayer::hitOn(int index, int state, const Attributes& attrChanges) {
  auto hit = make<SkillDamageInfo>();
  hit->index = index;
  hit->state = state;
  hit->attrChanges = attrChanges;
  return hit;
}

void DamagePlayer::initConfig(const Ref<SkillConfig>& skillCfg) {
  // Neither config is null from here on, so the other methods read them unchecked.
  _skillConfig = skillCfg ? skillCfg : make<SkillConfig>();
  _playSkillConfig = LocalDataMgr::getCfg<PlaySkillConfig>(_skillConfig->playId);
  if (_playSkillConfig) return;
  _playSkillConfig = make<PlaySkillConfig>();
  _playSkillConfig->skillEffectType = NO_PRESENTATION;
}

void DamagePlayer::playAttack(const Ref<FightRole>& activeRole, const DamageInfos& damageInfos) {
  present(_playSkillConfig->skillEffectType, activeRole, damageInfos);
}

void DamagePlayer::landAtOnce(const Ref<FightRole>& activeRole, const DamageInfos& damageInfos) {
  present(NO_PRESENTATION, activeRole, damageInfos);
}

void DamagePlayer::present(int kind, const Ref<FightRole>& activeRole,
                           const DamageInfos& damageInfos) {
  // Each kind gets its player on first use and keeps it for later skills; the lookup leaves a null
  // entry, which the next line fills.
  Ref<AttackPlayer>& presentation = _atkPlayerDic[kind];
  if (!presentation) presentation = createPresentation(kind);
  _atkPlayer = presentation;
  presentation->play(activeRole, damageInfos, _playSkillConfig);
}

Ref<AttackPlayer> DamagePlayer::createPresentation(int kind) {
  const auto done = &DamagePlayer::presented;
  switch (kind) {
    case SkillEffectType::ARCS:
      return helper<ArcsAtkPlayer>(done);
    case SkillEffectType::FLY_DIRECT:
      return helper<DirectFlyPlayer>(done);
    case SkillEffectType::BLOW:
      return helper<BlowAtkPlayer>(done);
    case SkillEffectType::ENEMY:
      return helper<EnemyAtkPlayer>(done);
    case SkillEffectType::FLY_NONDIRECT:
      return helper<NondirectFlyPlayer>(done);
    // Takes NO_PRESENTATION as well as a kind that the cases do not name.
    default:
      return helper<InstantAtkPlayer>(done);
  }
}

void DamagePlayer::presented() {
  // Only a loss spread over several hits gets the close-up, with its sign turned: a total of -500
  // starts it with 500. A single hit or a gain goes without.
  if (_atkPlayer->totalGethits() > 1 && _atkPlayer->totalDamage() < 0) {
    FightAllDmgCUVar->start(-_atkPlayer->totalDamage());
  } else {
    Console::print("群体加血不飘总伤害特写！");
  }
  skillComplete();
}

void DamagePlayer::registDelayComplete() {
  // The callback is bound to a virtual method, so the override of a subclass is what runs.
  FightDelayVar->regist(FightConst::DAMAGE_COMPLETE_DELAY, _delayOver);
}

void DamagePlayer::onStop() {
  if (const Ref<AttackPlayer> presentation = std::exchange(_atkPlayer, nullptr))
    presentation->stop();
  // A delay still pending would otherwise call into a player that has stopped.
  FightDelayVar->remove(_delayOver);
}

}  // namespace fight
