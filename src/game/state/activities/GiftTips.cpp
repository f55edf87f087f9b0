/*
 * Works out for each kind of gift whether one can be claimed now, is still to come, or none is
 * left. Level, opening and login gifts share stateOfGifts, which holds the rows of a config table
 * against the player's claimed ids and progress. Online gifts depend on a single due time from the
 * model instead.
 */
#include "game/state/activities/GiftTips.h"

#include "game/state/activities/ActivityConfigs.h"
#include "game/state/activities/ActivityModel.h"
#include "game/state/player/UserModel.h"

namespace game {
namespace {

/// A row is due when what it `needs` is `reached` and its id is not among the `claimed`.
template <class Row>
GiftTips::State stateOfGifts(std::vector<int> PlayerActivity::* claimed, int Row::* needs,
                             double reached) {
  const Ref<PlayerActivity> record = ActivityModel::ins()->playerActivity;
  if (!record) return GiftTips::State::WAITING;
  // Starts from nothing left, and each unclaimed row can only raise that. With rows for levels 10,
  // 20 and 30 and the first claimed, level 15 gives WAITING, and level 20 gives DUE at the second
  // row, where the search stops. An empty table stays ALL_CLAIMED.
  GiftTips::State state = GiftTips::State::ALL_CLAIMED;
  for (const Ref<Row>& row : LocalDataMgr::getAllCfgsByName<Row>()) {
    if (std::ranges::count((*record).*claimed, row->id) > 0) continue;
    if ((*row).*needs <= reached) return GiftTips::State::DUE;
    state = GiftTips::State::WAITING;
  }
  return state;
}

}  // namespace

GiftTips::State GiftTips::level() {
  return stateOfGifts(&PlayerActivity::levelRewards, &LevelRewardConfig::level, playerLevel());
}

// The row's id doubles as the number of days it needs, here and in continuousLogin.
GiftTips::State GiftTips::opening() {
  return stateOfGifts(&PlayerActivity::kaifuReward, &KaiFuRewardConfig::id,
                      ActivityModel::ins()->loginDays);
}

GiftTips::State GiftTips::continuousLogin() {
  return stateOfGifts(&PlayerActivity::dailyReward, &ContinueLoginRewardConfig::id,
                      ActivityModel::ins()->cLoingDays);
}

GiftTips::State GiftTips::online() {
  const std::optional<double> due = ActivityModel::ins()->nextOnlineGiftTime();
  if (!due) return State::ALL_CLAIMED;
  return *due <= Managers::maintimes().time() ? State::DUE : State::WAITING;
}

}  // namespace game
