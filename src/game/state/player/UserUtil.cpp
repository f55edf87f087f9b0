/*
 * Sends the requests that bring a player into the game and shows the alerts that lead back to a
 * restart. The account, server and sex come from UserModel, so they must be set there before a
 * request is built, and the device adds its facts. The answers come back through UserController,
 * which also calls the alerts here. The two quick functions raise the battle speed habit when a
 * level or VIP level reaches its constant.
 */
#include "game/state/player/UserUtil.h"

#include "core/Mobile.h"
#include "data/tables/ForbidWordMgr.h"
#include "data/tables/LanguageMgr.h"
#include "data/types/ConstantType.h"
#include "data/types/HabitType.h"
#include "game/Words.h"
#include "game/state/Answer.h"
#include "game/state/Links.h"
#include "game/state/device/DeviceInformation.h"
#include "game/state/goods/GoodsTypes.h"
#include "game/state/player/HabitMgr.h"
#include "game/state/player/UserModel.h"
#include "net/SocketMgr.h"
#include "net/commands/BagCmd.h"
#include "net/commands/UserCmd.h"
#include "ui/alert/AlertMgr.h"

namespace game {

namespace {

/// The facts that both requests carry, in their order.
std::vector<Value> deviceFacts(const IDeviceInformation& device) {
  // The values are sent by position, so a change of this order changes both the creation and the
  // login request.
  return {device.operatingSystem(), device.systemVersion(), device.deviceName(),
          device.deviceType(),      device.resolution(),    device.mobileNetworkOperators(),
          device.networkPattern()};
}

std::string chosenServerId() {
  const Ref<ServerInfoData> server = UserModel::getIns()->serverInfo();
  // An empty id is sent while no server is chosen.
  return server ? server->serverId : "";
}

void alertAndRestart(int textId) {
  std::string text = data::LanguageMgr::instance().getString(textId);
  // An id without a text gives no alert, and so no restart through it.
  if (text.empty()) return;
  Managers::alerts().show(text, {ui::AFlagType::SURE}, [] { links().restart(); },
                          {.modalAble = true, .plural = true});
}

int textOf(int status) {
  switch (status) {
    case KickCode::LOGIN_DUPLICATE:
      return 12502;
    case KickCode::SERVER_CLOSEING:
      return 12503;
    case KickCode::BLOCK_LOGIN:
      return 12504;
    case KickCode::SERVER_MAINTENANCE:
      return 12505;
    default:
      // Covers GM_OPERATE and any status without a case.
      return 12507;
  }
}

// Shared by a refused login and a reconnection that needs a new login.
constexpr int LoginExpired = 12506;

}  // namespace

void UserUtil::fetchPlayers() {
  const Ref<UserModel> user = UserModel::getIns();
  request(net::UserCmd::FETCH_PLAYERS, user->account(), user->platformId(), chosenServerId());
}

bool UserUtil::isForbiddenName(const std::string& name) {
  // One such sign anywhere is enough: "a_b" is refused even if no forbidden word is in it.
  return data::ForbidWordMgr::instance().hasForbid(name) || name.find_first_of("_|") != name.npos;
}

void UserUtil::createAcc(const std::string& nickname) {
  const Ref<UserModel> user = UserModel::getIns();
  const IDeviceInformation& device = *DeviceInformation::instance().deviceInfo();
  // The device id stands before the facts here but at the very end in requestLogin(), so the two
  // lists can't be built by the same code.
  Ref<List> data = runtime::list(user->account(), nickname, user->platformId(), chosenServerId(),
                                 user->sex, device.deviceId());
  for (Value& fact : deviceFacts(device)) data->push(std::move(fact));
  Managers::sockets().send(net::UserCmd::CREATE_PLAYER, data);
}

void UserUtil::requestLogin(const Ref<records::LoginVO>& loginVo) {
  const IDeviceInformation& device = *DeviceInformation::instance().deviceInfo();
  Ref<List> data = runtime::list(loginVo->id);
  for (Value& fact : deviceFacts(device)) data->push(std::move(fact));
  data->push(core::Mobile::versionNumber());
  data->push(device.deviceId());
  // The record travels along as the request's context; accountLoginHandler takes it back with
  // sent() to know who was logged in.
  Managers::sockets().send(net::UserCmd::ACCOUNT_LOGIN, data, loginVo);
}

void UserUtil::refreshTotals() {
  using Keys = PlayerAttributeKeys;
  // A guide step that was not sent yet would be lost, and a point's recovery begin anew
  const auto keys = make<List>();
  for (const int key : Keys::BASE_ATTRIBUTE_KEY) {
    if (key != Keys::GUIDE && key != Keys::ENERGY && key != Keys::NAI_LI) keys->push(key);
  }
  requestQuietly(net::UserCmd::PLAYER_ATTRIBUTES, keys);
  // Brings energy and stamina together with the start of their periods, which is why the loop
  // above can leave them out.
  requestQuietly(net::UserCmd::LOAD_ATTRIBUTE_RECOVER_INFO);
  requestQuietly(net::BagCmd::LIST_GOODS, BagType::DEFAULT);
}

void UserUtil::pushOffline(int status) {
  // A duplicate login sets the close state before its alert; the other statuses leave it as it is.
  if (status == KickCode::LOGIN_DUPLICATE) Managers::sockets().setCloseState(true);
  alertAndRestart(textOf(status));
}

void UserUtil::recconnect() {
  Managers::sockets().setCloseState(true);
  alertAndRestart(LoginExpired);
}

void UserUtil::loginRefused() {
  // The same text as in recconnect(), but the close state is not touched.
  alertAndRestart(LoginExpired);
}

void UserUtil::levelUpPushQuick(int level) {
  if (level == data::constant(ConstantType::QUICK_DOUBLE_LEVEL)) {
    HabitMgr::instance().setHabitById(data::HabitType::FIGHT_SPEED, 2);
  } else if (level == data::constant(ConstantType::QUICK_TRIPLE_LEVEL)) {
    HabitMgr::instance().setHabitById(data::HabitType::FIGHT_SPEED, 3);
  }
}

void UserUtil::vipUpPushQuick(int vipLevel) {
  if (vipLevel == data::constant(ConstantType::QUICK_TRIPLE_VIP)) {
    HabitMgr::instance().setHabitById(data::HabitType::FIGHT_SPEED, 3);
  }
}

}  // namespace game
