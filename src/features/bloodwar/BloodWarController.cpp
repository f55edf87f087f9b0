/*
 * Takes the answers to the three blood war commands into the shared BloodWarModel. A challenge
 * answer stores the player's totals, picks the stage's row and plays the reported fight, whose
 * callback then opens the window for victory or defeat. An info answer replaces the layer, stages,
 * chests and reports, while a reward answer adds one chest or asks for the info again.
 */
#include "features/bloodwar/BloodWarController.h"

#include "data/types/SoundType.h"
#include "features/bloodwar/BloodWarWins.h"
#include "fight/results/RobBattleLoseWin.h"
#include "game/state/bloodwar/BloodwarUtil.h"
#include "game/state/goods/rewards/GetItemPageUtil.h"
#include "game/state/player/UserModel.h"
#include "game/state/plunder/RobModel.h"
#include "net/commands/BloodWarCmd.h"

namespace features::bloodwar {
namespace {

using fight::RobBattleVO;

void showVictory(int stage) {
  const Ref<BloodWarModel> model = BloodWarModel::ins();
  // The check keeps a stage from being listed twice, which matters because the chest bar takes its
  // frame from the length of monsterArr.
  if (!model->hasBeaten(stage)) model->monsterArr.push_back(stage);
  model->updateBloodWarInfo();
  Managers::windows().open<BloodWarWinView>();
}

void showDefeat(const Ref<RobBattleVO>& battle) {
  Managers::windows().open<fight::RobBattleLoseWin>(battle, fight::FightType::BLOOD,
                                                    Callback<>([] { pages::bloodWar.visit(); }));
}

Ref<RobBattleVO> battleOf(const Ref<FightReport>& report, int stage) {
  const auto battle = make<RobBattleVO>();
  battle->fightReport = report;
  battle->enermyType = RobType::ROBOT;
  // Without a team the battle is still returned, with its targetVO left as it was made.
  if (const auto team = BloodwarUtil::teamOf(BloodWarModel::ins()->bloodWarNpcConfig))
    battle->targetVO = {.name = team->name, .id = team->id, .type = RobType::ROBOT};
  // The stage is captured by value, because battleOf has returned before the fight is played.
  battle->fightCallBack = [stage](bool isWin, const Value& data) {
    isWin ? showVictory(stage) : showDefeat(data.as<RobBattleVO>());
  };
  return battle;
}

}  // namespace

void BloodWarController::regist() {
  registHandle(BloodWarCmd::CHALLENGE_MONSTER, &BloodWarController::challengeMonsterHandler);
  registHandle(BloodWarCmd::GET_BLOODWAR_INFO, &BloodWarController::getBloodWarInfoHandler);
  registHandle(BloodWarCmd::GET_BLOODWAR_REWARD, &BloodWarController::getBloodWarRewardHandler);
}

void BloodWarController::challengeMonsterHandler(const Answer& answer) {
  if (!answer.succeeded()) return;
  // Done before the stage and the report are checked, so the totals are kept even when either is
  // absent.
  storeTotals(answer.records<AttributeVO>(1));
  // This is the stage that challengeStage attached to its request.
  const std::optional<int> stage = answer.sent<int>();
  if (!stage) return;
  const Ref<BloodWarModel> model = BloodWarModel::ins();
  // Must be set before battleOf, which reads the enemy team from it. The victory window later
  // takes its silver and lingQi from the same row.
  model->bloodWarNpcConfig = BloodwarUtil::stageRow(model->rank, *stage);
  if (const Ref<FightReport> report = answer.record<FightReport>(2))
    battleOf(report, *stage)->play(BackgroundSound::BGF2);
}

void BloodWarController::getBloodWarInfoHandler(const Answer& answer) {
  if (!answer.succeeded()) return;
  const Ref<BloodWarModel> model = BloodWarModel::ins();
  model->rank = answer.integer(1);
  model->monsterArr = answer.values<int>(2);
  model->rewardsArr = answer.values<int>(3);
  model->reportArr = answer.records<BloodWarReport>(4);
  model->updateBloodWarInfo();
}

void BloodWarController::getBloodWarRewardHandler(const Answer& answer) {
  if (!answer.succeeded()) return;
  GetItemPageUtil::saveRewardsAndShow(answer.record<RewardsVO>(1));
  const Ref<BloodWarModel> model = BloodWarModel::ins();
  const std::optional<int> chest = answer.sent<int>();
  const auto row = chest ? BloodwarUtil::chestRow(model->rank, *chest) : nullptr;
  if (row) model->rewardsArr.push_back(row->id);
  // A chest without a row cannot be added here, so the full info is requested. The same happens
  // when the last chest is claimed: with three chests, two IDs and the new one make 3, while one
  // ID and the new one make 2 and only update the model.
  if (!row || std::ssize(model->rewardsArr) >= BloodwarUtil::CHESTS)
    return request(BloodWarCmd::GET_BLOODWAR_INFO);
  model->updateBloodWarInfo();
}

}  // namespace features::bloodwar
