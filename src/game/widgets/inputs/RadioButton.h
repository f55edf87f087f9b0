#pragma once

#include "game/Words.h"

namespace game {

/// A choice over a clip with the parts "btn" (off on frame 1, on on frame 2) and "txt", as the skin
/// "common.radio" is. A tap only sends `CLICK`; a group or the screen selects it.
class RadioButton : public EventDispatcher, public IDestroy {
 public:
  static constexpr const char* CLICK = "rbClick";

  explicit RadioButton(const Ref<Clip>& mc);

  bool getSelected() const { return _selected; }
  void setSelected(bool selected);
  void setTxt(const std::string& text) { txt->setText(text); }
  void destroy() override { dropWatchers(); }

  const Ref<EmfontTF> txt;

 private:
  void tapped() { dispatch(make<Event>(CLICK)); }

  const Ref<Clip> _btn;
  bool _selected = false;
};

/// Keeps the radio button selected that was tapped last.
class RadioButtonGroup : public Counted, public IDestroy {
 public:
  explicit RadioButtonGroup(std::vector<Ref<RadioButton>> buttons);

  /// An index outside the buttons selects none, which reads as -1.
  int selectedIndex() const;
  void setSelected(int index);
  void destroy() override;

  std::vector<Ref<RadioButton>> rbArr;
};

/// A group of these parts of a skin, each with its label. The first is selected.
Ref<RadioButtonGroup> radiosIn(const Skin& skin,
                               const std::vector<std::pair<std::string, std::string>>& choices);

}  // namespace game
