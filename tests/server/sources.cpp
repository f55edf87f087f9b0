/*
 * Checks the filled tables against each other: goods that a table or rule asks for must be given
 * somewhere, and a place named as their source must really give them. The fixture first gathers
 * goods into sets by page, stage and elite stage, from the tables and from the short list of what
 * code gives. Its adders all end in `add`, which turns chips into whole pieces and follows boxes
 * and usable items to what they yield. The tests then look up wishes in these sets and collect
 * faults, which become failures only in `TearDown`. Amounts play no part.
 */
#include "core/utilities/Split.h"
#include "game/state/activities/ActivityConfigs.h"
#include "game/state/alliance/AllianceConfigs.h"
#include "game/state/arena/ArenaConfigs.h"
#include "game/state/bloodwar/BloodWarConfigs.h"
#include "game/state/campaign/CampaignConfigs.h"
#include "game/state/escort/EscortConfigs.h"
#include "game/state/estate/DongfuConfigs.h"
#include "game/state/goods/GoodsConfigs.h"
#include "game/state/goods/GoodsTypes.h"
#include "game/state/rules/QuickGuideUtil.h"
#include "game/state/rules/UIModelIDType.h"
#include "game/state/shop/RecruitUtil.h"
#include "game/state/shop/ShopConfigs.h"
#include "game/state/shop/VipUtil.h"
#include "game/state/tasks/DailyTaskConfigs.h"
#include "game/state/tower/TowerConfigs.h"
#include "server/Goods.h"
#include "support/GameTest.h"

namespace server {
namespace {

using Ui = UIModelIDType;

/// What the server gives by its own code, not by a table.
const std::pair<int, Bundle> GivenByCode[] = {
    {Ui::DUNGEON_NORMAL, {money(Keys::SILVER, 1), money(Keys::LING_QI, 1)}},
    {Ui::ACTIVITY_SILVER, {money(Keys::SILVER, 1)}},
    {Ui::ACTIVITY_WAKAN, {money(Keys::LING_QI, 1)}},
    {Ui::ACTIVITY_HORSE, {{ItemType::TREASURE, 5901}, item(2002)}},
    {Ui::ACTIVITY_TREASURE, {{ItemType::TREASURE, 6901}, item(2002)}},
    {Ui::ACTIVITY_BOSS, {item(2021)}},
    {Ui::BOILER_REFINE, {money(Keys::XIAN_HUN, 1)}},
    {Ui::ROB_HOUSE, {money(Keys::SILVER, 1)}},
    {Ui::DONGFU_FRUIT, {money(Keys::LING_QI, 1), money(Keys::XIAN_HUN, 1)}},
    {Ui::DONGFU_Card, {item(2005)}},
    {Ui::ALLIANCE_TASK, {money(Keys::CONTRIBUTION, 1)}},
    {Ui::ALLIANCE_DEITY_BEAST, {money(Keys::CONTRIBUTION, 1)}},
    {Ui::RECHARGE, {money(Keys::GOLDEN, 1), item(VipUtil::FIRST_RECHARGE_GIFT_ID)}},
};

/// Kinds and ids of goods. Chips stand for what they make, and every piece also for its category of
/// `QuickGuideType`.
using Given = std::set<std::pair<int, int>>;

// Card and equipment chips share the id of what they make, so only the kind changes; a treasure
// chip needs its table row to find the treasure. Given and wanted goods both pass through here, so
// a source of the whole piece meets a wish for its chip, and the other way round.
std::pair<int, int> wholeOf(int type, int id) {
  switch (type) {
    case ItemType::CARD_CHIP:
      return {ItemType::CARD, id};
    case ItemType::EQUIP_CHIP:
      return {ItemType::EQUIP, id};
    case ItemType::TREASURE_CHIP:
      return {ItemType::TREASURE, rowOf<TreasureChipConfig>(id)->treasureId};
    default:
      return {type, id};
  }
}

// Expects what `wholeOf` returns, as a chip kind would fall to 0. Mounts are treasures by kind,
// and only `mainType` of their row tells them apart.
int categoryOf(int type, int id) {
  switch (type) {
    case ItemType::CARD:
      return QuickGuideType::NONE_CARD;
    case ItemType::EQUIP:
      return QuickGuideType::NONE_EQUIP;
    case ItemType::TREASURE:
      return rowOf<TreasureConfig>(id)->mainType == EquipType::MAIN_MOUNT
                 ? QuickGuideType::NONE_MOUNT
                 : QuickGuideType::NONE_TREASURE;
    case ItemType::MUHON:
      return QuickGuideType::NONE_MUHON;
    case ItemType::ITEM:
      return QuickGuideType::NONE_ITEM;
    default:
      return 0;
  }
}

/// Whatever the game asks for can be had, and there where it sends who looks for it.
class Sources : public support::TablesTest {
 protected:
  // The base constructor has loaded the tables by now, so their rows can be read here already.
  Sources() {
    for (const auto& [page, goods] : GivenByCode) add(pages[page], goods);
    addCampaign();
    addOffers();
    addGifts();
  }

