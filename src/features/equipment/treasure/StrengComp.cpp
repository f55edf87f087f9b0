/*
 * Draws a treasure's card, level and experience, and what a given amount of food experience would
 * add. One call to update redraws it all; the levels gained are worked out there and passed on to
 * the lines of properties.
 */
#include "features/equipment/treasure/StrengComp.h"

#include "features/equipment/parts/StrengCardComp.h"
#include "features/equipment/parts/TreasureTexts.h"
#include "game/state/Texts.h"
#include "game/state/goods/rules/TreasureUtil.h"
#include "game/widgets/bars/ProcessBar.h"
#include "game/widgets/bars/Progressor.h"
#include "game/widgets/decor/FadeComp.h"

namespace features::equipment {

void StrengComp::update(const Ref<Treasure>& treasure, int foodExp) {
  if (!_skin.find<StrengCardComp>("card")) _skin.widget<StrengCardComp>("card");
  _skin.part<StrengCardComp>("card")->update(treasure);
  const std::optional<GearLook> look = GearLook::of(treasure);
  // The card is updated even without a look, but the facts are hidden and left unfilled.
  _skin.show("facts", look.has_value());
  if (!look) return;
  _skin.text("facts.nameTF")->setHtmlText(look->htmlName());
  _skin.text("facts.levelTF")->setText(std::to_string(treasure->level));
  _skin.text("facts.extrasTF")->setHtmlText(TreasureTexts::extras(*treasure));
  showExp(*treasure, foodExp);
  showGains(*treasure, foodExp > 0 ? TreasureUtil::getUpgradeLv(treasure->baseId, treasure->level,
                                                                treasure->exp, foodExp)
                                   : 0);
}

void StrengComp::showExp(const Treasure& treasure, int foodExp) const {
  const int need = TreasureUtil::getNeedExp(treasure.baseId, treasure.level);
  barIn<Progressor>(_skin, "facts.bars")->setAdd(treasure.exp, foodExp, need);
  // With food the text tells only what the food gives. If 30 of 200 are reached and the food is
  // worth 50, the bar gets 30 and 50, the text 50 and 200.
  _skin.text("facts.expTF")->setText(outOf(foodExp > 0 ? foodExp : treasure.exp, need));
}

void StrengComp::showGains(const Treasure& treasure, int levels) const {
  const Skin facts = _skin.in("facts");
  showLines(facts, TreasureTexts::growth(treasure, levels));
  facts.text("levelGainTF")->setText(levels > 0 ? plus(levels) : "");
  for (const Skin::Path gain :
       {"levelGainTF", "line1.next", "line2.next", "line3.next", "line4.next"}) {
    facts.text(gain);  // it is the drawn text that blinks
    // Zero levels are handled too, so that a pulse started for an earlier choice of food stops
    // when that food is taken out.
    levels > 0 ? pulseIn(facts, gain)->startEffect() : pulseIn(facts, gain)->stopEffect();
  }
}

}  // namespace features::equipment
