/*
 * Stores the server's answers about rankings in RankModel, from which the boards draw. The
 * handlers of the four player boards differ only in the type they hand to storeBoard; the alliance
 * board has its own record class and its own call on the model. An answer that did not succeed
 * leaves the model as it was.
 */
#include "features/ranks/RankController.h"

#include "game/state/ranks/RankModel.h"
#include "net/commands/RankCmd.h"

namespace features::ranks {
namespace {

void storeBoard(int type, const Answer& answer) {
  if (!answer.succeeded()) return;
  // Field 1 holds the rows and field 2 the player's own record. Both are read as RankedPlayer, and
  // figureOf later tells the derived classes apart.
  RankModel::instance()->updateRank(type, answer.records<RankedPlayer>(1),
                                    answer.record<RankedPlayer>(2));
}

}  // namespace

void RankController::regist() {
  registHandle(RankCmd::LIST_LEVEL_RANK, &RankController::LIST_LEVEL_RANK);
  registHandle(RankCmd::LIST_FIGTH_CAPCITY_RANK, &RankController::LIST_FIGTH_CAPCITY_RANK);
  registHandle(RankCmd::LIST_ALLIANCE_ACTIVE_RANK, &RankController::LIST_ALLIANCE_ACTIVE_RANK);
  registHandle(RankCmd::LIST_DUNGEON_RANK, &RankController::LIST_DUNGEON_RANK);
  registHandle(RankCmd::LIST_BLOODWAR_RANK, &RankController::LIST_BLOODWAR_RANK);
  registHandle(RankCmd::GET_PLAYER_RANK, &RankController::GET_PLAYER_RANK);
}

void RankController::LIST_LEVEL_RANK(const Answer& answer) {
  storeBoard(RankSystemType::LEVEL, answer);
}

void RankController::LIST_FIGTH_CAPCITY_RANK(const Answer& answer) {
  storeBoard(RankSystemType::FIGHT, answer);
}

void RankController::LIST_DUNGEON_RANK(const Answer& answer) {
  storeBoard(RankSystemType::DUNGEON, answer);
}

void RankController::LIST_BLOODWAR_RANK(const Answer& answer) {
  storeBoard(RankSystemType::BLOODWAR, answer);
}

void RankController::LIST_ALLIANCE_ACTIVE_RANK(const Answer& answer) {
  if (!answer.succeeded()) return;
  RankModel::instance()->updateAllianceRank(answer.records<AllianceRankVO>(1),
                                            answer.record<AllianceRankVO>(2));
}

void RankController::GET_PLAYER_RANK(const Answer& answer) {
  if (!answer.succeeded()) return;
  // The answer carries only the rank, so the board's type is taken from the request it belongs to;
  // without that request the rank is dropped.
  if (const auto sent = answer.sent<RankRequests::OwnPlace>())
    RankModel::instance()->updateMyRank(sent->type, answer.integer(1));
}

}  // namespace features::ranks
