/*
 * Decides when the client's data is stale and sends the requests that renew it. One path is the
 * end of the day: dayEnded resets the models, sets the next deadline and, after a random pause,
 * runs askAnew. The other is catchUp, which notes in two flags what is due and lets
 * askForWhatIsDue ask for it, with a timer that keeps the rounds apart. A full round, askForAll,
 * asks for the lasting lists and then ends in askAnew as well. Requests for everything wait while
 * the player may not be called away.
 */
#include "game/state/player/TimeToRefreshMgr.h"

#include "core/time/SimpleTimer.h"
#include "game/state/Answer.h"
#include "game/state/Pages.h"
#include "game/state/activities/ActivityModel.h"
#include "game/state/alliance/AllianceModel.h"
#include "game/state/arena/ArenaModel.h"
#include "game/state/campaign/DungeonModel.h"
#include "game/state/goods/souls/MuhonModel.h"
#include "game/state/player/UserModel.h"
#include "game/state/player/UserUtil.h"
#include "game/state/rules/Calls.h"
#include "game/state/rules/OpenLevelUtil.h"
#include "game/state/shop/ShopModel.h"
#include "game/state/social/FriendModel.h"
#include "game/state/tower/TowerModel.h"
#include "net/commands/ActivityCmd.h"
#include "net/commands/AllianceCmd.h"
#include "net/commands/ArenaCmd.h"
#include "net/commands/BagCmd.h"
#include "net/commands/BloodWarCmd.h"
#include "net/commands/DailyTaskCmd.h"
#include "net/commands/DestinyCmd.h"
#include "net/commands/DongfuCmd.h"
#include "net/commands/DungeonCmd.h"
#include "net/commands/EquipCmd.h"
#include "net/commands/EscortCmd.h"
#include "net/commands/FriendCmd.h"
#include "net/commands/HeroCmd.h"
#include "net/commands/MuhonCmd.h"
#include "net/commands/RechargeCmd.h"
#include "net/commands/RobCmd.h"
#include "net/commands/ShopCmd.h"
#include "net/commands/TowerCmd.h"
#include "net/commands/TreasureCmd.h"
#include "net/commands/UserCmd.h"
#include "net/commands/VipCmd.h"
#include "runtime/devices/Device.h"

