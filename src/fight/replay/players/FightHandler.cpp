/*
 * Turns report entries into what is seen on the roles: floating numbers and words, reactions,
 * effects, buffs and deaths. The methods keep no state; roles are looked up in the scene or passed
 * in. Changes of HP float first and are then stored by attrChangeHandle, which also deals with
 * death, so a role may be gone from the fight after that call.
 */
#include "fight/replay/players/FightHandler.h"

#include "data/AntData.h"
#include "fight/replay/FightConst.h"
#include "fight/replay/FightGlobals.h"
#include "fight/replay/FightUtil.h"
#include "fight/replay/effects/FightEffect.h"
#include "fight/replay/effects/FightFlip.h"
#include "fight/replay/effects/FightLinksDepot.h"
#include "fight/replay/panel/FightUI.h"
#include "fight/replay/scene/FightScene.h"

namespace fight {

namespace {

template <class Buff>
void putOn(FightRole& role, const std::vector<Ref<Buff>>& buffs) {
  for (const Ref<Buff>& buff : buffs) {
    // An effectId of 0 means that the role does not get the buff at all.
    if (buff->effectId != 0) role.addBuff(buff->bufferId, buff->effectId);
  }
}

template <class Entry>
void showValues(const Ref<FightRole>& role, const Entry& entry) {
  // The number must float before the values are stored. With 1000 HP shown and 700 in the entry,
  // -300 floats and then 700 is set; the other way round the difference would be 0 and nothing
  // would float.
  FightHandler::hpFlipHandle(*role, entry.state,
                             FightUtil::getDamage(role->hp(), entry.attrChanges));
  FightHandler::attrChangeHandle(role, entry.attrChanges);
}

}  // namespace

void FightHandler::attrChangeHandle(const Ref<FightRole>& effectRole,
                                    const Attributes& attrChanges) {
  if (!FightSceneVar->holds(effectRole)) return;
  effectRole->changeAttributes(attrChanges);
  if (!effectRole->isDie()) return;
  // Read before roleDeath, so that the call on the gauge does not depend on what that leaves of
  // the role.
  const int card = effectRole->cardId(), troop = effectRole->troopType();
  FightSceneVar->roleDeath(effectRole->position());
  // Cards from 1 to LAST_LEADER_CARD are leaders, and the fall of one breaks the gauge of his
  // troop.
  if (card >= 1 && card <= FightConst::LAST_LEADER_CARD) FightUIVar->teamAngerBroken(troop);
}

void FightHandler::hpFlipHandle(const FightRole& effectRole, int effectState,
                                std::int64_t hpValue) {
  if (hpValue == 0) return;
  // CRIT is tested first, so a state that carries both CRIT and CURE gives red.
  const int color = FightUtil::hasState(effectState, EffectState::CRIT)   ? Colors::RED
                    : FightUtil::hasState(effectState, EffectState::CURE) ? Colors::GREEN
                                                                          : Colors::YELLOW;
  FightFlip::at(effectRole.place())
      ->flipNum(hpValue > 0 ? SymbolType::PLUS : SymbolType::MINUS, hpValue, color);
}

void FightHandler::stateFlipHandle(const FightRole& effectRole, int effectState) {
  constexpr double Aside = 35, Apart = 40;
  // Several words stack upwards: for a role at (200, 500) the first stands at (165, 465), the
  // second at (165, 425).
  Point place{effectRole.x() - Aside, effectRole.y() - Aside};
  for (int state : FightUtil::getTriggleStates(effectState)) {
    FightFlip::at(place)->flipState(state);
    place.y -= Apart;
  }
}

bool FightHandler::dodgeHandle(FightRole& effectRole, int effectState) {
  const bool dodges = FightUtil::hasState(effectState, EffectState::DODGE);
  if (dodges) effectRole.doAction(FightConst::A_DODGE);
  return dodges;
}

void FightHandler::roleGethitHandle(const Ref<FightRole>& effectRole,
                                    const PlaySkillConfig& playConfig, int stateMark,
                                    std::int64_t damage, const Attributes& attrChanges) {
  if (!FightSceneVar->holds(effectRole)) return;
  const bool blocked = FightUtil::hasState(stateMark, EffectState::BLOCK);
  // A configured action replaces doGethit, and then neither the damage nor the block shapes the
  // reaction.
  if (playConfig.gethitActionId != 0) {
    effectRole->doAction(playConfig.gethitActionId);
  } else {
    effectRole->doGethit(damage, {}, blocked);
  }
  // A blocked hit uses blockEffectId alone; when that is 0 no effect is shown, even if
  // gethitEffectId is set.
  if (const int effectId = blocked ? playConfig.blockEffectId : playConfig.gethitEffectId) {
    FightEffect::at(effectRole->place(), effectRole->troopType() == TroopType::DFEN)
        ->act(blocked ? AntDataSpace::DEFENCE : AntDataSpace::BEATTACK, effectId);
  }
  hpFlipHandle(*effectRole, stateMark, damage);
  // Last, because it may end in the role's death.
  attrChangeHandle(effectRole, attrChanges);
}

void FightHandler::skillEffectHandle(const std::vector<Ref<SkillEffectInfo>>& effectInfos,
                                     bool buffsOnly) {
  for (const Ref<SkillEffectInfo>& effect : effectInfos) {
    const Ref<FightRole> target = FightSceneVar->getRole(effect->index);
    if (!target) continue;
    // Buffs go on before the values, which may kill the target.
    putOn(*target, effect->buffers);
    if (!buffsOnly) showValues(target, *effect);
  }
}

void FightHandler::geniusEffectHandle(const GeniusEffectInfo& geniusEffectInfo) {
  const Ref<FightRole> target = FightSceneVar->getRole(geniusEffectInfo.targetIndex);
  if (!target) return;
  putOn(*target, geniusEffectInfo.buffers);
  showValues(target, geniusEffectInfo);
}

std::vector<int> FightHandler::triggleBuffHandle(
    const Ref<FightRole>& effectRole, const std::vector<Ref<SkillBufferInfo>>& prefixBuffers) {
  std::vector<int> shakenOff;
  for (const Ref<SkillBufferInfo>& buff : prefixBuffers) {
    // The values of an earlier buff may have killed the role; the remaining buffs are then
    // skipped.
    if (!FightSceneVar->holds(effectRole)) break;
    stateFlipHandle(*effectRole, buff->state);
    showValues(effectRole, *buff);
    // A buff with rounds left stays on the role.
    if (buff->rounds > 0) continue;
    // On true the removal is left to the caller by way of the returned ids; otherwise the buff
    // goes at once.
    if (effectRole->delBuffWithAct(buff->bufferId)) {
      shakenOff.push_back(buff->bufferId);
    } else {
      effectRole->removeBuff(buff->bufferId);
    }
  }
  return shakenOff;
}

}  // namespace fight
