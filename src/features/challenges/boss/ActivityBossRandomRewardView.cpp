/*
 * Fills and replays the small window about found silver; the caller opens it and then calls
 * updateEffect.
 */
#include "features/challenges/boss/ActivityBossRandomRewardView.h"

#include "data/types/EffectType.h"
#include "game/formula/ExpressionUtil.h"
#include "game/state/player/UserModel.h"

namespace features::challenges {

ActivityBossRandomRewardView::ActivityBossRandomRewardView() {
  _effect->updateAnt("ui", EffectType::BOSS_SILVER_EFFECT);
  on(PointerEvent::Click, &ActivityBossRandomRewardView::dismiss);
}

void ActivityBossRandomRewardView::dismiss() {
  // Closes by class, so the battle panel and the scene can dismiss it without holding a reference.
  Managers::guis().close(classOf<ActivityBossRandomRewardView>());
}

void ActivityBossRandomRewardView::updateEffect() {
  constexpr int FoundText = 2034, SilverFormula = 28;
  const int level = playerLevel();
  // The amount is worked out here from the player's level; the caller passes none.
  const int silver = formula::ExpressionUtil::expression(SilverFormula, level);
  _skin.text("viewMC.descTxt")->setText(textOf(FoundText, silver));
  _effect->gotoAndPlay(1);
}

}  // namespace features::challenges
