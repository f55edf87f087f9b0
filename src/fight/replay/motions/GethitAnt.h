#pragma once

#include "core/time/Timeline.h"
#include "game/Words.h"

namespace fight {

class FightRole;

/// A role that is hit turns red and is thrown back; one that blocks steps forward.
class GethitAnt final : public Counted, public IAnt {
 public:
  /// `damage` is below 0 for a loss. A hit during a recoil adds to it and has no callback.
  void start(FightRole& gethitRole, double damage, Callback<> complete, bool isBlock = false);
  /// The role has its place and its colours back at once.
  void clear();
  void frameHandler() override;

 private:
  void finish();

  Weak<FightRole> _gethitRole;
  Callback<> _complete;
  double _extent = 0;  // down from its place
  bool _isRed = false, _isBlock = false;
};

}  // namespace fight
