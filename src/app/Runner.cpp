/*
 * Leads from the login backdrop to a working connection, each stage starting the next through a
 * callback. The first half runs from the version check to the enter window and the login, and
 * stops there until the player chooses to enter. The second half runs from userEnterGame() through
 * content update and preloading to the controllers, the connector and the fetching of players.
 * Between the halves UserModel carries the login data and the chosen server, and both must be set
 * before the second begins. Subclasses supply the login and may add to initCommunica().
 */
#include "app/Runner.h"

#include "app/GameUtil.h"
#include "app/LoginScene.h"
#include "core/models/ControllerMgr.h"
#include "core/views/SceneMgr.h"
#include "core/views/WindowMgr.h"
#include "data/tables/LanguageMgr.h"
#include "features/alliance/AllianceController.h"
#include "features/arena/ArenaController.h"
#include "features/bloodwar/BloodWarController.h"
#include "features/campaign/DungeonController.h"
#include "features/challenges/ActivityController.h"
#include "features/chat/ChatController.h"
#include "features/destiny/DestinyController.h"
#include "features/escort/EscortController.h"
#include "features/estate/DongfuController.h"
#include "features/friends/FriendController.h"
#include "features/furnace/BoilerController.h"
#include "features/history/RecordController.h"
#include "features/login/UserEnterWin.h"
#include "features/mail/MailController.h"
#include "features/plunder/RobController.h"
#include "features/ranks/RankController.h"
#include "features/recharge/RechargeController.h"
#include "features/shop/ShopController.h"
#include "features/shop/VipController.h"
#include "features/tasks/DailyTaskController.h"
#include "features/tower/TowerController.h"
#include "game/state/device/AnalyticsMgr.h"
#include "game/state/goods/equipment/EquipController.h"
#include "game/state/goods/heroes/HeroController.h"
#include "game/state/goods/items/ItemController.h"
#include "game/state/goods/souls/MuhonController.h"
#include "game/state/goods/treasures/TreasureController.h"
#include "game/state/player/UserController.h"
#include "game/state/player/UserModel.h"
#include "game/state/player/UserUtil.h"
#include "home/notices/NoticeController.h"
#include "net/ShortlinkSocket.h"
#include "net/SocketMgr.h"
#include "net/SystemController.h"
#include "ui/alert/AlertMgr.h"

