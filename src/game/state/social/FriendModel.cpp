/*
 * Keeps the friend lists by kind and the gifts received, and tells listeners after each change
 * made through its methods. The getters hand out sorted copies of a list, but the records in them
 * are shared. FriendUtil's red dots are worked out from this data once it is there, and from
 * UserModel's state flags until then.
 */
#include "game/state/social/FriendModel.h"

#include "game/state/Answer.h"
#include "game/state/Texts.h"
#include "game/state/player/UserModel.h"
#include "net/commands/FriendCmd.h"

namespace game {

Ref<FriendModel> FriendModel::ins() {
  return Managers::models().getInstance<FriendModel>();
}

Friends FriendModel::getFriendListByType(int type) const {
  Friends list = _lists.contains(type) ? _lists.at(type) : Friends();
  // Pairs compare online before level, so a friend online at level 3 precedes one offline at level
  // 50. Equals keep their stored order.
  std::ranges::stable_sort(list, std::greater(), [](const Ref<FriendVO>& one) {
    return std::pair(one->online, one->level);
  });
  return list;
}

void FriendModel::updateFriendHash(int type, Friends list) {
  _lists[type] = std::move(list);
  updateData({UpdateType::UPDATE_FRIEND_HASH});
}

void FriendModel::delFriendByID(double playerId) {
  // Without this check, the subscript would create an empty list and make hasLists true, and
  // handlerFriendNum would stop using the state flag.
  if (hasLists())
    std::erase_if(_lists[FriendType::FRIENDLY],
                  [&](const Ref<FriendVO>& one) { return one->playerId == playerId; });
  updateData({UpdateType::UPDATE_FRIEND_HASH});
}

void FriendModel::setFriendNailiArr(std::vector<Ref<FriendNaili>> gifts) {
  _gifts = std::move(gifts);
  updateData({UpdateType::UPDATE_LIST_FRIEND_NAILI});
}

void FriendModel::delNailArr(const std::vector<double>& ids) {
  // Gifts that were never listed stay unset rather than empty, so handlerNaili goes on asking the
  // state flag.
  if (_gifts)
    std::erase_if(*_gifts, [&](const Ref<FriendNaili>& gift) {
      return std::ranges::count(ids, gift->id) > 0;
    });
  updateData({UpdateType::UPDATE_LIST_FRIEND_NAILI});
}

void FriendModel::nextDay() {
  // Only the list is a copy; its records are the stored ones, so the reset reaches them.
  for (const auto& one : getFriendListByType(FriendType::FRIENDLY)) one->sended = false;
  getNailiRemainTimes = 0;
  updateData({UpdateType::UPDATE_LIST_FRIEND_NAILI});
}

std::string FriendUtil::stateOnline(bool online) {
  constexpr int Online = 33, Offline = 34;
  return colored(textOf(online ? Online : Offline), online ? ColorType::GREEN : ColorType::GRAY);
}

int FriendUtil::nailiLeft() {
  // With a limit of 30 and 28 already given, 2 are left.
  return constant(ConstantType::FRIEND_NAILI_MAX) - FriendModel::ins()->getNailiRemainTimes;
}

bool FriendUtil::handlerNaili() {
  const auto& gifts = FriendModel::ins()->friendNailiArr();
  return gifts ? !gifts->empty() && nailiLeft() >= 1
               : UserModel::getIns()->getStateByType(StateType::FRIEND_NAILI);
}

bool FriendUtil::handlerFriendNum() {
  const Ref<FriendModel> model = FriendModel::ins();
  if (!model->hasLists()) return UserModel::getIns()->getStateByType(StateType::FRIEND_NOT_FULL);
  return std::ssize(model->getFriendListByType(FriendType::FRIENDLY)) <
         constant(ConstantType::FRIEND_MAX);
}

void FriendUtil::apply(double playerId, const Application& from) {
  requestWith(from, FriendCmd::SEND_ADDFRIEND_REQUEST, playerId, "");
}

}  // namespace game
