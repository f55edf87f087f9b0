/*
 * Lists the friends who can be asked for protection and sends the invitations. The constructor
 * requests LIST_FRIENDS, and the rows are filled when updateData hears UPDATE_ESCORT_INVITE_LIST,
 * reading the friends from EscortModel. A row's button hands that row's invitee to
 * inviteProtector.
 */
#include "features/escort/EscortInviteFriendPage.h"

#include "features/escort/EscortRequests.h"
#include "game/state/Texts.h"
#include "game/widgets/lists/Lists.h"
#include "net/commands/EscortCmd.h"

namespace features::escort {
namespace {

class EscortInviteFriendRender : public ListRow<Ref<EscortInvitee>> {
 public:
  EscortInviteFriendRender() : ListRow("Escort.InviteFriendComp") {}

 private:
  void build() override { skin().button("inviteBtn", {this, &EscortInviteFriendRender::invite}); }
  void show(const Ref<EscortInvitee>& entry) override {
    skin().text("nameTF")->setText(entry->name);
    skin().text("lvTF")->setText(levelText(entry->level));
    skin().text("fightTF")->setText(std::to_string(entry->fightCapcity));
  }
  // The entry is fetched at the press, since build ties the button without knowing an entry.
  void invite() { inviteProtector(row()); }
};

}  // namespace

EscortInviteFriendPage::EscortInviteFriendPage() : BaseEquipAlertWin("Escort.InviteFriendPanel") {
  constexpr int Advice = 16025;
  _panel.closeButton("closeBtn");
  _panel.label("descTF", Advice);
  request(EscortCmd::LIST_FRIENDS);
}

void EscortInviteFriendPage::updateData(const Topics& typeStack) {
  // Until the list's own topic arrives, neither the rows nor the "empty" notice is touched here.
  if (!typeStack.contains(UpdateType::UPDATE_ESCORT_INVITE_LIST)) return;
  const std::vector<Ref<EscortInvitee>>& friends = EscortModel::instance()->inviteList();
  listIn<EscortInviteFriendRender>(_panel, "list", 0)->updateData(listOf(friends));
  _panel.show("empty", friends.empty());
}

}  // namespace features::escort
