#pragma once

#include "game/Words.h"

namespace features::power {

/// Before a check: the player's power, his place by it, and the last score.
class DetectReadyView : public View, public ICareData {
 public:
  explicit DetectReadyView(const Callback<>& detectFunc);
  void updateData(const Topics& typeStack) override;

 private:
  void showRank();

  const Skin _skin{*this, "detectCapacity.DetectReadyView"};
};

/// How many stand above that place of the board, in words; a place below 1 is not known.
std::string playersAbove(int rank);

}  // namespace features::power
