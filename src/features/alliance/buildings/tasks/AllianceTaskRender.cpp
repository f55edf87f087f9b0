/*
 * Draws a task in one of three states and sends the player's taps to the server. Each drawing
 * first clears the row, then fills in what the table knows of the task, and finally chooses the
 * buttons by the task's end time. A running task starts a countdown whose end draws the row again,
 * which turns it into one whose reward can be fetched.
 */
#include "features/alliance/buildings/tasks/AllianceTaskRender.h"

#include "core/utilities/Split.h"
#include "features/alliance/AllianceRequests.h"
#include "features/alliance/buildings/BuildingRules.h"
#include "game/state/Answer.h"
#include "game/state/Texts.h"
#include "game/state/player/PlayerAttributeKeys.h"
#include "net/commands/AllianceCmd.h"
#include "runtime/devices/Device.h"

namespace features::alliance {

void AllianceTaskRender::build() {
  skin().button("startBtn", {this, &AllianceTaskRender::start});
  skin().button("completeBtn", {this, &AllianceTaskRender::complete, true});
  skin().button("getRewardBtn", {this, &AllianceTaskRender::complete, false});
}

void AllianceTaskRender::show(const Ref<AllianceTaskVO>& task) {
  showNothing();
  if (!task) return;
  const auto config = LocalDataMgr::getCfg<AllianceTaskConfig>(task->taskId);
  if (config) showConfig(*config);
  // The end time alone tells the state. With an end of 1000 the task runs at 999 and is done at
  // 1000; an end of 0 means that it was not started.
  if (task->endTime > Managers::maintimes().time()) return showRunning(*task, config);
  skin().show(task->endTime > 0 ? "getRewardBtn" : "startBtn", true);
}

void AllianceTaskRender::showNothing() {
  // The row may have shown another task before, so its countdown and its reward must not outlive
  // it.
  _countdown.stop();
  _reward.reset();
  for (const char* text :
       {"nameTF", "descTF", "reward1TF", "reward2TF", "reward3TF", "timeTF", "costTF", "cdTF"})
    skin().text(text)->setText("");
  for (const char* part : {"startBtn", "completeBtn", "getRewardBtn", "goldMC", "goldBG"})
    skin().show(part, false);
}

void AllianceTaskRender::showConfig(const AllianceTaskConfig& config) {
  constexpr int OfTheTopic = 2555;
  skin().part("sealMC")->gotoAndStop(config.quality);
  skin().text("nameTF")->setHtmlText(colored(config.name, config.quality));
  // Only a task of the day's topic gets this line; for the others it stays blank from showNothing.
  if (config.type == AllianceModel::instance()->taskType)
    skin().text("descTF")->setHtmlText(colored(textOf(OfTheTopic), ColorType::ORANGE));
  // The table's time is multiplied by 60: a costTime of 30 is passed on as 1800.
  skin().text("timeTF")->setText(TimeFormater::getStopwatchString(config.costTime * 60.0));
  showReward(config);
}

void AllianceTaskRender::showReward(const AllianceTaskConfig& config) {
  constexpr int RewardLabels = 2512;
  const TaskReward reward =
      taskReward(config, levelOf(BuildingType::ALLIANCE_TASK), AllianceModel::instance()->taskType);
  std::vector<std::string> labels = split(textOf(RewardLabels));
  // The text may hold fewer than three labels; the missing ones become empty, so that the indexes
  // below stay valid.
  labels.resize(3);
  skin().text("reward1TF")->setText(labels[0]);
  skin().text("reward2TF")->setText(labels[1]);
  // A fund of 20 with a multiple of 2 reads "20x2" after the label, and without a multiple just
  // "20".
  skin()
      .text("reward3TF")
      ->setText(labels[2] + std::to_string(reward.fund) +
                (reward.multiple ? "x" + std::to_string(*reward.multiple) : ""));
  // Kept for complete, which sends the very sum worked out here.
  _reward = reward.total();
}

void AllianceTaskRender::showRunning(const AllianceTaskVO& task,
                                     const Ref<AllianceTaskConfig>& config) {
  for (const char* part : {"completeBtn", "goldMC", "goldBG"}) skin().show(part, true);
  if (config)
    skin().text("costTF")->setHtmlText(priceText(PlayerAttributeKeys::GOLDEN, config->costGold));
  _countdown.start(task.endTime, skin().text("cdTF"), {this, &AllianceTaskRender::finished});
}

void AllianceTaskRender::finished() {
  // The end time has now been reached, so show takes the branch for a finished task.
  show(row());
}

void AllianceTaskRender::start() {
  _startedAt = processTime();
  if (row()) request(AllianceCmd::ACCPET_ALLIANCE_TASK, row()->taskId);
}

/// The button that costs gold appears under the finger that has just started the task.
void AllianceTaskRender::complete(bool finishNow) {
  constexpr double DoubleTap = 500;
  // After a start at 10000 a tap at 10300 is dropped and one at 10500 counts. Fetching a finished
  // task's reward is not held back, nor is a row where nothing was started, as its start lies at
  // minus infinity.
  if (finishNow && processTime() - _startedAt < DoubleTap) return;
  // A task that the table lacks has no reward, so nothing is sent for it.
  if (row() && _reward) requestCompleteTask(row()->taskId, finishNow, *_reward);
}

}  // namespace features::alliance
