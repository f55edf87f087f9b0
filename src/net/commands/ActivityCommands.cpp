/*
 * Describes the messages of the activity commands: for each command number, the fields of its
 * request and then those of its answer. The rows are constant data, and activityCommands() hands
 * them out as a view without copying. The list given to SocketMgr::send() has to match the request
 * text, and a handler that reads its answer by position relies on the answer text, so a row must
 * change together with the code that uses it.
 */
#include "net/commands/ActivityCmd.h"
#include "net/commands/Rows.h"

namespace net::commands {
namespace {

// ENTER_DAILY_ACTIVITY has the request BYTE BYTE BOOLEAN, so its sender supplies three values in
// that order. Commands that look alike can differ in their answers: ACTIVITY_SWOP_GOODS and
// ACTIVITY_COMMON_SWOP take the same four fields, but the first answers with ChangeVOD before
// RewardsVOD and the second the other way round. INSPIRE_BY_SIVLER answers like INSPIRE_GOLD with
// a LONG added at the end.
constexpr Row ActivityRows[] = {
    {ActivityCmd::LOAD_ACTIVTY_INFO, "",
     "SHORT PlayerActivityVOD [DailyActivityInfoVOD] [FundInfoVOD] BYTE SHORT SHORT SHORT INT"},
    {ActivityCmd::CONTINUE_LOGIN_REWARD, "BYTE", "SHORT RewardsVOD"},
    {ActivityCmd::KAIFU_REWARD, "BYTE", "SHORT RewardsVOD"},
    {ActivityCmd::LEVE_REWARD, "SHORT", "SHORT RewardsVOD"},
    {ActivityCmd::EAT_PEENTO, "BYTE", "SHORT SHORT SHORT"},
    {ActivityCmd::RECEIVE_ONLINE_GIFT, "", "SHORT RewardsVOD"},
    {ActivityCmd::RECEIVE_CDKEY_GIFT, "STRING", "SHORT RewardsVOD"},
    {ActivityCmd::ENTER_DAILY_ACTIVITY, "BYTE BYTE BOOLEAN", "SHORT INT"},
    {ActivityCmd::CHALLENGE_DAILY_ACTIVITY, "BYTE",
     "SHORT FightReportVOD RewardsVOD [GoodsChangeVOD]"},
    {ActivityCmd::BUY_FUND, "SHORT", "SHORT INT FundInfoVOD"},
    {ActivityCmd::FUND_INCOME, "SHORT", "SHORT INT FundInfoVOD"},
    {ActivityCmd::LOAD_PRE_BOSS_INFO, "", "SHORT SHORT [STRING] STRING"},
    {ActivityCmd::LOAD_BOSS_INFO, "", "SHORT PlayerBossVOD SHORT INT INT SHORT"},
    {ActivityCmd::RECEIVE_INIT_REWARD, "BOOLEAN", "SHORT RewardsVOD"},
    {ActivityCmd::UPDATE_AUTO_USE_ITEM, "BOOLEAN", "SHORT"},
    {ActivityCmd::ATTACK_BOSS, "BYTE",
     "SHORT INT INT INT INT INT INT FightReportVOD [GoodsChangeVOD] INT SHORT BYTE"},
    {ActivityCmd::INSPIRE_GOLD, "", "SHORT SHORT INT"},
    {ActivityCmd::INSPIRE_BY_SIVLER, "", "SHORT SHORT INT LONG"},
    {ActivityCmd::LIST_RANK, "", "SHORT [BossRankPlayerVOD]"},
    {ActivityCmd::GET_DAMAGE_LIST, "", "SHORT INT INT SHORT [BossDamageInfoVOD]"},
    {ActivityCmd::GET_DAMAGE_RANK_LIST, "", "SHORT [DamageRankInfoVOD]"},
    {ActivityCmd::UPDATE_AUTO_ATTACK, "BOOLEAN", "SHORT INT"},
    {ActivityCmd::LOAD_CUSTOM_ACTIVITY, "", "SHORT [ActivityInfoVOD] [PlayerActivityInfoVOD]"},
    {ActivityCmd::RECEIVE_CUSTOM_ACTIVITY_REWARD, "INT BYTE", "SHORT RewardsVOD"},
    {ActivityCmd::LOAD_CUSTOM_ACTIVITY2, "", "SHORT [ActivityDetailVOD]"},
    {ActivityCmd::LIST_ACTIVITY_RANK, "INT", "SHORT [PlayerActivityRankVOD] INT INT"},
    {ActivityCmd::ACTIVITY_SWOP_GOODS, "INT BYTE SHORT SHORT", "SHORT ChangeVOD RewardsVOD"},
    {ActivityCmd::ACTIIVTY_LOTTERY, "INT SHORT", "SHORT AttributeVOD RewardsVOD [INT]"},
    {ActivityCmd::ACTIVITY_HERO_RECRUIT, "INT BYTE", "SHORT INT [HeroVOD] INT STRING"},
    {ActivityCmd::ACTIVITY_COMMON_SWOP, "INT BYTE SHORT SHORT", "SHORT RewardsVOD ChangeVOD"},
    {ActivityCmd::LOAD_HIT_WHITE_DEMON, "", "SHORT BYTE BYTE"},
    {ActivityCmd::CHALLENGE_WHITE_DEMON, "", "SHORT FightReportVOD RewardsVOD"},
};

}  // namespace

// The array has static storage, so the span stays valid for the whole run.
std::span<const Row> activityCommands() {
  return ActivityRows;
}

}  // namespace net::commands
