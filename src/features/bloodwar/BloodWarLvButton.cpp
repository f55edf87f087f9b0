/*
 * Makes a button of one stage, which opens the stage's formation, or a tip once it is passed. No
 * separate flag is kept: openStage reads the visibility of the mark that pass has set.
 */
#include "features/bloodwar/BloodWarLvButton.h"

#include "features/bloodwar/BloodWarWins.h"
#include "game/state/bloodwar/BloodwarUtil.h"

namespace features::bloodwar {

BloodWarLvButton::BloodWarLvButton(int stage) : _stage(stage) {
  constexpr double MarkOffset = -20;
  _mark->setName("passed");
  _mark->setPosition(MarkOffset, MarkOffset);
  pass(false);
  on(ClickEvent::BUTTON_CLICK, {this, &BloodWarLvButton::openStage});
}

void BloodWarLvButton::setSkinByMovie(const Ref<Clip>& movie, bool replace) {
  Button::setSkinByMovie(movie, replace);
  // Added once the base has put the skin in, so that the mark comes after it.
  addChild(_mark);
}

void BloodWarLvButton::openStage() {
  constexpr int Passed = 3500;
  if (!BloodwarUtil::canFight()) return;
  if (_mark->visible()) return TipsView::showTips(textOf(Passed));
  Managers::windows().open<BloodWarFormationView>(_stage);
}

}  // namespace features::bloodwar
