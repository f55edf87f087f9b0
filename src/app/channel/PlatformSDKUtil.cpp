/*
 * Decides what a logout does by whether the enter window is open.
 */
#include "app/channel/PlatformSDKUtil.h"

#include "app/GameUtil.h"
#include "core/views/GuiMgr.h"
#include "features/login/UserEnterWin.h"
#include "game/state/player/UserModel.h"

namespace app {

bool PlatformSDKUtil::isInEnterWin() {
  return core::Managers::guis().contains(core::classOf<features::login::UserEnterWin>());
}

void PlatformSDKUtil::logoutInEnterView() {
  game::UserModel::getIns()->setLoginVerifyData(nullptr);
}

bool PlatformSDKUtil::updateAfterLogout() {
  // Looked up once, before either action, so that the result tells what was really done even if
  // the action changes the windows.
  const bool restarts = !isInEnterWin();
  restarts ? GameUtil::restart() : logoutInEnterView();
  return restarts;
}

}  // namespace app
