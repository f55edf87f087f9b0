/*
 * Binds three pages to their views and fills the hooks in the core and game links, through which
 * code below this layer reaches the home screen without including its headers.
 */
#include "home/Register.h"

#include "game/state/Links.h"
#include "game/state/Pages.h"
#include "home/Jumps.h"
#include "home/MainScene.h"
#include "home/notices/NoticeView.h"
#include "home/parts/MenuProxy.h"
#include "home/player/PlayerInfoView.h"

namespace home {

void registerHome() {
  pages::mainScene.bind<MainScene>();
  pages::playerInfo.bind<PlayerInfoView>();
  pages::notice.bind<NoticeView>(LayerType::POP);

  core::links().showMenuParts = &MenuProxy::handle;
  game::links().newsRun = &MenuProxy::newsRun;
  game::links().jumpToFeature = &Jumps::toFeature;
  game::links().jumpToUi = &Jumps::toUi;
}

}  // namespace home
