/*
 * Carries a login from the first data requests to the first screen. `requestPreData` sends for the
 * player's data; `initGameMgrs` sets up the managers and waits for the saved habits, whose
 * callback applies them and goes on to `enterScreen`. There the ways part: a returning player
 * resumes his guide, while a new one sees the prologue and its fight before the first dungeon
 * opens. Both ways pass through `getRefreshData`, which asks for the features already open and
 * starts the polling.
 */
#include "app/LoginMgr.h"

#include "app/Releaser.h"
#include "core/sound/SoundManager.h"
#include "core/utilities/Action.h"
#include "core/views/SceneMgr.h"
#include "data/types/HabitType.h"
#include "data/types/SoundType.h"
#include "fight/story/HavocFightMgr.h"
#include "game/guide/GuideLoginUtil.h"
#include "game/guide/GuideMgr.h"
#include "game/state/activities/ActivityUtil.h"
#include "game/state/campaign/DungeonUtil.h"
#include "game/state/destiny/DestinyModel.h"
#include "game/state/destiny/DestinyUtil.h"
#include "game/state/device/AnalyticsMgr.h"
#include "game/state/device/LocalNotifyMgr.h"
#include "game/state/notices/NoticeModel.h"
#include "game/state/player/HabitMgr.h"
#include "game/state/player/LevelOpenMgr.h"
#include "game/state/player/TimeToRefreshMgr.h"
#include "game/state/player/UserModel.h"
#include "game/state/rules/OpenLevelUtil.h"
#include "game/state/rules/OpenPageUtil.h"
#include "game/state/tasks/DailyTaskUtil.h"
#include "net/Cmd.h"
#include "net/CmdReqMgr.h"
#include "net/PollMgr.h"
#include "net/SocketMgr.h"
#include "runtime/devices/Loop.h"

