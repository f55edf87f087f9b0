/*
 * Leads from one window to the places where an alliance is managed, closing itself on the way.
 * Dissolving is the exception: the window stays open after the question and the request, until
 * updateData() hears that the alliance is gone and returns to the main scene.
 */
#include "features/alliance/manage/AllianceManageWin.h"

#include "features/alliance/buildings/welfare/AllianceWelfarePage.h"
#include "features/alliance/manage/AllianceTextWin.h"
#include "features/alliance/members/AllianceMemberPage.h"
#include "game/state/Answer.h"
#include "game/state/alliance/AllianceUtil.h"
#include "game/state/rules/OpenPageUtil.h"
#include "net/commands/AllianceCmd.h"

namespace features::alliance {

AllianceManageWin::AllianceManageWin() : BaseEquipAlertWin("Alliance.AllianceManagePanel") {
  using Self = AllianceManageWin;
  _panel.button("declarationBtn", {this, &Self::giveWayTo<AllianceDeclarationWin>});
  _panel.button("noticeBtn", {this, &Self::giveWayTo<AllianceNoticeWin>});
  _panel.button("welfareBtn", {this, &Self::giveWayTo<AllianceWelfarePage>});
  _panel.button("memBtn", {this, &Self::visitMembers});
  _panel.button("dismissBtn", [] { askToDissolve(); });
  _panel.closeButton("closeBtn");
}

void AllianceManageWin::updateData(const Topics& typeStack) {
  if (!typeStack.contains(UpdateType::UPDATE_ALLIANCE_DISSOLVE)) return;
  close();
  OpenPageUtil::openMainScene();
}

// Each button names its target as the template argument, so a further window needs only another
// line in the constructor.
template <class Next>
void AllianceManageWin::giveWayTo() {
  Managers::windows().open<Next>();
  close();
}

// The member page is a scene and not a window, so it is visited through SceneMgr instead of
// giveWayTo().
void AllianceManageWin::visitMembers() {
  SceneMgr::instance().visit(classOf<AllianceMemberPage>());
  close();
}

void AllianceManageWin::askToDissolve() {
  constexpr int HasMembers = 2528, Really = 2529;
  const int members = AllianceModel::instance()->getMemberCount();
  // Only an alliance with nobody but the leader can be dissolved: with 2 members the player is
  // told the count and the capacity, with 1 the question follows.
  if (members > 1)
    return Managers::alerts().show(textOf(HasMembers, members, AllianceUtil::getCapacity()));
  Managers::alerts().ask(textOf(Really), [] { request(AllianceCmd::DISSOLVE_ALLIANCE); });
}

}  // namespace features::alliance
