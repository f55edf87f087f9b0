/*
 * Lists the request and answer fields of the alliance commands, from founding and membership to
 * the shop, tasks, skills and welfare. Each row ties a command number to two texts, the request
 * first, and allianceCommands() exposes the table read-only. The order of the types within a text
 * is part of the agreement with the server, so the texts cannot be rearranged on the client alone.
 */
#include "net/commands/AllianceCmd.h"
#include "net/commands/Rows.h"

namespace net::commands {
namespace {

// Most answers begin with a SHORT, but LIST_ALLIANCE and LIST_ALLIANCE_EVENT begin with their
// bracketed entry. The alliances are therefore the first field in the answer to LIST_ALLIANCE and
// the second in that to SEARCH_ALLIANCE, and one handler cannot read both by the same index.
// Brackets can also enclose several types: [SHORT SHORT] in GET_ALLIANCE_SHOP_INFO is one group of
// two, and the answer has two such groups after its SHORT. GETANDGRANT_GOLDEN is the only request
// here with a bracketed field.
constexpr Row AllianceRows[] = {
    {AllianceCmd::CREATE_ALLIANCE, "STRING BYTE", "SHORT [AttributeVOD]"},
    {AllianceCmd::DISSOLVE_ALLIANCE, "", "SHORT"},
    {AllianceCmd::EDIT_ALLIANCE_NOTICE, "STRING", "SHORT"},
    {AllianceCmd::EDIT_ALLIANCE_DECLARATION, "STRING", "SHORT"},
    {AllianceCmd::DISMISSED_OR_QUIT, "LONG", "SHORT"},
    {AllianceCmd::LIST_ALLIANCE, "SHORT SHORT", "[AllianceVOD]"},
    {AllianceCmd::SEARCH_ALLIANCE, "STRING SHORT SHORT", "SHORT [AllianceVOD]"},
    {AllianceCmd::APPLY_FOR_ALLIANCE, "INT", "SHORT BOOLEAN"},
    {AllianceCmd::CANCEL_ALLIANCE_APPLY, "INT", "SHORT"},
    {AllianceCmd::QUICK_TO_JOIN_ALLIANCE, "", "SHORT"},
    {AllianceCmd::LIST_ALLIANCE_MEMBER_INFO, "", "SHORT [AllianceMemberVOD]"},
    {AllianceCmd::LIST_JOIN_MEMBER_INFO, "SHORT SHORT", "SHORT [ApplyInfoVOD] BOOLEAN"},
    {AllianceCmd::JOIN_ALLIANCE_AUDIT, "BYTE LONG BOOLEAN SHORT SHORT", "SHORT [ApplyInfoVOD]"},
    {AllianceCmd::APPOINT_TITLE, "LONG BYTE", "SHORT"},
    {AllianceCmd::LIST_ALLIANCE_EVENT, "SHORT SHORT", "[AllianceRecordVOD]"},
    {AllianceCmd::ALLIANCE_MAIN_INTERFACE, "", "SHORT AllianceMainInfoVOD [BYTE BYTE]"},
    {AllianceCmd::UPGRADE_ALLIANCE_BUILD, "BYTE", "SHORT INT"},
    {AllianceCmd::GET_PLAYER_STATE, "", "SHORT BOOLEAN LONG"},
    {AllianceCmd::EDIT_AUTO_APPLY, "BOOLEAN", "SHORT"},
    {AllianceCmd::LIST_ENSLAVE_MEMBERS, "", "SHORT [AllianceServantVOD]"},
    {AllianceCmd::RESCUES_ALLIANCE_MEMBER, "LONG",
     "SHORT [AttributeVOD] FightReportVOD LettoryVOD"},
    {AllianceCmd::GET_HALL_INFO, "", "SHORT [DonateRankVOD]"},
    {AllianceCmd::INCENCE, "BYTE", "SHORT [AttributeVOD] INT [DonateRankVOD]"},
    {AllianceCmd::GET_ALLIANCE_SHOP_INFO, "", "SHORT [SHORT SHORT] [SHORT SHORT]"},
    {AllianceCmd::SWOP_ALLIANCE_ITEM, "SHORT", "SHORT INT RewardsVOD"},
    {AllianceCmd::GET_PLAYER_ALLIANCE_TASKS, "", "SHORT BYTE [AllianceTaskVOD] BYTE"},
    {AllianceCmd::FRESH_ALLIANCE_TASKS, "", "SHORT INT [AllianceTaskVOD]"},
    {AllianceCmd::ACCPET_ALLIANCE_TASK, "BYTE", "SHORT AllianceTaskVOD"},
    {AllianceCmd::COMPLETE_ALLIANCE_TASK, "BYTE BOOLEAN", "SHORT INT INT INT AllianceTaskVOD"},
    {AllianceCmd::LOAD_MAGIC_ALTAR_INFO, "", "SHORT [BYTE BYTE] [BYTE BYTE]"},
    {AllianceCmd::UPDATE_TECHNOLOGY_SKILL, "BYTE", "SHORT INT"},
    {AllianceCmd::LRARN_TECHNOLOGY_SKILL, "BYTE", "SHORT INT [AttributeVOD] INT [HeroVOD]"},
    {AllianceCmd::GET_DEITYBEAST_INFO, "", "SHORT BYTE SHORT BYTE BOOLEAN BYTE"},
    {AllianceCmd::FEED_DEITYBEAST, "", "SHORT [AttributeVOD] BYTE SHORT"},
    {AllianceCmd::STROLL_DEITYBEAST, "", "SHORT [AttributeVOD] INT"},
    {AllianceCmd::ALLIANCE_ACCUSE, "", "SHORT"},
    {AllianceCmd::GET_WELFARE_INFO, "", "SHORT BYTE INT [BYTE] [LONG STRING]"},
    {AllianceCmd::GET_ALLIANCE_REWARD, "BYTE", "SHORT INT"},
    {AllianceCmd::SEEK_WELFARE, "", "SHORT INT INT"},
    {AllianceCmd::GETANDGRANT_GOLDEN, "[GrantRewardVOE]", "SHORT INT"},
};

}  // namespace

// The span takes its length from the array, so a new row needs no count to be kept in step.
std::span<const Row> allianceCommands() {
  return AllianceRows;
}

}  // namespace net::commands
