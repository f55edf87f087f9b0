#pragma once

#include "game/widgets/inputs/FunctionButton.h"

namespace home {

/// A feature button whose red dot follows a rule.
template <bool (*Rule)()>
class DotButton : public FunctionButton {
 public:
  using FunctionButton::FunctionButton;
  void check() override { setTipsVis(Rule()); }
};

/// Puts the picture "home/icon/NAME" onto the face of the button of that name.
void showIcon(const Skin& skin, const std::string& name);

/// Like `Skin::button`, with its icon.
template <class T = Button, class... P>
Ref<T> iconButton(const Skin& skin, const std::string& name, Callback<> clicked, P... args) {
  showIcon(skin, name);
  return skin.button<T>(name, clicked, args...);
}

}  // namespace home
