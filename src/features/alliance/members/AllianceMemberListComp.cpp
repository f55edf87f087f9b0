/*
 * Shows one member's figures, title and presence in a list row. The button passes only the
 * member's id on to CommunicationWin, which looks the member up again and so notices when somebody
 * has left since the row was drawn.
 */
#include "features/alliance/members/AllianceMemberListComp.h"

#include "features/alliance/members/CommunicationWin.h"
#include "game/state/Texts.h"
#include "game/state/alliance/AllianceUtil.h"
#include "game/state/player/UserModel.h"
#include "game/widgets/numbers/NumberComp.h"
#include "ui/utilities/OverTimeUtil.h"

namespace features::alliance {

void AllianceMemberListComp::build() {
  skin().button("communicateBtn", {this, &AllianceMemberListComp::openCard});
}

void AllianceMemberListComp::show(const Ref<AllianceMemberVO>& member) {
  skin().text("nameTF")->setText(member->name);
  skin().text("lvTF")->setText(shortLevelText(member->level));
  skin().text("dayTF")->setText(std::to_string(member->contribute));
  skin().text("totalTF")->setText(std::to_string(member->totalDonate));
  skin().text("moneyTF")->setText(std::to_string(member->offerFund));
  numberIn(skin(), "fight", "NUM.YellowNum2")->setValue(member->fight);
  AllianceUtil::setTitleMC(skin().part("job"), member->allianceTitle);
  showPresence(member->logoutTime);
  // Set for every member shown, so a row that held the player before gets its button back.
  skin().show("communicateBtn", member->playerId != UserModel::getIns()->playerId);
}

// A logoutTime of 0 means the member is online and gives the green text; any other value is the
// time of leaving, which handlerTimeTxt puts into words.
void AllianceMemberListComp::showPresence(double logoutTime) {
  constexpr int IsOnline = 2518;
  constexpr std::uint32_t Away = 0xFFFF66;
  skin().text("stateTF")->setHtmlText(
      logoutTime == 0 ? colored(textOf(IsOnline), ColorType::GREEN)
                      : StringUtil::setHtmlString(OverTimeUtil::handlerTimeTxt(logoutTime), Away));
}

void AllianceMemberListComp::openCard() {
  CommunicationWin::open(row()->playerId);
}

}  // namespace features::alliance
