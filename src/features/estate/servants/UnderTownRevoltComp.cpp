/*
 * Shows whether the player has a master and for how long. update() takes the state from
 * DongfuModel; in servitude a countdown redraws the status line until the release time, when
 * servitudeOver() switches to the free state.
 */
#include "features/estate/servants/UnderTownRevoltComp.h"

#include "features/estate/servants/RevoltWin.h"
#include "features/estate/servants/Servitude.h"
#include "features/estate/servants/SosWin.h"
#include "game/state/Texts.h"
#include "game/widgets/goods/Cells.h"

namespace features::estate {

UnderTownRevoltComp::UnderTownRevoltComp() {
  _skin.button("revoltBtn", [] { Managers::windows().open<RevoltWin>(); });
  _skin.button("sosBtn", [] { Managers::windows().open<SosWin>(); });
  // Both buttons stay off until update() has found a master.
  showWaysOut(false);
}

void UnderTownRevoltComp::update() {
  constexpr int Free = 1515;
  const Ref<DongfuModel> model = DongfuModel::instance();
  _skin.text("timesTF")->setText(revoltsLeftText());
  // Stopped before the state is known, so a countdown from an earlier call can't write over the
  // free text.
  _countdown.stop();
  if (!model->hasMaster()) return showFree(textOf(Free));
  cellIn(_skin, "head")->setImgSource(ItemType::CARD, model->master()->baseId);
  _skin.show("freeSeal", false);
  showWaysOut(true);
  _countdown.start(releaseTime(model->arrestTime()),
                   Countdown::Tick(this, &UnderTownRevoltComp::showTimeLeft),
                   {this, &UnderTownRevoltComp::servitudeOver});
}

void UnderTownRevoltComp::showTimeLeft(double left) {
  constexpr int Serving = 1514;
  const Ref<DongfuModel> model = DongfuModel::instance();
  // The master can go between two ticks, as when a won revolt calls resetMaster(), and is
  // dereferenced below.
  if (!model->hasMaster()) return _countdown.stop();
  _skin.text("statusTF")
      ->setHtmlText(textOf(Serving, StringUtil::escapeHTML(model->master()->name)) +
                    clockText(left));
}

void UnderTownRevoltComp::servitudeOver() {
  showFree("你现在处于自由身");
  // Brings the model in line with the display, so hasMaster() no longer reports the old master.
  DongfuModel::instance()->resetMaster();
}

void UnderTownRevoltComp::showFree(const std::string& html) {
  _skin.text("statusTF")->setHtmlText(html);
  cellIn(_skin, "head")->clear();
  _skin.show("freeSeal", true);
  showWaysOut(false);
}

void UnderTownRevoltComp::showWaysOut(bool serves) {
  for (const char* button : {"revoltBtn", "sosBtn"}) _skin.button(button)->setEnabled(serves);
}

}  // namespace features::estate
