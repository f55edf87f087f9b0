#pragma once

#include "core/time/Timeline.h"
#include "fight/replay/figures/FightRole.h"

namespace fight {

/// The attackers march on the spot while the land and the defenders come down towards them.
class MarchAnt final : public Counted, public IAnt {
 public:
  /// `targetPos` is the background's y in the end.
  void start(double targetPos, Ref<Node> background, Roles challgs, Roles defencise,
             Callback<> moveComplete);
  void clear();
  void frameHandler() override;

 private:
  double _targetPos = 0;
  Ref<Node> _background;
  Roles _challgs, _defencise;
  Callback<> _moveComplete;
};

}  // namespace fight
