/*
 * Shows one destiny skill and lets the player switch to it. The constructor derives everything
 * shown from a `DestinySkill` made for the occasion and keeps just the data, from which `change`
 * later reads the id to request.
 */
#include "features/destiny/DestinyChangeSkillView.h"

#include "features/destiny/DestinyController.h"
#include "features/destiny/DestinySkill.h"
#include "game/guide/GuideMgr.h"
#include "game/state/Texts.h"
#include "net/commands/DestinyCmd.h"

namespace features::destiny {

DestinyChangeSkillView::DestinyChangeSkillView(const Value& data)
    : BaseEquipAlertWin("destiny.changeSkillView"), _data(data.as<DestinySkillData>()) {
  constexpr int LightMoreText = 4010;
  const DestinySkill skill(_data);
  skill.showIn(_panel);
  _panel.text("descTxt")->setHtmlText(colored(skill.desc(), ColorType::LIGHT_YELLOW));
  // Stands after `showIn`, so that the number of nodes still to light has the last word in the
  // name field.
  if (!skill.isAvailable())
    _panel.text("skillNameTxt")->setHtmlText(textOf(LightMoreText, skill.nodesToLight()));
  _panel.show("usedMark", skill.isInUse());
  _panel.closeButton("closeBtn");
  _panel.button("changeBtn", {this, &DestinyChangeSkillView::change})
      ->setVisible(skill.isAvailable() && !skill.isInUse());
}

void DestinyChangeSkillView::onMade() {
  BaseEquipAlertWin::onMade();
  initView();
}

void DestinyChangeSkillView::change() {
  const int skillId = _data->skillId;
  // Choosing the current skill sends nothing, but the guide moves on either way, so it can't get
  // stuck here.
  if (skillId != DestinyModel::instance()->curSkillId)
    requestWith(SelectSkill{skillId}, DestinyCmd::SELECT_SKILL, skillId);
  GuideMgr::instance().nextStep();
}

// Gives the guide the button to point at for step 7, 3, and null for other keys.
Ref<Node> DestinyChangeSkillView::switchFun(const std::string& key, const std::string&) {
  return key == GuideStep::key(7, 3) ? _panel.part<Node>("changeBtn") : nullptr;
}

}  // namespace features::destiny
