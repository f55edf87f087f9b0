/*
 * Sends both furnace commands through one path, with the whole UseBoiler attached so that the
 * controller gets it back with the answer.
 */
#include "features/furnace/BoilerRequest.h"

#include "game/state/Answer.h"
#include "net/commands/BoilerCmd.h"

namespace features::furnace {
namespace {

void send(const UseBoiler& use) {
  requestWith(use, BoilerCmd::REFINING_OR_REBIRTH, use.boilerType, use.operateType,
              listOf(use.ids));
}

}  // namespace

void BoilerHolder::succeeded(Callback<> step) {
  finish();  // of an earlier answer
  // The step is stored before done is called, because the view may call finish from there. The
  // timer, at twice FIRE_TIME or 1200, keeps the holder alive and finds nothing if the step has
  // already run.
  _fun = std::move(step);
  Managers::timers().add([self = Ref(this)] { self->finish(); }, 2 * FIRE_TIME, 1);
  done();
}

void requestSmelting(int operateType, std::vector<double> ids, Ref<BoilerHolder> holder) {
  send({BoilerType::REFINE, operateType, std::move(ids), 0, std::move(holder)});
}

void requestRebirth(int operateType, double id, double cost, Ref<BoilerHolder> holder) {
  send({BoilerType::REBIRTH, operateType, {id}, cost, std::move(holder)});
}

}  // namespace features::furnace
