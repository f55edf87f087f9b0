/*
 * Shows one skill list of the altar at a time, for learning or for study. Choosing a tab and the
 * arrival of fresh alliance data both end in showChosenTab, which reads the model again and fills
 * the list on view. The rows do the buying themselves; the page chooses the list and explains an
 * empty one.
 */
#include "features/alliance/buildings/altar/AllianceAltarPage.h"

#include "features/alliance/buildings/BuildingRules.h"
#include "features/alliance/buildings/altar/AltarSkillRender.h"
#include "game/state/Answer.h"
#include "net/commands/AllianceCmd.h"

namespace features::alliance {

void AllianceAltarPage::buildInside() {
  // The lists and _tabs must be set before the select below, because changeTab, the handler of the
  // tabs, uses all three.
  _learnList = listIn<AltarLearnRender>(_skin, "learnList");
  _studyList = listIn<AltarStudyRender>(_skin, "studyList");
  _tabs = tabsIn(_skin, {"learnBtn", "studyBtn"}, {this, &AllianceAltarPage::changeTab});
  offerStudy();
  request(AllianceCmd::LOAD_MAGIC_ALTAR_INFO);
  _tabs->select(AllianceSkillType::LEARN);
}

void AllianceAltarPage::updateData(const Topics& typeStack) {
  if (typeStack.containsAny(
          {UpdateType::UPDATE_ALLIANCE_SKILL_LIST, UpdateType::UPDATE_ALLIANCE_MAIN_INFO}))
    showChosenTab();
  BuildingPage::updateData(typeStack);
}

void AllianceAltarPage::offerStudy() {
  _skin.show("studyBtn", AllianceModel::instance()->isAllianceLeader());
}

void AllianceAltarPage::changeTab() {
  CmdReqMgr::instance().cmdReqCheck(AllianceCmd::LOAD_MAGIC_ALTAR_INFO);
  showChosenTab();
}

void AllianceAltarPage::showChosenTab() {
  constexpr int NoSkillYet = 2557;
  const bool learns = _tabs->selectIndex() == AllianceSkillType::LEARN;
  // Both tabs show the same skills, and just the chosen list is filled. The hidden one may hold
  // old rows until its tab is chosen, which comes through here again.
  const auto skills = AllianceUtil::getAltarSkillList();
  (learns ? _learnList : _studyList)->updateData(listOf(skills));
  _learnList->setVisible(learns);
  _studyList->setVisible(!learns);
  _skin.show("empty", skills.empty());
  _skin.text("tipsTF")->setText(
      skills.empty() ? textOf(NoSkillYet, levelOf(BuildingType::MAGIC_ALTAR)) : "");
}

}  // namespace features::alliance
