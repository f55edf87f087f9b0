/*
 * Offers two peaches while a feast is on. update() asks the feast rule, shows or hides the peaches
 * and starts a countdown to the next turn, which calls update() again. A tap goes to pick(), which
 * plays the chosen peach; the script set in build() sends the request when that animation
 * completes.
 */
#include "features/hall/daily/DailyEnergySubView.h"

#include "data/tables/Configs.h"
#include "game/state/Answer.h"
#include "game/state/Texts.h"
#include "game/state/activities/DailyActUtil.h"
#include "net/commands/ActivityCmd.h"
#include "ui/players/AntDataMgr.h"

namespace features::hall {

const std::array<DailyEnergySubView::Peach, 2> DailyEnergySubView::PEACHES{{
    {FruitType::PEENTO, 53, "energyPeach", "energyArea"},
    {FruitType::SAPODILLA, 54, "staminaPeach", "staminaArea"},
}};

// Adds the files of both animations to the background, so that they are loaded before build()
// needs them.
Paths DailyEnergySubView::getResPath() const {
  Paths paths = HallPage::getResPath();
  for (const Peach& peach : PEACHES) {
    std::ranges::copy(AntDataMgr::instance().getMateralPathList("ui", peach.animation),
                      std::back_inserter(paths));
  }
  return paths;
}

void DailyEnergySubView::build() {
  constexpr int RulesRow = 27;
  for (const Peach& peach : PEACHES) {
    const auto figure = skin().widget<EAnt>(peach.figure);
    figure->updateAnt("ui", peach.animation);
    figure->addCompleteScript([fruit = peach.fruit] { request(ActivityCmd::EAT_PEENTO, fruit); });
    skin().onTap(peach.tapArea, {this, &DailyEnergySubView::pick, peach.fruit});
  }
  skin().text("desc")->setHtmlText(rulesText(RulesRow));
  update();
}

void DailyEnergySubView::update() {
  _isServed = DailyActUtil::handlerDailyEnergy();
  _turn.start(DailyActUtil::nextFeastTurn(), Countdown::Tick(),
              {this, &DailyEnergySubView::update});
  skin().show("closed", !_isServed);
  for (const Peach& peach : PEACHES) {
    const Ref<EAnt> figure = skin().find<EAnt>(peach.figure);
    // News can arrive while a picked peach is still playing, and a rewind would cut its animation
    // off.
    if (!figure->playing()) figure->gotoAndStop(0);
    figure->setVisible(_isServed);
    skin().show(peach.tapArea, _isServed);
  }
}

void DailyEnergySubView::pick(int fruit) {
  constexpr int NoFeastText = 8501;
  // The first tap clears the flag, so a second one before the next update() gets the tip instead
  // of starting another peach.
  if (!std::exchange(_isServed, false)) return TipsView::showTips(textOf(NoFeastText));
  for (const Peach& peach : PEACHES) {
    const Ref<EAnt> figure = skin().find<EAnt>(peach.figure);
    figure->setVisible(peach.fruit == fruit);
    peach.fruit == fruit ? figure->gotoAndPlay(0) : figure->stop();
  }
}

}  // namespace features::hall
