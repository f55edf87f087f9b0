#pragma once

#include "game/widgets/inputs/FunctionButton.h"
#include "ui/players/EAnt.h"

namespace home {

/// A feature button that can call for attention with a looping effect at its centre. The effect
/// goes when the button leaves the display; the check on its return brings it back.
class EffectButton : public FunctionButton {
 public:
  static constexpr int ATTENTION = 5;

  using FunctionButton::FunctionButton;

 protected:
  /// An animation of the space "ui". One that plays already goes on.
  void showEffect(bool shown, int id = ATTENTION);
  /// The effect has come into view, which is once its pictures are loaded, or it is gone.
  virtual void effectShows(bool /*shows*/) {}

 private:
  void onRemovedToStageHandler() override { dropEffect(); }
  void dropEffect();

  Ref<EAnt> _effect;
};

}  // namespace home
