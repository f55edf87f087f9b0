/*
 * Turns taps on skin clips into one choice among several. A tap makes a button send `CLICK` and
 * changes nothing else; the group hears it together with the button's index and sets the state of
 * the whole row, from which `selectedIndex` reads the choice back.
 */
#include "game/widgets/inputs/RadioButton.h"

#include "game/widgets/SkinParts.h"

namespace game {

RadioButton::RadioButton(const Ref<Clip>& mc)
    : txt(Skin(mc).text("txt")), _btn(Skin(mc).part("btn")) {
  setTxt("");
  mc->setTouchChildren(false);  // a press on the dot and a release on the label are one tap
  mc->on(PointerEvent::Click, {this, &RadioButton::tapped});
}

void RadioButton::setSelected(bool selected) {
  _selected = selected;
  _btn->gotoAndStop(selected ? 2 : 1);
}

RadioButtonGroup::RadioButtonGroup(std::vector<Ref<RadioButton>> buttons)
    : rbArr(std::move(buttons)) {
  // The index is bound here, so a later change in the order of `rbArr` would make a tap select
  // another button.
  for (int i = 0; i < std::ssize(rbArr); ++i) {
    rbArr[i]->on(RadioButton::CLICK, {this, &RadioButtonGroup::setSelected, i});
  }
}

int RadioButtonGroup::selectedIndex() const {
  const auto found =
      std::ranges::find_if(rbArr, [](auto& button) { return button->getSelected(); });
  return found == rbArr.end() ? -1 : static_cast<int>(found - rbArr.begin());
}

void RadioButtonGroup::setSelected(int index) {
  for (int i = 0; i < std::ssize(rbArr); ++i) rbArr[i]->setSelected(i == index);
}

void RadioButtonGroup::destroy() {
  dropWatchers();
  // The array is emptied first, so a second call finds nothing to destroy.
  for (const Ref<RadioButton>& button : std::exchange(rbArr, {})) button->destroy();
}

Ref<RadioButtonGroup> radiosIn(const Skin& skin,
                               const std::vector<std::pair<std::string, std::string>>& choices) {
  std::vector<Ref<RadioButton>> buttons;
  for (const auto& [path, label] : choices) {
    buttons.emplace_back(make<RadioButton>(skin.part(path)))->setTxt(label);
  }
  auto group = make<RadioButtonGroup>(std::move(buttons));
  group->setSelected(0);
  keepWith(skin, group);
  return group;
}

}  // namespace game
