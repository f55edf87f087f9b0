/*
 * Lists the caught souls' names and closes itself in one of two ways: a timer starts a fade that
 * ends in `dismiss`, or a tap calls `dismiss` directly.
 */
#include "features/souls/MuhonTenResultView.h"

#include "features/souls/SoulLook.h"
#include "runtime/display/Stage.h"
#include "ui/tween/AnimationMgr.h"

namespace features::souls {

MuhonTenResultView::MuhonTenResultView(const std::vector<Ref<Muhon>>& caught)
    : BaseEquipAlertWin("muhon.getmuhonResultView") {
  constexpr double Shown = 2000;
  std::string names;
  // The break goes before each name but the first, so three souls have two breaks.
  for (const Ref<Muhon>& soul : caught)
    names += (names.empty() ? "" : "<br>") + SoulLook(soul).htmlName();
  _panel.text("resultTxt")->setHtmlText(names);
  Managers::timers().add({this, &MuhonTenResultView::fade}, Shown, 1);
}

void MuhonTenResultView::enteredStage() {
  BaseEquipAlertWin::enteredStage();
  // Listens on the stage, not the panel, so taps beside the window count too; this has to wait
  // until the view is on the stage.
  stage()->on(PointerEvent::Click, {this, &MuhonTenResultView::dismiss});
}

void MuhonTenResultView::fade() {
  Managers::animations().fadeout(_panel.root(), {this, &MuhonTenResultView::dismiss});
}

}  // namespace features::souls
