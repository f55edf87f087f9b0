/*
 * Turns the server's answers about the player into changes of the shared UserModel, whose update
 * calls then tell the listeners. The login runs as a chain: the account's players or a newly
 * created one lead to a login request, its answer stores who plays and asks for the first data,
 * and the bundle that follows fills the model and starts the game. Repeated answers are told apart
 * by the model's playerId, by isCreateJustNow and by _isInGame. The later handlers check success
 * first where the answer carries it, and take what the answer leaves out from the value sent with
 * the request.
 */
#include "game/state/player/UserController.h"

#include "data/types/ConstantType.h"
#include "game/state/Links.h"
#include "game/state/Pages.h"
#include "game/state/goods/GoodsTypes.h"
#include "game/state/goods/Owned.h"
#include "game/state/player/LoginMsgUtil.h"
#include "game/state/player/UserModel.h"
#include "game/state/player/UserUtil.h"
#include "net/commands/ActivityCmd.h"
#include "net/commands/DungeonCmd.h"
#include "net/commands/UserCmd.h"

namespace game {

using Keys = PlayerAttributeKeys;

namespace {

// Any kind without a case of its own counts as the item bag.
int sizeKeyOf(int bagKind) {
  switch (bagKind) {
    case BagType::EQUIP:
      return Keys::EQUIP_BAG_SIZE;
    case BagType::HERO:
      return Keys::HERO_BAG_SIZE;
    case BagType::TREASURE:
      return Keys::TREASURE_BAG_SIZE;
    default:
      return Keys::ITEM_BAG_SIZE;
  }
}

/// Six counts from that field on: what is left to buy back, and what was bought.
void storeBackResources(const Answer& answer, std::size_t first) {
  // The two groups lie one after the other. With first = 1, kinds 1 to 3 read their remaining
  // counts from fields 1 to 3 and their bought counts from fields 4 to 6; with first = 4 these are
  // fields 4 to 6 and 7 to 9.
  const Ref<UserModel> user = UserModel::getIns();
  for (int kind = 1; kind <= 3; ++kind) {
    user->backResNum.put(kind, answer.integer(first + kind - 1));
    user->backResTimes.put(kind, answer.integer(first + kind + 2));
  }
}

// Energy and its fruit share one amount and one text; every other kind is shown as stamina.
void showBoughtBack(int kind) {
  bool isEnergy = kind == BackResourcesType::ENERGY || kind == BackResourcesType::FRUIT_ENERGY;
  int amount = constant(isEnergy ? ConstantType::BACK_ENERGY_EVERYTIMES
                                 : ConstantType::BACK_NAILI_EVERYTIMES);
  TipsView::showTips((isEnergy ? "找回体力" : "找回耐力") + std::to_string(amount));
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

void UserController::fetchPlayersHandler(const Answer& answer) {
  // accountLoginHandler sets playerId through setLoginVO, so a value other than 0 means that a
  // login was already accepted and another must not begin.
  if (UserModel::getIns()->playerId != 0) return;  // it came twice
  std::vector<Ref<LoginVO>> players = answer.records<LoginVO>(0);
  // Further players of the account are ignored; role creation opens when there is none.
  if (!players.empty()) return UserUtil::requestLogin(players.front());
  pages::roleCreation.visit({.toHistory = false});
}

/// A refused name may be the player's own: the first answer to a request that was sent again is
/// lost, and the role is there.
void UserController::createPlayerHandler(const Answer& answer) {
  const Ref<UserModel> user = UserModel::getIns();
  if (!answer.succeeded()) {
    // Fetching again leads back to fetchPlayersHandler, which logs in the existing role or opens
    // role creation. Once a creation has succeeded, a later refusal can be dropped, because the
    // login is already under way.
    if (!user->isCreateJustNow) UserUtil::fetchPlayers();
    return;
  }
  // Set before the login request, so that a refusal arriving after this answer does not fetch the
  // players again.
  user->isCreateJustNow = true;
  if (auto player = answer[1].as<LoginVO>()) UserUtil::requestLogin(player);
}

void UserController::accountLoginHandler(const Answer& answer) {
  constexpr int StillLoggedIn = -52;
  // The code for a player who is still logged in is compared first, so it goes on like a success
  // and succeeded() is not called for it.
  if (answer.result() != StillLoggedIn && !answer.succeeded()) {
    return UserUtil::loginRefused();
  }
  const Ref<UserModel> user = UserModel::getIns();
  // The server's answer is not read for the player; this is the record that requestLogin attached
  // to its request.
  auto player = answer.sent<Ref<LoginVO>>().value_or(nullptr);
  if (!player) {  // it came twice
    // Without an attached record, a playerId that is already set shows that the login went
    // through, so the alert is left out.
    if (user->playerId == 0) UserUtil::loginRefused();
    return;
  }
  // The player is stored before the session id and the data request, and from here on
  // fetchPlayersHandler ignores further answers.
  user->setLoginVO(player);
  Managers::sockets().updateSessionId(player->id);
  links().requestPreData();
}

void UserController::getLoginMgr(const Answer& answer) {
  if (_isInGame) return;  // it came twice, and would call the player away
  bool accepted = answer.succeeded();
  auto bundle = answer[1].as<LoginMsg>();
  if (!accepted || !bundle) return UserUtil::loginRefused();

  // The bundle's parts are handed on as if each had come as an answer of its own. The leading 0
  // moves the payload to index 1, where the handlers here that check success begin to read.
  LoginMsgUtil::handleMsg(DungeonCmd::LOAD_SWOP_INFO, list(0, answer[3]));
  LoginMsgUtil::handleMsg(
      ActivityCmd::LOAD_ACTIVTY_INFO,
      list(0, answer[2], LoginMsgUtil::piece(bundle->dailyActivityInfos),
           LoginMsgUtil::piece(bundle->fundInfos), bundle->conDays, bundle->pointVipBuyAmount,
           bundle->loginDays, bundle->onlineRewardId, bundle->onlineTimes));
  LoginMsgUtil::handleLoginMsg(*bundle);

  const Ref<UserModel> user = UserModel::getIns();
  user->setUserIcon(answer.integer(4));
  user->updateState(answer.integer(5));
  // Energy and stamina were stored before their maxima, when nothing could recover yet.
  user->updateTime(bundle->energyRecoverTime, bundle->naiLiRecoverTime);
  // Set after the model is filled and before the game managers start. Nothing in this class clears
  // it, so one controller enters the game once.
  _isInGame = true;
  links().initGameMgrs();
}

void UserController::playerAttributesHandler(const Answer& answer) {
  storeTotals(answer.records<AttributeVO>(0));
}

void UserController::loadAttributeRecoverInfo(const Answer& answer) {
  if (!answer.succeededQuietly()) return;
  const Ref<UserModel> user = UserModel::getIns();
  constexpr bool SendUpdate = false;
  // Energy is stored silently, so the notification that follows stamina finds both values new.
  // updateTime has to come last: storing a value below its maximum restarts its period at the
  // present time, and the server's start times then replace that.
  user->updateAttributeKeyByValue(Keys::ENERGY, answer.integer(3), SendUpdate);
  user->updateAttributeKeyByValue(Keys::NAI_LI, answer.integer(4));
  user->updateTime(answer[1].number(), answer[2].number());
}

void UserController::getPlayerState(const Answer& answer) {
  UserModel::getIns()->updateState(answer.integer(0));
}

void UserController::saveGuideHandler(const Answer& answer) {
  if (!answer.succeeded()) return;
  // The step is the one sent with the request. Storing it under GUIDE also passes it to
  // initStepID.
  if (auto sent = answer.sent<int>()) {
    storeTotal(Keys::GUIDE, *sent);
  }
}

void UserController::extendBagHandler(const Answer& answer) {
  if (!answer.succeeded()) return;
  const Ref<UserModel> user = UserModel::getIns();
  const Ref<AttributeVO> gold = makeAttribute(Keys::GOLDEN, answer.integer(1));
  const auto bagKind = answer.sent<int>();
  // Without the sent kind it is unknown which bag grew, so the gold is stored and all four sizes
  // are asked for.
  if (!bagKind) {
    storeTotal(gold->key, gold->value);
    return request(UserCmd::PLAYER_ATTRIBUTES, list(Keys::EQUIP_BAG_SIZE, Keys::HERO_BAG_SIZE,
                                                    Keys::TREASURE_BAG_SIZE, Keys::ITEM_BAG_SIZE));
  }
  const int key = sizeKeyOf(*bagKind);
  // The new size is worked out here: a bag of 50 with an extension constant of 5 becomes 55. Size
  // and gold then go in together, with one notification.
  const double size = playerHas(key) + constant(ConstantType::BAG_EXTENDS_COUNT);
  user->updateAttributesKey({makeAttribute(key, size), gold});
}

void UserController::updatePlayerNameHandler(const Answer& answer) {
  if (!answer.succeeded()) return;
  TipsView::showTips("修改角色名完成");
  const Ref<UserModel> user = UserModel::getIns();
  // The name is replaced before the two notifications below, so listeners to either one read the
  // new name.
  if (auto name = answer.sent<std::string>()) user->playerName = *name;
  user->updateAttributeKeyByValue(Keys::GOLDEN, answer.integer(1));
  user->updateUpdatePlayerName();
}

void UserController::updateIconHandler(const Answer& answer) {
  if (!answer.succeeded()) return;
  if (auto icon = answer.sent<int>()) UserModel::getIns()->setUserIcon(*icon);
  TipsView::showTips("修改成功");
}

void UserController::getBackResourcesHandler(const Answer& answer) {
  if (!answer.succeeded()) return;
  storeBackResources(answer, 1);
  UserModel::getIns()->updateBackResources();
}

void UserController::backResourceHandler(const Answer& answer) {
  if (!answer.succeeded()) return;
  const Ref<UserModel> user = UserModel::getIns();
  user->updateAttributeKeyByValue(Keys::GOLDEN, answer.integer(1));
  user->updateAttributeKeyByValue(Keys::ENERGY, answer.integer(2));
  user->updateAttributeKeyByValue(Keys::NAI_LI, answer.integer(3));
  // Fields 1 to 3 hold the new gold, energy and stamina totals, so the six counts start at 4 here
  // and not at 1.
  storeBackResources(answer, 4);
  if (auto kind = answer.sent<int>()) showBoughtBack(*kind);
  user->updateBackResources();
}

void UserController::viewPlayerHandler(const Answer& answer) {
  if (!answer.succeeded()) return;
  const Ref<UserModel> user = UserModel::getIns();
  // The name is missing here because otherPlayerInfoRequire stored it when asking. All lists are
  // replaced before the one notification, so listeners don't see two players mixed.
  user->otherPlayerHero = answer.records<Hero>(1);
  user->otherPlayerEquip = answer.records<UserEquip>(2);
  user->otherPlayerTreasure = answer.records<Treasure>(3);
  user->otherPlayerMuhon = answer.records<Muhon>(4);
  user->otherPlayerAllianceName = answer[5].text();
  user->updateOtherPlayerInfo();
}

void UserController::reconnectHandler(const Answer& answer) {
  constexpr int LoginNeeded = -32, StillLoggedIn = -52;
  // A lost login ends in the restart alert, and a player who is still logged in needs nothing.
  // Other codes go to succeeded(), whose result is not used.
  if (answer.result() == LoginNeeded) return UserUtil::recconnect();
  if (answer.result() != StillLoggedIn) answer.succeeded();
}

void UserController::pushOfflineHandler(const Answer& answer) {
  UserUtil::pushOffline(answer.integer(0));
}

}  // namespace game
