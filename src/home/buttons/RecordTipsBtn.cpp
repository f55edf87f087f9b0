/*
 * Ties a button to one kind of fight record, whose state flag decides on each check whether the
 * button and its effect show.
 */
#include "home/buttons/RecordTipsBtn.h"

#include "data/types/ConstantType.h"
#include "game/state/history/RecordUtil.h"
#include "game/state/player/UserModel.h"

namespace home {

RecordTipsBtn::RecordTipsBtn(const Kind& kind)
    : EffectButton(ConstantType::FIGHT_RECORD_OPEN_LV), _kind(kind) {
  setName(kind.name);
  setSkinByMovie(Skin("Main.RecordTip").root());
  on(ClickEvent::BUTTON_CLICK, {this, &RecordTipsBtn::openRecords});
}

void RecordTipsBtn::check() {
  setVisible(UserModel::getIns()->getStateByType(_kind.state));
  showEffect(visible(), _kind.effect);
}

void RecordTipsBtn::openRecords() {
  // Hidden at once on the click; the next check sets the visibility from the state again.
  setVisible(false);
  RecordUtil::openRecordView(_kind.recordType);
}

}  // namespace home
