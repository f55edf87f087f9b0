/*
 * Keeps one button of a list selected and reports clicks through a callback. The constructor puts
 * one listener on each button; clicked finds the button's index and hands it to setSelected, which
 * updates the whole list and then calls back.
 */
#include "ui/buttons/ButtonGroup.h"

#include <algorithm>

#include "core/views/DisplayRemover.h"

namespace ui {

using runtime::Event;
using runtime::Ref;

ButtonGroup::ButtonGroup(Buttons buttonList, Change changeCallback, std::string eventType,
                         int defautIndex)
    : _buttonList(std::move(buttonList)),
      _changeCallback(std::move(changeCallback)),
      _eventType(std::move(eventType)) {
  for (const Ref<ButtonBase>& button : _buttonList) {
    button->on(_eventType, {this, &ButtonGroup::clicked});
  }
  setSelected(defautIndex);
}

void ButtonGroup::setSelected(int index, bool isTriggle) {
  for (int i = 0; i < std::ssize(_buttonList); ++i) _buttonList[i]->setSelected(i == index);
  // The reference keeps the button alive while the callback runs, even if it leaves the list
  // meanwhile.
  Ref<ButtonBase> chosen = getButtonByIndex(index);
  if (!chosen) return;
  _selectedIndex = index;
  if (isTriggle) _changeCallback(*chosen);
}

void ButtonGroup::clicked(Event& event) {
  auto found = std::ranges::find(_buttonList, event.currentTarget(), &Ref<ButtonBase>::get);
  if (found == _buttonList.end() || !(*found)->enabled()) return;
  // The event stops before the callback runs, and a disabled button's event is not stopped at all.
  event.stopAtOnce();
  setSelected(static_cast<int>(found - _buttonList.begin()), true);
}

void ButtonGroup::setEnable(int index, bool enable) {
  if (ButtonBase* button = getButtonByIndex(index)) button->setEnabled(enable);
}

ButtonBase* ButtonGroup::getButtonByIndex(int index) const {
  return index >= 0 && index < std::ssize(_buttonList) ? _buttonList[index].get() : nullptr;
}

void ButtonGroup::destroy() {
  while (!_buttonList.empty()) {
    Ref<ButtonBase> button = std::move(_buttonList.back());
    // Each button leaves the list before it is unhooked, so a lookup made meanwhile finds only
    // those still to go.
    _buttonList.pop_back();
    button->off(_eventType, {this, &ButtonGroup::clicked});
    core::DisplayRemover::removeFromParent(button);
  }
  _changeCallback = nullptr;
}

}  // namespace ui
