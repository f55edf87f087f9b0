/*
 * Walks through a fight report and lists the files that its replay will show or play. The
 * constructor puts the cards of both troops and the background in the first batch, and the aids,
 * skills, buffs and close-ups in the last. Within a batch, files tied to the attacking troop may
 * go to the lasting list and the others to the temporary one. The walk over the rounds keeps a
 * running count of attacks, which tells who stood at a position when an anger skill was used.
 */
#include "fight/replay/loading/ReportAnalysis.h"

#include "data/AntData.h"
#include "data/RolePathUtil.h"
#include "data/tables/Configs.h"
#include "fight/replay/FightConst.h"
#include "fight/replay/FightUtil.h"
#include "fight/replay/loading/FightPathUtil.h"
#include "ui/players/AntDataMgr.h"

namespace fight {

namespace {

void addPath(const std::string& path, Paths& res) {
  // A linear search keeps the list free of duplicates and in the order of discovery.
  if (!std::ranges::count(res, path)) res.push_back(path);
}

void aTroops(const std::vector<Ref<FightUnit>>& troop, Paths& res) {
  for (const Ref<FightUnit>& unit : troop) {
    if (const auto hero = LocalDataMgr::getCfg<RoleConfig>(unit->baseId)) {
      addPath(RolePathUtil::roleCard4URL(hero->img), res);
    }
  }
}

// Which outcomes a skill has in this report; each calls for an effect of its own.
struct Hits {
  bool plain = false, blocked = false;
};

template <class Hit>
bool isBlocked(const Ref<Hit>& hit) {
  return FightUtil::hasState(hit->state, EffectState::BLOCK);
}

// Adds the attack, the charge and the sound in any case, but the block and hit effects only if
// such a hit occurs. A null skill, or one without a play row, adds nothing.
void aSkill(const Ref<SkillConfig>& skill, Hits hits, Paths& res) {
  const auto play = skill ? LocalDataMgr::getCfg<PlaySkillConfig>(skill->playId) : nullptr;
  if (!play) return;
  ReportAnalysis::aAnimation(AntDataSpace::ATTACK, play->id, res);
  ReportAnalysis::aAnimation(AntDataSpace::READY, play->chargeEffectId, res);
  if (hits.blocked) ReportAnalysis::aAnimation(AntDataSpace::DEFENCE, play->blockEffectId, res);
  if (hits.plain) ReportAnalysis::aAnimation(AntDataSpace::BEATTACK, play->gethitEffectId, res);
  if (!play->soundId.empty()) addPath(SoundManager::getSoundPath(play->soundId), res);
}

template <class Effect>
void aBuffs(const std::vector<Ref<Effect>>& effects, Paths& res) {
  for (const Ref<Effect>& effect : effects) {
    for (const auto& buff : effect->buffers)
      ReportAnalysis::aAnimation(AntDataSpace::BUFF, buff->effectId, res);
  }
}

/// Who stands at an attacking position by then: an aid takes the place of whoever stood there.
const FightUnit* attackerAt(const FightReport& report, int position, int attacks) {
  const FightUnit* found = nullptr;
  int since = 0;
  const auto search = [&](const std::vector<Ref<FightUnit>>& troop, int entry) {
    for (const Ref<FightUnit>& unit : troop) {
      // The latest entry that is not after the given attack wins. With an aid for this position at
      // attack 3, attack 2 still finds the unit of the first troop, and attack 3 finds the aid.
      if (unit->position != position || entry < since || entry > attacks) continue;
      found = unit.get();
      since = entry;
    }
  };
  search(report.attackTroop, 0);
  for (const Ref<ForeignAidInfo>& aid : report.foreignAidInfos) search(aid->troop, aid->attacks);
  return found;
}

}  // namespace

// Only the attackers' cards go to the lasting list; the defenders and the aids are kept for this
// fight alone.
ReportAnalysis::ReportAnalysis(const FightReport& report) {
  aTroops(report.attackTroop, first.dinamic);
  aTroops(report.defenseTroop, first.temp);
  addPath(FightPathUtil::backgroundURL(report.background), first.temp);
  for (const Ref<ForeignAidInfo>& aid : report.foreignAidInfos) aTroops(aid->troop, last.temp);
  for (const Ref<TeamSkillInfo>& team : report.teamSkillInfos) {
    // Plain hits are taken for granted with a team skill, and the block effect is added only if
    // some hit was blocked.
    const bool blocked = std::ranges::any_of(team->damageInfos, isBlocked<TeamSkillDamageInfo>);
    aSkill(LocalDataMgr::getCfg<SkillConfig>(team->skillId), {true, blocked}, last.temp);
  }
  aRounds(report);
}

void ReportAnalysis::aAnimation(const char* space, int id, Paths& res) {
  if (id == 0) return;
  for (const std::string& path : AntDataMgr::instance().getMateralPathList(space, id))
    addPath(path, res);
}

/// Counts attacks as the replay will.
void ReportAnalysis::aRounds(const FightReport& report) {
  int attacks = 0;
  // A team skill that is due at the current count takes up a number of its own. With one due at 1,
  // the first action is 0, the skill is 1 and the second action is 2.
  const auto countTeamSkill = [&] {
    if (std::ranges::any_of(report.teamSkillInfos,
                            [&](const auto& team) { return team->attacks == attacks; }))
      ++attacks;
  };
  for (const Ref<RoundInfo>& round : report.roundInfos) {
    // Checked at the start of a round too, since a team skill can come before the first action.
    countTeamSkill();
    for (const Ref<FightInfo>& action : round->fightInfos) {
      aAction(report, *action, attacks++);
      countTeamSkill();
    }
  }
}

void ReportAnalysis::aAction(const FightReport& report, const FightInfo& action, int attacks) {
  const auto skill = LocalDataMgr::getCfg<SkillConfig>(action.skillId);
  // A cure shows the effect of a plain hit even if the action lists no damage.
  Hits hits{.plain = skill && skill->damageType == SkillDamageType::CURE};
  for (const Ref<SkillDamageInfo>& hit : action.damageInfos) {
    (isBlocked(hit) ? hits.blocked : hits.plain) = true;
    // A hit that is fought back also needs the files of the counter skill.
    if (!hit->fightBackAttrChanges.empty())
      aSkill(FightUtil::counterSkill(), {.plain = true}, last.temp);
  }
  aBuffs(action.effectInfos, last.temp);
  aBuffs(action.geniusEffectInfos, last.temp);

  const bool attacking = FightUtil::troopByPos(action.index) == TroopType::CHLLG;
  // The skills of the attacking side are kept for later fights, those of the defenders are not.
  aSkill(skill, hits, attacking ? last.dinamic : last.temp);
  if (attacking && skill && skill->type == SkillType::ANGER)
    aCloseup(attackerAt(report, action.index, attacks), *skill);
}

void ReportAnalysis::aCloseup(const FightUnit* actor, const SkillConfig& skill) {
  const auto hero = actor ? LocalDataMgr::getCfg<RoleConfig>(actor->baseId) : nullptr;
  // The close-up depends on the hero's star level, and nobody at the position means no close-up.
  if (!hero || !FightUtil::checkAngerCU(hero->starLevel)) return;
  addPath(RolePathUtil::roleCard1URL(hero->img), last.temp);
  addPath(FightPathUtil::skillImgURL(skill.playId), last.temp);
}

}  // namespace fight
