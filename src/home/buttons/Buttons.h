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

using TopicList = std::initializer_list<std::string_view>;

/// Has the feature buttons of a skin decide anew, each when one of its topics is among the changed.
class Recheck {
 public:
  Recheck(const Skin& skin, const Topics& changed) : _skin(skin), _changed(changed) {}
  void operator()(Skin::Path button, TopicList topics) const;

 private:
  const Skin& _skin;
  const Topics& _changed;
};

}  // namespace home
