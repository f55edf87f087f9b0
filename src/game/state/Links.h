#pragma once

#include "core/Links.h"
#include "records/Goods.h"

namespace game {

using core::Callback;
using core::Dictionary;
using core::Link;
using core::List;
using core::make;
using core::Ref;
using core::Value;

/// What the shared parts of the game, and the features through them, need of the parts above.
struct Links {
  // The application: `GameUtil`
  Link<void()> restart{"restart"};
  Link<void()> userEnterGame{
      "userEnterGame"};  ///< checks the account and the server, and goes on to the game
  Link<void()> openUserLogin{
      "openUserLogin"};  ///< the channel's login; whoever is logged in is logged out first
  Link<void()> manageAccount{"manageAccount"};
  Link<void(double money, Ref<Dictionary> goodsInfo)> pay{"pay"};  ///< see `GoodsInfoUtil`
  Link<void(int code, const Value& billId)> payResultsNotify{"payResultsNotify"};

  // The application: `LoginMgr`
  Link<void()> requestPreData{"requestPreData"};  ///< after the player's login
  Link<void()> initGameMgrs{"initGameMgrs"};      ///< once the login bundle is in the models
  Link<void()> handlerAtkPointHandler{"handlerAtkPointHandler"};  ///< the prologue is over

  // The guide
  Link<void(int step)> initStepID{"initStepID"};

  // The home screen, which knows the way to every feature
  Link<bool()> newsRun{"newsRun"};  ///< whether the broadcast strip is on the screen
  Link<void(int featureId)> jumpToFeature{"jumpToFeature"};      ///< see `LevelOpenMgr`
  Link<void(int uiId, const Value& data)> jumpToUi{"jumpToUi"};  ///< see `UIModelIDUtil`
};

Links& links();

}  // namespace game
