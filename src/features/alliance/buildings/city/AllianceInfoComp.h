#pragma once

#include "game/Words.h"

namespace features::alliance {

/// What the alliance has, and what the player has to give.
class AllianceInfoComp : public View, public ICareData {
 public:
  AllianceInfoComp() { show(); }
  void updateData(const Topics& typeStack) override;

 private:
  void show();

  Skin _skin{*this, "Alliance.AllianceInfo"};
};

}  // namespace features::alliance