  // The category is stored as kind and id alike: where any card is given, a look-up of {NONE_CARD,
  // NONE_CARD} succeeds too.
  void add(Given& given, const Bundle& bundle) {
    for (const Goods& goods : bundle) {
      const auto [type, id] = wholeOf(goods.type, goods.id);
      const int category = categoryOf(type, id);
      given.insert({category, category});
      // Only an item that is new to this set is followed further, which ends the recursion: if box
      // A drops box B and B drops A again, the second insertion of A reports false and nothing
      // more is opened.
      if (given.insert({type, id}).second && type == ItemType::ITEM) addUseOf(given, id);
    }
  }
  void addUseOf(Given& given, int itemId) {
    const auto row = rowOf<ItemConfig>(itemId);
    if (row->mainType == ItemBigType::USE) add(given, {money(row->matchesId, 1)});
    if (row->mainType == ItemBigType::BOX) addDrop(given, row->actionValue);
  }
  // A `dropId` of 0 means no drop. The filter sees the drop's own rewards alone; what comes out of
  // a box among them is added unfiltered, because `addUseOf` passes no filter on.
  void addDrop(Given& given, int dropId, bool (*isLeftOut)(const Goods&) = nullptr) {
    if (dropId == 0) return;
    Bundle drops = bundleOf(rowOf<DropConfig>(dropId)->rewards);
    if (isLeftOut) std::erase_if(drops, isLeftOut);
    add(given, drops);
  }
  template <class Row>
  void addColumn(int page, std::string Row::* goods) {
    for (const auto& row : allRows<Row>()) add(pages[page], bundleOf((*row).*goods));
  }
  template <class Row>
  void addColumn(int page, int itemType, int Row::* id) {
    for (const auto& row : allRows<Row>()) add(pages[page], {{itemType, (*row).*id}});
  }

