/*
 * Fills two bars of the escort screen from the player's escort record and follows its changes. The
 * upper one shows rank and score and runs a countdown that turns the time left of the own caravan
 * into per cent; the lower one shows how many escorts, robberies and protections are left.
 */
#include "features/escort/EscortBars.h"

#include "features/escort/EscortRewardPrePWin.h"
#include "features/escort/Looks.h"
#include "game/state/escort/EscortUtil.h"
#include "game/widgets/bars/ProcessBar.h"
#include "ui/buttons/CheckBox.h"

namespace features::escort {

EscortTitleComp::EscortTitleComp(Callback<> hideChosen) : _hideChosen(std::move(hideChosen)) {
  _skin.backButton("returnBtn");
  _skin.button("pointBtn", [] { Managers::windows().open<EscortRewardPrePWin>(); });
  _skin.button<CheckBox>("check", {this, &EscortTitleComp::chooseHiding})
      ->setSelected(EscortModel::instance()->isHideCantRob);
  followTrip();
}

void EscortTitleComp::chooseHiding() {
  // Stored before the listener is called, so that it finds the new choice in the model.
  EscortModel::instance()->isHideCantRob = _skin.find<CheckBox>("check")->selected();
  _hideChosen();
}

void EscortTitleComp::updateData(const Topics& typeStack) {
  const Ref<PlayerEscort> own = EscortModel::instance()->myInfo();
  if (!own || !typeStack.contains(UpdateType::UPDATE_ESCORT_PLAYER)) return;
  _skin.text("rankTF")->setText(placeText(own->rank));
  _skin.text("pointTF")->setText(std::to_string(own->score));
  followTrip();
}

void EscortTitleComp::followTrip() {
  const Ref<PlayerEscort> own = EscortModel::instance()->myInfo();
  const Ref<EscortConfig> kind =
      EscortUtil::isUnderWay() ? LocalDataMgr::getCfg<EscortConfig>(own->baseId) : nullptr;
  // The whole length of the trip is bound in milliseconds as the first argument; the countdown
  // supplies the time left. A trip without a config row is shown as none.
  if (kind)
    return _trip.start(own->endTime, {this, &EscortTitleComp::showProgress,
                                      kind->tripSeconds(own->speed > 0) * 1000.0});
  _trip.stop();
  showProgress(0, 0);
}

void EscortTitleComp::showProgress(double tripTime, double remaining) {
  // With a trip of 600000 and 150000 left this gives 75. More left than the whole trip would be
  // negative and is held at 0; with nothing left the division is skipped, so followTrip may pass
  // zero for both.
  const int percent = remaining > 0 ? std::max(0, toInt32((1 - remaining / tripTime) * 100)) : 0;
  _skin.text("processTF")->setText(remaining > 0 ? std::to_string(percent) + "%" : "");
  barIn(_skin, "process")->jumpTo(percent, 100);
}

void EscortInfoComp::updateData(const Topics& typeStack) {
  if (typeStack.contains(UpdateType::UPDATE_ESCORT_PLAYER)) show();
}

void EscortInfoComp::show() {
  if (!EscortModel::instance()->myInfo()) return;
  _skin.text("transportTF")->setText(std::to_string(EscortUtil::escortsLeft()));
  _skin.text("robTF")->setText(std::to_string(EscortUtil::robsLeft()));
  _skin.text("protectTF")->setText(std::to_string(EscortUtil::protectsLeft()));
}

}  // namespace features::escort
