/*
 * Prepares the replay of a demon fight and decides what follows it. The first ending advances the
 * demon's progress after a win, then swaps the callback, so later replays only show the result.
 */
#include "features/challenges/DemonFight.h"

#include "fight/results/EscortBattleWin.h"
#include "game/state/Pages.h"
#include "game/state/activities/ActivityModel.h"

namespace features::challenges {

namespace {

std::string demonResultText(bool win, int stagesWon) {
  constexpr int LostText = 8576;
  constexpr std::array WonTexts{8575, 8577, 8578};
  // The clamp keeps the index within the three texts: 0 gives 8575, 1 gives 8577, and 2 or more
  // gives 8578.
  return textOf(win ? WonTexts.at(std::clamp(stagesWon, 0, 2)) : LostText);
}

/// The end of the first replay. Those that the result window asks for only open it again.
void demonFightEnded(bool win, const Value& data) {
  const Ref<ActivityModel> model = ActivityModel::ins();
  if (win) model->updateWhiteDemon(1, model->whiteDemonProcess() + 1);
  // Swapped before the result opens, since a replay can be started from there. A win takes
  // progress 1 to 2, and watching it again leaves 2.
  data.as<fight::EscortBattleVO>()->fightCallBack = &fight::openEscortResult;
  fight::openEscortResult(win, data);
}

}  // namespace

void playDemonFight(const Ref<FightReport>& report, int stagesWon) {
  if (!report) return;
  const auto demon = make<fight::EscortBattleVO>();
  demon->type = fight::FightType::WHITE_DEMON;
  demon->fightReport = report;
  demon->message = demonResultText(report->win, stagesWon);
  demon->fightCallBack = &demonFightEnded;
  demon->callback = [] { pages::hall.visit({pages::HallTab::BAI_GU_JING}, {.toHistory = false}); };
  demon->play();
}

}  // namespace features::challenges
