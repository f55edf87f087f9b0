/*
 * Fills the rows of the altar's two lists and sends their requests. Each kind of row gathers a
 * Standing, made of level, limit and price, and hands it to showSkill, which writes the fields
 * that both kinds have in common. The limits form a chain: the altar's level caps what is studied,
 * and the studied level caps what a member learns.
 */
#include "features/alliance/buildings/altar/AltarSkillRender.h"

#include "features/alliance/AllianceRequests.h"
#include "features/alliance/buildings/BuildingRules.h"
#include "game/state/Texts.h"
#include "game/state/player/PlayerAttributeKeys.h"
#include "game/state/player/UserModel.h"
#include "game/widgets/goods/Cells.h"

namespace features::alliance {

void AltarSkillRender::showSkill(const AllianceTechConfig& skill, const Standing& standing) {
  constexpr int LimitText = 2500, CurrentText = 2501;
  cellIn(skin(), "icon")->setImgSource(ItemType::PROPERTY, skill.attrKey);
  skin().text("nameTF")->setText(skill.name);
  skin().text("descTF")->setText(skill.desc);
  skin().text("goldTF")->setHtmlText(standing.price);
  skin().text("crtLvTF")->setText(textOf(CurrentText, standing.level));
  skin().text("lvTF")->setText(textOf(LimitText, standing.limit));
}

void AltarStudyRender::build() {
  skin().button("studyBtn", {this, &AltarStudyRender::study});
}

void AltarStudyRender::show(const Ref<AllianceTechConfig>& skill) {
  const int level = AllianceModel::instance()->getStudyLevelByKey(skill->attrKey);
  // With the altar at level 4 and the skill studied to 3, the leader can still raise it; at 4 the
  // row is at its limit and the button turns pale. For anyone but the leader it is pale at any
  // level.
  const Standing standing{level, levelOf(BuildingType::MAGIC_ALTAR),
                          costText(studyPrice(*skill, level), AllianceModel::instance()->fund())};
  showSkill(*skill, standing);
  skin().button("studyBtn")->setPale(standing.isAtLimit() || !isLeader());
}

void AltarStudyRender::study() {
  // A row that holds no skill has no key to send, so the click does nothing.
  if (row()) requestStudy(row()->attrKey);
}

void AltarLearnRender::build() {
  for (const char* name : {"learnBtn", "upBtn"})
    skin().button(name, {this, &AltarLearnRender::learn});
}

void AltarLearnRender::show(const Ref<AllianceTechConfig>& skill) {
  const Ref<AllianceModel> model = AllianceModel::instance();
  const int level = model->getLearnedLevelByKey(skill->attrKey);
  // The limit is the studied level: a skill studied to 3 and learned to 3 is pale here, even if
  // the altar would allow more study.
  const Standing standing{level, model->getStudyLevelByKey(skill->attrKey),
                          priceText(PlayerAttributeKeys::CONTRIBUTION, learnPrice(*skill, level))};
  showSkill(*skill, standing);
  for (const char* name : {"learnBtn", "upBtn"}) skin().button(name)->setPale(standing.isAtLimit());
  // Both buttons call learn; they differ in when they show: learnBtn at level 0, upBtn from level
  // 1 on.
  skin().show("learnBtn", level <= 0);
  skin().show("upBtn", level > 0);
}

void AltarLearnRender::learn() {
  if (row()) requestLearn(row()->attrKey);
}

}  // namespace features::alliance
