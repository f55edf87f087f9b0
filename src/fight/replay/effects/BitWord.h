#pragma once

#include "fight/replay/effects/FightLinksDepot.h"

namespace fight {

/// A row of glyphs that overlap a little, each in the middle of the row's height.
class BitWord final : public View {
 public:
  void init(const Glyphs& datas);
  /// Puts its middle on its parent's origin.
  void centre() { setPosition(toInt32(-width()) >> 1, toInt32(-height()) >> 1); }
};

}  // namespace fight
