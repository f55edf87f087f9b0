/*
 * Writes the shield's remaining time into two text fields, at once and then as the countdown runs,
 * and empties both when no shield holds.
 */
#include "features/plunder/ShieldCountdown.h"

#include "game/state/plunder/RobModel.h"
#include "ui/utilities/OverTimeUtil.h"

namespace features::plunder {
namespace {

void showShield(const Skin& skin) {
  constexpr int Shielded = 9001;
  const Ref<RobModel> model = RobModel::instance();
  const bool holds = model->isInAvoid();
  skin.text("cdDescTF")->setText(holds ? textOf(Shielded) : "");
  skin.text("cdTF")->setText(holds ? OverTimeUtil::handlerRemainTime(model->avoidTime()) : "");
}

}  // namespace

void ShieldCountdown::restart() {
  // The old countdown ends first, so restart can follow every change of the shield's time.
  _countdown.stop();
  showShield(_skin);
  if (RobModel::instance()->isInAvoid())
    _countdown.start(RobModel::instance()->avoidTime(),
                     [skin = _skin](double) { showShield(skin); });
}

}  // namespace features::plunder
