/*
 * Lists the request and answer fields of the dungeon, destiny and dongfu commands, one block of
 * rows for each command struct. The numbers come from the included headers, and this table adds
 * only the shape of the messages. campaignCommands() is the single way out of the unnamed
 * namespace, so the array itself can be reshaped without touching other sources.
 */
#include "net/commands/DestinyCmd.h"
#include "net/commands/DongfuCmd.h"
#include "net/commands/DungeonCmd.h"
#include "net/commands/Rows.h"

namespace net::commands {
namespace {

// PUSH_INFO_FOR_HELP has a null request instead of an empty one, and its answer is the only one
// here that does not begin with a SHORT. Where a type occurs twice, only its position tells the
// two apart: BATCH_ATTACK_POINT answers with two [RewardsVOD] in a row. A bare type and the same
// type in brackets are different fields, as in GET_UNDERTOWN_INFO, where [ServantVOD] is second
// and ServantVOD fourth. ATTACK_POINT and ATTACK_ELITE_DUNGEON take the same request, yet their
// answers part after FightReportVOD.
constexpr Row CampaignRows[] = {
    {DungeonCmd::ATTACK_POINT, "SHORT BYTE BYTE",
     "SHORT RewardsVOD FightReportVOD [RewardsVOD] [PointReferenceVOD]"},
    {DungeonCmd::RECEIVE_STAR_REWARDS, "SHORT BYTE", "SHORT RewardsVOD"},
    {DungeonCmd::LOAD_DUNGEON_INFO, "", "SHORT PlayerDungeonVOD [DungeonInfoVOD]"},
    {DungeonCmd::LOAD_POINT_INFO, "SHORT", "SHORT [PointInfoVOD]"},
    {DungeonCmd::ATTACK_ELITE_DUNGEON, "SHORT BYTE BYTE",
     "SHORT RewardsVOD FightReportVOD [GoodsChangeVOD]"},
    {DungeonCmd::LOAD_SWOP_INFO, "", "SHORT [SHORT SHORT]"},
    {DungeonCmd::STAR_SWOP, "SHORT", "SHORT SHORT SHORT RewardsVOD"},
    {DungeonCmd::BATCH_ATTACK_POINT, "SHORT BYTE BYTE", "SHORT [RewardsVOD] [RewardsVOD] LONG"},
    {DungeonCmd::CLEAR_BATCH_ATTACK_COOLTIME, "", "SHORT INT"},
    {DungeonCmd::RESURRECTION, "", "SHORT INT"},
    {DungeonCmd::BUY_POINT_AMOUNT, "SHORT", "SHORT INT"},
    {DungeonCmd::GET_FIGHT_REPORT, "INT", "SHORT FightReportVOD"},
    {DungeonCmd::GET_POINT_REFERENCE, "[SHORT]", "SHORT [PointReferenceVOD]"},
    {DungeonCmd::RECEIVE_DUNGEON_EXTRA_REWARD, "SHORT", "SHORT RewardsVOD"},
    {DungeonCmd::BUY_ELITE_POINT_AMOUNT, "SHORT", "SHORT INT"},
    {DungeonCmd::TEST_FIGHT, "SHORT", "SHORT FightReportVOD"},

    {DestinyCmd::LOAD_DESTINY_INFO, "", "SHORT SHORT SHORT SHORT"},
    {DestinyCmd::ACTIVATE, "", "SHORT SHORT SHORT INT HeroVOD"},
    {DestinyCmd::SELECT_SKILL, "SHORT", "SHORT"},

    {DongfuCmd::PUSH_INFO_FOR_HELP, nullptr, "STRING LONG STRING INT BYTE"},
    {DongfuCmd::LOAD_TREE_INFO, "", "SHORT BYTE [FruitVOD] BYTE"},
    {DongfuCmd::GET_FRUIT_INFO, "BYTE", "SHORT FruitVOD [FruitGrowRecordVOD]"},
    {DongfuCmd::PICKORDISCARD_FRUIT, "BYTE BYTE", "SHORT RewardsVOD FruitVOD [FruitGrowRecordVOD]"},
    {DongfuCmd::FAST_GROW, "BYTE", "SHORT [GoodsChangeVOD] FruitVOD"},
    {DongfuCmd::LOAD_OFFERING_GUI, "", "SHORT PlayerTreeVOD"},
    {DongfuCmd::CHANGE_HAND_PATTERNS, "[BYTE]", "SHORT PlayerTreeVOD INT"},
    {DongfuCmd::START_DRAWING, "", "SHORT PlayerTreeVOD [GoodsChangeVOD]"},
    {DongfuCmd::GET_CARD_REWARD, "", "SHORT [AttributeVOD] [GoodsChangeVOD] [UserItemVOD]"},
    {DongfuCmd::GET_PLAYER_MAZE_INFO, "", "SHORT PlayerMazeVOD"},
    {DongfuCmd::PLAYER_DICE, "",
     "SHORT PlayerMazeVOD BYTE RewardsVOD [FightReportVOD] [AttributeVOD] [GoodsChangeVOD]"},
    {DongfuCmd::GET_UNDERTOWN_INFO, "",
     "SHORT [ServantVOD] [CellMemberVOD] ServantVOD LONG BYTE BYTE BYTE BYTE [DongfuRecordVOD]"},
    {DongfuCmd::FRESH_TARGET_ENSLAVE, "", "SHORT [ServantVOD]"},
    {DongfuCmd::ENSLAVE_TARGET, "LONG", "SHORT SHORT FightReportVOD INT SHORT INT"},
    {DongfuCmd::LOOK_AFTER_ME, "LONG BYTE", "SHORT [AttributeVOD] BOOLEAN LONG"},
    {DongfuCmd::REVOLT, "BYTE BYTE", "SHORT [AttributeVOD] FightReportVOD LettoryVOD"},
    {DongfuCmd::SEEK_HELP, "LONG", "SHORT"},
    {DongfuCmd::FIGHT_FOR_FRIENDS, "LONG", "SHORT [AttributeVOD] FightReportVOD LettoryVOD"},
    {DongfuCmd::REFUSE_RESCUES_PLAYER, "LONG", "SHORT"},
    {DongfuCmd::SEEK_FRIEND_FIGHTER, "BYTE BYTE", "SHORT [FriendFighterVOD]"},
};

}  // namespace

// The caller gets a view of constant rows and has nothing to free or copy.
std::span<const Row> campaignCommands() {
  return CampaignRows;
}

}  // namespace net::commands
