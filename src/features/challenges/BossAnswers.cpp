// The handlers of `ActivityController` for the world boss.

#include "features/challenges/ActivityController.h"
#include "game/formula/ExpressionUtil.h"
#include "game/state/activities/ActivityModel.h"
#include "game/state/activities/ActivityRequests.h"
#include "game/state/activities/ActivityUtil.h"
#include "game/state/goods/items/ItemModel.h"
#include "game/state/goods/rewards/RewardsUtil.h"
#include "game/state/player/UserModel.h"
#include "net/commands/ActivityCmd.h"

namespace features::challenges {
namespace {

// Refusals with a treatment of their own. DEAD and GONE both mean that no health is left, REVIVING
// passes by itself, and attackRefused treats any other code as a reason to end the automatic
// attacks.
struct BossRefusal {
  enum : int { DEAD = -311, GONE = -313, REVIVING = -314 };
};

/// In milliseconds, after that many lost attacks.
double revivalWait(int lost) {
  using formula::ExpressionUtil;
  // The formula's result is multiplied by 1000 to match the clock it is added to: a result of 30
  // becomes a wait of 30000.
  return ExpressionUtil::expression(ExpressionUtil::BOSS_REVIVE_TIME, lost) * 1000.0;
}

/// Else it would ask again at once, and again.
void stopAutoAttack(ActivityModel& model) {
  // The exchange clears the flag and gives its old value at once, so the request goes out only if
  // the attack was on. Further refusals send nothing more.
  if (std::exchange(model.autoAttackBoss, false)) ActivityRequests::setAutoAttack(false);
}

// Sorts a refusal into over, reviving or anything else, and ends in updateAttackBoss() in every
// case, so that a waiting screen hears of it.
void attackRefused(ActivityModel& model, int code) {
  const bool passes = code == BossRefusal::REVIVING;
  const bool isOver = code == BossRefusal::DEAD || code == BossRefusal::GONE;
  if (isOver) model.bossHP = 0;
  if (!isOver && !passes) stopAutoAttack(model);
  if (code == BossRefusal::GONE) model.bossHpNeedUpdate = false;
  if (passes && model.playerBoss) {
    const double wait = revivalWait(1);
    model.playerBoss->revivalTime = Managers::maintimes().time() + wait;
    // The same wait goes to the request manager for LOAD_BOSS_INFO, so the time shown and the
    // limit on loading agree.
    CmdReqMgr::instance().checkCmdLimitTime(ActivityCmd::LOAD_BOSS_INFO, wait);
  }
  model.updateAttackBoss();
}

/// Takes the new totals of an attack's answer, and gives what they grew by.
BossResult takeTotals(PlayerBoss& record, const Answer& answer) {
  const auto gain = [&](int& total, std::size_t field) {
    // Subtracts the old total, which the exchange returns while it stores the new one. With 1000
    // held and 1250 answered, the gain is 250 and 1250 is kept. Calling this twice for one answer
    // would give a gain of zero.
    return toInt32(answer.number(field) - std::exchange(total, answer.integer(field)));
  };
  record.rank = answer.integer(9);
  // Silver is field 6 and prestige field 5, so the numbers do not follow the order of the members.
  // The members must be named in the order BossResult declares them.
  return {.damage = gain(record.totalDamage, 4),
          .silver = gain(record.totalSilver, 6),
          .prestige = gain(record.totalPrestige, 5)};
}

/// Attacks do not wait for each other, and the totals of an earlier one must not undo a later
/// one's.
bool isOvertaken(const Ref<PlayerBoss>& record, const Answer& attack) {
  // With 900 held, an answer of 700 is overtaken. An equal total is not, as an attack may do no
  // damage, and without a record there is nothing to undo.
  return record && attack.integer(4) < record->totalDamage;
}

void attackLost(PlayerBoss& record, int attackType) {
  // Raised before the wait is computed, so the first defeat waits revivalWait(1) and the second
  // revivalWait(2). Other attack types count the defeat but set no revival time.
  ++record.revivalAmount;
  if (attackType != AttackBossType::NORMAL) return;
  record.revivalTime = Managers::maintimes().time() + revivalWait(record.revivalAmount);
}

/// A second answer does not tell how often was paid.
void inspiredAgain(int currency, double total) {
  storeTotal(currency, total);
  ActivityRequests::loadBossInfo();
}

// Tells success from failure by comparing the bonus with the one held: from 20 to 30 it rose, from
// 30 to 30 it failed. The exchange also stores the new bonus, so it must run exactly once.
void inspired(PlayerBoss& record, int addAttack, int roseText, int failedText) {
  const bool rose = addAttack > std::exchange(record.addAttack, addAttack);
  const double percent = ActivityUtil::boss()->inspireAddAttack / 100.0;
  TipsView::showTips(rose ? textOf(roseText, percent) : textOf(failedText));
}

}  // namespace

void ActivityController::LOAD_PRE_BOSS_INFO(const Answer& answer) {
  if (!answer.succeeded()) return;
  const Ref<ActivityModel> model = ActivityModel::ins();
  model->preBossLevel = answer.integer(1);
  model->preBossBestThree = answer.values<std::string>(2);
  model->preBossLastAttack = answer.text(3);
  model->updatePreBossInfo();
}

void ActivityController::LOAD_BOSS_INFO(const Answer& answer) {
  answer.markAnswered();
  if (!answer.succeeded()) return;
  const Ref<ActivityModel> model = ActivityModel::ins();
  model->playerBoss = answer.record<PlayerBoss>(1);
  model->bossLevel = answer.integer(2);
  model->bossMaxHP = answer.integer(3);
  model->bossHP = answer.integer(4);
  // The health just loaded stands as it is. ATTACK_BOSS takes its damage off only while this flag
  // is set.
  model->bossHpNeedUpdate = false;
  model->liveAttackCount = answer.integer(5);
  model->updateBossInfo();
  // Called last, so that whoever waits for the loading finds the model filled.
  if (auto sent = answer.sent<ActivityRequests::BossInfo>()) sent->loaded();
}

void ActivityController::RECEIVE_INIT_REWARD(const Answer& answer) {
  if (!answer.succeeded()) return;
  RewardsUtil::updateRewardsVoToModels(answer.record<RewardsVO>(1));
  ActivityModel::ins()->setBossStatus(PlayerBossStatusType::GET_ITEM, true);
  ActivityModel::ins()->updateBossInfo();
}

void ActivityController::UPDATE_AUTO_USE_ITEM(const Answer& answer) {
  const Ref<ActivityModel> model = ActivityModel::ins();
  model->updateAutoUseItem();
  if (!answer.succeeded()) return;
  const auto wanted = answer.sent<bool>();
  // The answer does not say which setting was taken, only the request does. Without it the state
  // is loaded again.
  if (!wanted) return ActivityRequests::loadBossInfo();
  model->setBossStatus(PlayerBossStatusType::AUTO_USE_ITEM, *wanted);
}

void ActivityController::ATTACK_BOSS(const Answer& answer) {
  const Ref<ActivityModel> model = ActivityModel::ins();
  // GONE is tested first, and the short circuit then keeps succeeded() from being called for it.
  if (answer.result() == BossRefusal::GONE || !answer.succeeded()) {
    return attackRefused(*model, answer.result());
  }
  // Must come before any total is stored, since all totals of this answer are older than those
  // held. Fresh boss data is loaded instead.
  if (isOvertaken(model->playerBoss, answer)) return ActivityRequests::loadBossInfo();
  goldSpent(answer.number(1), "世界boss强攻");
  storeTotal(PlayerAttributeKeys::SILVER, answer.number(2));
  storeTotal(PlayerAttributeKeys::PRESTIGE, answer.number(3));
  ItemModel::instance()->updateGoodsChange(answer.records<GoodsChangeVO>(8));
  model->liveAttackCount = answer.integer(10);
  model->randomSilverReward = answer.integer(11);
  const auto attackType = answer.sent<int>();
  if (!attackType) return ActivityRequests::loadBossInfo();  // it came twice

  const Ref<FightReport> report = model->playerBossFightReport = answer.record<FightReport>(7);
  // Stays at its defaults if no boss record is loaded; the report and this result are published
  // all the same.
  BossResult gained;
  if (const Ref<PlayerBoss> record = model->playerBoss) {
    gained = takeTotals(*record, answer);
    // Uses the flag up, so one attack lowers the shown health and the next waits until it is set
    // again. From 5000, a gain of 300 leaves 4700.
    if (std::exchange(model->bossHpNeedUpdate, false)) {
      model->bossHP = toInt32(static_cast<double>(model->bossHP) - gained.damage);
    }
    // A missing report counts as a defeat.
    if (!report || !report->win) attackLost(*record, *attackType);
  }
  model->playerBossResult = gained;
  model->attackBoss();
}

void ActivityController::INSPIRE_GOLD(const Answer& answer) {
  constexpr int RoseText = 2030, FailedText = 2031;
  if (!answer.succeeded()) return;
  if (!answer.sent<ActivityRequests::Inspiration>())
    return inspiredAgain(PlayerAttributeKeys::GOLDEN, answer.number(2));
  const Ref<ActivityModel> model = ActivityModel::ins();
  if (const Ref<PlayerBoss> record = model->playerBoss) {
    inspired(*record, answer.integer(1), RoseText, FailedText);
    // Counts every paid attempt, also one that did not raise the bonus.
    ++record->inspireUseGolds;
  }
  goldSpent(answer.number(2), "世界boss元宝鼓舞");
  model->updateBossInfo();
}

void ActivityController::INSPIRE_BY_SIVLER(const Answer& answer) {
  constexpr int RoseText = 2028, FailedText = 2029;
  if (!answer.succeeded()) return;
  if (!answer.sent<ActivityRequests::Inspiration>())
    return inspiredAgain(PlayerAttributeKeys::SILVER, answer.number(2));
  const Ref<ActivityModel> model = ActivityModel::ins();
  if (const Ref<PlayerBoss> record = model->playerBoss) {
    inspired(*record, answer.integer(1), RoseText, FailedText);
    record->silverInspireTime = answer.number(3);
  }
  // Silver is stored directly, because goldSpent compares and reports gold alone.
  storeTotal(PlayerAttributeKeys::SILVER, answer.number(2));
  model->updateBossInfo();
}

void ActivityController::LIST_RANK(const Answer& answer) {
  if (!answer.succeeded()) return;
  ActivityModel::ins()->bossRankPlayer = answer.records<BossRankPlayer>(1);
  ActivityModel::ins()->updateBossRankPlayer();
}

void ActivityController::GET_DAMAGE_LIST(const Answer& answer) {
  const Ref<ActivityModel> model = ActivityModel::ins();
  // A dead boss is announced here with zero health, because the check below ends the method for a
  // failed answer.
  if (answer.result() == BossRefusal::DEAD) {
    model->bossHP = 0;
    model->updateDamageList();
  }
  if (!answer.succeeded()) return;
  model->bossHpNeedUpdate = false;
  model->bossHP = answer.integer(1);
  if (const Ref<PlayerBoss> record = model->playerBoss) {
    record->rank = answer.integer(2);
    record->allianceMorale = answer.integer(3);
  }
  // Adds the answer's entries to those already held, whereas GET_DAMAGE_RANK_LIST replaces its
  // list.
  std::ranges::copy(answer.records<BossDamageInfo>(4), std::back_inserter(model->bossDamageInfo));
  model->updateDamageList();
}

void ActivityController::GET_DAMAGE_RANK_LIST(const Answer& answer) {
  if (!answer.succeeded()) return;
  ActivityModel::ins()->damageRankInfo = answer.records<DamageRankInfo>(1);
  ActivityModel::ins()->updateBossDamageRankList();
}

void ActivityController::UPDATE_AUTO_ATTACK(const Answer& answer) {
  if (!answer.succeeded()) return;
  goldSpent(answer.number(1), "世界boss自动攻击");
  const Ref<ActivityModel> model = ActivityModel::ins();
  // Set whether or not the request is known, since the answer itself confirms it. Only the on or
  // off of AUTO_ATTACK needs the request.
  model->setBossStatus(PlayerBossStatusType::AUTO_ATTACK_RECHARGE, true);
  const auto wanted = answer.sent<bool>();
  wanted ? model->setBossStatus(PlayerBossStatusType::AUTO_ATTACK, *wanted)
         : ActivityRequests::loadBossInfo();
  model->updateBossInfo();
}

}  // namespace features::challenges
