/*
 * Builds the animation and the tweened frame once, and exchanges just the number for each new
 * total.
 */
#include "fight/replay/closeups/AllDmgCloseup.h"

#include "fight/replay/FightConst.h"
#include "fight/replay/FightGlobals.h"
#include "fight/replay/effects/FightLinksDepot.h"

namespace fight {

AllDmgCloseup::AllDmgCloseup() {
  addAnimation(FightConst::ANT_TOTAL_DMG);
  const auto frame = make<Container>();
  frame->addChild(_dmgWord);
  endWith(*addTweened(frame, FightConst::A_TOTAL_DMG));
}

void AllDmgCloseup::start(std::int64_t allDamage) {
  _dmgWord->init(FightLinksDepotVar->getMathNums(allDamage, Colors::RED));
  // Centred after `init`, because the width depends on the digits. The tween has its own frame and
  // leaves this offset alone.
  _dmgWord->centre();
  begin({});
}

}  // namespace fight
