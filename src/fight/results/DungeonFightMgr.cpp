/*
 * Carries a campaign stage from its first wave to the result window. enter() fixes the stage, its
 * difficulty and type, and gives the number of waves to the base class; the overrides then supply
 * the request for a wave, the handling of its report, the setup of its fight and the ending. The
 * stage type picks the elite or the normal branch in these steps. Gains arrive separately through
 * setGains() and must be there before multiFightEnd() reads them; cleanup() empties the stage and
 * the gains.
 */
#include "fight/results/DungeonFightMgr.h"

#include "core/utilities/Split.h"
#include "fight/replay/FightMandUtil.h"
#include "fight/results/LevelBattleLoseWin.h"
#include "fight/results/ResultParts.h"
#include "game/guide/GuideMgr.h"
#include "game/state/Answer.h"
#include "game/state/campaign/DungeonUtil.h"
#include "game/state/player/UserModel.h"
#include "game/state/story/DialogueModel.h"
#include "net/commands/DungeonCmd.h"

namespace fight {

namespace {

/// The guide's step on a stage's attack button lasts until that stage is won.
void guidePastStage(int pointId) {
  GuideMgr& guide = GuideMgr::instance();
  const Ref<GuideConfig> step = guide.currentRow();
  if (!step || step->compName != "atkBtn") return;
  const std::vector<int> target = splitIntegers(step->compValue);
  // The first number of the step's value is compared with the stage, so a step that points at
  // another stage stays where it is.
  if (target.empty() || target.front() != pointId) return;
  guide.nextStep(step->nextID, true);
  guide.sendGuideIdToServer();
}

}  // namespace

void DungeonFightMgr::enter(int pointsId, int challengeMode, int pointsType, int firstWave) {
  if (pointsType != DungeonType::NORMAL && pointsType != DungeonType::ELITE)
    return Console::print("副本挑战列表为空！");
  if (!isFighting()) {  // a start that is refused must not change the running stage
    _pointsId = pointsId;
    _challengeMode = challengeMode;
    _pointsType = pointsType;
    // Compared with the level at the end, to tell the victory window whether the player has risen.
    _levelBefore = playerLevel();
  }
  // Only the length of this list matters here: three entries make a fight of three waves.
  const std::vector<int> troops =
      isElite() ? DungeonUtil::getEliteNpcLength(pointsId) : DungeonUtil::getNpcLength(pointsId);
  enterFight(static_cast<int>(troops.size()), firstWave);
}

bool DungeonFightMgr::isElite() const {
  return _pointsType == DungeonType::ELITE;
}

std::string DungeonFightMgr::getLevelName() const {
  const Ref<StageConfig> stage = isFighting() ? results::stageOf(_pointsType, _pointsId) : nullptr;
  return stage ? stage->name : "";
}

void DungeonFightMgr::sendSwoopCMD() {
  // Both requests carry the stage, the difficulty and the wave; only the normal one also takes an
  // AttackPoint along.
  if (isElite())
    return request(DungeonCmd::ATTACK_ELITE_DUNGEON, _pointsId, _challengeMode, fightIndex());
  requestWith(AttackPoint{_pointsId}, DungeonCmd::ATTACK_POINT, _pointsId, _challengeMode,
              fightIndex());
}

void DungeonFightMgr::setGains(Gains gains, Gains bonus) {
  _gains = std::move(gains);
  _bonus = std::move(bonus);
}

void DungeonFightMgr::waveRefused(bool leaveScene) {
  // A refusal that arrives while no wave is requested must not end anything.
  if (!isRequesting()) return;
  // With the story effect on screen the scene itself goes back; otherwise requestFailed() deals
  // with it. If the caller leaves the scene, neither happens, but the rest of the reset still
  // does.
  if (leaveScene) pages::storyEffect.shown() ? void(SceneMgr::instance().back()) : requestFailed();
  reset();
  DialogueModel::instance()->updatePointInfo(nullptr);
  DungeonModel::ins()->levelQuickGuideCallBackFun = {};
}

/// An answer that comes twice counts once. A fight that lasts until after midnight is the old
/// day's.
void DungeonFightMgr::playReport(const Ref<FightReport>& report) {
  if (!isFighting()) return;
  // Only a win in the last wave uses up an attempt: of three waves, winning the second counts
  // nothing and winning the third counts one. This is tested before the base class takes the
  // report.
  if (isRequesting() && report && report->win && fightIndex() == totalFights())
    isElite() ? countEliteAttack() : countNormalAttack();
  MultiFightLogic::playReport(report);
}

void DungeonFightMgr::countNormalAttack() const {
  // The guide moves on even if the model has no entry for the stage, in which case the attack
  // count below is skipped.
  guidePastStage(_pointsId);
  if (const auto stage = DungeonModel::ins()->getPointInfoByBaseID(_pointsId))
    ++stage->acttackTimes;
  DungeonUtil::handlerDungeonExtraAmount(_pointsId, 1);
}

void DungeonFightMgr::countEliteAttack() const {
  const Ref<DungeonModel> campaign = DungeonModel::ins();
  if (campaign->playerDungeonVO()) ++campaign->playerDungeonVO()->eliteAttacks;
  // The model takes a total, not an increase, so the present count is read first: 2 becomes 3.
  campaign->updateEliteInfoAtksTimes(_pointsId, campaign->getEliteInfoAtks(_pointsId) + 1);
}

Ref<FightMand> DungeonFightMgr::createMand(const Ref<FightReport>& report) {
  const Ref<FightMand> mand =
      isElite() ? FightMandUtil::createEliteFightMand(_pointsId, _challengeMode, report)
                : FightMandUtil::createPointFightMand(_pointsId, _challengeMode, report);
  mand->marchBefore = true;
  mand->fightIndex = fightIndex();
  mand->fightCount = totalFights();
  return mand;
}

void DungeonFightMgr::multiFightEnd(bool isWin) {
  // For an elite stage HARD serves as the number of stars, and raiseStage() returns the same
  // value, so an elite win shows them all.
  const int totalStar =
      isElite() ? DungeonMode::HARD
                : DungeonUtil::calPointStarNum(results::stageOf(_pointsType, _pointsId));
  if (isWin) {
    // Raised before the window opens, because the window is given the resulting stars. A player
    // who entered at level 9 and is now 10 has risen.
    const int stars = raiseStage();
    pages::stageWon.open({_pointsId, _pointsType, totalStar, stars, _challengeMode, _gains, _bonus,
                          /*hasRisen*/ playerLevel() > _levelBefore});
  } else {
    Managers::windows().open<LevelBattleLoseWin>(
        StageDefeat{totalStar, _challengeMode, _pointsId, _pointsType, fightIndex()});
  }
}

/// Returns the stars that it has now.
int DungeonFightMgr::raiseStage() const {
  const Ref<DungeonModel> campaign = DungeonModel::ins();
  if (isElite()) {
    campaign->checkOutEliteDungeon(_pointsId, _challengeMode);
    return DungeonMode::HARD;
  }
  const Ref<PointInfo> stage = campaign->getPointInfoByBaseID(_pointsId);
  // Without an entry nothing is checked out, and the window gets 0 stars.
  if (!stage) return 0;
  campaign->checkOutNormalDungeon(stage, _challengeMode);
  return stage->starLevel;
}

void DungeonFightMgr::cleanup() {
  MultiFightLogic::cleanup();
  _pointsType = _pointsId = _challengeMode = 0;
  // The bonus defaults to empty, so this clears both lists and the next stage starts without old
  // rewards.
  setGains({});
}

}  // namespace fight