namespace app {

using core::classOf;
using core::Managers;
using core::Ref;
using data::LanguageMgr;
using features::login::UserEnterWin;
using game::UserModel;
using net::SocketEvent;
using ui::AFlagType;

namespace {

// Keys of the texts in the language table; they can be looked up only after the Preloader has
// handed the tables over.
constexpr int RequestTimeout = 14500, BrokenLink = 14501;

}  // namespace

Runner::Runner() : _resUpdater(core::make<ResUpdater>()), _preloader(core::make<Preloader>()) {}

void Runner::start() {
  constexpr bool ToHistory = false;
  // The backdrop is left out of the scene history, so going back from a later scene does not lead
  // to it.
  core::SceneMgr::instance().visit(classOf<LoginScene>(), {}, ToHistory);
  game::AnalyticsMgr::instance().onStart();
}

void Runner::stop() {
  // The app updater exists only if verifyGameVersion() has run; a channel that checks its own
  // version never makes one.
  if (_appUpdater) _appUpdater->clear();
  _resUpdater->clear();
  game::AnalyticsMgr::instance().onDeactivate();
}

// To the enter window

void Runner::verifyGameVersion(const std::string& platformID) {
  // Made on first use and kept, so a repeated check uses the same updater.
  if (!_appUpdater) _appUpdater = core::make<AppUpdater>();
  _appUpdater->checkUpdate(platformID, {this, &Runner::continueGame});
}

// Reached from the updater's callback or straight from the channel's event, hence the test for an
// updater. The enter window opens before the login is asked for, so it already stands there when
// the login is done.
void Runner::continueGame() {
  if (_appUpdater) _appUpdater->clear();
  Managers::windows().open(classOf<UserEnterWin>());
  openLoginUI();
}

void Runner::userLoginVerified(const Ref<game::LoginVerifyData>& loginVerifyData) {
  UserModel::getIns()->setLoginVerifyData(loginVerifyData);
}

// Into the game

void Runner::userEnterGame() {
  // The checks go from account to server to the server's state, and the first that fails ends the
  // attempt. With no login data the login opens; with a login but no server the player is asked to
  // choose; with isOpen at 0 a maintenance notice appears. In all three cases the enter window is
  // not closed here, so the player can try again.
  auto user = UserModel::getIns();
  if (!user->loginVerifyData()) return GameUtil::openUserLogin();
  if (!user->serverInfo()) {
    return Managers::alerts().show("请先选择服务器", {AFlagType::SURE}, {}, {.modalAble = true});
  }
  if (user->serverInfo()->isOpen == 0) {
    return Managers::alerts().show("服务器正在维护，请耐心等待！");
  }
  Managers::windows().close(classOf<UserEnterWin>());
  verifyResVersion();
}

void Runner::verifyResVersion() {
  // The update comes before preloading, because the Preloader must read the new files rather than
  // the old ones.
  _resUpdater->update({this, &Runner::resUpdated});
}

void Runner::resUpdated() {
  _resUpdater->clear();
  _preloader->load({this, &Runner::preloaded});
}

void Runner::preloaded() {
  // This runs inside the Preloader's own completion call. Clearing it here is possible because
  // handOver() has already moved the callback out of the member.
  _preloader->clear();
  // The call is virtual: a channel's version may report the server first and then call this
  // class's. It must come before fetchPlayers(), so that controllers and connector are in place
  // when the players are asked for.
  initCommunica();
  game::UserUtil::fetchPlayers();
}

/// Every feature's controller joins here; of two for one command, the later one gets it.
void Runner::installControllers() {
  // getInstance() is called for its effect, and the result is not needed. Moving a line can change
  // which controller receives a command that two of them claim, so new entries should be placed
  // with that in mind.
  core::ControllerMgr& controllers = Managers::controllers();
  controllers.getInstance<game::UserController>();
  controllers.getInstance<game::ItemController>();
  controllers.getInstance<game::HeroController>();
  controllers.getInstance<features::destiny::DestinyController>();
  controllers.getInstance<game::EquipController>();
  controllers.getInstance<game::TreasureController>();
  controllers.getInstance<game::MuhonController>();
  controllers.getInstance<net::SystemController>();
  controllers.getInstance<features::campaign::DungeonController>();
  controllers.getInstance<features::shop::ShopController>();
  controllers.getInstance<features::shop::VipController>();
  controllers.getInstance<features::alliance::AllianceController>();
  controllers.getInstance<features::recharge::RechargeController>();
  controllers.getInstance<features::challenges::ActivityController>();
  controllers.getInstance<features::tasks::DailyTaskController>();
  controllers.getInstance<features::escort::EscortController>();
  controllers.getInstance<features::tower::TowerController>();
  controllers.getInstance<features::bloodwar::BloodWarController>();
  controllers.getInstance<features::arena::ArenaController>();
  controllers.getInstance<features::ranks::RankController>();
  controllers.getInstance<features::plunder::RobController>();
  controllers.getInstance<features::estate::DongfuController>();
  controllers.getInstance<features::chat::ChatController>();
  controllers.getInstance<features::friends::FriendController>();
  controllers.getInstance<features::mail::MailController>();
  controllers.getInstance<features::furnace::BoilerController>();
  controllers.getInstance<features::history::RecordController>();
  controllers.getInstance<home::NoticeController>();
}

void Runner::initCommunica() {
  // Controllers come before the connector, so that there is somebody to take the first answer.
  installControllers();
  const auto server = UserModel::getIns()->serverInfo();
  // The server is used without a test, which relies on userEnterGame() having refused to go on
  // without one. The port passes through Value to become an integer.
  auto connector = core::make<net::ShortlinkSocket>(server->serverHost,
                                                    core::Value(server->serverPort).integer());
  // Both handlers are attached before the connector is handed to the socket manager, so a failure
  // of the very first request is already heard.
  connector->on(SocketEvent::REQUEST_TIMEOUT, {this, &Runner::requestTimeout});
  connector->on(SocketEvent::BROKEN_LINK, {this, &Runner::brokenLink});
  Managers::sockets().setConnector(connector);
  // Both states are switched off explicitly, so an earlier silence or closing does not carry over
  // to the new connector.
  Managers::sockets().setSilentState(false);
  Managers::sockets().setCloseState(false);
}

void Runner::requestTimeout() {
  // Relogin gives up the session and restarts the game, while retry keeps it and sends the
  // timed-out requests again. The alert is modal, so the player decides before going on.
  Managers::alerts().show(LanguageMgr::instance().getString(RequestTimeout),
                          {AFlagType::RELOGIN, AFlagType::RETRY},
                          [](int flag) {
                            if (flag == AFlagType::RELOGIN) GameUtil::restart();
                            if (flag == AFlagType::RETRY) Managers::sockets().resendTimeouts();
                          },
                          {.modalAble = true});
}

void Runner::brokenLink() {
  Managers::alerts().show(LanguageMgr::instance().getString(BrokenLink),
                          {AFlagType::RELOGIN, AFlagType::SURE},
                          [](int flag) {
                            if (flag == AFlagType::RELOGIN) GameUtil::restart();
                            // Here the second button connects again instead of resending, since
                            // the link itself is gone and not just an answer late.
                            if (flag == AFlagType::SURE) Managers::sockets().connectAfterBroken();
                          },
                          {.modalAble = true});
}

}  // namespace app
