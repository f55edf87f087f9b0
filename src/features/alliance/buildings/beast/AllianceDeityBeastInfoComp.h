#pragma once

#include "game/Words.h"

namespace features::alliance {

/// The beast's level, and its way to the next.
class AllianceDeityBeastInfoComp : public View, public ICareData {
 public:
  AllianceDeityBeastInfoComp() { update(); }

  void updateData(const Topics& typeStack) override;

 private:
  void update();

  const Skin _skin{*this, "Alliance.DeityBeastInfo"};
};

}  // namespace features::alliance
