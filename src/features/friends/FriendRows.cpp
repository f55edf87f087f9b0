/*
 * Fills the rows for friends and for gifts of stamina. The base template writes what both have in
 * common, and each derived row calls it before adding its own fields. Taps send requests with data
 * of the row attached, which FriendController reads when the answer comes.
 */
#include "features/friends/FriendRows.h"

#include "data/types/ConstantType.h"
#include "features/friends/FriendMenuWin.h"
#include "game/state/Answer.h"
#include "game/state/social/ChatUtil.h"
#include "game/widgets/numbers/NumberComp.h"
#include "net/commands/FriendCmd.h"
#include "ui/utilities/OverTimeUtil.h"

namespace features::friends {

template <class T>
void FriendBaseFriendComp<T>::show(const Ref<T>& player) {
  const Skin& skin = this->skin();
  // Rank 0 means unranked, and a rank below the arena's opening level is not shown either.
  const bool isRanked =
      player->rank != 0 && player->level >= constant(ConstantType::ARENA_OPEN_LEVEL);
  skin.text("playerName")->setText(player->name);
  skin.text("initial")->setText(ChatUtil::beginningOf(player->name, 1));
  skin.text("rank")->setText(isRanked ? "竞技场排名:" + std::to_string(player->rank) : "未上榜");
  numberIn(skin, "level", "NUM.YellowNum")->setValue(player->level);
  numberIn(skin, "power", "NUM.YellowNum2")->setValue(player->fight);
}

// The template's body is in this file alone, so each row type used elsewhere must be instantiated
// here to link.
template class FriendBaseFriendComp<FriendVO>;
template class FriendBaseFriendComp<FriendNaili>;

void FriendFriendComp::build() {
  skin().button("sendEndurance", {this, &FriendFriendComp::sendGift});
  skin().button("menu", {this, &FriendFriendComp::openMenu});
}

void FriendFriendComp::show(const Ref<FriendVO>& player) {
  FriendBaseFriendComp::show(player);
  skin().text("state")->setHtmlText(FriendUtil::stateOnline(player->online));
  skin().button("sendEndurance")->setEnabled(!player->sended);
}

void FriendFriendComp::sendGift() {
  requestWith(row(), FriendCmd::SEND_NAILI, row()->playerId);
  // Disabled before the answer comes, so a second tap cannot send the gift twice.
  skin().button("sendEndurance")->setEnabled(false);
}

void FriendFriendComp::openMenu() {
  Managers::windows().open<FriendMenuWin>(row());
}

void FriendNailiComp::show(const Ref<FriendNaili>& gift) {
  FriendBaseFriendComp::show(gift);
  skin().text("days")->setText(OverTimeUtil::handlerTimeTxt(gift->sendDate));
}

void FriendNailiComp::take() {
  // This is the gift's id, not the player's; takeGiftHandler books the gift by it.
  requestWith(row()->id, FriendCmd::GET_AND_SEND_NAILI, row()->id);
}

}  // namespace features::friends
