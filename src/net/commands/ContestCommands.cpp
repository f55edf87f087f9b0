/*
 * Lists the request and answer fields of the rob, friend and arena commands, and hands them out
 * through contestCommands().
 */
#include "net/commands/ArenaCmd.h"
#include "net/commands/FriendCmd.h"
#include "net/commands/RobCmd.h"
#include "net/commands/Rows.h"

namespace net::commands {
namespace {

// RECOMMEND_FRIENDS is the one answer without a leading SHORT, so its [FriendVOD] comes first,
// while in SEARCH_TEAMMATE it comes second. The two fights order their results differently: ROB
// has [AttributeVOD] before FightReportVOD, and ATTACK_TARGET has it after, with an INT between
// them. The two AVOID_ROB commands differ in the last field, an INT for gold and a GoodsChangeVOD
// for the item.
constexpr Row ContestRows[] = {
    {RobCmd::GET_ROB_INFO, "", "SHORT LONG"},
    {RobCmd::LIST_ROB_TARGETS, "SHORT", "SHORT [RobTargetVOD]"},
    {RobCmd::ROB, "BYTE LONG SHORT",
     "SHORT [TreasureChipVOD] [AttributeVOD] FightReportVOD LettoryVOD"},
    {RobCmd::AVOID_ROB_USE_GOLD, "", "SHORT LONG INT"},
    {RobCmd::AVOID_ROB_USE_ITEM, "", "SHORT LONG GoodsChangeVOD"},

    {FriendCmd::ADD_OR_DEL_FRIEND, "LONG BYTE", "SHORT"},
    {FriendCmd::SEND_ADDFRIEND_REQUEST, "LONG STRING", "SHORT"},
    {FriendCmd::SEARCH_TEAMMATE_BY_KEYWORDS, "STRING", "SHORT [FriendVOD]"},
    {FriendCmd::RECOMMEND_FRIENDS, "", "[FriendVOD]"},
    {FriendCmd::SEARCH_TEAMMATE, "BYTE BYTE BYTE", "SHORT [FriendVOD]"},
    {FriendCmd::GET_FRIEND_NAILI, "", "SHORT [LONG]"},
    {FriendCmd::LIST_FRIEND_NAILI, "BYTE BYTE", "SHORT [FriendNailiVOD] BYTE"},
    {FriendCmd::LEAVE_A_MESSAGE, "LONG STRING", "SHORT"},
    {FriendCmd::SEND_NAILI, "LONG", "SHORT"},
    {FriendCmd::GET_AND_SEND_NAILI, "LONG", "SHORT"},

    {ArenaCmd::LOAD_ARENA_INFO, "", "SHORT PlayerArenaVOD"},
    {ArenaCmd::LIST_TARGETS, "", "SHORT [ArenaTargetVOD]"},
    {ArenaCmd::ATTACK_TARGET, "BYTE LONG",
     "SHORT FightReportVOD INT [AttributeVOD] LettoryVOD INT INT"},
    {ArenaCmd::SWOP_GOODS, "SHORT BYTE", "SHORT SHORT SHORT INT RewardsVOD"},
    {ArenaCmd::LIST_LUCK_RANK, "", "SHORT [LuckRankPlayerVOD] [INT]"},
    {ArenaCmd::LIST_RANK, "", "SHORT [ArenaTargetVOD]"},
    {ArenaCmd::UPDATE_ANNOUNCE, "STRING", "SHORT"},
};

}  // namespace

// The span refers to the static array, so it may be kept for as long as the program runs.
std::span<const Row> contestCommands() {
  return ContestRows;
}

}  // namespace net::commands
