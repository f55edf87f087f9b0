/*
 * Takes the server's answers for the tower, stores them in TowerModel and then calls the model's
 * update methods, which come last so that whoever reacts finds the data in place. Some answers do
 * not repeat what was asked, so the handlers get the stars' multiple, the chosen bonus or the
 * swop's id from the request itself. A fight is booked on the run here, from its report, before
 * its replay starts, and the window with the result opens when the replay ends.
 */
#include "features/tower/TowerController.h"

#include "features/tower/TowerRequests.h"
#include "features/tower/TowerResultWins.h"
#include "fight/replay/FightMandUtil.h"
#include "fight/replay/FightMgr.h"
#include "fight/replay/FightUtil.h"
#include "game/state/goods/rewards/ChangeVOUtil.h"
#include "game/state/goods/rewards/GetItemPageUtil.h"
#include "game/state/player/UserModel.h"
#include "net/commands/TowerCmd.h"

namespace features::tower {
namespace {

/// Moves the run on, or stops it. Gives the stars that the fight brought.
int bookFight(const FightReport& report, int multiple) {
  const Ref<TowerModel> model = TowerModel::instance();
  PlayerTower& run = *model->playerTower();
  if (!report.win) {
    // A lost run keeps its layer and stars, as it may yet be revived. Where it stopped is also
    // noted in the model, apart from the run's record.
    model->fightEndLayer = run.layer;
    model->fightEndtotalStars = run.totalStars;
    run.status = TowerStatus::LOST;
    return 0;
  }
  // Troops sent less those that survived: 5 sent and 4 left make 1 lost, and the grade follows
  // from that number.
  const int lost = static_cast<int>(report.attackTroop.size()) -
                   fight::FightUtil::numSurvivor(report, fight::TroopType::CHLLG);
  const int stars = TowerUtil::gradeOf(lost) * multiple;
  // Both counts grow by the same stars, a grade of 2 at triple stars adding 6 to each. They part
  // later, for a reset clears only the unspent ones.
  run.totalStars += stars;
  run.stars += stars;
  // The layer counts those already passed, so the next fight is on layer + 1.
  ++run.layer;
  return stars;
}

void replayFight(const Ref<FightReport>& report, int stars) {
  // The stars are captured by value because this runs only after the replay, long after
  // replayFight() has returned.
  const auto ended = [stars](bool isWin) {
    if (isWin) {
      Managers::windows().open<TowerWinWin>(stars);
    } else {
      Managers::windows().open<TowerLoseWin>();
    }
  };
  fight::FightMgr::instance().play(fight::FightMandUtil::createContestMand(report, ended));
}

}  // namespace

void TowerController::regist() {
  registHandle(TowerCmd::GET_TOWER_INFO, &TowerController::getTowerInfoHandler);
  registHandle(TowerCmd::ENTER_TOWER, &TowerController::enterTowerHandler);
  registHandle(TowerCmd::LIST_TARGET, &TowerController::listTargetHandler);
  registHandle(TowerCmd::CHALLENGE_TOWER, &TowerController::challengeTowerHandler);
  registHandle(TowerCmd::SELECT_TEMP_ATTRIBUTE, &TowerController::selectTempAttributeHandler);
  registHandle(TowerCmd::LIST_RANK, &TowerController::listRankHandler);
  registHandle(TowerCmd::LIST_TEMP_ATTRIBUTE, &TowerController::listTempAttributeHandler);
  registHandle(TowerCmd::REVIVE, &TowerController::REVIVE);
  registHandle(TowerCmd::RESET_CHANENGE, &TowerController::RESET_CHANENGE);
  registHandle(TowerCmd::TOWER_SWOP_GOODS, &TowerController::TOWER_SWOP_GOODS);
}

/// It is asked at every login, so a refusal is not told.
void TowerController::getTowerInfoHandler(const Answer& answer) {
  if (!answer.succeededQuietly()) return;
  TowerModel::instance()->setPlayerTower(answer.record<PlayerTower>(1));
  TowerModel::instance()->updateGetTowerInfo();
}

void TowerController::enterTowerHandler(const Answer& answer) {
  if (!answer.succeeded()) return;
  const Ref<TowerModel> model = TowerModel::instance();
  model->mayHaveBegun = true;
  model->towerAttributeArr = answer.records<TowerAttribute>(1);
  model->attributeArr = answer.records<AttributeVO>(2);
  model->updateEnterTower();
  requestQuietly(TowerCmd::GET_TOWER_INFO);  // only the record tells whether a run was used up
}

void TowerController::listTargetHandler(const Answer& answer) {
  if (!answer.succeeded()) return;
  TowerModel::instance()->towerTargetArr = answer.records<TowerTarget>(1);
  TowerModel::instance()->updateListTarget();
}

void TowerController::challengeTowerHandler(const Answer& answer) {
  if (!answer.succeeded()) return;
  const Ref<TowerModel> model = TowerModel::instance();
  storeTotals(answer.records<AttributeVO>(1));
  // An answer without offers leaves the earlier ones in the model, while the targets below are
  // replaced in any case.
  if (auto offers = answer.records<TowerAttribute>(2); !offers.empty())
    model->towerAttributeArr = std::move(offers);
  model->towerTargetArr = answer.records<TowerTarget>(3);
  const std::optional<Challenge> challenge = answer.sent<Challenge>();
  // The stars depend on the multiple that was asked for. Without the request the totals and
  // targets are kept, but no fight is booked or shown.
  if (!challenge) return;
  // The booking is done as the argument is evaluated, so the run has moved on before the first
  // frame of the replay. An answer without a report does neither.
  if (const Ref<FightReport> report = answer.record<FightReport>(4))
    replayFight(report, bookFight(*report, challenge->multiple));
}

void TowerController::selectTempAttributeHandler(const Answer& answer) {
  // Read before the check for success, since a refusal needs it too: its callback lets the bonus
  // scene offer a way on.
  const std::optional<BonusChoice> choice = answer.sent<BonusChoice>();
  if (!answer.succeeded()) {
    if (choice) choice->refused();
    return;
  }
  const Ref<TowerModel> model = TowerModel::instance();
  // The new record is in place and the bonus added before the update, as the bonus scene may leave
  // as soon as it hears of it.
  model->setPlayerTower(answer.record<PlayerTower>(1));
  if (choice) model->addBonus(choice->key, choice->percent);
  model->updateSelectTempAttribute();
}

void TowerController::listRankHandler(const Answer& answer) {
  if (!answer.succeeded()) return;
  const Ref<TowerModel> model = TowerModel::instance();
  model->towerRankPlayerArr = answer.records<TowerRankPlayer>(1);
  model->rank = answer.integer(2);
  model->predictRank = answer.integer(3);
  model->updateListRank();
}

void TowerController::listTempAttributeHandler(const Answer& answer) {
  if (answer.succeeded()) TowerModel::instance()->attributeArr = answer.records<AttributeVO>(1);
}

void TowerController::REVIVE(const Answer& answer) {
  if (!answer.succeeded()) return;
  const Ref<TowerModel> model = TowerModel::instance();
  PlayerTower& run = *model->playerTower();
  // The run climbs again whatever its status was, but the revival is counted only if it had been
  // lost. The count sets the price of the next one in the fight scene.
  if (std::exchange(run.status, TowerStatus::CLIMBING) == TowerStatus::LOST) ++run.revives;
  model->updateEnterTower();
  // The answer holds the new total of gold, not the price, so it replaces the old one.
  storeTotal(PlayerAttributeKeys::GOLDEN, answer.integer(1));
}

void TowerController::RESET_CHANENGE(const Answer& answer) {
  if (!answer.succeeded()) return;
  TowerModel::instance()->endRun();
  // The unspent stars go with the run, and they are cleared before the view opens so that it does
  // not show them.
  TowerModel::instance()->playerTower()->stars = 0;
  TowerUtil::openTowerView();
}

void TowerController::TOWER_SWOP_GOODS(const Answer& answer) {
  if (!answer.succeeded()) return;
  ChangeVOUtil::updateRewardsVoToModels(answer.record<ChangeVO>(4));
  GetItemPageUtil::saveRewardsAndShow(answer.record<RewardsVO>(3));
  const std::optional<Swop> swop = answer.sent<Swop>();
  // The goods are already booked and shown at this point. The answer brings the two amounts but
  // not which swop they belong to, so without the request the amounts are left alone.
  if (!swop) return;
  auto bought = make<TowerSwopInfo>();
  bought->swopId = swop->id;
  bought->amount = answer.integer(1);
  bought->totalAmount = answer.integer(2);
  TowerModel::instance()->updateSwopGoodsAmount(bought);
  TowerModel::instance()->updateSwopGoods();
}

}  // namespace features::tower
