/*
 * Drives a round as a loop around the attack count held by FightMgr. At each count bringAid runs
 * first, then a team skill or the next action; when that ends, countAttack raises the count, lets
 * the dialogue check run and goes back to bringAid.
 */
#include "fight/replay/players/RoundPlayer.h"

#include "fight/replay/FightConst.h"
#include "fight/replay/FightGlobals.h"
#include "fight/replay/FightMgr.h"
#include "fight/replay/FightUtil.h"
#include "fight/replay/Links.h"
#include "fight/replay/scene/FightScene.h"

namespace fight {

void RoundPlayer::initGlobalData(const FightReport& report) {
  _foreignAidInfos.clear();
  _teamSkillInfos.clear();
  for (const Ref<ForeignAidInfo>& aid : report.foreignAidInfos)
    _foreignAidInfos[aid->attacks] = aid;
  for (const Ref<TeamSkillInfo>& team : report.teamSkillInfos)
    _teamSkillInfos[team->attacks] = team;
}

void RoundPlayer::play(const Ref<RoundInfo>& roundInfo) {
  if (!begin()) return;
  _roundInfo = roundInfo;
  _currentTrick = 0;
  goOn(&RoundPlayer::playTeamSkill);
}

void RoundPlayer::bringAid(Step next) {
  // Extracting removes the entry, so an aid comes once; without one the next step follows
  // directly.
  const auto aid = _foreignAidInfos.extract(FightMgr::instance().fightAttack());
  if (!aid || aid.mapped()->troop.empty()) return (this->*next)();
  const FightScene::Units& troop = aid.mapped()->troop;
  // The first unit's position decides the side for the whole troop.
  if (FightUtil::troopByPos(troop.front()->position) == TroopType::CHLLG) {
    FightSceneVar->updateChllgTroop(troop, later(next));
  } else {
    FightSceneVar->updateDfenTroop(troop, later(next));
  }
}

void RoundPlayer::playTeamSkill() {
  const auto team = _teamSkillInfos.extract(FightMgr::instance().fightAttack());
  team ? _teamSkillDmgPlayer->play(team.mapped()) : playTrick();
}

void RoundPlayer::playTrick() {
  // Tested only here, after aid and team skill, so those due after the last action are still
  // played.
  if (_currentTrick == _roundInfo->fightInfos.size()) return dispatchComplete();
  _tricksPlayer->play(_roundInfo->fightInfos[_currentTrick++]);
}

void RoundPlayer::countAttack(Step afterAid) {
  FightMgr& driver = FightMgr::instance();
  driver.updateFightAttack();
  // After an action at count 4, entries for 5 are looked up. A team skill leads on to playTrick,
  // so no second one follows it directly.
  checkTrrigger(
      {DialogueTriggerType::TRIGGER_FIGHT_ROUND, 0, driver.fightIndex(), driver.fightAttack()},
      later(&RoundPlayer::goOn, afterAid));
}

void RoundPlayer::onStop() {
  _tricksPlayer->stop();
  _teamSkillDmgPlayer->stop();
  _roundInfo = nullptr;
}

}  // namespace fight
