/*
 * Shows an alliance as a list row and sends the application or its withdrawal for the alliance the
 * row holds. show() fills the texts and leaves the buttons to the virtual updateBtn(), which is
 * where the two row types differ.
 */
#include "features/alliance/finder/AllianceListComp.h"

#include "features/alliance/AllianceRequests.h"
#include "game/state/Texts.h"
#include "game/state/alliance/AllianceUtil.h"

namespace features::alliance {

void AllianceListComp::build() {
  skin().button("applyBtn", {this, &AllianceListComp::apply});
  skin().button("cancelBtn", {this, &AllianceListComp::cancel});
}

void AllianceListComp::show(const Ref<AllianceVO>& alliance) {
  const int capacity = AllianceUtil::getCapacityByLevel(alliance->allianceLevel);
  skin().text("nameTF")->setText(alliance->allianceName);
  skin().text("ownerTF")->setText(alliance->leaderName);
  skin().text("lvTF")->setText(levelText(alliance->allianceLevel));
  skin().text("descTf")->setText(alliance->declaration);
  skin().text("countTF")->setText(outOf(alliance->members, capacity));
  updateBtn(*alliance);
}

void AllianceListComp::updateBtn(const AllianceVO& alliance) {
  // Exactly one of the two buttons is visible, depending on whether an application is pending; a
  // player who may not join yet sees a pale apply button.
  skin().show("applyBtn", !alliance.applyed);
  skin().button("applyBtn")->setPale(!AllianceUtil::mayJoin());
  skin().show("cancelBtn", alliance.applyed);
}

void AllianceListComp::apply() {
  requestApply(row());
}

void AllianceListComp::cancel() {
  requestCancelApply(row());
}

// Does not call the base build(), so the hidden buttons get no handlers. The empty updateBtn()
// belongs to this: the inherited one would show a button again with the next alliance.
void AllianceOtherListRender::build() {
  skin().show("applyBtn", false);
  skin().show("cancelBtn", false);
}

}  // namespace features::alliance
