/*
 * Asks for the results of the previous boss when it is built, and writes them once the model
 * announces them. Until then the texts stay as the skin has them.
 */
#include "features/challenges/boss/ActivityBossNotOpenView.h"

#include "game/state/Answer.h"
#include "game/state/Pages.h"
#include "game/state/Texts.h"
#include "game/state/activities/ActivityModel.h"
#include "net/commands/ActivityCmd.h"

namespace features::challenges {

ActivityBossNotOpenView::ActivityBossNotOpenView() {
  constexpr double Margin = 5;
  setTouchable(false);
  _skin.root()->setTouchable(false);
  const Ref<Clip> bottom = _skin.part("bottomMC");
  // Sets the panel against the lower edge whatever the screen's height: at 1136 high, with a panel
  // of 200, y becomes 931.
  bottom->setY(Mobile::rootHeight() - bottom->height() - Margin);
  _skin.button("rewardBtn", &ActivityBossNotOpenView::openRules);
  request(ActivityCmd::LOAD_PRE_BOSS_INFO);
}

void ActivityBossNotOpenView::updateData(const Topics& typeStack) {
  constexpr int Best = 3;
  if (!typeStack.contains(UpdateType::UPDATE_ACTIVITY_PRE_BOSS_INFO)) return;
  const Ref<ActivityModel> model = ActivityModel::ins();
  std::vector<std::string> best = model->preBossBestThree;
  // Brings a copy to exactly three, so the loop never reads past its end. With two names, the
  // third is empty and clears its line.
  best.resize(Best);
  for (int place = 0; place < Best; ++place) {
    _skin.text("bottomMC.bestTxt_" + std::to_string(place))->setHtmlText(best[place]);
  }
  _skin.text("bottomMC.lastTxt")->setHtmlText(model->preBossLastAttack);
}

void ActivityBossNotOpenView::openRules() {
  constexpr int RulesRow = 28;
  pages::rules.open(rulesText(RulesRow));
}

}  // namespace features::challenges
