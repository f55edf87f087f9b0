#pragma once

#include "game/Words.h"
#include "ui/scroll/VList.h"

namespace game {

/// A `VList` over a background that scrolls with its rows.
class VRollBgList : public VList {
 public:
  VRollBgList(const ClassInfo& itemRenderer, int itemGap, int buffsize = 5, Ref<Node> bg = nullptr);

  /// The background too.
  void destroy() override;

  bool boundaryMoveAble = true;  ///< whether it can be pulled past its ends

 protected:
  void effectivePos(double position) override;

 private:
  Ref<Node> _bg;
};

}  // namespace game
