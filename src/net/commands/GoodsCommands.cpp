/*
 * Lists the request and answer fields of the commands for equipment, treasures, heroes and muhons.
 * Each block of rows belongs to one command struct, whose header supplies the numbers, and
 * goodsCommands() returns all blocks as one span. Related actions on different kinds of goods do
 * not always share a shape, so a row should not be inferred from its neighbour.
 */
#include "net/commands/EquipCmd.h"
#include "net/commands/HeroCmd.h"
#include "net/commands/MuhonCmd.h"
#include "net/commands/Rows.h"
#include "net/commands/TreasureCmd.h"

namespace net::commands {
namespace {

// Several listing commands, such as LIST_TREASURE and LIST_MUHON, answer with the bracketed entry
// alone, while LIST_HEROS and LIST_HEROCLIPS put a SHORT before it. Taking off equipment needs one
// LONG, but taking off a treasure needs two. HERO_STRENGTH_1 takes LONG [LONG] and answers with
// two INTs after the hero; HERO_STRENGTH_2 takes LONG BYTE and answers with three. A group in
// brackets may mix types, as [BYTE SHORT BYTE] does in EQUIP_REFINE, and the fields that follow it
// keep their own places.
constexpr Row GoodsRows[] = {
    {EquipCmd::EQUIP_STRENG, "LONG BYTE", "SHORT [BYTE] INT UserEquipVOD INT [HeroVOD]"},
    {EquipCmd::EQUIP_REFINE, "LONG BYTE BYTE",
     "SHORT [BYTE SHORT BYTE] INT INT [GoodsChangeVOD] INT [HeroVOD]"},
    {EquipCmd::EQUIP_UPLEVEL, "LONG", "SHORT INT [LONG] INT [HeroVOD]"},
    {EquipCmd::USER_DRESS_EQUIP, "LONG LONG LONG", "SHORT HeroVOD INT"},
    {EquipCmd::USER_DISBOARD_EQUIP, "LONG", "SHORT HeroVOD INT"},
    {EquipCmd::VIEW_EQUIP, "LONG", "SHORT UserEquipVOD"},
    {EquipCmd::LIST_HERO_EQUIPS, "LONG", "- [UserEquipVOD]"},
    {EquipCmd::LIST_EQUIP_CHIP, "", "[EquipChipVOD]"},
    {EquipCmd::EQUIP_CHIP_COMPOUND, "LONG", "SHORT UserEquipVOD"},
    {EquipCmd::LIST_USER_EQUIP_BAG, "", "[UserEquipVOD]"},
    {EquipCmd::ONE_KEY_EQUIPMENT, "LONG BYTE BYTE",
     "SHORT HeroVOD [UserEquipVOD] INT [MuhonVOD] [TreasureVOD] INT"},

    {TreasureCmd::TREASURE_STRENG, "LONG [LONG]", "SHORT TreasureVOD [AttributeVOD] [HeroVOD]"},
    {TreasureCmd::TREASURE_REFINE, "LONG",
     "SHORT INT [GoodsChangeVOD] [UserItemVOD] INT [HeroVOD]"},
    {TreasureCmd::USER_DRESS_TREASURE, "LONG LONG LONG", "SHORT HeroVOD INT"},
    {TreasureCmd::USER_DISBOARD_TREASURE, "LONG LONG", "SHORT HeroVOD INT"},
    {TreasureCmd::VIEW_TREASURE, "LONG", "SHORT TreasureVOD"},
    {TreasureCmd::LIST_HERO_TREASURE, "LONG", "[TreasureVOD]"},
    {TreasureCmd::LIST_TREASURE, "", "[TreasureVOD]"},
    {TreasureCmd::TREASURE_CHIP_COMPOUND, "SHORT", "SHORT TreasureVOD"},
    {TreasureCmd::LIST_TREASURECHIP, "", "[TreasureChipVOD]"},

    {HeroCmd::LIST_HEROS, "[LONG]", "SHORT [HeroVOD]"},
    {HeroCmd::LIST_HEROCLIPS, "", "SHORT [HeroChipVOD]"},
    {HeroCmd::HERO_STRENGTH_1, "LONG [LONG]", "SHORT HeroVOD INT INT"},
    {HeroCmd::HERO_STRENGTH_2, "LONG BYTE", "SHORT HeroVOD INT INT INT"},
    {HeroCmd::HERO_COMBINE, "LONG", "SHORT HeroVOD"},
    {HeroCmd::HERO_PHASE, "LONG", "SHORT HeroVOD ChangeVOD INT"},
    {HeroCmd::LOAD_RECRUIT_INFO, "", "SHORT [RecruitInfoVOD]"},
    {HeroCmd::HERO_RECRUIT, "BYTE BYTE BOOLEAN",
     "SHORT [HeroVOD] INT [GoodsChangeVOD] RecruitInfoVOD"},
    {HeroCmd::CHANGE_POSITON, "[LONG]", "SHORT INT"},
    {HeroCmd::CHANGE_FIGHT_HERO, "LONG BYTE", "SHORT [HeroVOD] INT"},
    {HeroCmd::ZHENFA_CARD_OPEN, "BYTE BOOLEAN", "SHORT [AttributeVOD]"},
    {HeroCmd::ZHENFA_CARD_SETTING, "[BYTE]", "SHORT INT"},
    {HeroCmd::HERO_WUXING_STRENG, "LONG [AttributeVOE]",
     "SHORT [AttributeVOD] [WuXingInfoVOD] INT HeroVOD"},
    {HeroCmd::LOAD_ZHENFA_INFO, "", "SHORT [BYTE] [BYTE]"},

    {MuhonCmd::GET_MUHON_INFO, "", "SHORT BYTE BYTE [MuhonVOD] BOOLEAN BOOLEAN INT [BYTE BYTE]"},
    {MuhonCmd::LIST_HERO_MUHON, "LONG", "[MuhonVOD]"},
    {MuhonCmd::CATCH_MUHON, "BYTE",
     "SHORT [AttributeVOD] BYTE [MuhonVOD] BYTE BOOLEAN BOOLEAN INT [BYTE BYTE]"},
    {MuhonCmd::EXCHANGE_MUHON, "SHORT", "SHORT INT MuhonVOD"},
    {MuhonCmd::STRENG_MUHON, "LONG [LONG]", "SHORT MuhonVOD INT [HeroVOD]"},
    {MuhonCmd::EQUIP_MUHON, "LONG LONG LONG BYTE", "SHORT INT [HeroVOD]"},
    {MuhonCmd::LIST_MUHON, "", "[MuhonVOD]"},
};

}  // namespace

// Converting the array to a span carries its length along, so rows can be added above without a
// change here.
std::span<const Row> goodsCommands() {
  return GoodsRows;
}

}  // namespace net::commands
