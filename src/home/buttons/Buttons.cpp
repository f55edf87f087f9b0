/*
 * Derives both the skin part and the picture's path from one name.
 */
#include "home/buttons/Buttons.h"

namespace home {

void showIcon(const Skin& skin, const std::string& name) {
  skin.image(name + ".face.icon")->setSource("resource/img/home/icon/" + name + ".img");
}

}  // namespace home
