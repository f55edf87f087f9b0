/*
 * Keeps the main card's destiny progress and the list of anger skills that go with it. The list
 * and the map are filled together on first use from the role and destiny tables, and emptied
 * together by destroy. Progress is stored before updateData announces it, so listeners read the
 * new values.
 */
#include "game/state/destiny/DestinyModel.h"

#include "game/state/Pages.h"
#include "game/state/destiny/DestinyUtil.h"
#include "game/state/goods/heroes/HeroModel.h"
#include "game/state/player/UserModel.h"

namespace game {

Ref<DestinyModel> DestinyModel::instance() {
  return Managers::models().getInstance<DestinyModel>();
}

const std::vector<int>& DestinyModel::destinySkills() {
  // Empty means not read yet: readSkills adds nothing while the main card or its role row is
  // missing, so the next call tries again.
  if (_skillIds.empty()) readSkills();
  return _skillIds;
}

Ref<DestinySkillData> DestinyModel::getDestinySkillById(int id) {
  if (_skillIds.empty()) readSkills();
  return _skills.getValue(id);
}

void DestinyModel::readSkills() {
  const Ref<Hero> mainCard = HeroModel::instance()->getMainRoleCard();
  const auto role = mainCard ? LocalDataMgr::getCfg<RoleConfig>(mainCard->base) : nullptr;
  if (!role) return;
  const bool male = UserModel::getIns()->sex == Sex::MALE;
  roleConfigId = role->angerId;
  // The card's own skill is filed under 0, not under angerId, which is kept in roleConfigId.
  addSkill(0, role->angerName, 0,
           constant(male ? ConstantType::SKILL_MALE : ConstantType::SKILL_FEMALE));
  // With rows 1, 2 and 4 the loop ends at 3, and node 4 is not reached.
  for (int id = DestinyUtil::DESTINY_MIN_ID; auto node = LocalDataMgr::getCfg<DestinyConfig>(id);
       ++id) {
    if (male && node->skillID != 0) addSkill(node->skillID, node->skillName, id, node->icon);
    if (!male && node->skillID1 != 0) addSkill(node->skillID1, node->skillName1, id, node->icon1);
  }
}

void DestinyModel::addSkill(int skillId, const std::string& name, int destinyId, int icon) {
  auto skill = make<DestinySkillData>();
  skill->skillId = skillId;
  skill->skillName = name;
  skill->destinyId = destinyId;
  skill->icon = icon;
  _skillIds.push_back(skillId);
  _skills.put(skillId, skill);
}

void DestinyModel::activate(int starLevel, int destinyId) {
  curStar = starLevel;
  curDestinyId = destinyId;
  updateData({UpdateType::UPDATE_DESTINY_ACTIVATE});
}

void DestinyModel::destinyInfo(int starLevel, int destinyId, int skillId) {
  curStar = starLevel;
  curDestinyId = destinyId;
  curSkillId = skillId;
  updateData({UpdateType::UPDATE_DESTINY_INFO});
}

void DestinyModel::destinySkillId(int skillId) {
  // Star and node are passed back unchanged, so only the skill differs.
  destinyInfo(curStar, curDestinyId, skillId);
  if (pages::destinySkill.shown()) pages::destinySkill.close();
}

void DestinyModel::destroy() {
  _skillIds.clear();
  _skills.clear();
}

}  // namespace game
