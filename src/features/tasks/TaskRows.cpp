/*
 * Fills the rows of the daily task scene: a task with its progress and score, and a reward tier
 * with its goods and its state. The rows keep no state of their own but read DailyTaskModel and
 * DailyTaskUtil at each show(), so a changed model is seen only after the list is given its data
 * again.
 */
#include "features/tasks/TaskRows.h"

#include "game/state/Texts.h"
#include "game/state/rules/OpenLevelUtil.h"
#include "game/state/rules/UIModelIDUtil.h"
#include "game/state/tasks/DailyTaskModel.h"
#include "game/state/tasks/DailyTaskUtil.h"
#include "game/widgets/bars/ProcessBar.h"
#include "game/widgets/goods/Cells.h"

namespace features::tasks {
namespace {

constexpr int ScoreText = 20000, TaskProgressText = 20001, TierProgressText = 20002;

std::string titleOf(const DailyTaskConfig& task) {
  constexpr std::string_view Mark = "#1";
  std::string title = task.desc;
  // Only the first mark is replaced: "Win #1 fights" with an amount of 3 becomes "Win 3 fights". A
  // text without the mark stays as it is.
  const std::size_t at = title.find(Mark);
  if (at != std::string::npos) title.replace(at, Mark.size(), std::to_string(task.amount));
  return title;
}

}  // namespace

void DailyTaskItem::show(const Ref<DailyTaskConfig>& task) {
  const Ref<DailyTaskModel> model = DailyTaskModel::instance();
  const std::string progress = outOf(model->getTaskCompleteTimes(task->id), task->amount);
  skin().image("icon")->setSource("resource/img/ui/tasks/" + std::to_string(task->id) + ".img");
  skin().text("nameTxt")->setHtmlText(titleOf(*task));
  skin().text("progressTxt")->setHtmlText(textOf(TaskProgressText, progress));
  skin().text("descTxt")->setHtmlText(textOf(ScoreText, DailyTaskUtil::getTaskScoreByCfg(*task)));
  skin().show("goBtn", !model->isTaskComplete(task->id));
  skin().show("done", model->isTaskComplete(task->id));
}

void DailyTaskItem::go() {
  if (OpenLevelUtil::isOpened(row()->openLevel))
    UIModelIDUtil::openViewById(row()->uiid, {}, false);
}

void DailyTaskRewardItem::show(const Ref<DailyTaskRewardConfig>& tier) {
  const bool isReceived = DailyTaskModel::instance()->taskRewardIsGet(tier->id);
  const bool isClaimable = DailyTaskUtil::isClaimable(*tier);
  rewardsIn(skin(), "rewards", {.centred = true})->show(tier->rewards);
  skin().show("received", isReceived);
  skin().show("getBtn", isClaimable);
  // The bar gives way to the stamp or to the button, so it is left only for a tier that is still
  // being earned.
  skin().show("progressMC", !isReceived && !isClaimable);
  showProgress(DailyTaskUtil::playerScore(), DailyTaskUtil::taskTotalScoreByCfg(*tier));
}

void DailyTaskRewardItem::showProgress(int score, int needed) {
  skin()
      .text("progressMC.progressTxt")
      ->setHtmlText(textOf(TierProgressText, outOf(score, needed)));
  // The bar stops at its end while the text keeps the true score: 120 of 100 fills it as 100 of
  // 100. A tier that needs 0 still gets a maximum of 1.
  barIn(skin(), "progressMC.progressMC")->jumpTo(std::min(score, needed), std::max(1, needed));
}

void DailyTaskRewardItem::claim() {
  DailyTaskUtil::claimTier(row()->id);
}

}  // namespace features::tasks
