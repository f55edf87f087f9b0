#include "home/buttons/Buttons.h"

namespace home {

void showIcon(const Skin& skin, const std::string& name) {
  skin.image(name + ".face.icon")->setSource("resource/img/home/icon/" + name + ".img");
}

bool anyOf(const Topics& changed, TopicList topics) {
  return std::ranges::any_of(topics,
                             [&](std::string_view topic) { return changed.contains(topic); });
}

void Recheck::operator()(Skin::Path button, TopicList topics) const {
  if (anyOf(_changed, topics)) _skin.part<FunctionButton>(button)->check();
}

}  // namespace home
