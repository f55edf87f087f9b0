#include "home/buttons/Buttons.h"

namespace home {

void showIcon(const Skin& skin, const std::string& name) {
  skin.image(name + ".face.icon")->setSource("resource/img/home/icon/" + name + ".img");
}

void Recheck::operator()(Skin::Path button, TopicList topics) const {
  if (_changed.containsAny(topics)) _skin.part<FunctionButton>(button)->check();
}

}  // namespace home
