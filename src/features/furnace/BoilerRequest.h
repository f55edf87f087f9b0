#pragma once

#include "game/state/furnace/BoilerData.h"

namespace features::furnace {

/// Between a view that lights the furnace and the controller. On success the controller leaves the
/// opening of the result window here and calls `done`; the view plays its fire and then calls
/// `finish`.
class BoilerHolder : public Counted {
 public:
  static constexpr double FIRE_TIME = 600;

  BoilerHolder(Callback<> done, Callback<> failed = {})
      : done(std::move(done)), failed(std::move(failed)) {}

  const Callback<> done, failed;

  /// Should the view be gone, or never call `finish`, the step runs by itself a little later.
  void succeeded(Callback<> step);
  /// Runs the step that waits, once.
  void finish() { std::exchange(_fun, nullptr)(); }

 private:
  Callback<> _fun;
};

struct UseBoiler {
  int boilerType, operateType;
  std::vector<double> ids;
  double cost;
  Ref<BoilerHolder> holder;
};

void requestSmelting(int operateType, std::vector<double> ids, Ref<BoilerHolder> holder);
void requestRebirth(int operateType, double id, double cost, Ref<BoilerHolder> holder);

}  // namespace features::furnace
