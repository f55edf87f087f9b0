/*
 * Turns a numeric id into the opening of a page. One switch is keyed by the constants of level
 * gates, the other by interface ids, and both return straight into small helpers that fix the tab,
 * the visiting options and the highlight. Where a button is to be marked, the target is first left
 * with the shared UIModelGuideMgr and the page opens afterwards. Neither switch tests the player's
 * level itself.
 */
#include "home/Jumps.h"

#include "data/types/ConstantType.h"
#include "game/state/activities/ActivityMgr.h"
#include "game/state/alliance/AllianceTypes.h"
#include "game/state/arena/ArenaMgr.h"
#include "game/state/destiny/DestinyMgr.h"
#include "game/state/furnace/BoilerOpenUtil.h"
#include "game/state/goods/heroes/HeroModel.h"
#include "game/state/goods/rules/BattleUtil.h"
#include "game/state/history/RecordUtil.h"
#include "game/state/rules/OpenPageUtil.h"
#include "game/state/rules/UIModelIDUtil.h"
#include "game/state/shop/RechargeUtil.h"
#include "game/state/social/ChatUtil.h"
#include "game/state/tasks/DailyTaskUtil.h"
#include "game/state/tower/TowerUtil.h"
#include "game/widgets/highlight/UIModelGuideMgr.h"

