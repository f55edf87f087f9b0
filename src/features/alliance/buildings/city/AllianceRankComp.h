#pragma once

#include "game/Words.h"

namespace features::alliance {

/// The day's first three donors with their rewards, and the player's own place.
class AllianceRankComp : public View, public ICareData {
 public:
  AllianceRankComp();
  void updateData(const Topics& typeStack) override;

 private:
  static constexpr int PLACES = 3;

  void showOwnPlace();
  void showRewards();

  Skin _skin{*this, "Alliance.Rank"};
};

}  // namespace features::alliance
