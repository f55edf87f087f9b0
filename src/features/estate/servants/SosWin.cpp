/*
 * Lists the friends who can be called and sends SEEK_HELP for the row that is pressed. The
 * constructor draws at once if cmdReqCheck() returns true; otherwise the first drawing waits for
 * UPDATE_SOS_FRIEND_LIST, which also brings each later one.
 */
#include "features/estate/servants/SosWin.h"

#include "data/types/ConstantType.h"
#include "game/state/Answer.h"
#include "game/state/Texts.h"
#include "game/state/estate/DongfuModel.h"
#include "net/commands/DongfuCmd.h"

namespace features::estate {
namespace {

class CallHelpRender : public ListRow<Ref<FriendFighter>> {
 public:
  CallHelpRender() : ListRow("Dongfu.CallHelpComp") {}

 private:
  void build() override { skin().button("callBtn", {this, &CallHelpRender::call}); }
  void show(const Ref<FriendFighter>& fighter) override {
    skin().text("nameTF")->setText(fighter->name);
    skin().text("fightTF")->setText(std::to_string(fighter->fightCapcity));
  }
  // The row is read at the tap, so the button wired once in build() calls whichever friend is
  // shown by then.
  void call() { request(DongfuCmd::SEEK_HELP, row()->playerId); }
};

}  // namespace

SosWin::SosWin()
    : BaseEquipAlertWin("Dongfu.SosPanel"), _list(listIn<CallHelpRender>(_panel, "list")) {
  _panel.closeButton("closeBtn");
  const Ref<List> range = list(0, constant(ConstantType::FRIEND_MAX));
  if (CmdReqMgr::instance().cmdReqCheck(DongfuCmd::SEEK_FRIEND_FIGHTER, range)) showFriends();
}

void SosWin::updateData(const Topics& typeStack) {
  if (typeStack.contains(UpdateType::UPDATE_SOS_FRIEND_LIST)) showFriends();
}

void SosWin::showFriends() {
  // One copy feeds the list, the notice and the count, so the three agree.
  const DongfuModel::Friends friends = DongfuModel::instance()->friendList();
  _list->updateData(listOf(friends));
  _panel.show("empty", friends.empty());
  _panel.text("countTF")->setText(outOf(friends.size(), constant(ConstantType::FRIEND_MAX)));
}

}  // namespace features::estate
