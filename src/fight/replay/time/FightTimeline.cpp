/*
 * Turns speed grades into frame rates and lets animations join or leave the current fight's clock.
 */
#include "fight/replay/time/FightTimeline.h"

#include "fight/replay/FightGlobals.h"

namespace fight {

void FightTimeline::setMaxGrade(int value) {
  // The upper bound keeps the index into RATES valid in setGrade().
  _maxGrade = std::clamp<int>(value, 1, RATES.size());
  setGrade(std::min(_quickGrade, _maxGrade));
}

void FightTimeline::quick(int grade, const std::string& tips) {
  // With a maximum of 2, repeated calls with 0 go from grade 1 to 2 and back to 1.
  const int wanted = grade > 0 ? grade : _quickGrade + 1;
  if (wanted > _maxGrade && !tips.empty()) TipsView::showTips(tips);
  setGrade(wanted > _maxGrade ? 1 : wanted);
}

void FightTimeline::setGrade(int grade) {
  _quickGrade = grade;
  setFps(RATES[grade - 1]);
}

void joinTimeline(IAnt* animation) {
  if (FightTimelineVar) FightTimelineVar->add(animation);
}

void leaveTimeline(IAnt* animation) {
  if (FightTimelineVar) FightTimelineVar->remove(animation);
}

}  // namespace fight
