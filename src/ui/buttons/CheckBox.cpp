/*
 * Adds the toggling listener to those of the base, and takes both off together.
 */
#include "ui/buttons/CheckBox.h"

#include "runtime/symbols/SymbolLibrary.h"

namespace ui {

void CheckBox::addEvents() {
  ButtonBase::addEvents();
  on(_triggleEvent, {this, &CheckBox::toggle});
}

void CheckBox::removeEvents() {
  ButtonBase::removeEvents();
  off(_triggleEvent, {this, &CheckBox::toggle});
}

ECheckBox::ECheckBox(std::string triggleEvent) : CheckBox(std::move(triggleEvent)) {
  // The new clip has no place on a display to take over, hence no replacing.
  setSkinByMovie(runtime::SymbolLibrary::program().create<runtime::Clip>("CheckBoxBtn"), false);
}

}  // namespace ui