  // A stage's drop is added twice: in full to the page of the normal dungeon, and without what
  // `isPack` picks to the stage's own set. So a pack counts as had somewhere, but that drop does
  // not satisfy a `GainConfig` row which sends the player to the stage for it.
  void addCampaign() {
    for (const auto& row : allRows<PointConfig>()) {
      addDrop(pages[Ui::DUNGEON_NORMAL], row->dropId);
      addDrop(stages[row->id], row->dropId, isPack);
    }
    for (const auto& row : allRows<EliteDungeonConfig>()) {
      // Both pointers stay valid while the maps grow, as `std::map` does not move its elements.
      for (Given* given : {&eliteStages[row->id], &pages[Ui::DUNGEON_ELITE]}) {
        addDrop(*given, row->dropId);
        addDrop(*given, row->firstDropId);
      }
    }
    for (const auto& row : allRows<DungeonConfig>()) {
      for (const std::string& box : {row->reward1, row->reward2, row->reward3})
        addDrop(pages[Ui::DUNGEON_NORMAL], splitIntegers(box).at(1));
    }
    addColumn(Ui::DUNGEON_NORMAL, &DungeonConfig::extraReward);
  }
  void addOffers() {
    // Offers with an opening time are passed over, so an item sold only in such an offer needs
    // another source.
    for (const auto& row : allRows<MallConfig>()) {
      if (row->openTime.empty()) add(pages[Ui::SHOP_ITEM], {item(row->baseId)});
    }
    addColumn(Ui::SHOP_VIP, ItemType::ITEM, &VIPConfig::giftId);
    // From `&RecruitRow::cardId` alone, `Row` would be deduced as the base `RecruitRow`. Naming
    // the table lets the pointer convert to the derived row and chooses whose rows are read.
    addColumn<SmallRecruitConfig>(Ui::SHOP_RECRUIT, ItemType::CARD, &RecruitRow::cardId);
    addColumn<GoldMediumRecruitConfig>(Ui::SHOP_RECRUIT, ItemType::CARD, &RecruitRow::cardId);
    addColumn<GoldBigRecruitConfig>(Ui::SHOP_RECRUIT, ItemType::CARD, &RecruitRow::cardId);
    addColumn(Ui::MUHON_HUNT, ItemType::MUHON, &MuhonConfig::id);
    addColumn(Ui::ACTIVITY_MYSTERY_SHOP, &SwopConfig::goods);
    addColumn(Ui::DUNGEON_ELITE_SHOP, &StarSwopConfig::goods);
    addColumn(Ui::ARENA_RECHARGE, &PrestigeSwopConfig::goods);
    addColumn(Ui::ALLIANCE_SHOP, &AllianceShopConfig::goods);
    addColumn(Ui::TOWER, &TowerSwopConfig::goods);
    for (const auto& row : allRows<TreasureConfig>()) {
      const bool isMount = row->mainType == EquipType::MAIN_MOUNT;
      if (row->show != 0)
        add(pages[isMount ? Ui::ROB_HOUSE : Ui::ROB_TREASURE], {{ItemType::TREASURE, row->id}});
    }
  }
  void addGifts() {
    addColumn(Ui::DAILY_TASK, &DailyTaskRewardConfig::rewards);
    addColumn(Ui::DONGFU_FRUIT, &TreeFruitConfig::item);
    addColumn(Ui::DONGFU_MAZE, &HuntTreasureConfig::reward);
    addColumn(Ui::ARENA_CHALLENGE, &ArenaRankRewardConfig::goods);
    addColumn(Ui::TOWER, &TowerRankConfig::rewards);
    addColumn(Ui::ESCORT, &EscortRankConfig::rewards);
    for (const auto& row : allRows<BloodWarRewardConfig>())
      addDrop(pages[Ui::BLOODWAR], row->rewardId);
    addColumn(OnTheMainScreen, &LevelRewardConfig::rewards);
    addColumn(OnTheMainScreen, &KaiFuRewardConfig::rewards);
    addColumn(OnTheMainScreen, &ContinueLoginRewardConfig::rewards);
    addColumn(OnTheMainScreen, &OnlineGiftConfig::rewards);
  }

  // Searches `pages` alone. Stage and elite drops are not missed, because `addCampaign` puts them
  // on the dungeon pages too.
  bool isHad(int type, int id) const {
    return std::ranges::any_of(pages, [piece = wholeOf(type, id)](const auto& page) {
      return page.second.contains(piece);
    });
  }
  void want(const std::string& by, int type, int id) {
    if (id != 0 && !isHad(type, id)) note(type, id, "is nowhere, and asked for by " + by);
  }
  template <class Row>
  void wantColumn(const std::string& by, std::string Row::* goods) {
    for (const auto& row : allRows<Row>()) {
      for (const Goods& each : bundleOf((*row).*goods)) want(by, each.type, each.id);
    }
  }

