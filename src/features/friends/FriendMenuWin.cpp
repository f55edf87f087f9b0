/*
 * Offers the actions on one friend. The callbacks capture the friend's record themselves, so the
 * window needs no field for it.
 */
#include "features/friends/FriendMenuWin.h"

#include "game/state/Answer.h"
#include "game/state/Pages.h"
#include "game/state/social/FriendModel.h"
#include "net/commands/FriendCmd.h"

namespace features::friends {
namespace {

void askToDelete(double playerId) {
  constexpr int Really = 11004;
  // The menu closes while this question is still open, so the callback holds the id and nothing of
  // the window.
  Managers::alerts().ask(textOf(Really), [playerId] {
    // The first id is attached for deleteHandler, the second goes to the server.
    requestWith(playerId, FriendCmd::ADD_OR_DEL_FRIEND, playerId, int{HandleType::DEL_FRIEND});
  });
}

}  // namespace

FriendMenuWin::FriendMenuWin(const Ref<FriendVO>& vo) : BaseEquipAlertWin("Friend.FriendMenuView") {
  _panel.text("playerName")->setText(vo->name);
  _panel.closeButton("close");
  entry("message", [vo] { pages::friendMessage.open(vo->playerId); });
  entry("formation", [vo] { pages::otherLineup.open({vo->playerId, vo->name}); });
  entry("del", [vo] { askToDelete(vo->playerId); });
  // Bypasses entry, so the menu stays open after the tip.
  _panel.button("fight", [] { TipsView::showTips("功能尚未开放"); })->setPale(true);
}

void FriendMenuWin::entry(Skin::Path path, Callback<> chosen) {
  _panel.button(path, [chosen] {
    chosen();
    Managers::windows().close<FriendMenuWin>();
  });
}

}  // namespace features::friends
