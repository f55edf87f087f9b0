/*
 * Answers what a skill's cell and window ask by comparing its data with the destiny model at the
 * moment of the call, so that a lit node or a changed choice shows without any copy to refresh.
 */
#include "features/destiny/DestinySkill.h"

#include "game/state/goods/SkillConfig.h"
#include "game/widgets/goods/Cells.h"

namespace features::destiny {

// With the skill at node 12 and node 9 reached, 3 are left; zero or less means unlocked.
int DestinySkill::nodesToLight() const {
  return _data->destinyId - DestinyModel::instance()->curDestinyId;
}

bool DestinySkill::isInUse() const {
  const Ref<DestinyModel> model = DestinyModel::instance();
  // Skill id 0 stands for the main card's own skill, which is in use when the current skill id
  // equals the role's config id.
  return _data->skillId == model->curSkillId ||
         (_data->skillId == 0 && model->curSkillId == model->roleConfigId);
}

std::string DestinySkill::desc() const {
  const int id = _data->skillId != 0 ? _data->skillId : DestinyModel::instance()->roleConfigId;
  const auto skill = LocalDataMgr::getCfg<SkillConfig>(id);
  return skill ? skill->desc : "";
}

void DestinySkill::showIn(const Skin& skin) const {
  const bool locked = !isAvailable();
  const std::uint32_t color =
      ColorType::colorIntValue(locked ? ColorType::GRAY : ColorType::PURPLE);
  cellIn(skin, "icon")->setImgSource(ItemType::SKILL, _data->icon, locked ? "_1" : "", locked);
  skin.text("nameTxt")->setHtmlText(StringUtil::setHtmlString(_data->skillName, color));
}

}  // namespace features::destiny
