/*
 * Lists the request and answer fields of the tower, escort and blood war commands, followed by a
 * block of alliance battle commands written as bare numbers. That block has no command struct, so
 * its numbers appear only in these rows. journeyCommands() returns everything as one span, with no
 * mark between the blocks.
 */
#include "net/commands/BloodWarCmd.h"
#include "net/commands/EscortCmd.h"
#include "net/commands/Rows.h"
#include "net/commands/TowerCmd.h"

namespace net::commands {
namespace {

// Some names occur in more than one struct, so the prefix matters: TowerCmd::LIST_RANK takes a
// BYTE, while EscortCmd::LIST_RANK takes nothing. Pushes are negative and may share their digits
// with a request, as -2401 and 2401 do, with different fields. The two escort pushes have an empty
// request, the battle pushes a null one. The battle pushes also lack the leading SHORT that the
// other answers here have. The swaps differ in order: TOWER_SWOP_GOODS ends with RewardsVOD
// ChangeVOD, 2413 with ChangeVOD RewardsVOD.
constexpr Row JourneyRows[] = {
    {TowerCmd::GET_TOWER_INFO, "", "SHORT PlayerTowerVOD"},
    {TowerCmd::ENTER_TOWER, "BYTE", "SHORT [TowerAttributeVOD] [AttributeVOD] [GoodsChangeVOD]"},
    {TowerCmd::LIST_TARGET, "", "SHORT [TowerTargetVOD]"},
    {TowerCmd::CHALLENGE_TOWER, "BYTE",
     "SHORT [AttributeVOD] [TowerAttributeVOD] [TowerTargetVOD] FightReportVOD"},
    {TowerCmd::SELECT_TEMP_ATTRIBUTE, "BYTE", "SHORT PlayerTowerVOD"},
    {TowerCmd::LIST_RANK, "BYTE", "SHORT [TowerRankPlayerVOD] INT INT"},
    {TowerCmd::LIST_TEMP_ATTRIBUTE, "", "SHORT [AttributeVOD]"},
    {TowerCmd::REVIVE, "", "SHORT INT"},
    {TowerCmd::RESET_CHANENGE, "", "SHORT"},
    {TowerCmd::SHOW_LINEUP, "", "SHORT STRING"},
    {TowerCmd::TOWER_SWOP_GOODS, "SHORT BYTE", "SHORT SHORT SHORT RewardsVOD ChangeVOD"},

    {EscortCmd::PUSH_ACCEPT_INVITE, "", "SHORT BOOLEAN LONG STRING"},
    {EscortCmd::PUSH_ESCORT_INVITE, "", "SHORT BYTE LONG STRING"},
    {EscortCmd::LOAD_ESCORT_INFO, "", "SHORT PlayerEscortVOD"},
    {EscortCmd::FRESH_ESCORT_TYPE, "BYTE", "SHORT INT BYTE"},
    {EscortCmd::START_ESCORT, "BYTE BYTE", "SHORT PlayerEscortVOD INT"},
    {EscortCmd::LIST_TARGET, "", "SHORT [EscortPlayerVOD]"},
    {EscortCmd::ROB, "LONG", "SHORT PlayerEscortVOD INT FightReportVOD"},
    {EscortCmd::VIEW_TARGET, "LONG", "SHORT EscortPlayerVOD"},
    {EscortCmd::LIST_RANK, "", "SHORT [EscortRankVOD]"},
    {EscortCmd::CANCEL_PROTECT, "", "SHORT"},
    {EscortCmd::LIST_FRIENDS, "", "SHORT [EscortInviteeVOD]"},
    {EscortCmd::INVITE_FRIEND_ESCORT, "LONG", "SHORT"},
    {EscortCmd::HANDLER_ESCORT_INVITE, "LONG BOOLEAN", "SHORT"},
    {EscortCmd::CANCEL_INVITE, "LONG", "SHORT"},

    {BloodWarCmd::GET_BLOODWAR_INFO, "", "SHORT SHORT [byteVOD] [shortVOD] [BloodWarReportVOD]"},
    {BloodWarCmd::GET_BLOODWAR_REWARD, "SHORT BYTE", "SHORT RewardsVOD"},
    {BloodWarCmd::CHALLENGE_MONSTER, "BYTE", "SHORT [AttributeVOD] FightReportVOD"},

    // The server knows these commands of an alliance battle; no part of the client uses them.
    {-2405, nullptr, "BYTE INT INT"},
    {-2404, nullptr, "LONG"},
    {-2403, nullptr, "BYTE STRING SHORT"},
    {-2402, nullptr, "BYTE SHORT SHORT SHORT SHORT SHORT SHORT"},
    {-2401, nullptr, "BattleInfoVOD"},
    {2401, "", "SHORT [MountainInfoVOD] LONG"},
    {2402, "BYTE SHORT SHORT", "SHORT [BattleInfoVOD]"},
    {2403, "", "SHORT PlayerStateVOD"},
    {2404, "BYTE", "SHORT [PlayerInfoVOD] SHORT SHORT SHORT LONG"},
    {2405, "BYTE", "SHORT [PlayerInfoVOD]"},
    {2406, "", "SHORT INT"},
    {2407, "BYTE SHORT SHORT", "SHORT [AllianceRankVOD] [UserBattleVOD] [BattleInfoVOD]"},
    {2408, "BYTE LONG", "SHORT FightReportVOD"},
    {2409, "", "SHORT SHORT"},
    {2410, "BYTE", "SHORT [UserBattleVOD] [UserBattleVOD] [GloryVOD] BOOLEAN"},
    {2411, "BYTE", "SHORT RewardsVOD"},
    {2412, "BYTE", "SHORT [SHORT SHORT] [SHORT SHORT]"},
    {2413, "SHORT", "SHORT ChangeVOD RewardsVOD"},
};

}  // namespace

// The battle rows are part of the span too, so whoever walks it meets numbers without a named
// constant.
std::span<const Row> journeyCommands() {
  return JourneyRows;
}

}  // namespace net::commands
