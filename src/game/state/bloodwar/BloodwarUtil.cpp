/*
 * Answers questions about the blood war by joining the config tables, searched by layer, with the
 * model's lists of beaten stages and claimed chests. Nothing here changes the model.
 */
#include "game/state/bloodwar/BloodwarUtil.h"

namespace game {
namespace {

template <class Config>
Ref<Config> rowOfLayer(int layer, int Config::* field, int value) {
  const auto rows = LocalDataMgr::getAlikeCfg<Config>(layer, "layer");
  const auto found = std::ranges::find(rows, value, field);
  return found == rows.end() ? nullptr : *found;
}

}  // namespace

Ref<BloodWarNpcConfig> BloodwarUtil::stageRow(int layer, int stage) {
  return rowOfLayer(layer, &BloodWarNpcConfig::type, stage);
}

Ref<BloodWarRewardConfig> BloodwarUtil::chestRow(int layer, int chest) {
  // Chest 2 is the row whose `beatNpc` is 2 * 2 = 4.
  return rowOfLayer(layer, &BloodWarRewardConfig::beatNpc, chest * STAGES_A_CHEST);
}

Ref<RobotConfig> BloodwarUtil::teamOf(const Ref<BloodWarNpcConfig>& stage) {
  return stage ? LocalDataMgr::getCfg<RobotConfig>(stage->robotId) : nullptr;
}

bool BloodwarUtil::canFight() {
  const int layer = BloodWarModel::ins()->rank;
  if (!LocalDataMgr::getAlikeCfg<BloodWarRewardConfig>(layer, "layer").empty()) return true;
  TipsView::showTips("敬请期待下一轮的血战");
  return false;
}

ChestState BloodwarUtil::chestState(int chest) {
  const Ref<BloodWarModel> model = BloodWarModel::ins();
  // Claims are checked first, because a claimed chest would also pass for earned below. A claimed
  // row with `beatNpc` 4 stands for chest 4 / 2 = 2.
  for (int id : model->rewardsArr) {
    const auto row = LocalDataMgr::getCfg<BloodWarRewardConfig>(id);
    if (row && row->beatNpc / STAGES_A_CHEST == chest) return ChestState::Claimed;
  }
  // Three beaten stages give 3 / 2 = 1: chest 1 is earned, chest 2 is not.
  return std::ssize(model->monsterArr) / STAGES_A_CHEST >= chest ? ChestState::Earned
                                                                 : ChestState::Unearned;
}

}  // namespace game
