/*
 * Turns reward tables and the player's record into gifts with a state, ready for the lists. Three
 * kinds go through giftsOf, which compares the number a row needs with the one reached; online
 * gifts instead follow from the last claimed id. The other functions choose where a list opens and
 * prepare the entries of the reward centre. Gifts are made anew at each call, so stamping one
 * leaves the model as it was.
 */
#include "features/gifts/Gifts.h"

#include "core/utilities/Sort.h"
#include "game/state/activities/ActivityConfigs.h"
#include "game/state/activities/ActivityModel.h"
#include "game/state/activities/GiftTips.h"
#include "game/state/goods/items/ItemModel.h"
#include "game/state/player/UserModel.h"

namespace features::gifts {
namespace {

constexpr int LoginDayText = 11500, LevelText = 11501, OpeningDayText = 11502;

template <class Row>
Ref<Gift> giftOf(const Row& row, std::string title, bool isReached) {
  auto gift = make<Gift>();
  gift->id = row.id;
  gift->title = std::move(title);
  gift->rewards = row.rewards;
  gift->state = isReached ? Gift::State::CLAIMABLE : Gift::State::NOT_YET;
  return gift;
}

/// The gifts of a table whose rows each `need` a number, which their title tells.
template <class Row>
Gifts giftsOf(int Row::* need, double reached, int titleText,
              std::vector<int> PlayerActivity::* claimed) {
  const Ref<PlayerActivity> record = ActivityModel::ins()->playerActivity;
  Gifts gifts;
  for (const Ref<Row>& row : LocalDataMgr::getAllCfgsByName<Row>()) {
    const int needed = (*row).*need;
    gifts.push_back(giftOf(*row, textOf(titleText, needed), needed <= reached));
    // Being received outranks the state that giftOf chose from the number reached. Without a
    // record, no gift counts as received.
    if (record && std::ranges::count((*record).*claimed, row->id) > 0)
      gifts.back()->state = Gift::State::RECEIVED;
  }
  sortBy(gifts, &Gift::id);
  return gifts;
}

int countedLoginDays() {
  constexpr int Week = 7;
  // Nine days in a row count as 7, so later days reach no further than the seventh.
  return std::min(ActivityModel::ins()->cLoingDays, Week);
}

}  // namespace

Gifts levelGifts() {
  const int level = playerLevel();
  return giftsOf(&LevelRewardConfig::level, level, LevelText, &PlayerActivity::levelRewards);
}

Gifts openingGifts() {
  // The id of a row is also the number of days it needs.
  return giftsOf(&KaiFuRewardConfig::id, ActivityModel::ins()->loginDays, OpeningDayText,
                 &PlayerActivity::kaifuReward);
}

Gifts loginGifts() {
  return giftsOf(&ContinueLoginRewardConfig::id, countedLoginDays(), LoginDayText,
                 &PlayerActivity::dailyReward);
}

Gifts onlineGifts() {
  // Online gifts are claimed in order of id. After gift 3, `next` is 4: rows 1 to 3 are left out,
  // 4 is claimable if due, and 5 has to wait.
  const int next = ActivityModel::ins()->onLineAwardId + 1;
  const bool isDue = GiftTips::online() == GiftTips::State::DUE;
  Gifts gifts;
  for (const auto& row : LocalDataMgr::getAllCfgsByName<OnlineGiftConfig>()) {
    const std::string title = "在线" + std::to_string(row->onlineTime / 60) + "分钟奖励";
    if (row->id >= next) gifts.push_back(giftOf(*row, title, row->id == next && isDue));
  }
  sortBy(gifts, &Gift::id);
  return gifts;
}

int placeOfInterest(const Gifts& gifts) {
  // Also the answer for an empty list or one with nothing received. Two received gifts before one
  // not yet reached give place 1.
  int lastReceived = 0;
  for (int place = 0; place < std::ssize(gifts); ++place) {
    if (gifts[place]->state == Gift::State::CLAIMABLE) return place;
    if (gifts[place]->state == Gift::State::RECEIVED) lastReceived = place;
  }
  return lastReceived;
}

int placeOfToday(const Gifts& gifts) {
  // Finds the first id above the days counted, which needs the ids in ascending order. With ids 1
  // to 7 and 3 days this is place 3, so today is place 2; with 0 days the result is held at 0.
  const auto tomorrow = std::ranges::upper_bound(gifts, countedLoginDays(), {}, &Gift::id);
  return std::max(0, static_cast<int>(tomorrow - gifts.begin()) - 1);
}

std::vector<Ref<RewardEntity>> waitingRewards() {
  std::vector<Ref<RewardEntity>> entries = ItemModel::instance()->getRewardHashArray();
  // Sorts the local vector, so the order kept by ItemModel does not change.
  sortBy(entries, &RewardEntity::sendTime);
  return entries;
}

int daysLeft(const RewardEntity& entry, double now) {
  constexpr double DayLength = 86400000, Kept = 14 * DayLength;
  // Times are in milliseconds, and an entry lasts 14 days. One sent 12.5 days ago has 1.5 days
  // left and gives 1; one past its time gives 0, not a negative number.
  return std::max(0, toInt32((entry.sendTime + Kept - now) / DayLength));
}

}  // namespace features::gifts
