/*
 * Starts the login backdrop's TarvoMc clip and prints the client version.
 */
#include "app/LoginScene.h"

namespace app {

LoginScene::LoginScene() {
  Skin skin(*this, "LoginMc");
  skin.part("TarvoMc")->play();
  skin.text("versionTF")->setText("版本号：" + Mobile::version());
}

}  // namespace app
