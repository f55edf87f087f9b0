/*
 * Writes each successful answer into the arena model and then tells the model to announce the
 * change; a failed answer leaves the model as it was. Some answers lack what was asked for, so the
 * handlers fetch the request that was sent to learn which target, offer or declaration is meant.
 * The player's own rank arrives by two roads, the ladder and the result of a fight, and each has
 * its helper to keep the player's record in step. A fight is started last, after its results are
 * stored.
 */
#include "features/arena/ArenaController.h"

#include "features/arena/ArenaFight.h"
#include "features/arena/ArenaRequests.h"
#include "game/state/arena/ArenaModel.h"
#include "game/state/goods/rewards/GetItemPageUtil.h"
#include "game/state/goods/rewards/RewardsUtil.h"
#include "game/state/player/UserModel.h"
#include "net/commands/ArenaCmd.h"
#include "net/commands/BagCmd.h"

namespace features::arena {
namespace {

// Copies the rank of the player's own ladder entry into the player's record. The change is
// announced only if the rank differs: 12 becoming 9 is, 9 staying 9 is not. Without an own entry,
// or before the record is loaded, nothing happens.
void takeRankFromLadder(ArenaModel& model) {
  const std::optional<int> own = model.ownIndex();
  if (!own || !model.playerArena) return;
  const int rank = model.arenaTarget[*own]->rank;
  if (std::exchange(model.playerArena->rank, rank) != rank) model.updateArenaInfo();
}

void storeRanks(ArenaModel& model, int rank, int bestRank) {
  if (!model.playerArena) return;
  model.playerArena->rank = rank;
  if (bestRank == model.playerArena->bestRank) return;  // a doubled answer must not undo the climb
  // A lower number is the better rank. With a best of 20 and an answer of 15, preArenaRank becomes
  // 20 and the best 15, and as 15 is below 20 the reward centre is listed again.
  model.preArenaRank = std::exchange(model.playerArena->bestRank, bestRank);
  if (bestRank < model.preArenaRank) request(BagCmd::LIST_REWARD_CENTER);
}

}  // namespace

void ArenaController::regist() {
  registHandle(ArenaCmd::LOAD_ARENA_INFO, &ArenaController::LOAD_ARENA_INFO);
  registHandle(ArenaCmd::LIST_TARGETS, &ArenaController::LIST_TARGETS);
  registHandle(ArenaCmd::ATTACK_TARGET, &ArenaController::ATTACK_TARGET);
  registHandle(ArenaCmd::SWOP_GOODS, &ArenaController::SWOP_GOODS);
  registHandle(ArenaCmd::LIST_LUCK_RANK, &ArenaController::LIST_LUCK_RANK);
  registHandle(ArenaCmd::LIST_RANK, &ArenaController::LIST_RANK);
  registHandle(ArenaCmd::UPDATE_ANNOUNCE, &ArenaController::UPDATE_ANNOUNCE);
}

void ArenaController::LOAD_ARENA_INFO(const Answer& answer) {
  if (!answer.succeeded()) return;
  ArenaModel::instance()->playerArena = answer.record<PlayerArena>(1);
  ArenaModel::instance()->updateArenaInfo();
}

void ArenaController::LIST_TARGETS(const Answer& answer) {
  if (!answer.succeeded()) return;
  const Ref<ArenaModel> model = ArenaModel::instance();
  model->arenaTarget = answer.records<ArenaTarget>(1);
  takeRankFromLadder(*model);
  model->updateArenaTarget();
}

void ArenaController::ATTACK_TARGET(const Answer& answer) {
  // Positions in the answer, counted on from 1, so the order of the names must follow the order of
  // the fields.
  enum : std::size_t { Report = 1, Rank, Attributes, Draw, Gold, BestRank };
  if (!answer.succeeded()) return;
  const Ref<ArenaModel> model = ArenaModel::instance();
  const auto draw = answer.record<LettoryVO>(Draw);
  storeTotals(answer.records<AttributeVO>(Attributes));
  RewardsUtil::handlerLettoryVO(draw);
  model->rankGoldReward = answer.integer(Gold);
  storeRanks(*model, answer.integer(Rank), answer.integer(BestRank));

  const auto report = answer.record<FightReport>(Report);
  const auto sent = answer.sent<Challenge>();
  // If the request or the report is missing, the results above still count, and just the playback
  // is left out.
  if (sent && report) playChallenge(*sent->target, report, draw);
}

void ArenaController::SWOP_GOODS(const Answer& answer) {
  enum : std::size_t { Today = 1, Total, Prestige, Goods };
  if (!answer.succeeded()) return;
  // Goods and prestige are stored before the request is looked up, because they hold good
  // whichever offer was taken.
  GetItemPageUtil::saveRewardsAndShow(answer.record<RewardsVO>(Goods));
  storeTotal(PlayerAttributeKeys::PRESTIGE, answer.integer(Prestige));
  const auto sent = answer.sent<Swop>();
  if (!sent) return;  // which offer the counts are of is lost

  const Ref<ArenaModel> model = ArenaModel::instance();
  model->swopInfo = make<ArenaSwopInfo>();
  model->swopInfo->swopId = sent->swopId;
  model->swopInfo->amount = answer.integer(Today);
  model->swopInfo->totalAmount = answer.integer(Total);
  // swopInfo is complete before the announcements, since ArenaConvertView::swopGoodUpdate() reads
  // the offer's id from it.
  model->updateSwopGoodsAmount(model->swopInfo);
  model->updateSwopGoods();
}

void ArenaController::LIST_LUCK_RANK(const Answer& answer) {
  if (!answer.succeeded()) return;
  // Marked only on success, so a failed answer does not count as answered.
  answer.markAnswered();
  const Ref<ArenaModel> model = ArenaModel::instance();
  model->luckRankPlayer = answer.records<LuckRankPlayer>(1);
  model->curRankArr = answer.values<int>(2);
  model->updateLuckRankPlayer();
}

void ArenaController::LIST_RANK(const Answer& answer) {
  if (!answer.succeeded()) return;
  ArenaModel::instance()->rankArenaTarget = answer.records<ArenaTarget>(1);
  ArenaModel::instance()->updateRankArenaTarget();
}

void ArenaController::UPDATE_ANNOUNCE(const Answer& answer) {
  constexpr int Saved = 3009;
  if (!answer.succeeded()) return;
  TipsView::showTips(textOf(Saved));
  // The new declaration is taken from the request; without the request the tip still appears, but
  // the model keeps the old word.
  if (const auto sent = answer.sent<Announcement>())
    ArenaModel::instance()->updateArenaAnnounce(sent->word);
}

}  // namespace features::arena