namespace app {

using namespace net;
using core::GuiInfo;
using core::Managers;
using core::SceneMgr;
using core::Value;
using data::ConstantType;
using data::HabitType;
using game::AnalyticsMgr;
using game::PlayerAttributeKeys;
using game::UserModel;
using runtime::list;

namespace {

constexpr bool toHistory = true, showLoading = true;
constexpr int FirstDungeon = DungeonModel::FIRST_DUNGEON;

void reportAccount() {
  const core::Ref<UserModel> user = UserModel::getIns();
  // With platform p, server s1 and player 7 the server becomes "p_s1" and the account "p_s1_7";
  // without server info they are "p_" and "p__7".
  std::string server = user->platformId() + "_";
  if (user->serverInfo()) server += user->serverInfo()->serverId;
  AnalyticsMgr& analytics = AnalyticsMgr::instance();
  analytics.setAccountID(server + "_" + Value(user->playerId).text());
  analytics.setAccountType();
  analytics.setAccountServer(server);
  analytics.setAccountLevel(game::playerLevel());
  analytics.setAccountName(user->playerName);
}

// Without info on the dungeon the main scene opens instead, so the player gets a screen in either
// case.
void openLevelSelectView(int dungeonId) {
  const Ref<DungeonInfo> chapter = DungeonModel::ins()->getDungeonInfoVoByBaseID(dungeonId);
  chapter ? DungeonUtil::openLevelSelectView(chapter) : OpenPageUtil::openMainScene();
}

/// Opens what the new player's guide is about to use.
void resumeGuide() {
  GuideLoginUtil::getIns().findReloginID();
  const Ref<GuideConfig> step = GuideMgr::instance().currentRow();
  // 0 stands for no dungeon and leads to the main scene. It stays when there is no step, when the
  // step has another component, or when its stage has no row.
  int dungeonId = 0;
  if (step && step->compName == "rewardBox") dungeonId = FirstDungeon;
  if (step && step->compName == "levelComp") {
    // Here `compValue` is the id of a stage, whose row tells the dungeon to open.
    auto stage = LocalDataMgr::getCfg<PointConfig>(Value(step->compValue).integer());
    if (stage) dungeonId = stage->dungeonId;
  }
  dungeonId ? openLevelSelectView(dungeonId) : OpenPageUtil::openMainScene();
}

bool isOpen(int feature) {
  // The check runs at login and not on a tap of the player, so no tip is asked for.
  constexpr bool ShowTip = false;
  return OpenLevelUtil::isOpened(feature, ShowTip);
}

}  // namespace

void LoginMgr::requestPreData() {
  SocketMgr& sockets = Managers::sockets();
  sockets.send(SystemCmd::GET_SERVER_TIME);
  // `nullptr` and `{}` fill the places before the last argument, which turns the loading display
  // off.
  sockets.send(UserCmd::GET_BACK_RESOURCES, nullptr, {}, !showLoading);
  sockets.send(RechargeCmd::LOAD_PLAYER_RECHARGE_INFO);
  sockets.send(ShopCmd::PERSON_BUY_INFO, nullptr, {}, !showLoading);
  sockets.send(DungeonCmd::LOAD_DUNGEON_INFO);
  DungeonUtil::loadPointInfo(FirstDungeon);
  DungeonUtil::loadPointInfo(FirstDungeon + 1);
  sockets.send(TowerCmd::GET_TOWER_INFO);
  sockets.send(TowerCmd::LIST_TEMP_ATTRIBUTE);
  sockets.send(AllianceCmd::ALLIANCE_MAIN_INTERFACE);
  sockets.send(ActivityCmd::LOAD_CUSTOM_ACTIVITY2);
  auto keys = core::make<core::List>();
  for (int key : PlayerAttributeKeys::BASE_ATTRIBUTE_KEY) keys->push(key);
  // `list(keys)` wraps the list once more: the command gets a single argument, which is the whole
  // list of keys.
  sockets.send(UserCmd::GET_LOGINMGR, list(keys));
}

void LoginMgr::initGameMgrs() {
  DestinyModel::instance()->destinyTip = DestinyUtil::checkDestinyTip();
  reportAccount();
  Releaser::instance().loginGameRole();
  LevelOpenMgr::instance().init();
  // The rest of the login hangs on this callback; until it runs, no screen is opened from here.
  HabitMgr::instance().init(UserModel::getIns()->account(), &LoginMgr::habitInitComplete);
}

void LoginMgr::habitInitComplete() {
  auto& sounds = core::SoundManager::instance();
  Value muted = HabitMgr::instance().getHabitById(HabitType::SOUND_STATE);
  // A habit that is none leaves the current setting as it is; the same goes for the frame rate
  // below.
  if (!muted.isNone()) sounds.setMuted(muted.flag());
  Value frameRate = HabitMgr::instance().getHabitById(HabitType::FRAME_RATE);
  if (!frameRate.isNone()) {
    using Rate = data::FrameRate;
    // A saved rate outside the bounds is moved to the nearer one.
    runtime::Loop::instance().setFrameRate(
        std::clamp(frameRate.number(), Rate::SLOWEST, Rate::FASTEST));
  }
  game::LocalNotifyMgr::instance().init();
  // Comes after `setMuted`, so that the music starts under the saved setting.
  sounds.bgPlay(data::BackgroundSound::BGM1);
  enterScreen();
}

void LoginMgr::enterScreen() {
  if (!UserModel::getIns()->isCreateJustNow) {
    resumeGuide();
    NoticeModel::instance()->updateNotice();
    // For a new player this call comes later, from `handlerAtkPointHandler`.
    return getRefreshData();
  }
  AnalyticsMgr::instance().onEvent("大闹天宫前动画", {{"begin", "大闹天宫前动画开始播放"}});
  GuiInfo prologue("com.view.login.ProloguePage");
  // The page is given `playPrologue` as an action, and the login goes on when that is run.
  auto next = core::make<core::Action>(&LoginMgr::playPrologue);
  SceneMgr::instance().visit(prologue, list(next), !toHistory);
}

void LoginMgr::playPrologue() {
  AnalyticsMgr::instance().onEvent("大闹天宫前动画", {{"end", "大闹天宫前动画播放结束"}});
  AnalyticsMgr::instance().onMessionBegin("大闹天宫");
  fight::HavocFightMgr::instance().enter([] { handlerAtkPointHandler(); });
}

void LoginMgr::handlerAtkPointHandler() {
  getRefreshData();
  openLevelSelectView(FirstDungeon);
}

void LoginMgr::getRefreshData() {
  if (isOpen(ConstantType::ESCORT_OPEN_LV)) Managers::sockets().send(EscortCmd::LOAD_ESCORT_INFO);

  constexpr std::pair<int, int> EstateParts[] = {
      {ConstantType::DONGFU_OPEN_LV, DongfuCmd::LOAD_TREE_INFO},
      {ConstantType::QIUQIAN_OPEN, DongfuCmd::LOAD_OFFERING_GUI},
      {ConstantType::MAZE_OPEN, DongfuCmd::GET_PLAYER_MAZE_INFO},
      {ConstantType::UNDER_TOWN_OPEN, DongfuCmd::GET_UNDERTOWN_INFO},
  };
  // A feature that is still closed is left out, and this method does not come back to it when it
  // opens.
  for (auto [openLevel, cmd] : EstateParts) {
    if (isOpen(openLevel)) CmdReqMgr::instance().cmdReqCheck(cmd, nullptr, {}, !showLoading);
  }
  if (isOpen(ConstantType::DAILY_TASK_OPEN_ID) && game::DailyTaskUtil::hasTaskRewardNotGet()) {
    Managers::sockets().send(DailyTaskCmd::LOAD_TASK_INFO, nullptr, {}, !showLoading);
  }

  constexpr double StatePeriod = 180000;
  constexpr bool AtOnce = false;
  // One pass through `enterScreen` takes just one of the two ways here, so the poll is registered
  // once for it.
  PollMgr::instance().registPoll(StatePeriod, UserCmd::GET_PLAYER_STATE, nullptr, {}, AtOnce);
  ActivityUtil::bossOpenStatusCheck();
  TimeToRefreshMgr::instance().initRefreshTimer();
}

}  // namespace app
