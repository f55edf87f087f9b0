#pragma once

#include "game/state/activities/GiftTips.h"
#include "game/widgets/inputs/FunctionButton.h"

namespace features::gifts {

/// The button of a kind of gift: it has the dot while one is due, and hides when all are claimed.
template <GiftTips::State (*Gifts)()>
class AwardButton : public FunctionButton {
 public:
  void check() override {
    const GiftTips::State state = Gifts();
    setVisible(state != GiftTips::State::ALL_CLAIMED);
    setTipsVis(state == GiftTips::State::DUE);
  }
};

using ActivityLvAwardBtn = AwardButton<&GiftTips::level>;
using LoginAwardBtn = AwardButton<&GiftTips::opening>;
using OnlineAwardBtn = AwardButton<&GiftTips::online>;

}  // namespace features::gifts
