#pragma once

#include "game/Words.h"

namespace features::alliance {

/// One `IncenseType`, with its price and what it brings.
class IncenseComp : public View, public ICareData {
 public:
  explicit IncenseComp(int tier);
  /// A higher main city has other offers.
  void updateData(const Topics& typeStack) override;

 private:
  void showOffer();
  void burn();

  const int _tier;
  Skin _skin{*this, "Alliance.IncenseComp"};
};

/// The three of them, side by side.
class AllianceIncenseComp : public View {
 public:
  AllianceIncenseComp();
};

}  // namespace features::alliance
