#pragma once

#include "game/Words.h"

namespace features::alliance {

/// A vice leader's share of the welfare, which grows and shrinks by one with each tap and goes on
/// while a button is held.
class AllianceViceWelfareComp : public View {
 public:
  explicit AllianceViceWelfareComp(Callback<> changed);

  void setProperties(double id, const std::string& name);
  /// What is still there to be shared.
  void updateMaxAmount(int max) { _max = max; }
  /// Tells nobody.
  void reset() { setAmount(0); }
  int amount() const { return _amount; }
  std::optional<double> id() const { return _id; }

 private:
  static constexpr int FRAMES_A_STEP = 4;

  void addButton(Skin::Path path, int direction);
  void step(int direction);
  void setAmount(int amount);
  void hold(int direction);
  void heldFrame();
  void release();

  Skin _skin{*this, "Alliance.ViceWelfareComp"};
  const Callback<> _changed;
  std::optional<double> _id;
  int _amount = 0, _max = 0;
  int _heldDirection = 0, _heldFrames = 0;
};

}  // namespace features::alliance
