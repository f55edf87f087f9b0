/*
 * Runs one deadline at a time on the shared clock and passes what is left to a callback or a text.
 */
#include "ui/utilities/Countdown.h"

#include "core/time/MaintimeMgr.h"
#include "ui/utilities/OverTimeUtil.h"

namespace ui {

void Countdown::start(double deadline, Tick tick, runtime::Callback<> over) {
  // The old deadline has to go first, since its id is overwritten below.
  stop();
  core::MaintimeMgr& clock = core::Managers::maintimes();
  auto ended = [tick, over] {
    tick(0);
    over();
  };
  _id = clock.setDeadline(deadline, ended, [tick](double left) { tick(std::max(0.0, left)); });
  // Shows a value at once, before the clock's first call.
  tick(std::max(0.0, deadline - clock.time()));
}

void Countdown::start(double deadline, const runtime::Ref<EmfontTF>& text,
                      runtime::Callback<> over) {
  auto write = [text](double left) {
    // Part seconds are dropped: 61999 milliseconds are written as 61 seconds.
    text->setText(OverTimeUtil::handlerTimeToFormat(std::floor(left / 1000)));
  };
  start(deadline, write, std::move(over));
}

void Countdown::stop() {
  // The id is cleared before the call, so a second stop() or the destructor does nothing.
  if (_id != 0) core::Managers::maintimes().removeTime(std::exchange(_id, 0));
}

}  // namespace ui
