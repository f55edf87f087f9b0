#include "app/LoginScene.h"

#include "core/Mobile.h"
#include "core/views/DisplayRemover.h"
#include "runtime/symbols/SymbolLibrary.h"

namespace app {

using runtime::Clip;
using runtime::TextField;

LoginScene::LoginScene()
    : _art(runtime::SymbolLibrary::program().create<Clip>("LoginMc")),
      _title(_art->child<Clip>("TarvoMc")),
      _version(core::make<ui::EmfontTF>(_art->child<TextField>("versionTF"))) {
  addChild(_art);
  _title->play();
  _version->setText("版本号：" + core::Mobile::version());
}

void LoginScene::destroy() {
  _title->stop();
  _version->destroy();
  core::DisplayRemover::thoroughClearContainer(this);
  Scene::destroy();
}

}  // namespace app
