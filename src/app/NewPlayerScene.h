#pragma once

#include "core/views/Scene.h"
#include "game/state/Links.h"
#include "game/state/player/UserModel.h"
#include "game/state/player/UserUtil.h"

namespace app {

/// Stands for the role creation until that one is there: gives the account a player without asking.
class NewPlayerScene : public core::Scene {
 public:
  void refresh(const core::Value&) override {
    auto user = game::UserModel::getIns();
    user->sex = 1;
    game::UserUtil::createAcc("侠客" + user->account());
    constexpr double Patience = 20000;  // ms
    core::Managers::timers().add({this, &NewPlayerScene::giveUp}, Patience, 1);
  }

 private:
  /// The server has refused, and there is nothing here to tap.
  void giveUp() { game::links().restart(); }
};

}  // namespace app
