/*
 * Turns the server's answers about friends, applications, messages and gifts of stamina into
 * changes of FriendModel, tips and alerts. regist ties each command to its handler. To learn what
 * an answer is about, most handlers read back through answer.sent what the sender attached to the
 * request. The type asked for must match the attached one, so senders and handlers have to change
 * together.
 */
#include "features/friends/FriendController.h"

#include "data/types/ConstantType.h"
#include "features/friends/FriendSubViews.h"
#include "game/state/player/UserModel.h"
#include "game/state/social/FriendModel.h"
#include "net/commands/FriendCmd.h"
#include "net/commands/UserCmd.h"

namespace features::friends {
namespace {

constexpr int GiftTaken = 11006, GiftSent = 11007, Applied = 11008, MessageLeft = 11009,
              AllGiftsTaken = 11010;

/// Books the stamina of these gifts, and tells how much that is.
int receiveGifts(const std::vector<double>& ids) {
  // Each gift is worth the same constant: if that is 2, three ids book 6.
  const int stamina = static_cast<int>(ids.size()) * toInt32(constant(ConstantType::FRIEND_NAILI));
  FriendModel::ins()->getNailiRemainTimes += stamina;
  FriendModel::ins()->delNailArr(ids);
  // storeTotal gets the new total and not the gain, hence the sum with the present stamina.
  storeTotal(PlayerAttributeKeys::NAI_LI, playerHas(PlayerAttributeKeys::NAI_LI) + stamina);
  return stamina;
}

void changeList(int kind, const std::function<void(Friends&)>& change) {
  const Ref<FriendModel> model = FriendModel::ins();
  // The change is made on a local list, which reaches the model only through updateFriendHash.
  Friends players = model->getFriendListByType(kind);
  change(players);
  model->delRequestArrTips = true;
  model->updateFriendHash(kind, std::move(players));
}

/// After a second answer.
void relistGifts() {
  request(FriendCmd::LIST_FRIEND_NAILI, 0, FriendModel::NAILI_LENGTH);
  request(UserCmd::PLAYER_ATTRIBUTES, list(PlayerAttributeKeys::NAI_LI));
}

}  // namespace

void FriendController::regist() {
  registHandle(FriendCmd::ADD_OR_DEL_FRIEND, &FriendController::deleteHandler);
  registHandle(FriendCmd::SEND_ADDFRIEND_REQUEST, &FriendController::applyHandler);
  registHandle(FriendCmd::SEARCH_TEAMMATE_BY_KEYWORDS, &FriendController::listHandler);
  registHandle(FriendCmd::RECOMMEND_FRIENDS, &FriendController::recommendHandler);
  registHandle(FriendCmd::SEARCH_TEAMMATE, &FriendController::listHandler);
  // This command takes all gifts at once; GET_AND_SEND_NAILI, registered last, takes a single one.
  registHandle(FriendCmd::GET_FRIEND_NAILI, &FriendController::takeAllGiftsHandler);
  registHandle(FriendCmd::LIST_FRIEND_NAILI, &FriendController::listGiftsHandler);
  registHandle(FriendCmd::LEAVE_A_MESSAGE, &FriendController::messageHandler);
  registHandle(FriendCmd::SEND_NAILI, &FriendController::sendGiftHandler);
  registHandle(FriendCmd::GET_AND_SEND_NAILI, &FriendController::takeGiftHandler);
}

void FriendController::deleteHandler(const Answer& answer) {
  const auto playerId = answer.sent<double>();
  // The id is the one that FriendMenuWin attached; after a failure the friend stays listed.
  if (answer.succeeded() && playerId) FriendModel::ins()->delFriendByID(*playerId);
}

/// The player leaves the list that he was found in, whatever the answer.
void FriendController::applyHandler(const Answer& answer) {
  // Without an attached application there is no player, so both list changes are skipped, but a
  // success still shows its tip.
  const auto [player, kind] =
      answer.sent<FriendUtil::Application>().value_or(FriendUtil::Application{});
  if (player) {
    changeList(kind, [id = player->playerId](Friends& found) {
      const auto entry =
          std::ranges::find_if(found, [&](auto& one) { return one->playerId == id; });
      // The player may be gone from that list by now, and then nothing is erased.
      if (entry != found.end()) found.erase(entry);
    });
  }
  if (!answer.succeeded()) return;
  if (player)
    changeList(FriendType::FRIENDLY, [added = player](Friends& all) { all.push_back(added); });
  TipsView::showTips(textOf(Applied));
}

void FriendController::listHandler(const Answer& answer) {
  const auto kind = answer.sent<int>();
  // The attached kind says which list to fill, so an answer without it is dropped.
  if (!answer.succeeded() || !kind) return;
  if (answer.cmd() == FriendCmd::SEARCH_TEAMMATE) answer.markAnswered();
  FriendModel::ins()->updateFriendHash(*kind, answer.records<FriendVO>(1));
}

void FriendController::recommendHandler(const Answer& answer) {
  // The records are at index 0 here, while listHandler reads them at index 1.
  FriendModel::ins()->updateFriendHash(FriendType::RECOMMEND_FRIENDS, answer.records<FriendVO>(0));
}

void FriendController::messageHandler(const Answer& answer) {
  if (answer.succeeded()) TipsView::showTips(textOf(MessageLeft));
}

// Gifts of stamina

void FriendController::listGiftsHandler(const Answer& answer) {
  if (!answer.succeeded()) return;
  FriendModel::ins()->getNailiRemainTimes = answer.integer(2);
  FriendModel::ins()->setFriendNailiArr(answer.records<FriendNaili>(1));
}

void FriendController::sendGiftHandler(const Answer& answer) {
  if (!answer.succeeded()) return;
  // The attached object is the one the row showed, so the flag keeps its gift button disabled when
  // that object is drawn again.
  if (const auto receiver = answer.sent<Ref<FriendVO>>()) (*receiver)->sended = true;
  TipsView::showTips(textOf(GiftSent));
}

void FriendController::takeGiftHandler(const Answer& answer) {
  if (!answer.succeeded()) return;
  // The attached id lets the gift be booked here without another request. If it is missing, the
  // gift list and the stamina are fetched from the server instead.
  if (const auto id = answer.sent<double>())
    return TipsView::showTips(textOf(GiftTaken, receiveGifts({*id})));
  relistGifts();
}

void FriendController::takeAllGiftsHandler(const Answer& answer) {
  if (!answer.succeeded()) return;
  if (!answer.sent<AllGifts>()) return relistGifts();
  // The answer itself names the gifts that were taken, and only these are booked.
  const int stamina = receiveGifts(answer.values<double>(1));
  Managers::alerts().show(textOf(AllGiftsTaken, stamina), {AFlagType::SURE});
}

}  // namespace features::friends
