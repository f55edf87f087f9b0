/*
 * Plays one story animation and then decides where the player goes. refresh() takes the effect
 * from the scene data, and complete() runs when the animation ends or cannot be played. The line
 * that closes the prologue leads into the campaign, after any remaining dialogue; another one runs
 * its callback, and the page is left only if that has not already led elsewhere.
 */
#include "fight/story/DialogueFullEffectPage.h"

#include "data/types/ConstantType.h"
#include "fight/replay/loading/FightCache.h"
#include "fight/results/DungeonFightMgr.h"
#include "game/state/Links.h"
#include "game/state/Pages.h"
#include "ui/players/AntDataMgr.h"

namespace fight {

namespace {

int animationOfEffect(const FullEffect& effect) {
  return effect.line ? Value(effect.line->val1).integer() : 0;
}

bool closesPrologue(const FullEffect& effect) {
  const auto closing = LocalDataMgr::getCfg<KeyConfig>(ConstantType::DA_NAO_TIAN_GONG_DIALOGUE_ID);
  return closing && effect.line && effect.line->id == closing->val;
}

}  // namespace

DialogueFullEffectPage::DialogueFullEffectPage() {
  _black->fillRect({0, 0, Mobile::rootWidth(), Mobile::rootHeight()}, 0x000000, 1);
  addChild(_black);
  addChild(_animation);
  _animation->setSmoothEnable(true);
  _animation->addCompleteScript({this, &DialogueFullEffectPage::complete});
}

std::vector<std::string> DialogueFullEffectPage::getPreloads(const Value& sceneData) {
  const FullEffect effect = pages::storyEffect.dataOf(sceneData).value_or(FullEffect{});
  return AntDataMgr::instance().getMateralPathList("ui", animationOfEffect(effect));
}

void DialogueFullEffectPage::refresh(const Value& sceneData) {
  _effect = pages::storyEffect.dataOf(sceneData).value_or(FullEffect{});
  // The flag is kept across several effects in a row, since a later refresh may find the fight no
  // longer running; goOn() resets it.
  _brokeOffStage = _brokeOffStage || DungeonFightMgr::instance().isFighting();
  _animation->clear();
  const int id = animationOfEffect(_effect);
  // Without data no completion would be reported and the page would stay black, so complete() is
  // called, though only after refresh() has returned.
  if (!AntDataMgr::instance().getAntData("ui", id))
    return Managers::enterframes().callLater({this, &DialogueFullEffectPage::complete});
  _animation->updateAnt("ui", id);
  _animation->play();
}

void DialogueFullEffectPage::complete() {
  // Emptying `_effect` before the callback lets the check below tell whether the callback has
  // brought a new effect onto this same page.
  const FullEffect effect = std::exchange(_effect, {});
  _animation->clear();
  if (closesPrologue(effect)) return endPrologue(effect.remaining);
  effect.callback();
  if (stage() && !_effect.line) goOn();
  DialogueUtil::playWaiting();
}

void DialogueFullEffectPage::endPrologue(const DialogueLines& remaining) {
  const Callback<> enterCampaign = [] { game::links().handlerAtkPointHandler(); };
  FightCache::clearCache();
  remaining.empty() ? enterCampaign() : DialogueUtil::PlayDialogue({remaining, enterCampaign});
}

/// Nobody else takes the player off this page.
void DialogueFullEffectPage::goOn() {
  // When the abandoned wave is finished, that call decides what follows; going back as well would
  // be one step too many.
  if (std::exchange(_brokeOffStage, false) && DungeonFightMgr::instance().finishAbandonedWave())
    return;
  SceneMgr::instance().back();
}

}  // namespace fight
