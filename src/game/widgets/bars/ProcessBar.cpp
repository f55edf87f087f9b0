/*
 * Moves a masked bar towards a value in timer steps. `setCurrent` sets `_target` and starts the
 * timer, or sets the width at once when the bar need not grow; `moveAnimation` adds `_speed` per
 * step until the target is reached. `MovieProcessBar` replaces the step and reports the end
 * through a callback.
 */
#include "game/widgets/bars/ProcessBar.h"

namespace game {

void ProcessBar::setCurrent(double current, double total) {
  const double before = _percent;
  const bool hasTotalGrown = total > _total;
  if (total != 0) _total = total;
  _percent = _total == 0 ? 0 : shareOf(current, _total);
  showShare(_label, current, _total);

  const double wanted = _percent * _mask.fullWidth();
  const bool hasChanged = !std::isnan(before) && _percent != before;
  // Going from 80/100 to 30/200, the bar first fills up, then starts again from 0 and climbs to 15
  // percent.
  if (hasChanged && hasTotalGrown) {
    _target = _mask.fullWidth();
    _restarts = true;
    startSteps();
  } else if (_percent > before && wanted > _mask.width()) {
    // While a restart is pending the target stays at the full width; `moveAnimation` takes the
    // newest `_percent` when it starts over.
    if (!_restarts) _target = wanted;
    startSteps();
  } else {
    stopSteps();
    _restarts = false;
    _mask.setWidth(wanted);
  }
}

void ProcessBar::jumpTo(double current, double total) {
  // Comparisons with NAN are false, so `setCurrent` sees no growth and sets the width without
  // steps.
  _percent = NAN;
  _total = 0;
  setCurrent(current, total);
}

void ProcessBar::moveAnimation() {
  if (_mask.width() + _speed <= _target) return _mask.setWidth(_mask.width() + _speed);
  if (std::exchange(_restarts, false)) {
    _target = _percent * _mask.fullWidth();
    return _mask.setWidth(0);
  }
  _mask.setWidth(_target);
  stopSteps();
}

void ProcessBar::startSteps() {
  constexpr double Interval = 32;
  Managers::timers().add({this, &ProcessBar::moveAnimation}, Interval);
}

void ProcessBar::stopSteps() {
  Managers::timers().remove({this, &ProcessBar::moveAnimation});
}

void ProcessBar::destroy() {
  stopSteps();
  _mask.remove();
  DisplayRemover::removeFromParent(std::exchange(_label, nullptr));
}

MovieProcessBar::MovieProcessBar(Ref<Node> mc, Ref<EmfontTF> label)
    : ProcessBar(std::move(mc), std::move(label)) {
  _speed = 10;
}

void MovieProcessBar::setValue(double add, double current, double total, Callback<> callBackFun) {
  _add = add;
  _current = std::max(current, 0.0);
  _ofTotal = total;
  _callBackFun = std::move(callBackFun);
  showShare(_label, _current, total);
  _target = 0;  // without a total there is no way to go
  if (total > 0) {
    _mask.setWidth(_current / total * _mask.fullWidth());
    // With 30 of 100, 20 to add and a full width of 200, the bar runs from 60 to 100.
    _target = (_current + add) / total * _mask.fullWidth();
  }
  startSteps();
}

void MovieProcessBar::moveAnimation() {
  _mask.width() < _target ? _mask.setWidth(std::min(_mask.width() + _speed, _target)) : finish();
}

/// The callback may set the next value.
void MovieProcessBar::finish() {
  stopSteps();
  _current += std::exchange(_add, 0);
  showShare(_label, _current, _ofTotal);
  // The callback is taken out before it is called, so one that it sets through `setValue` is not
  // overwritten.
  std::exchange(_callBackFun, nullptr)();
}

void MovieProcessBar::destroy() {
  _callBackFun = nullptr;
  ProcessBar::destroy();
}

}  // namespace game
