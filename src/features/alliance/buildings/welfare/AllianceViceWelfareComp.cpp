/*
 * Lets the leader set one vice's share by taps or by holding a button. Both ways end in step,
 * which checks the limits, changes the amount and then tells the owner, who answers with a new
 * maximum.
 */
#include "features/alliance/buildings/welfare/AllianceViceWelfareComp.h"

#include "runtime/display/Stage.h"

namespace features::alliance {

AllianceViceWelfareComp::AllianceViceWelfareComp(Callback<> changed)
    : _changed(std::move(changed)) {
  addButton("minusBtn", -1);
  addButton("addBtn", 1);
  reset();
}

void AllianceViceWelfareComp::addButton(Skin::Path path, int direction) {
  const Ref<Button> button = _skin.button(path, {this, &AllianceViceWelfareComp::step, direction});
  for (const char* press : {PointerEvent::Down, PointerEvent::TouchBegin})
    button->on(press, {this, &AllianceViceWelfareComp::hold, direction});
}

void AllianceViceWelfareComp::setProperties(double id, const std::string& name) {
  _id = id;
  _skin.text("nameTF")->setText(name);
  _skin.show("vacant", false);
}

void AllianceViceWelfareComp::step(int direction) {
  // The maximum is what is still free, not the largest share: with 5 taken and 1 free, one more
  // step up is possible. Going up also needs a vice in this place.
  const bool isPossible = direction > 0 ? _id && _max >= 1 : _amount >= 1;
  if (!isPossible) return;
  setAmount(_amount + direction);
  _changed();
}

void AllianceViceWelfareComp::setAmount(int amount) {
  _amount = amount;
  _skin.text("countTF")->setText(std::to_string(amount));
}

void AllianceViceWelfareComp::hold(int direction) {
  if (!stage()) return;
  _heldDirection = direction;
  _heldFrames = 0;
  on(Event::Frame, {this, &AllianceViceWelfareComp::heldFrame});
  // Listens on the stage, so that lifting the finger beside the button ends the hold too.
  for (const char* lift : {PointerEvent::Up, PointerEvent::TouchEnd})
    stage()->on(lift, {this, &AllianceViceWelfareComp::release});
}

void AllianceViceWelfareComp::heldFrame() {
  // Steps on frames 4, 8, 12 and so on of the hold.
  if (++_heldFrames % FRAMES_A_STEP == 0) step(_heldDirection);
}

void AllianceViceWelfareComp::release() {
  off(Event::Frame, {this, &AllianceViceWelfareComp::heldFrame});
}

}  // namespace features::alliance
