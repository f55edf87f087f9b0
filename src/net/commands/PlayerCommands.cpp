/*
 * Lists the request and answer fields of the system, user and bag commands, and hands them out
 * through playerCommands().
 */
#include "net/commands/BagCmd.h"
#include "net/commands/Rows.h"
#include "net/commands/SystemCmd.h"
#include "net/commands/UserCmd.h"

namespace net::commands {
namespace {

// HEART_BEAT and GET_SERVER_TIME both answer with a single LONG, which is why SystemController can
// read the two with the same code; changing one row alone would break that. The long requests
// depend on exact order: CREATE_PLAYER has thirteen fields, with SHORT BYTE after the first three
// strings, and ACCOUNT_LOGIN has ten, with an INT before the last string. PUSH_OFFLINE and
// PUSH_GOODS_CHANGE have a null request, whereas the system pushes have an empty one.
constexpr Row PlayerRows[] = {
    {SystemCmd::PUSH_RELOAD, "", ""},
    {SystemCmd::PUSH_RESET, "", "BYTE"},
    {SystemCmd::HEART_BEAT, "", "LONG"},
    {SystemCmd::GET_SERVER_TIME, "", "LONG"},
    {SystemCmd::DYNAMIC_CMD, "", ""},

    {UserCmd::PUSH_OFFLINE, nullptr, "BYTE"},
    {UserCmd::CREATE_PLAYER,
     "STRING STRING STRING SHORT BYTE STRING STRING STRING STRING STRING STRING STRING STRING",
     "SHORT LoginVOD"},
    {UserCmd::FETCH_PLAYERS, "STRING STRING SHORT", "[LoginVOD]"},
    {UserCmd::ACCOUNT_LOGIN, "LONG STRING STRING STRING STRING STRING STRING STRING INT STRING",
     "SHORT INT LONG LONG"},
    {UserCmd::PLAYER_ATTRIBUTES, "[BYTE]", "[AttributeVOD]"},
    {UserCmd::EXTEND_BAG, "BYTE", "SHORT INT"},
    {UserCmd::LOAD_ATTRIBUTE_RECOVER_INFO, "", "SHORT LONG LONG SHORT SHORT"},
    {UserCmd::GET_PLAYER_STATE, "", "INT"},
    {UserCmd::SAVE_GUIDE, "SHORT", "SHORT"},
    {UserCmd::GET_LOGINMGR, "[BYTE]",
     "SHORT LoginMsgVOD PlayerActivityVOD [SHORT SHORT] SHORT INT"},
    {UserCmd::UPDATE_PLAYER_NAME, "STRING", "SHORT INT"},
    {UserCmd::UPDATE_ICON, "SHORT", "SHORT"},
    {UserCmd::GET_BACK_RESOURCES, "", "SHORT SHORT SHORT SHORT SHORT SHORT SHORT"},
    {UserCmd::BACK_RESOURCES, "BYTE", "SHORT INT SHORT SHORT SHORT SHORT SHORT SHORT SHORT SHORT"},
    {UserCmd::VIEW_PLAYER_DETAIL_INFO, "LONG",
     "SHORT [HeroVOD] [UserEquipVOD] [TreasureVOD] [MuhonVOD] STRING"},
    {UserCmd::RECONNECT, "LONG", "SHORT"},

    {BagCmd::PUSH_GOODS_CHANGE, nullptr, "[GoodsChangeVOD] [UserItemVOD]"},
    {BagCmd::USE_ITEM, "LONG SHORT", "SHORT [GoodsChangeVOD] RewardsVOD"},
    {BagCmd::LIST_GOODS, "BYTE", "[UserItemVOD]"},
    {BagCmd::SELL_ITEMS, "[LONG]", "SHORT INT [GoodsChangeVOD]"},
    {BagCmd::LIST_REWARD_CENTER, "", "SHORT [RewardEntityVOD]"},
    {BagCmd::RECEIVE_REWARD_CENTER, "INT", "SHORT RewardsVOD"},
};

}  // namespace

// The rows live as long as the program, so the span never dangles.
std::span<const Row> playerCommands() {
  return PlayerRows;
}

}  // namespace net::commands
