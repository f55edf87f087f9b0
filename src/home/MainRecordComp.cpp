/*
 * Makes one tip per kind up front, then checks and lines them up again whenever the row is staged
 * or data changes.
 */
#include "home/MainRecordComp.h"

#include "home/buttons/RecordTipsBtn.h"

namespace home {

MainRecordComp::MainRecordComp() {
  for (const RecordTipsBtn::Kind& kind : RecordTipsBtn::KINDS) {
    _tips.push_back(make<RecordTipsBtn>(kind));
    addChild(_tips.back());
  }
  on(Event::AddedToStage, {this, &MainRecordComp::update});
}

void MainRecordComp::update() {
  constexpr double Overlap = 5;
  double x = 0;
  for (const Ref<RecordTipsBtn>& tip : _tips) {
    tip->check();
    if (!tip->visible()) continue;
    tip->setX(x);
    // Tips 60 wide stand at 0, -55, -110.
    x -= tip->width() - Overlap;
  }
}

}  // namespace home