namespace game {

namespace {

// In milliseconds. It is the least pause after a day's end, the wait before a retry and the gap
// between two rounds of catching up.
constexpr double FewSeconds = 3000;

/// What no change of day touches.
constexpr int Lasting[] = {
    HeroCmd::LIST_HEROS,
    HeroCmd::LIST_HEROCLIPS,
    HeroCmd::LOAD_ZHENFA_INFO,
    EquipCmd::LIST_USER_EQUIP_BAG,
    EquipCmd::LIST_EQUIP_CHIP,
    TreasureCmd::LIST_TREASURE,
    TreasureCmd::LIST_TREASURECHIP,
    MuhonCmd::LIST_MUHON,
    BagCmd::LIST_REWARD_CENTER,
    BloodWarCmd::GET_BLOODWAR_INFO,
    RechargeCmd::LOAD_PLAYER_RECHARGE_INFO,
    VipCmd::GET_VIP_BUGINFO,
    DungeonCmd::LOAD_SWOP_INFO,
    DestinyCmd::LOAD_DESTINY_INFO,
};

/// Loaded by every login.
constexpr int Always[] = {UserCmd::GET_BACK_RESOURCES, DungeonCmd::LOAD_DUNGEON_INFO,
                          TowerCmd::GET_TOWER_INFO};
/// Loaded once they are reached.
constexpr int OnceLoaded[] = {ActivityCmd::LOAD_ACTIVTY_INFO, ShopCmd::PERSON_BUY_INFO,
                              EscortCmd::LOAD_ESCORT_INFO,    DongfuCmd::LOAD_TREE_INFO,
                              DongfuCmd::LOAD_OFFERING_GUI,   DongfuCmd::GET_PLAYER_MAZE_INFO,
                              DongfuCmd::GET_UNDERTOWN_INFO,  RobCmd::GET_ROB_INFO};

/// Loaded by a page when it opens; one that is open must ask again.
struct AskedByPage {
  // A reference, so shown() tells the page's state at the moment of asking.
  const PageBase& page;
  int cmd;
};
// A page may stand here with several commands, and a command with several pages; it is asked for
// once for each of its pages that is shown.
const AskedByPage AskedByPages[] = {
    {pages::hall, ActivityCmd::LOAD_HIT_WHITE_DEMON},
    {pages::alliance, AllianceCmd::GET_PLAYER_ALLIANCE_TASKS},
    {pages::allianceTasks, AllianceCmd::GET_PLAYER_ALLIANCE_TASKS},
    {pages::allianceCity, AllianceCmd::GET_HALL_INFO},
    {pages::alliance, AllianceCmd::GET_DEITYBEAST_INFO},
    {pages::allianceBeast, AllianceCmd::GET_DEITYBEAST_INFO},
    {pages::allianceShop, AllianceCmd::GET_ALLIANCE_SHOP_INFO},
};

/// Its answer takes the place of what the client holds.
bool isList(int cmd) {
  const auto hasIt = [cmd](const auto& cmds) {
    return std::ranges::find(cmds, cmd) != std::end(cmds);
  };
  // LOAD_POINT_INFO is named by itself because it is asked for by chapter and so stands in none of
  // the arrays.
  return cmd == DungeonCmd::LOAD_POINT_INFO || hasIt(Lasting) || hasIt(Always) || hasIt(OnceLoaded);
}

}  // namespace

// Clears the running pause as well as the deadline, so a caller that wants a pause must start it
// afterwards.
void TimeToRefreshMgr::waitForEndOf(double time) {
  stopWaiting();
  // The last millisecond of the day that holds the given time, 23:59:59.999.
  _nextReset = Mobile::transTime(time, 999, 59, 59, 23);
  _deadline = Managers::maintimes().setDeadline(_nextReset, {this, &TimeToRefreshMgr::dayEnded});
}

/// The clock may be set back a little, and this day must not end twice.
void TimeToRefreshMgr::dayEnded() {
  constexpr double Margin = 180000, Spread = 30000;
  ActivityModel::ins()->nextDay();
  TowerModel::instance()->nextDay();
  DungeonModel::ins()->nextDay();
  ShopModel::instance()->nextDay();
  FriendModel::ins()->nextDay();
  AllianceModel::instance()->nextDay();
  // Three minutes past the end of the day lie in the new day, so the next reset is that day's end
  // even if the clock then goes back by a minute.
  waitForEndOf(Managers::maintimes().time() + Margin);
  // Between 3 and 33 seconds. It has to follow waitForEndOf, which would cancel this pause.
  askLater(FewSeconds + randomNumber() * Spread);  // not all players in the same second
}

void TimeToRefreshMgr::askLater(double pause) {
  _pause = Managers::maintimes().setCountdown(pause, {this, &TimeToRefreshMgr::askAnew});
}

void TimeToRefreshMgr::askAnew() {
  // A fight that was won enters its stars when it ends, and the answer has them already
  if (!mayBeCalledAway()) return askLater(FewSeconds);
  // These marks record which commands have already been asked for.
  CmdReqMgr& marks = CmdReqMgr::instance();
  for (int cmd : Always) requestQuietly(cmd);
  for (int cmd : OnceLoaded) {
    // The mark is read before it is cleared; the other way round nothing would be asked for again.
    // What was never loaded is left alone.
    if (marks.cmdReqState(cmd)) requestQuietly(cmd);
    marks.clearCmdReq(cmd);
  }
  if (OpenLevelUtil::isOpened(ConstantType::DAILY_TASK_OPEN_ID, false))
    requestQuietly(DailyTaskCmd::LOAD_TASK_INFO);
  // Asked for when the client already holds arena data; otherwise there is nothing to renew.
  if (ArenaModel::instance()->playerArena) requestQuietly(ArenaCmd::LOAD_ARENA_INFO);
  if (MuhonModel::instance()->muhonQuility >= 0) requestQuietly(MuhonCmd::GET_MUHON_INFO);
  for (const auto& [page, cmd] : AskedByPages) {
    // Cleared for hidden pages too, so that an old mark does not make them pass for loaded when
    // they next open.
    marks.clearCmdReq(cmd);
    if (page.shown()) requestQuietly(cmd);
  }
  if (pages::friends.shown())
    requestQuietly(FriendCmd::LIST_FRIEND_NAILI, 0, FriendModel::NAILI_LENGTH);
}

void TimeToRefreshMgr::catchUp(int cmd, bool wasSentAgain) {
  if (UserModel::getIns()->playerId == 0) return;  // not logged in yet
  _areTotalsDue = true;
  // Once set, this stays set until askForAll runs; a later answer that needs the totals alone does
  // not take it back.
  _isAllDue = _isAllDue || wasSentAgain || isList(cmd);
  // A timer that is already waiting will see the flags, so nothing is asked now. With answers at
  // 0, 1 and 2 seconds the first is acted on at once and the other two together at 3.
  if (!Managers::timers().contains({this, &TimeToRefreshMgr::askForWhatIsDue})) askForWhatIsDue();
}

void TimeToRefreshMgr::askForWhatIsDue() {
  // With nothing due no new timer is set, which ends the series of rounds.
  if (!_areTotalsDue && !_isAllDue) return;
  // Set before anything is asked, so that a catchUp from now on waits for the next round.
  Managers::timers().add({this, &TimeToRefreshMgr::askForWhatIsDue}, FewSeconds, 1);
  if (std::exchange(_areTotalsDue, false)) UserUtil::refreshTotals();
  // If the player may not be called away the flag stays, and the timer set above tries again.
  if (_isAllDue && mayBeCalledAway()) askForAll();
}

void TimeToRefreshMgr::askForAll() {
  // Cleared before the requests go out, so that a need noted from here on leads to another round.
  _isAllDue = false;
  for (int cmd : Lasting) requestQuietly(cmd);
  for (int chapter : DungeonModel::ins()->loadedChapters())
    requestQuietly(DungeonCmd::LOAD_POINT_INFO, chapter);
  // Does not postpone itself here, since the caller has just checked mayBeCalledAway.
  askAnew();
}

void TimeToRefreshMgr::stopWaiting() {
  // Each field is set to 0 as its timer is removed, so that an old number is not used a second
  // time.
  for (std::uint32_t* timer : {&_deadline, &_pause})
    Managers::maintimes().removeTime(std::exchange(*timer, 0));
}

void TimeToRefreshMgr::cleanup() {
  stopWaiting();
  _nextReset = 0;
  // A round whose timer is still waiting then finds nothing due and ends without asking.
  _areTotalsDue = _isAllDue = false;
}

}  // namespace game
