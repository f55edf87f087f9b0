/*
 * Hands out gifts for level, for days, for logins in a row and for time online. The first three
 * share one claim, which compares a field of the row that the request names with the player's
 * progress and keeps the claimed ids in the player's activity. Online gifts follow one another by
 * number, and each claim starts the wait for the next.
 */
#include "game/state/activities/ActivityConfigs.h"
#include "net/commands/ActivityCmd.h"
#include "server/answers/Answers.h"

namespace server {
namespace gifts {

/// When the wait for the next online gift began. All time counts as spent online.
struct Online {
  double since = 0;
};

// `need` points to the field that holds the threshold, so one body serves a level as well as a row
// id. Equality is enough: level 10 claims a row that needs 10. The id noted in `claimed` is what
// refuses the same row a second time.
template <class Row>
Ref<List> claim(Request& request, int Row::* need, int reached, std::vector<int>& claimed) {
  const auto row = rowOf<Row>(request[0]);
  require((*row).*need <= reached && std::ranges::count(claimed, row->id) == 0);
  claimed.push_back(row->id);
  return list(0, request.player.give(bundleOf(row->rewards)));
}

Ref<List> claimForLevel(Request& request) {
  Player& player = request.player;
  return claim(request, &LevelRewardConfig::level, player.level(), player.activity->levelRewards);
}

Ref<List> claimForOpening(Request& request) {
  Player& player = request.player;
  return claim(request, &KaiFuRewardConfig::id, player.loginDays, player.activity->kaifuReward);
}

Ref<List> claimForLogin(Request& request) {
  Player& player = request.player;
  return claim(request, &ContinueLoginRewardConfig::id, player.conDays,
               player.activity->dailyReward);
}

void countOnlineTime(Request& request, int /*cmd*/) {
  Player& player = request.player;
  player.onlineTimes =
      static_cast<int>((player.clock.now() - player.state<Online>().since) / Second);
}

Ref<List> claimForOnline(Request& request) {
  Player& player = request.player;
  // The request has no say here: after gift 2 it can only be row 3.
  const auto row = rowOf<OnlineGiftConfig>(player.onlineRewardId + 1);
  require(request.now() - player.state<Online>().since >= row->onlineTime * Second);
  ++player.onlineRewardId;
  // Time waited beyond the need is not carried over to the next gift.
  player.state<Online>().since = request.now();
  return list(0, player.give(bundleOf(row->rewards)));
}

void setUp(Player& player) {
  player.state<Online>().since = player.clock.now();
  if (!player.isVeteran) return;
  player.conDays = player.loginDays = 3;
  player.activity->dailyReward = player.activity->kaifuReward = player.activity->levelRewards = {1};
}

/// The day after a full row of logins brings the latest gift once more.
void newDay(Player& player) {
  std::vector<int>& claimed = player.activity->dailyReward;
  // conDays must already count the new day: with 7 rows this holds at 8, not at 7 or 9.
  const bool wasFull = player.conDays - 1 == std::ssize(allRows<ContinueLoginRewardConfig>());
  if (wasFull && !claimed.empty()) claimed.pop_back();
}

}  // namespace gifts

Feature giftAnswers() {
  return {
      .answers = {{ActivityCmd::LEVE_REWARD, gifts::claimForLevel},
                  {ActivityCmd::KAIFU_REWARD, gifts::claimForOpening},
                  {ActivityCmd::CONTINUE_LOGIN_REWARD, gifts::claimForLogin},
                  {ActivityCmd::RECEIVE_ONLINE_GIFT, gifts::claimForOnline}},
      .hooks = {{"login-days",
                 [](Request& request) {
                   request.player.conDays = request.player.loginDays = request.integer(0);
                 }}},
      .setUp = gifts::setUp,
      .newDay = gifts::newDay,
      .served = gifts::countOnlineTime,
  };
}

}  // namespace server
