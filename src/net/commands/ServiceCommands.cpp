/*
 * Pairs the ids of the shop, furnace, chat, mail, notice, recharge, VIP, ranking, record and daily
 * task commands with the texts that describe their requests and answers. The ids come from the
 * included command headers and the texts use the notation of `readPact`. Nothing is parsed here:
 * the table is constant data, and `serviceCommands` is the only way to it from outside, because
 * the array sits in an unnamed namespace.
 */
#include "net/commands/BoilerCmd.h"
#include "net/commands/ChatCmd.h"
#include "net/commands/DailyTaskCmd.h"
#include "net/commands/MailCmd.h"
#include "net/commands/NoticeCmd.h"
#include "net/commands/RankCmd.h"
#include "net/commands/RechargeCmd.h"
#include "net/commands/RecordCmd.h"
#include "net/commands/Rows.h"
#include "net/commands/ShopCmd.h"
#include "net/commands/VipCmd.h"

namespace net::commands {
namespace {

// Each row gives id, request and answer in that order; both layouts are plain strings, so swapping
// them still compiles. For example, `BUY_SHOP_ITEMS` puts 1001 in `id`, sends "SHORT SHORT" and is
// answered by "SHORT INT [GoodsChangeVOD] [UserItemVOD]". `PUSH_CHAT_MESSAGE` has nullptr as its
// request, so it can only arrive.
constexpr Row ServiceRows[] = {
    {ShopCmd::BUY_SHOP_ITEMS, "SHORT SHORT", "SHORT INT [GoodsChangeVOD] [UserItemVOD]"},
    {ShopCmd::GET_SECRETSTORE_INFO, "BOOLEAN",
     "SHORT [SHORT] [SHORT SHORT] [GoodsChangeVOD] SHORT BYTE LONG"},
    {ShopCmd::SWOP_ITEMS, "SHORT", "SHORT RewardsVOD"},
    {ShopCmd::PERSON_BUY_INFO, "", "SHORT [SHORT SHORT] [SHORT SHORT] [- SHORT] [SHORT SHORT]"},
    {ShopCmd::QUICK_BUY, "[MallItemVOE]", "SHORT INT [GoodsChangeVOD] [UserItemVOD]"},

    {BoilerCmd::REFINING_OR_REBIRTH, "BYTE BYTE [LONG]", "SHORT RewardsVOD"},

    {ChatCmd::PUSH_CHAT_MESSAGE, nullptr, "ChatVOD"},
    {ChatCmd::SEND_MESSAGE, "BYTE STRING STRING", "SHORT"},
    {ChatCmd::RECENT_MESSAGES, "BYTE", "[ChatVOD]"},

    {MailCmd::LIST_MAIL_INFOS, "BYTE SHORT SHORT", "SHORT [MailVOD]"},
    {MailCmd::HANDLE_MAIL, "LONG STRING BYTE", "SHORT [AttributeVOD]"},

    {NoticeCmd::LIST_NOTICE_INFO, "", "SHORT [NoticeVOD]"},
    {NoticeCmd::SYSTEM_BROADCAST, "", "[BroadcastVOD]"},

    {RechargeCmd::LOAD_PLAYER_RECHARGE_INFO, "", "SHORT PlayerRechargeVOD BYTE"},
    {RechargeCmd::GET_RECHARGE_INFO, "STRING", "SHORT"},
    {RechargeCmd::RECEIVE_SINGLE_RECHARGE_REWARD, "SHORT", "SHORT RewardsVOD"},
    {RechargeCmd::RECEIVE_MONTH_CARD_DAILY_REWARD, "", "SHORT RewardsVOD"},
    {RechargeCmd::LIST_RECHARGE_CONFIG, "", "SHORT [RechargeConfigVOD]"},

    {VipCmd::GET_VIP_BUGINFO, "", "SHORT [SHORT BYTE] SHORT"},
    {VipCmd::BUY_VIP_GIFTBAG, "SHORT", "SHORT [AttributeVOD] [GoodsChangeVOD] [UserItemVOD]"},

    {RankCmd::LIST_LEVEL_RANK, "", "SHORT [PlayerRankVOD] PlayerRankVOD"},
    {RankCmd::LIST_FIGTH_CAPCITY_RANK, "", "SHORT [PlayerRankVOD] PlayerRankVOD"},
    {RankCmd::LIST_ALLIANCE_ACTIVE_RANK, "", "SHORT [AllianceRankVOD] AllianceRankVOD"},
    {RankCmd::LIST_DUNGEON_RANK, "", "SHORT [DungeonRankVOD] DungeonRankVOD"},
    {RankCmd::LIST_BLOODWAR_RANK, "", "SHORT [BloodWarRankVOD] BloodWarRankVOD"},
    {RankCmd::GET_PLAYER_RANK, "BYTE", "SHORT INT"},

    {RecordCmd::LOAD_RECORDS, "BYTE", "SHORT [RecordInfoVOD] [RecordInfoVOD]"},
    {RecordCmd::VIEW_REPORT, "INT", "SHORT FightReportVOD"},

    {DailyTaskCmd::LOAD_TASK_INFO, "", "SHORT STRING STRING"},
    {DailyTaskCmd::RECEIVE_DAILY_TASK_REWARD, "SHORT", "SHORT RewardsVOD"},
};

}  // namespace

std::span<const Row> serviceCommands() {
  // The span takes its length from the array type, so a new row needs no count changed. It owns
  // nothing, but stays valid because the array has static storage.
  return ServiceRows;
}

}  // namespace net::commands
