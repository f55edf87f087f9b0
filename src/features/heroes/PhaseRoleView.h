#pragma once

#include "game/Words.h"
#include "records/Goods.h"

namespace features::heroes {

/// A column of the rank-up window. Both show the present values; the one that is a rank ahead
/// writes its gains beside them.
class PhaseRoleView {
 public:
  PhaseRoleView(Skin skin, int rankOffset) : _skin(std::move(skin)), _rankOffset(rankOffset) {}

  /// Without a hero the column is empty.
  void setInfo(const Ref<Hero>& hero) const;

 private:
  void showValues(const Ref<Hero>& hero) const;

  const Skin _skin;
  const int _rankOffset;
};

}  // namespace features::heroes
