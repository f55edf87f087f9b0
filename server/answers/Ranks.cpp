/*
 * Ranks the player among a fixed set of others, and the alliances by today's fund. boardOf sorts
 * everybody by the score of the wanted type and turns them into rows for the client; playerBoard
 * makes an answer of it, and ownPlace reads the player's rank from the same board. Boards are
 * built anew per request from the player's current figures, so there is no stored ranking to keep
 * up to date.
 */
#include "game/state/ranks/RankModel.h"
#include "net/commands/RankCmd.h"
#include "records/Arena.h"
#include "server/Alliances.h"
#include "server/answers/Answers.h"

namespace server {
namespace ranks {

struct Standing {
  double id;
  std::string name, alliance;
  int icon, vipLevel, level, power, stars, layer, beaten;
};
const Standing Others[] = {
    {170001, "独孤客", "", 501, 10, 66, 286400, 171, 31, 2},
    {170002, "醉卧松云", "听雨楼", 401, 8, 63, 158900, 180, 24, 1},
    {170003, "一蓑烟雨", "听雨楼", 407, 5, 61, 96300, 142, 27, 0},
    {170004, "铁无双", "青云阁", 308, 0, 55, 41800, 120, 12, 2},
    {170005, "晚来风急", "", 309, 2, 48, 18500, 96, 9, 1},
};

Standing standingOf(Player& player) {
  Alliances& alliances = player.state<Alliances>();
  return {.id = player.id,
          .name = player.name,
          .alliance = alliances.ownId != 0 ? alliances.byId(alliances.ownId).name : "",
          .icon = player.icon != 0 ? player.icon : player.mainCard()->base,
          .vipLevel = player.value(Keys::VIP_LEVEL),
          .level = player.level(),
          .power = player.recount(),
          .stars = player.stars,
          .layer = player.layer,
          .beaten = int(player.beatSet.size())};
}

// Fills in just the figures that differ by board; boardOf adds the fields common to them through
// RankedPlayer. LEVEL and FIGHT share the last kind of row.
Ref<RankedPlayer> figuresOf(const Standing& standing, int type) {
  if (type == RankSystemType::DUNGEON) {
    auto row = make<DungeonRankVO>();
    row->amount = standing.stars;
    return row;
  }
  if (type == RankSystemType::BLOODWAR) {
    auto row = make<BloodWarRankVO>();
    row->layer = standing.layer;
    row->amount = standing.beaten;
    return row;
  }
  auto row = make<PlayerRankVO>();
  row->fightCapcity = standing.power;
  return row;
}

int scoreOf(const Standing& standing, int type) {
  if (type == RankSystemType::LEVEL) return standing.level;
  if (type == RankSystemType::FIGHT) return standing.power;
  // A type that is none of the three named here is scored by layer.
  return type == RankSystemType::DUNGEON ? standing.stars : standing.layer;
}

struct Board {
  std::vector<Ref<RankedPlayer>> rows;
  Ref<RankedPlayer> own;
};

Board boardOf(Player& player, int type) {
  std::vector<Standing> all(std::begin(Others), std::end(Others));
  all.push_back(standingOf(player));
  // Equal scores keep their order, and the player was added last, so the player comes after others
  // with the same score. At level 66, for example, the player is second on the level board, behind
  // the first of Others.
  std::ranges::stable_sort(all, std::greater(), [type](auto& it) { return scoreOf(it, type); });
  Board board;
  for (const Standing& standing : all) {
    // The reference points into the vector and holds until the next row is added, which is the
    // next turn. The size already includes this row, so ranks start at 1.
    const Ref<RankedPlayer>& row = board.rows.emplace_back(figuresOf(standing, type));
    row->id = standing.id;
    row->name = standing.name;
    row->rank = int(board.rows.size());
    row->level = standing.level;
    row->vipLevel = standing.vipLevel;
    row->allianceName = standing.alliance;
    row->icon = standing.icon;
    // The player is among the sorted standings, so own is set when the loop ends; ownPlace relies
    // on that. The ids in Others must differ from the player's, or a later match would replace it.
    if (standing.id == player.id) board.own = row;
  }
  return board;
}

Answer playerBoard(int type) {
  // The type is captured by value, because the answer outlives this call.
  return [type](Request& request) {
    const Board board = boardOf(request.player, type);
    return list(0, listOf(board.rows), board.own);
  };
}

Ref<List> ownPlace(Request& request) {
  return list(0, boardOf(request.player, request.integer(0)).own->rank);
}

Ref<AllianceRankVO> rowOfAlliance(const Alliance& alliance) {
  auto row = make<AllianceRankVO>();
  row->id = alliance.id;
  row->name = alliance.name;
  row->level = alliance.level();
  row->todayFund = alliance.fund;
  for (const auto& leader : alliance.titled(AllianceTitleType::LEADER))
    row->leaderName = leader->name;
  return row;
}

Ref<List> allianceBoard(Request& request) {
  const Alliances& alliances = request.player.state<Alliances>();
  std::vector<Ref<AllianceRankVO>> rows;
  for (const auto& [id, alliance] : alliances.all) rows.push_back(rowOfAlliance(alliance));
  // Alliances with equal funds stay in the order in which the map gives them.
  std::ranges::stable_sort(rows, std::greater(), [](auto& row) { return row->todayFund; });
  Ref<AllianceRankVO> own;
  for (int rank = 0; const Ref<AllianceRankVO>& row : rows) {
    row->rank = ++rank;
    if (row->id == alliances.ownId) own = row;
  }
  // Without an alliance no row matches ownId, and NothingMore takes the place of the own row.
  return own ? list(0, listOf(rows), own) : list(0, listOf(rows), make<NothingMore>());
}

}  // namespace ranks

Feature rankAnswers() {
  return {.answers = {
              {RankCmd::LIST_LEVEL_RANK, ranks::playerBoard(RankSystemType::LEVEL)},
              {RankCmd::LIST_FIGTH_CAPCITY_RANK, ranks::playerBoard(RankSystemType::FIGHT)},
              {RankCmd::LIST_ALLIANCE_ACTIVE_RANK, ranks::allianceBoard},
              {RankCmd::LIST_DUNGEON_RANK, ranks::playerBoard(RankSystemType::DUNGEON)},
              {RankCmd::LIST_BLOODWAR_RANK, ranks::playerBoard(RankSystemType::BLOODWAR)},
              {RankCmd::GET_PLAYER_RANK, ranks::ownPlace},
          }};
}

}  // namespace server
