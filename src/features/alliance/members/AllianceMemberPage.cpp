/*
 * Shows the member list and, behind a second tab for the leader and vice leaders, the
 * applications. The list, the tabs and the first filling are built in that order, because
 * showTab() uses the list and showMembers() uses the tabs. Later changes arrive as topics in
 * updateData().
 */
#include "features/alliance/members/AllianceMemberPage.h"

#include "features/alliance/AllianceRequests.h"
#include "features/alliance/members/AllianceMemberListComp.h"
#include "features/alliance/members/MemberRules.h"
#include "game/state/Answer.h"
#include "game/state/player/UserModel.h"
#include "net/commands/AllianceCmd.h"

namespace features::alliance {

void AllianceMemberPage::build() {
  addMenu(AllianceMenuComp::SIDE_PAGE);
  _skin.button("exitBtn", [] { askToQuit(); });
  _members = listIn<AllianceMemberListComp>(_skin, "members");
  buildTabs();
  showMembers();
}

void AllianceMemberPage::buildTabs() {
  // The position in this list is the tab's number, so the names must follow the enum: MEMBER is 0,
  // AUDIT is 1.
  std::vector<std::string> tabs{"memberBtn"};
  _skin.show("requestBtn", mayAudit());
  if (mayAudit()) {
    tabs.emplace_back("requestBtn");
    // Requested before the tab is opened, so that the applications can be in the model by the
    // first look.
    requestApplications();
  }
  _tabs = tabsIn(_skin, tabs, {this, &AllianceMemberPage::showTab});
  _tabs->select(MEMBER);
}

void AllianceMemberPage::updateData(const Topics& typeStack) {
  const bool members = typeStack.contains(UpdateType::UPDATE_ALLIANCE_MEMBER_LIST);
  if (members) showMembers();
  // The audit view also shows the member count, so a new member list concerns it as much as new
  // applications do.
  if (_audit && (members || typeStack.contains(UpdateType::UPDATE_ALLIANCE_APPLY_LIST)))
    _audit->update();
  BaseAlliancePage::updateData(typeStack);
}

void AllianceMemberPage::showTab(int tab) {
  constexpr int Members = AllianceCmd::LIST_ALLIANCE_MEMBER_INFO;
  // Only a list that is there already can be renewed behind the player's back
  if (tab == MEMBER && CmdReqMgr::instance().cmdReqCheck(Members)) requestQuietly(Members);
  // Created on the first visit and kept; its constructor fills it from the model, so it misses
  // nothing that arrived before.
  if (tab == AUDIT && !_audit) _audit = _skin.widget<AuditView>("audit");
  _members->setVisible(tab == MEMBER);
  _skin.show("audit", tab == AUDIT);
}

void AllianceMemberPage::showMembers() {
  const Ref<AllianceModel> model = AllianceModel::instance();
  const double ownId = UserModel::getIns()->playerId;
  _skin.button("exitBtn")->setPale(model->isAllianceLeader());
  _members->updateData(listOf(inListOrder(model->members(), ownId)));
  // The rank can change while the page is open, so a former vice leader loses the tab here. A
  // player who is not in the list yet is left alone, because the rank is not known then.
  const bool isPlainMember = model->getMemberById(ownId) && !mayAudit();
  if (isPlainMember && _tabs->button(AUDIT)) _tabs->button(AUDIT)->setEnabled(false);
}

bool AllianceMemberPage::mayAudit() {
  const Ref<AllianceModel> model = AllianceModel::instance();
  return model->isAllianceLeader() || model->isAllianceVice();
}

void AllianceMemberPage::askToQuit() {
  constexpr int LeaderStays = 2567, Really = 2532;
  // A leader gets only a tip, which matches the pale exit button; everybody else is asked first.
  if (AllianceModel::instance()->isAllianceLeader()) return TipsView::showTips(textOf(LeaderStays));
  Managers::alerts().ask(textOf(Really), [] { requestQuit(); });
}

}  // namespace features::alliance
