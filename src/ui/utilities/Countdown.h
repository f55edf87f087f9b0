#pragma once

#include "ui/text/EmfontTF.h"

namespace ui {

/// A deadline on the server's clock, as a member of a view: a new start replaces the running one,
/// and it ends with its owner.
///
///     _countdown.start(caravan->endTime, skin.text("timeTF"), {this, &EscortView::arrived});
class Countdown {
 public:
  /// Receives the milliseconds that are left, never below 0: at the start, each second and at the
  /// end.
  using Tick = runtime::Callback<double>;

  Countdown() = default;
  Countdown(const Countdown&) = delete;
  ~Countdown() { stop(); }

  void start(double deadline, Tick tick, runtime::Callback<> over = {});
  /// Writes what is left as 01:02:05.
  void start(double deadline, const runtime::Ref<EmfontTF>& text, runtime::Callback<> over = {});
  void stop();

 private:
  std::uint32_t _id = 0;
};

}  // namespace ui
