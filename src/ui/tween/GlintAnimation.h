#pragma once

#include <vector>

#include "runtime/text/TextField.h"
#include "ui/tween/AnimationBase.h"

namespace ui {

/// Changes between another look and the display's own: `amount` times, or endlessly with 0.
class BlinkAnimation : public AnimationBase {
 public:
  void launch() override;

 protected:
  BlinkAnimation(Tween tween, double interval, int amount)
      : AnimationBase(std::move(tween)), _interval(interval), _amount(amount) {}
  /// One change, however late it is.
  void heartbeat(int fillFrame) override;
  void revertDisplay() override { show(false); }
  virtual void show(bool glint) = 0;

 private:
  const double _interval;
  int _amount;  // changes left
  const bool _isLoop = _amount == 0;
  bool _glint = true;  // what the next change shows
};

class GlintAnimation final : public BlinkAnimation {
 public:
  /// Without filters it glows red.
  GlintAnimation(Tween tween, double interval, int amount = 0,
                 std::vector<runtime::Filter> glintFilters = {});

 protected:
  void show(bool glint) override { _display->setFilters(glint ? _glintFilters : _originaFilters); }

 private:
  const std::vector<runtime::Filter> _originaFilters;
  std::vector<runtime::Filter> _glintFilters;
};

/// With the colour of a text.
class TFGlintAnimation final : public BlinkAnimation {
 public:
  TFGlintAnimation(Tween tween, double interval, int amount = 0, std::uint32_t color = 0xFFFF00)
      : BlinkAnimation(std::move(tween), interval, amount), _color(color) {}

 protected:
  void show(bool glint) override { tf().setTextColor(glint ? _color : _defaultColor); }

 private:
  runtime::TextField& tf() const { return static_cast<runtime::TextField&>(*_display); }

  const std::uint32_t _color;
  const std::uint32_t _defaultColor = tf().textColor();
};

}  // namespace ui
