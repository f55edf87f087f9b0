/*
 * Shows a member's card with the buttons that MemberRules grants the player. The actions are
 * worked out once, in the constructor, and each button is bound to its action, which act() turns
 * into a request, a chat or a question. Consequences that need consent go through an alert first.
 */
#include "features/alliance/members/CommunicationWin.h"

#include "features/alliance/AllianceRequests.h"
#include "game/state/Answer.h"
#include "game/state/player/UserModel.h"
#include "game/state/social/ChatUtil.h"
#include "net/commands/FriendCmd.h"

namespace features::alliance {

// Looks the member up at the moment of the click, so the constructor can count on an existing
// member.
void CommunicationWin::open(double playerId) {
  constexpr int HasLeft = 2531;
  const Ref<AllianceMemberVO> member = AllianceModel::instance()->getMemberById(playerId);
  if (!member) return Managers::alerts().show(textOf(HasLeft), {AFlagType::SURE});
  Managers::windows().open<CommunicationWin>(member);
}

CommunicationWin::CommunicationWin(Ref<AllianceMemberVO> member)
    : BaseEquipAlertWin("Alliance.CommunicationPanel"), _member(std::move(member)) {
  _panel.text("nameTF")->setText(_member->name);
  _panel.closeButton("closeBtn");
  stackButtons();
}

std::vector<MemberAction> CommunicationWin::actions() const {
  const auto self = AllianceModel::instance()->getMemberById(UserModel::getIns()->playerId);
  // The player's own card offers nothing. This compares references, so the member has to be the
  // model's own record, as open() passes it.
  if (self == _member) return {};
  return actionsOn(_member->allianceTitle, self ? self->allianceTitle : AllianceTitleType::NONE);
}

// Moves the granted buttons together from the top and fits the ground to them. With the first two
// at y 100 and 140 the step is 40: a vice leader looking at a plain member gets Friend at 100,
// Chat at 140 and Expel at 180, and the ground becomes 220 + 20 = 240 high.
void CommunicationWin::stackButtons() {
  // By `MemberAction`
  constexpr const char* Names[] = {"friendBtn", "chatBtn",   "aViceBtn",
                                   "rViceBtn",  "demiseBtn", "kickBtn"};
  constexpr double Margin = 20;
  // Both positions must be read before any button is moved, since the step comes from the skin's
  // layout.
  double top = _panel.area(Names[0]).y;
  const double step = _panel.area(Names[1]).y - top;
  std::vector<Ref<Node>> unused;
  for (const char* part : Names) unused.push_back(_panel.part<Node>(part));
  for (MemberAction action : actions()) {
    const auto index = static_cast<std::size_t>(action);
    _panel.button(Names[index], {this, &CommunicationWin::act, action})->setY(top);
    // What is still set after the loop was not granted and is removed from the card.
    unused[index] = nullptr;
    top += step;
  }
  for (const Ref<Node>& part : unused) {
    if (part) part->removeFromParent();
  }
  _panel.part<Node>("ground")->setHeight(top + Margin);
}

void CommunicationWin::act(MemberAction action) {
  switch (action) {
    case MemberAction::Friend:
      return befriend();
    case MemberAction::Chat:
      return ChatOpenUtil::openChatWin(ChannelType::PRIVATE, _member->name);
    case MemberAction::AppointVice:
      // Promotion, demotion and handing over are one request that differs only in the new title.
      return askToAppoint(AllianceTitleType::VICE);
    case MemberAction::RemoveVice:
      return askToAppoint(AllianceTitleType::NORMAL);
    case MemberAction::HandOver:
      return askToAppoint(AllianceTitleType::LEADER);
    case MemberAction::Expel:
      return askToExpel();
  }
}

void CommunicationWin::befriend() {
  request(FriendCmd::SEND_ADDFRIEND_REQUEST, _member->playerId, "1");
  close();
}

void CommunicationWin::askToAppoint(int title) {
  constexpr int Really = 2532;
  // The card stays open behind the question, as the answer calls back into this window; appoint()
  // closes it.
  Managers::alerts().ask(textOf(Really), {this, &CommunicationWin::appoint, title});
}

void CommunicationWin::appoint(int title) {
  requestAppoint(_member->playerId, title);
  close();
}

void CommunicationWin::askToExpel() {
  constexpr int Really = 2532;
  // The id is copied because the card closes right away, while the question is still waiting for
  // its answer.
  Managers::alerts().ask(textOf(Really), [id = _member->playerId] { requestKick(id); });
  close();
}

}  // namespace features::alliance
