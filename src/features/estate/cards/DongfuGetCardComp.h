#pragma once

#include "game/Words.h"

namespace features::estate {

/// The card game's buttons and hints: to draw, or to change cards and claim the deal.
class DongfuGetCardComp : public View {
 public:
  enum : int { DRAW = 1, GET };

  explicit DongfuGetCardComp(Callback<> draw);

  void setState(int state);
  /// What the change costs, and whether a card is chosen for it.
  void showChange();
  void setDrawable(bool drawable) { _skin.button("drawBtn")->setPale(!drawable); }

 private:
  void showHints(const std::string& first, const std::string& second);

  const Skin _skin{*this, "Dongfu.GetCardComp"};
};

}  // namespace features::estate