namespace home {
namespace {

using namespace pages;
using Open = OpenPageUtil;

void openChat(int channel) {
  ChatOpenUtil::openChatWin(channel);
}

/// A jump names a tab, and leads there also from another one of the same page.
constexpr bool ToThatTab = true;

void openArena(int tab) {
  ArenaMgr::instance().openArenaView(tab, ToThatTab);
}

void openBoss() {
  ActivityMgr::instance().openBossActivityView();
}

void openTower() {
  TowerUtil::openTowerView();
}

void openHall(int tab) {
  // The visit stays out of the history. The forced refresh is what lets a jump change the tab when
  // the hall is already the current page.
  hall.visit({tab}, {.toHistory = false, .forceRefresh = ToThatTab});
}

void openRankUp() {
  const Ref<Hero> mainCard = HeroModel::instance()->getMainRoleCard();
  // Without a main role card there is nothing to hand to the rank-up window, so the lineup opens
  // with its defaults instead.
  if (!mainCard) return BattleUtil::openBattleView();
  heroRankUp.open(mainCard);
}

// The text held by the slot is turned into the index of the place to select. Jumps by feature name
// no slot, so they pass an empty Value through the same conversion.
void openLineup(int grid, const Value& slot = {}) {
  BattleUtil::openBattleView(Lineup::TYPE_PARTNER, grid,
                             UIModelParamUtil::getBattleSelectIndex(slot.heldText()), ToThatTab);
}

void openPartners() {
  // Partners are a lineup type of their own. Grid and index are fixed here, so a slot named in the
  // data of a jump has no effect on this page.
  BattleUtil::openBattleView(Lineup::TYPE_FATE, Lineup::GRID_TYPE_EQUIP, 0, ToThatTab);
}

void openFurnace(int kind) {
  BoilerOpenUtil::openBoilerView(kind, RebirthAndRefineType::CARD, {}, ToThatTab);
}

void openTab(const ScenePage<int>& page, int tab) {
  // Unlike openHall, this leaves the history option at its default and sets only the refresh.
  page.visit(tab, {.forceRefresh = ToThatTab});
}

/// The page will mark the button that serves what is sought, this far from the button's corner.
void armHighlight(const PageBase& page, Point offset, const Value& sought) {
  const std::string params = UIModelParamUtil::getParamsFromData(sought);
  // Data that yields no parameters arms nothing. The manager then keeps whatever offset and target
  // it held before.
  if (params.empty()) return;
  UIModelGuideMgr::instance().effectOffset(offset.x, offset.y);
  // The target is tied to the type of the page, so the page given here must be the one that is
  // opened next.
  UIModelGuideMgr::instance().setGuideCls(page.type(), params);
}

// The order matters: the target is armed, the window opens, and only then is its view fetched and
// handed to startGuide. That last call is made also when armHighlight returned early for lack of
// parameters. The view has to implement IUIModelGuide.
void openHighlighted(const Page<>& window, Point offset, const Value& sought) {
  armHighlight(window, offset, sought);
  window.open();
  UIModelGuideMgr::instance().startGuide(window.view().as<IUIModelGuide>());
}

// The trials make their own sought data from the interface id and the challenge's number as text,
// so the data passed to toUi is not used for them.
void openTrial(const Page<>& window, Point offset, int uiId, const char* challenge) {
  openHighlighted(window, offset, UIModelGuideData::createData(uiId, challenge));
}

}  // namespace

// Runs of consecutive gates are tested first and single gates after them in the switch. An id
// inside one of the three runs returns before the switch, so a case added for such an id would
// never be reached.
void Jumps::toFeature(int featureId) {
  using Id = ConstantType;
  // The range is half open: with first 20 and count 5, the ids 20 to 24 match and 25 does not.
  auto within = [&](int first, int count) {
    return featureId >= first && featureId < first + count;
  };
  // These counts have to agree with how many consecutive ids ConstantType holds from each first
  // one. Too small a count sends the last gates on to the switch, and from there to the main
  // screen if they have no case.
  constexpr int PositionGates = 5, PartnerGates = 10, SoulGates = 8;
  if (within(Id::BATTLE_OPEN_ID, PositionGates)) return openLineup(Lineup::GRID_TYPE_EQUIP);
  if (within(Id::PARTNER_OPEN, PartnerGates)) return openPartners();
  if (within(Id::MUHON_GRID_OPEN_LEVEL, SoulGates)) return openLineup(Lineup::GRID_TYPE_MUHON);

  // clang-format off
  switch (featureId) {
    case Id::BAG_OPEN:                 return bag.visit(BagTab::ITEM, {.toHistory = false});
    case Id::ELEMENTS_OPEN_LEVEL:      return BattleUtil::openChangeBattleView();
    case Id::RECRUIT_OPEN_ID:          return shop.visit();
    // These three gates have no page of their own here; they lead to the equipment grid of the
    // lineup, as the position gates above do.
    case Id::PHASE_OPEN_LEVEL:
    case Id::STRENGTH_OPEN:
    case Id::REFINE_OPEN:              return openLineup(Lineup::GRID_TYPE_EQUIP);
    // Visits the page directly, whereas toUi asks DestinyMgr to open it.
    case Id::DESTINY_OPEN_ID:          return destiny.visit();
    case Id::EQUIP_OPEN:               return Open::enterEquip();
    case Id::TREASURE_OPEN:
    case Id::TREASURE_REFINE_OPEN:     return Open::enterTreasure();
    case Id::CHAT_OPEN_LV:             return openChat(ChannelType::WORLD);
    case Id::MAIL_OPEN_LV:             return mail.visit();
    case Id::ENERGY_DAILYACT_OPEN:     return openHall(HallTab::ENERGY);
    case Id::SHOP_DAILYACT_OPEN:       return openHall(HallTab::MYSTERY_SHOP);
    // The short and the mid fund have separate gates but share one tab of the hall.
    case Id::FUND_SHORT_DAILYACT_OPEN:
    case Id::FUND_MID_DAILYACT_OPEN:   return openHall(HallTab::FUND);
    case Id::BOILER_REFIN_ID:          return openFurnace(BoilerType::REFINE);
    case Id::BOILER_REBIRTH_ID:        return openFurnace(BoilerType::REBIRTH);
    case Id::ELITE_OPEN_LEVEL:         return eliteMap.visit();
    case Id::BLOOD_OPEN_LEVEL_ID:      return bloodWar.visit();
    case Id::ROB_OPEN_LV:              return Open::enterRob();
    case Id::ESCORT_OPEN_LV:           return Open::enterEscort();
    case Id::BOSS_OPEN:                return openBoss();
    case Id::ALLIANCE_OPEN:            return Open::enterAlliance();
    case Id::MAZE_OPEN:                return maze.visit();
    case Id::DONGFU_OPEN_LV:           return Open::enterDongfu();
    case Id::UNDER_TOWN_OPEN:          return servantTown.visit();
    case Id::FRIEND_OPEN_LV:           return friends.visit();
    case Id::ARENA_OPEN_LEVEL:         return openArena(ArenaTab::TYPE_CHALLENGE);
    case Id::TOWER_OPEN_LV:            return openTower();
    // All four gates lead to the common trials page. In toUi the ids of the same names open a
    // narrower window and mark one challenge in it.
    case Id::ACTIVITY_SILVER:
    case Id::ACTIVITY_WAKAN:
    case Id::ACTIVITY_TREASURE:
    case Id::ACTIVITY_HORSE:           return trials.visit();
    default:                           return Open::openMainScene();
  }
  // clang-format on
}

// Only five cases read the data: the two lineup grids for equipment and souls, the elite shop, the
// shop item and the arena recharge. For the others the id alone decides where the jump leads.
void Jumps::toUi(int uiId, const Value& data) {
  using Id = UIModelIDType;
  using Record = RecordInfoType;
  // clang-format off
  switch (uiId) {
    case Id::USER_PHASE:            return openRankUp();
    case Id::BAG_ITEM:              return Open::enterBag(BagTab::ITEM, ToThatTab);
    case Id::BAG_COUPON:            return Open::enterBag(BagTab::COUPON, ToThatTab);
    case Id::EQUIP_BAG:             return Open::enterEquip(EquipTab::EQUIP, ToThatTab);
    case Id::EQUIP_CLIP:            return Open::enterEquip(EquipTab::CHIP, ToThatTab);
    case Id::TREASURE_HORSE:        return Open::enterTreasure(TreasureTab::MOUNT, ToThatTab);
    case Id::TREASURE_TREASURE:     return Open::enterTreasure(TreasureTab::TREASURE, ToThatTab);
    case Id::HERO_PARTNER:          return HeroModel::instance()->showHeroViw(HeroTab::PARTNER, ToThatTab);
    case Id::HERO_CLIP:             return HeroModel::instance()->showHeroViw(HeroTab::CHIP, ToThatTab);
    // The data names the slot here, which openLineup turns into the selected index; the same gate
    // in toFeature opens the grid without one.
    case Id::HERO_BATTLE_EQUIP:     return openLineup(Lineup::GRID_TYPE_EQUIP, data);
    case Id::HERO_BATTLE_MUHOB:     return openLineup(Lineup::GRID_TYPE_MUHON, data);
    case Id::HERO_BATTLE_PARTNER:   return openPartners();
    case Id::DUNGEON_NORMAL:        return campaignMap.visit();
    case Id::DUNGEON_ELITE:         return eliteMap.visit();
    // The offset is counted from the corner of the marked button, so these pairs belong to the
    // layout of each page and need a new look when its buttons change size.
    case Id::DUNGEON_ELITE_SHOP:    return openHighlighted(eliteExchange, {60, 30}, data);
    case Id::DESTINY:               return DestinyMgr::instance().openDestinyView();
    case Id::DONGFU_FRUIT:          return Open::enterDongfu();
    case Id::DONGFU_Card:           return estateCards.visit();
    case Id::DONGFU_MAZE:           return maze.visit();
    case Id::DONGFU_UNDER_TOWER:    return servantTown.visit();
    case Id::SHOP_RECRUIT:          return Open::openShopView(ShopTab::RECRUIT, ToThatTab);
    // The target has to be armed before the shop opens. Nothing here calls startGuide, unlike in
    // openHighlighted, so the armed target in the manager is all that the page gets.
    case Id::SHOP_ITEM:             armHighlight(shop, {65, 30}, data);
                                    return Open::openShopView(ShopTab::MALL, ToThatTab);
    case Id::SHOP_VIP:              return Open::openShopView(ShopTab::VIP, ToThatTab);
    case Id::BOILER_REFINE:         return openFurnace(BoilerType::REFINE);
    case Id::BOILER_REBIRTH:        return openFurnace(BoilerType::REBIRTH);
    case Id::CHAT_WORLD:            return openChat(ChannelType::WORLD);
    case Id::CHAT_PRIVATE:          return openChat(ChannelType::PRIVATE);
    case Id::CHAT_ALLIANCE:         return openChat(ChannelType::ALLIANCE);
    case Id::CHAT_GM:               return openChat(ChannelType::GM);
    // Silver and wakan share one window, and the text "1" or "2" tells their challenges apart.
    case Id::ACTIVITY_SILVER:       return openTrial(resourceTrials, {80, 80}, uiId, "1");
    case Id::ACTIVITY_WAKAN:        return openTrial(resourceTrials, {75, 80}, uiId, "2");
    // The numbers run on from the other window but not in the order of these cases: the horse is
    // "4" and the treasure "3".
    case Id::ACTIVITY_HORSE:        return openTrial(treasureTrials, {75, 45}, uiId, "4");
    case Id::ACTIVITY_TREASURE:     return openTrial(treasureTrials, {80, 65}, uiId, "3");
    case Id::ACTIVITY_PANTAO:       return openHall(HallTab::ENERGY);
    case Id::ACTIVITY_MYSTERY_SHOP: return openHall(HallTab::MYSTERY_SHOP);
    case Id::ACTIVITY_BOSS:         return openBoss();
    case Id::MAIL_ALL:              return openTab(mail, MailTab::ALL);
    case Id::MAIL_FIGHT:            return openTab(mail, MailTab::FIGHT);
    case Id::MAIL_FRIEND:           return openTab(mail, MailTab::FRIEND);
    case Id::MAIL_SYSTEM:           return openTab(mail, MailTab::SYSTEM);
    // Both rob cases open the same page and differ only in the treasure tab they pass.
    case Id::ROB_HOUSE:             return Open::enterRob({0, TreasureTab::MOUNT});
    case Id::ROB_TREASURE:          return Open::enterRob({0, TreasureTab::TREASURE});
    case Id::FRIEND_LIST:           return openTab(friends, FriendTab::LIST);
    case Id::FRIEND_SEARCH:         return openTab(friends, FriendTab::SEARCH);
    case Id::FRIEND_NAILI:          return openTab(friends, FriendTab::NAILI);
    case Id::ARENA_CHALLENGE:       return openArena(ArenaTab::TYPE_CHALLENGE);
    case Id::ARENA_RANK:            return openArena(ArenaTab::TYPE_RANK);
    // As with the shop item, the target is armed first and the page is opened on the fitting tab,
    // here the one for converting.
    case Id::ARENA_RECHARGE:        armHighlight(arena, {80, 30}, data);
                                    return openArena(ArenaTab::TYPE_CONVERT);
    case Id::ALLIANCE_MAIN_CITY:    return Open::enterAllianceBuild(BuildingType::MAIN_CITY);
    case Id::ALLIANCE_TASK:         return Open::enterAllianceBuild(BuildingType::ALLIANCE_TASK);
    case Id::ALLIANCE_DEITY_BEAST:  return Open::enterAllianceBuild(BuildingType::DEITY_BEAST);
    case Id::ALLIANCE_SHOP:         return Open::enterAllianceBuild(BuildingType::ALLIANCE_SHOP);
    case Id::ALLIANCE_MAGIC_ALTAR:  return Open::enterAllianceBuild(BuildingType::MAGIC_ALTAR);
    case Id::ALLIANCE_BATTLE:       return Open::enterAllianceBuild(BuildingType::ALLIANCE_FIGHT);
    case Id::TOWER:                 return openTower();
    case Id::MUHON_HUNT:            return openTab(souls, SoulTab::HUNT);
    case Id::MUHON_LIST:            return openTab(souls, SoulTab::LIST);
    case Id::ESCORT:                return Open::enterEscort();
    case Id::BLOODWAR:              return bloodWar.visit();
    case Id::RECHARGE:              return ChargeUtil::openChargeMainView();
    // The cast drops whatever open() gives back, because a function returning void may only return
    // a void expression.
    case Id::VIP:                   return void(vipPrivileges.open());
    case Id::RANK_LEVEL:            return openTab(ranks, RankTab::LEVEL);
    case Id::RANK_FIGHT:            return openTab(ranks, RankTab::POWER);
    case Id::RANK_ALLIANCE:         return openTab(ranks, RankTab::ALLIANCE);
    case Id::RECORD_ARENA:          return RecordUtil::openRecordView(Record::ARENA);
    case Id::RECORD_UNDER_TOWN:     return RecordUtil::openRecordView(Record::UNDER_TOWN);
    case Id::RECORD_EXCORT:         return RecordUtil::openRecordView(Record::ESCORT);
    case Id::RECORD_ROB:            return RecordUtil::openRecordView(Record::ROB_TREASURE);
    case Id::RECORD_MYSTERY_SHOP:   return RecordUtil::openRecordView(Record::SECRET_STORE);
    case Id::RECORD_SHOP:           return RecordUtil::openRecordView(Record::HERO_RECRUIT);
    case Id::DAILY_TASK:            return DailyTaskUtil::openTaskView();
    default:                        return;
  }
  // clang-format on
}

}  // namespace home
