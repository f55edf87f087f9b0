/*
 * Draws one hall tab as a list row. The button is rebuilt only when the skin number changes, while
 * name, glow and red dot are set on each show(). A tap goes through choose() to the hall, which
 * moves the highlight itself.
 */
#include "features/hall/DailyActItemRender.h"

#include "data/types/ResPath.h"
#include "features/hall/DailyActView.h"
#include "game/state/activities/DailyActUtil.h"
#include "game/widgets/Touches.h"

namespace features::hall {

void DailyActItemRender::build() {
  letTouchesThrough(*skin().image("icon"));
  letTouchesThrough(*skin().part<Node>("selection"));
}

void DailyActItemRender::show(const HallTab& tab) {
  // std::exchange stores the new number and returns the old one: going from 5 to 5 keeps the
  // button, and the initial 0 lets the first positive number build one.
  if (const int number = skinNumberOf(tab); std::exchange(_skinNumber, number) != number)
    showButton(number);
  _button->setName(std::to_string(tab.kind));
  showGlow(DailyActUtil::isBigEvent(tab.detail));
  checkTip();
}

void DailyActItemRender::showButton(int skinNumber) {
  const std::string number = std::to_string(skinNumber);
  if (_button) DisplayRemover::removeFromParent(_button);
  const Skin face(*skin().part("holder"), "dailyAct.dailyActItem" + number);
  _button = make<FunctionButton>();
  _button->setSkinByMovie(face.root());
  _button->on(ClickEvent::BUTTON_CLICK, {this, &DailyActItemRender::choose});
  skin().image("icon")->setSource(ResPath::UI_ACTIVITY_BMP_IMG + ("tab" + number) + ".img");
}

void DailyActItemRender::showGlow(bool glows) {
  constexpr int GlowAnt = 5;
  if (!glows) return _glow ? _glow->clear() : void();
  if (!_glow) _glow = skin().widget<EAnt>("glow");
  // A running glow is left alone, so showing the same row again does not restart its animation.
  if (_glow->playing() && _glow->totalFrames() > 0) return;
  _glow->setSmoothEnable(true);
  _glow->updateAnt("ui", GlowAnt);
  _glow->setLoop(true);
  _glow->play();
}

void DailyActItemRender::showSelected(bool selected) {
  skin().show("selection", selected);
}

void DailyActItemRender::checkTip() {
  if (_button) _button->setTipsVis(hasRedDot(row()));
}

void DailyActItemRender::choose() {
  if (auto hall = owner<DailyActView>()) hall->select(row());
}

}  // namespace features::hall
