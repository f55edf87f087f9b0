/*
 * Fills a row of the skill strip from the destiny model and opens the skill's window on a tap. The
 * row keeps just the id, so both showing and tapping look the data up anew.
 */
#include "features/destiny/DestinySkillRender.h"

#include "features/destiny/DestinySkill.h"
#include "game/guide/GuideMgr.h"
#include "game/state/Pages.h"

namespace features::destiny {

void DestinySkillRender::build() {
  skin().root()->on(PointerEvent::Click, {this, &DestinySkillRender::open});
}

void DestinySkillRender::show(const int& skillId) {
  const Ref<DestinyModel> model = DestinyModel::instance();
  const Ref<DestinySkillData> data = model->getDestinySkillById(skillId);
  // An id without data leaves the cell as it was.
  if (!data) return;
  const DestinySkill skill(data);
  skill.showIn(skin());
  skin().show("usedMark", skill.isInUse());

  // The guide points at the first skill that a node unlocks
  const std::vector<int>& all = model->destinySkills();
  // Index 0 is passed over, so the guide starts from the row at index 1.
  if (all.size() > 1 && all[1] == skillId) initView();
}

void DestinySkillRender::open() {
  const Ref<DestinySkillData> data = DestinyModel::instance()->getDestinySkillById(row());
  // The guide moves on before the window opens, and does so even if the lookup found nothing.
  GuideMgr::instance().nextStep();
  if (data) pages::destinySkill.open(data);
}

Ref<Node> DestinySkillRender::switchFun(const std::string& key, const std::string&) {
  return key == GuideStep::key(7, 2) ? skin().root() : nullptr;
}

}  // namespace features::destiny
