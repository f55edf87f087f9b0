/*
 * Works out what the world boss's screens show and permit: the phase of the day, the ranking as
 * rows, the prices, the permission checks and some texts. Nothing is stored here; the checks read
 * the boss's hit points and the player's record from ActivityModel on each call. They go from the
 * boss being alive to the record existing to the particular condition, and stop at the first
 * refusal. That order matters, because the later steps dereference the record.
 */
#include "features/challenges/boss/BossRules.h"

#include "game/formula/ExpressionUtil.h"
#include "game/state/activities/ActivityModel.h"
#include "game/state/player/UserModel.h"
#include "game/state/rules/ErrorCodeUtil.h"

namespace features::challenges {

namespace {

struct RefusalText {
  // Values without a number follow on from the one before: NO_RECORD is 2015, COOLING_DOWN 2019.
  // An entry put in between would shift those after it to other texts.
  enum : int { DEAD = 2014, NO_RECORD, REVIVING, AT_CAP = 2018, COOLING_DOWN, NO_SILVER };
};

bool orTell(bool holds, int textId) {
  if (!holds) TipsView::showTips(textOf(textId));
  return holds;
}

bool hasGold(int price) {
  return ErrorCodeUtil::handlerResourceError(PlayerAttributeKeys::GOLDEN, price);
}

// Strictly later, so at the very instant a wait counts as over.
bool liesAhead(double time) {
  return time > Managers::maintimes().time();
}

bool checkBelowCap(const PlayerBoss& record) {
  return orTell(!BossRules::isAtCap(record), RefusalText::AT_CAP);
}

}  // namespace

BossPhase BossRules::phase(const ClockWindow& window, int bossHP, double heard) {
  constexpr int SpawnMinutes = 2;
  const WindowState now = window.state();
  if (now.state == WindowState::AHEAD) return {BossPhase::WAITING, now.start};
  // Today's window is past, so the wait runs until the same start one day on.
  if (now.state == WindowState::OVER) return {BossPhase::WAITING, now.start + ActivityUtil::DAY};
  const bool isStale = heard < now.start;
  if (bossHP > 0) return {BossPhase::FIGHTING, now.time, isStale};
  // Zero hit points have two meanings in an open window: until this instant the boss has not
  // appeared yet, afterwards it has been killed.
  const double spawned = window.after(SpawnMinutes);
  if (liesAhead(spawned)) return {BossPhase::SPAWNING, spawned, isStale};
  return {BossPhase::DEAD, now.time, isStale};
}

// Puts each entry at row rank - 1, whatever order they come in. If rank 3 comes first, rows grows
// to three and the first two stay null until their entries turn up, so readers must expect null
// rows.
BossRanking BossRules::ranking(const std::vector<Ref<BossRankPlayer>>& entries, double playerId) {
  const int count = static_cast<int>(entries.size());
  BossRanking ranking;
  std::vector<double> placed;
  for (int index = 0; index < count; ++index) {
    const Ref<BossRankPlayer>& entry = entries[index];
    // Only players who got a row are remembered, so an entry passed over below does not block a
    // later one of the same player.
    if (std::ranges::count(placed, entry->playerId) > 0) continue;
    const bool isOwn = entry->playerId == playerId;
    if (isOwn) ranking.own = entry;
    // The player's own entry without damage gets no row, though it is already kept as own. A rank
    // above the number of entries is dropped, which keeps rows from outgrowing the answer.
    if ((isOwn && entry->totalDamage <= 0) || entry->rank < 0 || entry->rank > count) continue;
    if (entry->rank == 0) entry->rank = index + 1;
    if (entry->rank > std::ssize(ranking.rows)) ranking.rows.resize(entry->rank);
    ranking.rows[entry->rank - 1] = entry;
    placed.push_back(entry->playerId);
  }
  // When no entry bears the player's id, the last one stands for him. Its rank can still be 0 only
  // if the loop skipped it as a repeat.
  if (!ranking.own && count > 0) {
    ranking.own = entries.back();
    if (ranking.own->totalDamage > 0 && ranking.own->rank == 0) ranking.own->rank = count;
  }
  return ranking;
}

int BossRules::paidAttackPrice() {
  using formula::ExpressionUtil;
  return ExpressionUtil::expression(ExpressionUtil::BOSS_REVIVE,
                                    ActivityModel::ins()->liveAttackCount);
}

// Rises in even steps: with a base of 10, a step of 5 and inspireUseGolds at 2, the price is 20.
int BossRules::goldInspirePrice(const PlayerBoss& record) {
  const Ref<BossConfig> boss = ActivityUtil::boss();
  return boss->inspireCostGold + record.inspireUseGolds * boss->inspireCostGoldAdd;
}

int BossRules::autoAttackPrice() {
  return ActivityModel::ins()->autoAttackRecharge() ? 0 : ActivityUtil::boss()->autoCostGold;
}

bool BossRules::isAtCap(const PlayerBoss& record) {
  return record.addAttack >= ActivityUtil::boss()->inspireMaxAttack;
}

bool BossRules::isCoolingDown(const PlayerBoss& record) {
  return liesAhead(record.silverInspireTime);
}

bool BossRules::checkAlive() {
  return orTell(ActivityModel::ins()->bossHP > 0, RefusalText::DEAD);
}

bool BossRules::checkRecord() {
  return orTell(ActivityModel::ins()->playerBoss != nullptr, RefusalText::NO_RECORD);
}

// tellWait silences only the message about revival; a dead boss or a missing record is still
// reported.
bool BossRules::checkAttack(bool tellWait) {
  if (!checkAlive() || !checkRecord()) return false;
  const bool isRevived = !liesAhead(ActivityModel::ins()->playerBoss->revivalTime);
  return tellWait ? orTell(isRevived, RefusalText::REVIVING) : isRevived;
}

bool BossRules::checkPaidAttack() {
  return checkAlive() && checkRecord() && hasGold(paidAttackPrice());
}

bool BossRules::checkAutoAttack() {
  return checkAlive() && checkRecord() && hasGold(autoAttackPrice());
}

bool BossRules::checkSilverInspire() {
  if (!checkAlive() || !checkRecord()) return false;
  const Ref<PlayerBoss> record = ActivityModel::ins()->playerBoss;
  const double silver = playerHas(PlayerAttributeKeys::SILVER);
  return orTell(!isCoolingDown(*record), RefusalText::COOLING_DOWN) && checkBelowCap(*record) &&
         orTell(silver >= ActivityUtil::boss()->inspireCostSilver, RefusalText::NO_SILVER);
}

bool BossRules::checkGoldInspire() {
  if (!checkAlive() || !checkRecord()) return false;
  const Ref<PlayerBoss> record = ActivityModel::ins()->playerBoss;
  return checkBelowCap(*record) && hasGold(goldInspirePrice(*record));
}

std::string BossRules::rankText(int rank) {
  return rank > 0 ? std::to_string(rank) : textOf(NOT_RANKED_TEXT);
}

// Multiplying by 100.0 first makes the whole sum floating-point: 1 of 3 gives "33.333%" rather
// than 0. A maximum of 0 gives "0.000%" instead of a division by zero.
std::string BossRules::shareText(int damage, int bossMaxHP) {
  char text[32];
  std::snprintf(text, sizeof text, "%.3f%%", bossMaxHP > 0 ? 100.0 * damage / bossMaxHP : 0);
  return text;
}

std::string BossRules::timeText(double left) {
  constexpr double HourSeconds = 3600;
  const double seconds = std::floor(left / 1000);
  return seconds < HourSeconds ? TimeFormater::getStopwatchString2(seconds)
                               : TimeFormater::getStopwatchString(seconds);
}

}  // namespace features::challenges
