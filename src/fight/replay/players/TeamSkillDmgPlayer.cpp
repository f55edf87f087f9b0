/*
 * Plays a team skill as a chain of steps, each begun by the callback of the one before. The
 * initiator walks to the middle of his troop, his followers join him there and are hidden, he
 * grows, and his attack plays with all the recorded hits. When the skill is complete, the troop
 * reappears and goes home, and allBack sets the gauges and ends the darkening.
 */
#include "fight/replay/players/TeamSkillDmgPlayer.h"

#include "fight/replay/FightGlobals.h"
#include "fight/replay/attacks/AttackPlayer.h"
#include "fight/replay/figures/RoleBase.h"
#include "fight/replay/panel/FightUI.h"
#include "fight/replay/scene/FightLayoutUtil.h"
#include "fight/replay/scene/FightScene.h"
#include "game/state/goods/SkillConfig.h"

namespace fight {

void TeamSkillDmgPlayer::play(const Ref<TeamSkillInfo>& teamSkillInfo) {
  if (!begin()) return;
  _teamSkillInfo = teamSkillInfo;
  _initiator = FightSceneVar->getRole(teamSkillInfo->index);
  // With no initiator nothing walks or strikes, but allBack still updates both gauges and lets the
  // play complete.
  if (!_initiator) return allBack();

  initConfig(LocalDataMgr::getCfg<SkillConfig>(teamSkillInfo->skillId));
  _followers = members();
  // He walks ahead alone; left in the list he would be hidden together with the followers in grow.
  std::erase(_followers, _initiator);
  _modal->begin();
  // Must be read before the next line moves him to the top, for allBack puts him back at this
  // depth.
  _initiatorDepth = FightSceneVar->getRoleDepth(*_initiator);
  FightSceneVar->setRoleDepth(*_initiator);
  send({_initiator}, FightLayoutUtil::centerOf(_initiator->troopType()),
       &TeamSkillDmgPlayer::gather);
}

/// Without those who came to the fight dead.
Roles TeamSkillDmgPlayer::members() const {
  Roles troop = FightSceneVar->getTroops(_initiator->troopType());
  std::erase_if(troop, [](const Ref<FightRole>& role) { return role->isDie(); });
  return troop;
}

void TeamSkillDmgPlayer::gather() {
  send(_followers, FightLayoutUtil::centerOf(_initiator->troopType()), &TeamSkillDmgPlayer::grow);
}

void TeamSkillDmgPlayer::grow() {
  for (const Ref<FightRole>& follower : _followers) follower->setVisible(false);
  _initiator->doScale(1 + RoleBase::SCALE_RATE, later(&TeamSkillDmgPlayer::strike));
}

void TeamSkillDmgPlayer::strike() {
  DamageInfos hits;
  for (const Ref<TeamSkillDamageInfo>& hit : _teamSkillInfo->damageInfos)
    hits.push_back(hitOn(hit->index, hit->state, hit->attrChanges));
  playAttack(_initiator, hits);
}

void TeamSkillDmgPlayer::skillComplete() {
  for (const Ref<FightRole>& follower : _followers) follower->setVisible(true);
  if (FightSceneVar->holds(_initiator)) _initiator->doScale(1);
  // The members are asked for anew, so whoever has left the living since the start is not sent
  // home.
  send(members(), {}, &TeamSkillDmgPlayer::allBack);
}

void TeamSkillDmgPlayer::allBack() {
  // An initiator who is no longer held may already be in the pool, so his depth is left alone.
  if (FightSceneVar->holds(_initiator)) FightSceneVar->setRoleDepth(*_initiator, _initiatorDepth);
  FightUIVar->updateDefenAnger(_teamSkillInfo->defenseTeamPower);
  FightUIVar->updateChllgAnger(_teamSkillInfo->attackTeamPower);
  _modal->end();
  registDelayComplete();
}

void TeamSkillDmgPlayer::send(const Roles& roles, std::optional<Point> goal, Step next) {
  _walking = static_cast<int>(roles.size());
  // With nobody walking no arrival would come, and the chain would stand still.
  if (roles.empty()) return (this->*next)();
  for (const Ref<FightRole>& role : roles)
    role->walk(goal.value_or(role->home()), later(&TeamSkillDmgPlayer::arrived, next));
}

void TeamSkillDmgPlayer::arrived(Step next) {
  // With three walkers the count goes 2, 1, 0, and the third arrival starts the step.
  if (--_walking == 0) (this->*next)();
}

void TeamSkillDmgPlayer::onStop() {
  DamagePlayer::onStop();
  _modal->stop();
  _teamSkillInfo = nullptr;
  _initiator = nullptr;
  _followers.clear();
}

}  // namespace fight
