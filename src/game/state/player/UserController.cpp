#include "game/state/player/UserController.h"

#include "core/views/SceneMgr.h"
#include "data/types/ConstantType.h"
#include "game/state/Answer.h"
#include "game/state/Links.h"
#include "game/state/player/LoginMsgUtil.h"
#include "game/state/player/UserModel.h"
#include "game/state/player/UserUtil.h"
#include "net/Cmd.h"
#include "net/SocketMgr.h"

namespace game {

using data::ConstantType;
using net::UserCmd;
using records::AttributeVO;
using records::LoginMsg;
using records::LoginVO;
using Keys = PlayerAttributeKeys;

namespace {

Ref<AttributeVO> attribute(int key, double value) {
  auto made = make<AttributeVO>();
  made->key = key;
  made->value = static_cast<int>(value);
  return made;
}

int sizeKeyOf(int bagKind) {
  switch (bagKind) {
    case 2:
      return Keys::EQUIP_BAG_SIZE;
    case 3:
      return Keys::HERO_BAG_SIZE;
    case 4:
      return Keys::TREASURE_BAG_SIZE;
    default:
      return Keys::ITEM_BAG_SIZE;
  }
}

/// Six counts from that field on: what is left to buy back, and what was bought.
void storeBackResources(const Answer& answer, std::size_t first) {
  const Ref<UserModel> user = UserModel::getIns();
  for (int kind = 1; kind <= 3; ++kind) {
    user->backResNum.put(kind, answer.integer(first + kind - 1));
    user->backResTimes.put(kind, answer.integer(first + kind + 2));
  }
}

void showBoughtBack(int kind) {
  bool isEnergy = kind == BackResourcesType::ENERGY || kind == BackResourcesType::FRUIT_ENERGY;
  int amount = data::constant(isEnergy ? ConstantType::BACK_ENERGY_EVERYTIMES
                                       : ConstantType::BACK_NAILI_EVERYTIMES);
  links().showTips((isEnergy ? "找回体力" : "找回耐力") + std::to_string(amount));
}

}  // namespace

void UserController::regist() {
  registHandle(UserCmd::FETCH_PLAYERS, &UserController::fetchPlayersHandler);
  registHandle(UserCmd::CREATE_PLAYER, &UserController::createPlayerHandler);
  registHandle(UserCmd::ACCOUNT_LOGIN, &UserController::accountLoginHandler);
  registHandle(UserCmd::GET_LOGINMGR, &UserController::getLoginMgr);
  registHandle(UserCmd::PLAYER_ATTRIBUTES, &UserController::playerAttributesHandler);
  registHandle(UserCmd::LOAD_ATTRIBUTE_RECOVER_INFO, &UserController::loadAttributeRecoverInfo);
  registHandle(UserCmd::GET_PLAYER_STATE, &UserController::getPlayerState);
  registHandle(UserCmd::SAVE_GUIDE, &UserController::saveGuideHandler);
  registHandle(UserCmd::EXTEND_BAG, &UserController::extendBagHandler);
  registHandle(UserCmd::UPDATE_PLAYER_NAME, &UserController::updatePlayerNameHandler);
  registHandle(UserCmd::UPDATE_ICON, &UserController::updateIconHandler);
  registHandle(UserCmd::GET_BACK_RESOURCES, &UserController::getBackResourcesHandler);
  registHandle(UserCmd::BACK_RESOURCES, &UserController::backResourceHandler);
  registHandle(UserCmd::VIEW_PLAYER_DETAIL_INFO, &UserController::viewPlayerHandler);
  registHandle(UserCmd::RECONNECT, &UserController::reconnectHandler);
  registHandle(UserCmd::PUSH_OFFLINE, &UserController::pushOfflineHandler);
}

void UserController::fetchPlayersHandler(const Message& message) {
  std::vector<Ref<LoginVO>> players = Answer(message).records<LoginVO>(0);
  if (!players.empty()) return UserUtil::requestLogin(players.front());
  constexpr bool toHistory = false;
  core::SceneMgr::instance().visit("com.view.login.LoginSelectHeroView", {}, toHistory);
}

void UserController::createPlayerHandler(const Message& message) {
  Answer answer(message);
  if (!answer.succeeded(UserCmd::CREATE_PLAYER)) return;
  UserModel::getIns()->isCreateJustNow = true;
  if (auto player = answer[1].as<LoginVO>()) UserUtil::requestLogin(player);
}

void UserController::accountLoginHandler(const Message& message) {
  constexpr int stillLoggedIn = -52;
  Answer answer(message);
  if (answer.result() != stillLoggedIn && !answer.succeeded(UserCmd::ACCOUNT_LOGIN)) {
    return UserUtil::loginRefused();
  }
  const Ref<UserModel> user = UserModel::getIns();
  auto player = message.clientData().as<LoginVO>();
  if (!player) {  // too late: nobody knows who it is about, and it will not be sent again
    if (user->playerId == 0) UserUtil::loginRefused();
    return;
  }
  user->setLoginVO(player);
  core::Managers::sockets().updateSessionId(player->id);
  links().requestPreData();
}

void UserController::getLoginMgr(const Message& message) {
  Answer answer(message);
  bool accepted = answer.succeeded(UserCmd::GET_LOGINMGR);
  auto bundle = answer[1].as<LoginMsg>();
  if (!accepted || !bundle) return UserUtil::loginRefused();

  LoginMsgUtil::handleMsg(net::DungeonCmd::LOAD_SWOP_INFO, runtime::list(0, answer[3]));
  LoginMsgUtil::handleMsg(
      net::ActivityCmd::LOAD_ACTIVTY_INFO,
      runtime::list(0, answer[2], LoginMsgUtil::piece(bundle->dailyActivityInfos),
                    LoginMsgUtil::piece(bundle->fundInfos), bundle->conDays,
                    bundle->pointVipBuyAmount, bundle->loginDays, bundle->onlineRewardId,
                    bundle->onlineTimes));
  LoginMsgUtil::handleLoginMsg(*bundle);

  const Ref<UserModel> user = UserModel::getIns();
  user->setUserIcon(answer.integer(4));
  user->updateState(answer.integer(5));
  // Energy and stamina were stored before their maxima, when nothing could recover yet.
  user->updateTime(bundle->energyRecoverTime, bundle->naiLiRecoverTime);
  links().initGameMgrs();
}

void UserController::playerAttributesHandler(const Message& message) {
  UserModel::getIns()->updateAttributesKey(Answer(message).records<AttributeVO>(0));
}

void UserController::loadAttributeRecoverInfo(const Message& message) {
  Answer answer(message);
  if (answer.result() != 0) return;
  const Ref<UserModel> user = UserModel::getIns();
  constexpr bool sendUpdate = false;
  user->updateAttributeKeyByValue(Keys::ENERGY, answer.integer(3), sendUpdate);
  user->updateAttributeKeyByValue(Keys::NAI_LI, answer.integer(4));
  user->updateTime(answer[1].number(), answer[2].number());
}

void UserController::getPlayerState(const Message& message) {
  UserModel::getIns()->updateState(Answer(message).integer(0));
}

void UserController::saveGuideHandler(const Message& message) {
  if (!Answer(message).succeeded(UserCmd::SAVE_GUIDE)) return;
  if (Ref<List> sent = message.clientData().list()) {
    UserModel::getIns()->updateAttributeKeyByValue(Keys::GUIDE, sent->at(0).integer());
  }
}

void UserController::extendBagHandler(const Message& message) {
  Answer answer(message);
  if (!answer.succeeded(UserCmd::EXTEND_BAG)) return;
  const Ref<UserModel> user = UserModel::getIns();
  std::vector<Ref<AttributeVO>> changed;
  if (Ref<List> sent = message.clientData().list()) {
    int key = sizeKeyOf(sent->at(0).integer());
    changed.push_back(attribute(
        key, user->getAttributeValue(key) + data::constant(ConstantType::BAG_EXTENDS_COUNT)));
  }
  changed.push_back(attribute(Keys::GOLDEN, answer.integer(1)));
  user->updateAttributesKey(changed);
}

void UserController::updatePlayerNameHandler(const Message& message) {
  Answer answer(message);
  if (!answer.succeeded(UserCmd::UPDATE_PLAYER_NAME)) return;
  links().showTips("修改角色名完成");
  const Ref<UserModel> user = UserModel::getIns();
  if (message.clientData().isText()) user->playerName = message.clientData().text();
  user->updateAttributeKeyByValue(Keys::GOLDEN, answer.integer(1));
  user->updateUpdatePlayerName();
}

void UserController::updateIconHandler(const Message& message) {
  if (!Answer(message).succeeded(UserCmd::UPDATE_ICON)) return;
  if (message.clientData().isNumber()) {
    UserModel::getIns()->setUserIcon(message.clientData().integer());
  }
  links().showTips("修改成功");
}

void UserController::getBackResourcesHandler(const Message& message) {
  Answer answer(message);
  if (!answer.succeeded(UserCmd::GET_BACK_RESOURCES)) return;
  storeBackResources(answer, 1);
  UserModel::getIns()->updateBackResources();
}

void UserController::backResourceHandler(const Message& message) {
  Answer answer(message);
  if (!answer.succeeded(UserCmd::BACK_RESOURCES)) return;
  const Ref<UserModel> user = UserModel::getIns();
  user->updateAttributeKeyByValue(Keys::GOLDEN, answer.integer(1));
  user->updateAttributeKeyByValue(Keys::ENERGY, answer.integer(2));
  user->updateAttributeKeyByValue(Keys::NAI_LI, answer.integer(3));
  storeBackResources(answer, 4);
  if (message.clientData().isNumber()) showBoughtBack(message.clientData().integer());
  user->updateBackResources();
}

void UserController::viewPlayerHandler(const Message& message) {
  Answer answer(message);
  if (!answer.succeeded(UserCmd::VIEW_PLAYER_DETAIL_INFO)) return;
  const Ref<UserModel> user = UserModel::getIns();
  user->otherPlayerHero = answer.records<records::Hero>(1);
  user->otherPlayerEquip = answer.records<records::UserEquip>(2);
  user->otherPlayerTreasure = answer.records<records::Treasure>(3);
  user->otherPlayerMuhon = answer.records<records::Muhon>(4);
  user->otherPlayerAllianceName = answer[5].text();
  user->updateOtherPlayerInfo();
}

void UserController::reconnectHandler(const Message& message) {
  constexpr int loginNeeded = -32, stillLoggedIn = -52;
  Answer answer(message);
  if (answer.result() == loginNeeded) return UserUtil::recconnect();
  if (answer.result() != stillLoggedIn) answer.succeeded(UserCmd::RECONNECT);
}

void UserController::pushOfflineHandler(const Message& message) {
  UserUtil::pushOffline(Answer(message).integer(0));
}

}  // namespace game