  // The set drops repeats, so a missing price that fifty rows of one table share is reported once.
  void note(int type, int id, const std::string& fault) {
    faults.insert(std::to_string(type) + "_" + std::to_string(id) + " " + fault);
  }
  /// All at once, for whoever edits the tables.
  void TearDown() override {
    for (const std::string& fault : faults) ADD_FAILURE() << fault;
    TablesTest::TearDown();
  }

  static constexpr int OnTheMainScreen = 0;
  std::map<int, Given> pages, stages, eliteStages;  ///< by their ids
  std::set<std::string> faults;
};

TEST_F(Sources, GiveAllThatTheGameAsksFor) {
  for (const auto& row : allRows<ItemConfig>()) {
    if (row->id != RecruitUtil::RECRUIT_TAKEN_DI_ID) want("ItemConfig", ItemType::ITEM, row->id);
  }
  wantColumn("SwopConfig", &SwopConfig::costGoods);
  wantColumn("TowerSwopConfig", &TowerSwopConfig::costGoods);
  wantColumn("PhaseConfig", &PhaseConfig::cost);
  // These amounts stand in their columns without a kind or key to read, so the keys are listed by
  // hand; another such currency is checked only once it is added here.
  for (int key : {Keys::SILVER, Keys::GOLDEN, Keys::LING_QI, Keys::CONTRIBUTION, Keys::PRESTIGE,
                  Keys::ELEMENTS_GOLDEN, Keys::ELEMENTS_WOOD, Keys::ELEMENTS_SOIL,
                  Keys::ELEMENTS_WATER, Keys::ELEMENTS_FIRE})
    want("columns that hold an amount alone", ItemType::PROPERTY, key);
  for (const auto& row : allRows<FateConfig>()) {
    for (int id : row->roleIds()) want(row->desc, ItemType::CARD, id);
    want(row->desc, ItemType::EQUIP, row->equipId);
    want(row->desc, ItemType::TREASURE, row->treasureId);
  }
  for (const auto& row : allRows<EquipConfig>()) {
    if (row->suitId != 0) want("its set", ItemType::EQUIP, row->id);
  }
  for (const auto& row : allRows<GainEquipConfig>()) {
    for (int id : {row->weapon, row->armet, row->armor, row->jewel})
      want("GainEquipConfig", ItemType::EQUIP, id);
  }
}

TEST_F(Sources, AreWhereTheGameSays) {
  for (const auto& row : allRows<GainConfig>()) {
    // Every id in the list must give the piece: with ids 3 and 4, one that only 3 gives is
    // reported for 4. An unknown id is reported too, since `[]` makes an empty set for it.
    const auto check = [&](const std::string& ids, std::map<int, Given>& sources) {
      for (int id : splitIntegers(ids)) {
        if (!sources[id].contains(wholeOf(row->type, row->baseID)))
          note(row->type, row->baseID, "is not had from " + std::to_string(id));
      }
    };
    check(row->dungeonID, stages);
    check(row->eliteID, eliteStages);
    check(row->gainFromID, pages);
    if ((row->dungeonID + row->eliteID + row->gainFromID).empty())
      note(row->type, row->baseID, "has no source named");
  }
}

TEST_F(Sources, OpenAllEliteStages) {
  for (const auto& row : allRows<EliteDungeonConfig>()) {
    // The chapter after the stage's own must exist: a point in chapter 3 needs a row 4. An elite
    // stage in the last chapter fails here until another chapter follows.
    const int chapter = rowOf<PointConfig>(row->pointId)->dungeonId;
    EXPECT_TRUE(LocalDataMgr::getCfg<DungeonConfig>(chapter + 1)) << row->name;
  }
}

}  // namespace
}  // namespace server
