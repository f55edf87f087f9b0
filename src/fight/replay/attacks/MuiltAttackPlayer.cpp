/*
 * Plans the blows of each hit up front, then lets the effect's trigger frames land them one by
 * one. `present` fills `_progress` before `showEffects`, `landBlow` moves it forward, and
 * `landRest` settles the difference when the effect ends. Entries of `_progress` and
 * `_damageInfos` belong together by index.
 */
#include "fight/replay/attacks/MuiltAttackPlayer.h"

#include "data/AntData.h"
#include "fight/replay/FightGlobals.h"
#include "fight/replay/FightUtil.h"
#include "fight/replay/effects/FightEffect.h"
#include "fight/replay/figures/FightRole.h"
#include "fight/replay/scene/FightScene.h"
#include "records/FightReport.h"

namespace fight {

void MuiltAttackPlayer::present() {
  const FightMuiltDmg split(_playSkillCfg->triggles);
  _triggleFrames = split.triggleFrames();
  _progress.clear();
  for (const Ref<SkillDamageInfo>& hit : _damageInfos) {
    const Ref<FightRole> target = FightSceneVar->getRole(hit->index);
    // A target that is gone still gets an entry, reckoned from 0 HP, to keep the indexes aligned.
    // Both landing methods pass it over.
    const int hp = target ? target->hp() : 0;
    _progress.push_back(
        {split.muiltDamage(hp, hit->attrChanges), FightUtil::getDamage(hp, hit->attrChanges)});
  }
  showEffects();
}

void MuiltAttackPlayer::showEffect(Point place, const Callback<int>& triggle, Callback<> complete) {
  const Ref<FightEffect> effect = effectAt(place, _activeRole->troopType());
  for (int frame : _triggleFrames) effect->addEnterFrameScript(frame, triggle);
  effect->addEnterFrameScript(_playSkillCfg->soundFrame, later(&MuiltAttackPlayer::playSound));
  effect->act(AntDataSpace::ATTACK, _playSkillCfg->id, std::move(complete));
}

bool MuiltAttackPlayer::landBlow(std::size_t index, const char* emptyBlow) {
  const SkillDamageInfo& hit = *_damageInfos[index];
  const Ref<FightRole> target = FightSceneVar->getRole(hit.index);
  Progress& progress = _progress[index];
  // Further triggers do nothing once the planned blows are used up.
  if (!target || progress.landed == progress.blows.size()) return false;
  if (!std::exchange(progress.announced, true) && !announce(*target, hit.state)) return false;

  const FightMuiltDmg::Blow& blow = progress.blows[progress.landed++];
  if (blow.damage == 0) Console::print(emptyBlow);
  // Starts as the whole change: of -10, blows of -4 and -4 leave -2 for `landRest`.
  progress.damageLeft -= blow.damage;
  land(target, hit.state, blow.damage, blow.attrChanges);
  return blow.damage != 0;
}

void MuiltAttackPlayer::landRest(std::size_t index) {
  const SkillDamageInfo& hit = *_damageInfos[index];
  const Ref<FightRole> target = FightSceneVar->getRole(hit.index);
  const Progress& progress = _progress[index];
  // A hit without any landed blow goes on even if its HP does not change, so that its other
  // attributes still reach the target. With unusable weights the blows were all 0, and the whole
  // change lands here.
  if (!target || (progress.landed > 0 && progress.damageLeft == 0)) return;
  if (!progress.announced) announce(*target, hit.state);
  land(target, hit.state, progress.damageLeft, hit.attrChanges);
}

}  // namespace fight
