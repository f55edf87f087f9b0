/*
 * Takes the server's answers and pushes about escorts, stores what they bring in the EscortModel,
 * and opens or closes the windows that depend on them. regist ties each command to its handler,
 * and a failed answer leaves the model as it was. Some handlers also read what was sent with the
 * request. An invitation of the player's own passes through two places in the model: the inviting
 * friend while the question is open, and the invite friend once he has accepted.
 */
#include "features/escort/EscortController.h"

#include "features/escort/EscortFriendInviteWin.h"
#include "features/escort/EscortInviteFriendPage.h"
#include "features/escort/EscortRequests.h"
#include "features/escort/EscortRobWin.h"
#include "features/escort/EscortWaitingWin.h"
#include "features/escort/EscortWin.h"
#include "fight/results/EscortBattleWin.h"
#include "game/state/player/UserModel.h"
#include "game/state/rules/Calls.h"
#include "net/commands/EscortCmd.h"

namespace features::escort {
namespace {

// Drawing 3 when the kind was 3 tells that it stayed the same; drawing 4 names the new kind, or
// leaves the name empty if it has no config row.
void tellDrawnKind(int before, int drawn) {
  constexpr int Another = 16023, TheSame = 16024;
  const Ref<EscortConfig> kind = LocalDataMgr::getCfg<EscortConfig>(drawn);
  TipsView::showTips(drawn == before ? textOf(TheSame) : textOf(Another, kind ? kind->name : ""));
}

void replayRobbery(const Ref<FightReport>& report, const Robbery& robbery) {
  auto result = make<fight::EscortBattleVO>();
  result->fightReport = report;
  result->fightCallBack = &fight::openEscortResult;
  result->callback = [] { SceneMgr::instance().back(); };
  result->message = robbery.owner;
  // Everything travels in one string: with texts of 20 for the score and 300 for the silver, the
  // owner is followed by _20_300. After a defeat it is the owner alone.
  if (report->win)
    *result->message +=
        "_" + numberToText(robbery.loot.score) + "_" + numberToText(robbery.loot.silver);
  result->play();
}

/// The friend who was asked, when the push is about him; else what the push itself tells.
Ref<EscortInvitee> protectorOf(const Ref<EscortInvitee>& asked, double id,
                               const std::string& name) {
  if (!asked || asked->playerId == id) return asked;
  // An earlier friend answers while another is being asked: with 8 asked and a push from 5, a new
  // record is made for 5. Being a different object, it leaves the question to 8 open in
  // PUSH_ACCEPT_INVITE.
  auto earlier = make<EscortInvitee>();
  earlier->playerId = id;
  earlier->name = name;
  return earlier;
}

}  // namespace

void EscortController::regist() {
  registHandle(EscortCmd::LOAD_ESCORT_INFO, &EscortController::LOAD_ESCORT_INFO);
  registHandle(EscortCmd::FRESH_ESCORT_TYPE, &EscortController::FRESH_ESCORT_TYPE);
  registHandle(EscortCmd::START_ESCORT, &EscortController::START_ESCORT);
  registHandle(EscortCmd::LIST_TARGET, &EscortController::LIST_TARGET);
  registHandle(EscortCmd::ROB, &EscortController::ROB);
  registHandle(EscortCmd::VIEW_TARGET, &EscortController::VIEW_TARGET);
  registHandle(EscortCmd::LIST_RANK, &EscortController::LIST_RANK);
  registHandle(EscortCmd::CANCEL_PROTECT, &EscortController::CANCEL_PROTECT);
  registHandle(EscortCmd::LIST_FRIENDS, &EscortController::LIST_FRIENDS);
  registHandle(EscortCmd::INVITE_FRIEND_ESCORT, &EscortController::INVITE_FRIEND_ESCORT);
  registHandle(EscortCmd::HANDLER_ESCORT_INVITE, &EscortController::HANDLER_ESCORT_INVITE);
  registHandle(EscortCmd::CANCEL_INVITE, &EscortController::CANCEL_INVITE);
  registHandle(EscortCmd::PUSH_ESCORT_INVITE, &EscortController::PUSH_ESCORT_INVITE);
  registHandle(EscortCmd::PUSH_ACCEPT_INVITE, &EscortController::PUSH_ACCEPT_INVITE);
}

void EscortController::LOAD_ESCORT_INFO(const Answer& answer) {
  if (!answer.succeeded()) return;
  EscortModel::instance()->updateEscort(answer.record<PlayerEscort>(1));
  answer.markAnswered();
}

void EscortController::FRESH_ESCORT_TYPE(const Answer& answer) {
  if (!answer.succeeded()) return;
  const Ref<EscortModel> model = EscortModel::instance();
  // Only a request sent with a RandomKind counts as a refresh and is told. The comparison has to
  // come before updateEscortType, while baseId is still the old kind.
  if (answer.sent<RandomKind>() && model->myInfo()) {
    ++model->myInfo()->freshAmount;
    tellDrawnKind(model->myInfo()->baseId, answer.integer(2));
  }
  storeTotal(PlayerAttributeKeys::GOLDEN, answer.integer(1));
  model->updateEscortType(answer.integer(2));
}

void EscortController::START_ESCORT(const Answer& answer) {
  if (!answer.succeeded()) return;
  EscortModel::instance()->updateEscort(answer.record<PlayerEscort>(1));
  EscortModel::instance()->updateInviteFriend(nullptr);  // he has gone with this caravan
  storeTotal(PlayerAttributeKeys::GOLDEN, answer.integer(2));
  Managers::windows().close<EscortWin>();
}

void EscortController::LIST_TARGET(const Answer& answer) {
  if (answer.succeeded())
    EscortModel::instance()->updateEscortList(answer.records<EscortPlayer>(1));
}

void EscortController::VIEW_TARGET(const Answer& answer) {
  const Ref<EscortPlayer> caravan = answer.record<EscortPlayer>(1);
  // A success without a caravan is passed over, and the earlier target is kept.
  if (answer.succeeded() && caravan) EscortModel::instance()->updateTargetEscort(caravan);
}

void EscortController::ROB(const Answer& answer) {
  if (!answer.succeeded()) return;
  EscortModel::instance()->updateEscort(answer.record<PlayerEscort>(1));
  storeTotal(PlayerAttributeKeys::SILVER, answer.integer(2));
  // The robbery is what was sent with the request, the report what the server answers. If either
  // is missing there is no replay, but the record and the silver are stored and the window closes
  // all the same.
  const std::optional<Robbery> robbery = answer.sent<Robbery>();  // a second answer has none
  const Ref<FightReport> report = answer.record<FightReport>(3);
  if (robbery && report) replayRobbery(report, *robbery);
  Managers::windows().close<EscortRobWin>();
}

void EscortController::LIST_RANK(const Answer& answer) {
  if (answer.succeeded()) EscortModel::instance()->updateRank(answer.records<EscortRank>(1));
}

// The protector

void EscortController::LIST_FRIENDS(const Answer& answer) {
  if (answer.succeeded())
    EscortModel::instance()->updateInviteList(answer.records<EscortInvitee>(1));
}

void EscortController::INVITE_FRIEND_ESCORT(const Answer& answer) {
  const auto asked = answer.sent<Ref<EscortInvitee>>();
  if (!answer.succeeded() || !asked) return;
  Managers::windows().open<EscortWaitingWin>((*asked)->playerId);
  EscortModel::instance()->updateInvitingFriend(*asked);
}

void EscortController::CANCEL_INVITE(const Answer& answer) {
  constexpr int Withdrawn = 16016;
  if (!answer.succeeded()) return;
  // Ends a question that is still open; CANCEL_PROTECT instead clears the friend who has already
  // accepted.
  EscortModel::instance()->updateInvitingFriend(nullptr);
  TipsView::showTips(textOf(Withdrawn));
}

void EscortController::CANCEL_PROTECT(const Answer& answer) {
  constexpr int Dismissed = 16014;
  if (!answer.succeeded()) return;
  EscortModel::instance()->updateInviteFriend(nullptr);
  TipsView::showTips(textOf(Dismissed));
}

void EscortController::HANDLER_ESCORT_INVITE(const Answer& answer) {
  const Ref<EscortModel> model = EscortModel::instance();
  // The player's own reply to an invitation; a missing one counts as a refusal. Only an acceptance
  // raises the count of protections, which is done here on the present record before it goes
  // through updateEscort like a loaded one.
  const bool accepted = answer.sent<bool>().value_or(false);
  if (!answer.succeeded() || !accepted || !model->myInfo()) return;
  ++model->myInfo()->protects;
  model->updateEscort(model->myInfo());
}

void EscortController::PUSH_ESCORT_INVITE(const Answer& push) {
  if (!push.succeeded()) return;
  const int kind = push.integer(1) == 0 ? EscortType::SHA : push.integer(1);
  // The end is fixed on arrival, so waiting does not prolong it: with a clock at 100000 and a span
  // of, say, 30000, it stays 130000 however often showInvitation looks again.
  const double until = Managers::maintimes().time() + EscortConstant::ESCORT_INVITE_FRIEND_TIME;
  // Boxed because the timer hands the invitation on as a Value; the leading 0 is not used.
  showInvitation(0, box(Invitation{kind, push.number(2), push.text(3), until}));
}

/// As soon as it can come over what shows, if it has any time left then.
void EscortController::showInvitation(int, const Value& invitation) {
  constexpr double LookAgain = 1000;
  const Invitation asked = *unbox<Invitation>(invitation);
  // Tested at each look, so an invitation that runs out while waiting is dropped silently and no
  // further timer is set.
  if (asked.until <= Managers::maintimes().time()) return;
  if (mayBeCalledAway()) return void(Managers::windows().open<EscortFriendInviteWin>(asked));
  Managers::timers().add({this, &EscortController::showInvitation}, LookAgain, 1, invitation);
}

void EscortController::PUSH_ACCEPT_INVITE(const Answer& push) {
  constexpr int YourFriend = 16006, Accepted = 16007, Refused = 16008;
  // Closed before the test for success, so the waiting ends after a failed push too.
  Managers::windows().close<EscortWaitingWin>();
  if (!push.succeeded()) return;
  const bool accepted = push[1].flag();
  // The name is escaped before it is joined to the text, so that an angle bracket in it is shown
  // and not read as markup.
  TipsView::showTips(textOf(
      YourFriend, StringUtil::escapeHTML(push.text(3)) + textOf(accepted ? Accepted : Refused)));

  const Ref<EscortModel> model = EscortModel::instance();
  const Ref<EscortInvitee> answering =
      protectorOf(model->invitingFriend(), push.number(2), push.text(3));
  if (answering == model->invitingFriend()) model->updateInvitingFriend(nullptr);
  // A refusal sets no protector and leaves the page for inviting open, so that another friend can
  // be asked.
  if (!accepted) return;
  model->updateInviteFriend(answering);
  Managers::windows().close<EscortInviteFriendPage>();
}

}  // namespace features::escort
