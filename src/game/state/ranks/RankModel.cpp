/*
 * Keeps the ranking answers by board and sends the requests for them. An update stores its data
 * first and raises its topic last, so that a listener can read the new state through the getters.
 * Player boards are kept by type, while the alliance board has a list and a row of its own.
 * RankRequests holds no state and turns a board's type into a command.
 */
#include "game/state/ranks/RankModel.h"

#include "game/state/Answer.h"
#include "game/state/alliance/AllianceModel.h"
#include "game/state/player/UserModel.h"
#include "net/commands/RankCmd.h"

namespace game {
namespace {

// Builds the row from the user's attributes as they are now. The place is not set here;
// updateMyRank fills it in. Without an alliance the name of one is left at its default.
Ref<RankedPlayer> rowOfPlayer() {
  const Ref<UserModel> user = UserModel::getIns();
  const auto row = make<PlayerRankVO>();
  row->id = user->playerId;
  row->name = user->playerName;
  row->level = toInt32(user->getAttributeValue(PlayerAttributeKeys::PLAYER_LEVEL));
  row->fightCapcity = toInt32(user->getAttributeValue(PlayerAttributeKeys::FIGHTING_CAPACITY));
  row->vipLevel = toInt32(user->getAttributeValue(PlayerAttributeKeys::VIP_LEVEL));
  row->icon = user->userIcon();
  if (const auto alliance = AllianceModel::instance()->mainInfo())
    row->allianceName = alliance->name;
  return row;
}

}  // namespace

Ref<RankModel> RankModel::instance() {
  return Managers::models().getInstance<RankModel>();
}

void RankModel::updateRank(int type, Players list, const Ref<RankedPlayer>& myRank) {
  // The own row may be null here. In that case a later updateMyRank makes one.
  _myRankHash.put(type, myRank);
  _rankListHash.put(type, std::move(list));
  updateData({UpdateType::UPDATE_RANK_LIST});
}

void RankModel::updateMyRank(int type, int myRank) {
  // The row has to be in the hash before the next line, which fetches it again and writes through
  // it. An existing row is changed in place, so whoever holds it sees the new place too, while its
  // level and fighting capacity stay as they were.
  if (!getMyRank(type)) _myRankHash.put(type, rowOfPlayer());
  getMyRank(type)->rank = myRank;
  updateData({UpdateType::UPDATE_MY_RANK});
}

void RankModel::updateAllianceRank(Alliances list, Ref<AllianceRankVO> vo) {
  _allianceRankList = std::move(list);
  _allianceRankVo = std::move(vo);
  updateData({UpdateType::UPDATE_RANK_ALLIANCE_LIST});
}

void RankModel::destroy() {
  _rankListHash.clear();
  _myRankHash.clear();
}

void RankRequests::loadBoard(int type) {
  // A type that has no case sends nothing.
  switch (type) {
      // clang-format off
    case RankSystemType::LEVEL:           return request(RankCmd::LIST_LEVEL_RANK);
    case RankSystemType::FIGHT:           return request(RankCmd::LIST_FIGTH_CAPCITY_RANK);
    case RankSystemType::ALLIANCE_ACTIVE: return request(RankCmd::LIST_ALLIANCE_ACTIVE_RANK);
    case RankSystemType::DUNGEON:         return request(RankCmd::LIST_DUNGEON_RANK);
    case RankSystemType::BLOODWAR:        return request(RankCmd::LIST_BLOODWAR_RANK);
      // clang-format on
  }
}

void RankRequests::loadOwnPlace(int type) {
  // The type goes along twice: in the OwnPlace that accompanies the request, and as the argument
  // of the command.
  requestWith(OwnPlace{type}, RankCmd::GET_PLAYER_RANK, type);
}

}  // namespace game
