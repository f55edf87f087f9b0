/*
 * Fills a confirmation window with a question that names the current leader, looked up in the
 * member list at construction and again when the main info or the member list changes. Agreeing
 * sends the accusation and closes the window without waiting for the answer; the two other buttons
 * just close it.
 */
#include "features/alliance/pages/AllianceAccuserWin.h"

#include "game/state/Answer.h"
#include "game/state/alliance/AllianceModel.h"
#include "net/commands/AllianceCmd.h"

namespace features::alliance {

AllianceAccuserWin::AllianceAccuserWin() : BaseEquipAlertWin("Alliance.AllianceAccuseWin") {
  _panel.button("accuseBtn", {this, &AllianceAccuserWin::accuse});
  _panel.closeButton("canelBtn");
  _panel.closeButton("closeBtn");
  showQuestion();
}

void AllianceAccuserWin::updateData(const Topics& typeStack) {
  if (typeStack.containsAny(
          {UpdateType::UPDATE_ALLIANCE_MAIN_INFO, UpdateType::UPDATE_ALLIANCE_MEMBER_LIST}))
    showQuestion();
}

void AllianceAccuserWin::showQuestion() {
  constexpr int Question = 2524;
  const AllianceModel::Members members = AllianceModel::instance()->members();
  const auto leader =
      std::ranges::find(members, AllianceTitleType::LEADER, &AllianceMemberVO::allianceTitle);
  // No leader in the list, as when it is still empty, gives a blank text instead of a dereferenced
  // end iterator.
  _panel.text("contentTF")
      ->setText(leader == members.end() ? "" : textOf(Question, (*leader)->name));
}

void AllianceAccuserWin::accuse() {
  request(AllianceCmd::ALLIANCE_ACCUSE);
  close();
}

}  // namespace features::alliance
