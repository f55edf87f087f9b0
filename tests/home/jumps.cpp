/*
 * Checks where jumps by id lead, for the ids of LevelOpenMgr and those of UIModelIDUtil. Page
 * spies note a page's name and part of its data, so an expected text such as "lineup 0,1" tells
 * both the page and its tab. JumpTables::check takes a table row by row, jumps, reads what came of
 * it with outcome(), and repeats the jump with the row's gate closed. The gates are rows of
 * KeyConfig that setGate writes between the jumps.
 */
#include "game/state/Pages.h"
#include "game/state/furnace/BoilerOpenUtil.h"
#include "game/state/goods/heroes/HeroModel.h"
#include "game/state/goods/lineup/BattleModel.h"
#include "game/state/player/LevelOpenMgr.h"
#include "game/state/player/PlayerTest.h"
#include "game/state/rules/UIModelIDUtil.h"
#include "home/Register.h"
#include "server/Tables.h"
#include "support/PageSpies.h"
#include "support/StandIn.h"

namespace home {
namespace {

using namespace pages;

/// An id; the gate of the target itself, 0 for none; and what opens, or is sent.
struct Jump {
  int id, gate;
  const char* opens;
};

struct JumpTables : game::PlayerTest {
  JumpTables() {
    registerHome();
    tables.add("LanguageConfig", {{"id", 1}, {"desc", "closed"}});
    spies.watch<mainScene, bag, heroRankUp, equipBag, treasureBag, pages::heroes, formation,
                campaignMap, eliteMap, eliteExchange, destiny, estate, estateCards, maze,
                servantTown, shop, resourceTrials, treasureTrials, trials, mail, friends,
                allianceFinder, souls, escort, bloodWar, recharge, vipPrivileges, ranks, arena,
                arenaRecords, plunderRecords, escortRecords, servantRecords, recruitRecords,
                secretStoreRecords>();
    // These pages take data, and the function given here picks what is noted after the name: a
    // lineup with viewType 1 and gridType 0 reads "lineup 1,0".
    spies.watch<lineup>([](const Lineup& data) { return list(data.viewType, data.gridType); });
    spies.watch<furnace>([](const Furnace& data) { return data.boilerType; });
    spies.watch<chat>([](int tab, const std::string&) { return tab; });
    spies.watch<hall>([](const HallTab& tab) { return tab.kind; });
  }

  // The val of the gate's row is the level it asks for: 1 closes the target to the player here, 0
  // opens it again.
  void setGate(int gate, int level) {
    tables.add("KeyConfig", {{"id", gate}, {"val", level}});
    tables.fill();
  }
  /// All that has happened, and back to an empty screen.
  std::string outcome() {
    std::string all;
    // Notes are joined by kind, not by time: pages first, then requests, then toasts. A toast
    // shown before a page opened still comes last in the text.
    for (const auto& notes : {spies.take(), sent(), toasts.take()}) {
      for (const std::string& note : notes) all += (all.empty() ? "" : "; ") + note;
    }
    // Windows and scene both have to go, or the next jump would start from what this one opened.
    Managers::windows().closeAllWindow();
    SceneMgr::instance().exit();
    return all;
  }
  // For {82, 82, "treasureBag 0"} the first jump opens the bag; with gate 82 at level 1 the same
  // jump gives "closed" and no page.
  void check(const std::vector<Jump>& jumps, const std::function<void(int)>& jump) {
    for (auto [id, gate, opens] : jumps) {
      jump(id);
      EXPECT_EQ(outcome(), opens) << id;
      if (gate == 0) continue;
      setGate(gate, 1);
      jump(id);
      EXPECT_EQ(outcome(), "closed") << id;
      // Other rows share this gate, as 85 does with 82, and expect it open on their first jump.
      setGate(gate, 0);
    }
  }

  support::PageSpies spies;
};

TEST_F(JumpTables, LeadToEachFeature) {
  // Row 124 notes a request, "509 waits", where the others note a page.
  check({{65, 0, "bag 0"},          {67, 0, "formation"},   {68, 0, "shop"},
         {69, 0, "lineup 0,0"},     {73, 0, "lineup 0,0"},  {74, 0, "lineup 0,0"},
         {75, 0, "destiny"},        {76, 0, "mainScene"},   {77, 77, "equipBag 0"},
         {78, 0, "lineup 0,0"},     {80, 0, "lineup 0,0"},  {82, 82, "treasureBag 0"},
         {85, 82, "treasureBag 0"}, {86, 0, "lineup 1,0"},  {95, 0, "lineup 1,0"},
         {97, 0, "mail"},           {106, 0, "hall 100"},   {107, 0, "hall 102"},
         {108, 0, "hall 101"},      {109, 0, "hall 101"},   {110, 0, "mainScene"},
         {111, 0, "lineup 0,1"},    {118, 0, "lineup 0,1"}, {119, 119, "furnace 1"},
         {120, 119, "furnace 2"},   {122, 0, "eliteMap"},   {123, 0, "bloodWar"},
         {124, 124, "509 waits"},   {126, 126, "escort"},   {137, 137, "allianceFinder"},
         {140, 0, "maze"},          {141, 141, "estate"},   {142, 0, "servantTown"},
         {143, 0, "friends"},       {275, 0, "trials"},     {278, 0, "trials"}},
        [](int id) { LevelOpenMgr::instance().openViewById(id); });
}

TEST_F(JumpTables, LeadOnFromEveryFeatureThatIsAnnounced) {
  LocalDataMgr::Tables packed = server::readTables(support::packedGame());
  // The packed tables just supply the ids and are not loaded, so the jumps themselves run on the
  // fixture's tables. The cast holds because the table is looked up by the class of its rows.
  packed[&classOf<OpenLevelConfig>()]->eachAlike({}, {}, [this](Counted& row) {
    const auto& feature = static_cast<OpenLevelConfig&>(row);
    LevelOpenMgr::instance().openViewById(feature.id);
    EXPECT_NE(outcome(), "mainScene") << feature.desc;
  });
}

TEST_F(JumpTables, LeadToEachPage) {
  // Here the gate has another id than the jump: 501 and 502 both depend on gate 82. Id 704 leads
  // nowhere, so its expected text is empty.
  check({{201, 0, "lineup 0,0"},
         {301, 65, "bag 0"},
         {302, 65, "bag 1"},
         {401, 77, "equipBag 0"},
         {402, 77, "equipBag 1"},
         {501, 82, "treasureBag 0"},
         {502, 82, "treasureBag 1"},
         {601, 0, "heroes 0"},
         {602, 0, "heroes 1"},
         {603, 0, "lineup 0,0"},
         {604, 0, "lineup 0,1"},
         {605, 0, "lineup 1,0"},
         {701, 0, "campaignMap"},
         {702, 0, "eliteMap"},
         {703, 0, "eliteExchange"},
         {704, 0, ""},
         {800, 75, "destiny"},
         {901, 141, "estate"},
         {902, 0, "estateCards"},
         {903, 0, "maze"},
         {904, 0, "servantTown"},
         {1001, 0, "shop 1"},
         {1002, 0, "shop 2"},
         {1003, 0, "shop 3"},
         {1101, 119, "furnace 1"},
         {1102, 119, "furnace 2"},
         {1201, 0, "chat 0"},
         {1202, 0, "chat 1"},
         {1203, 0, "chat 2"},
         {1204, 0, "chat 3"},
         {1301, 0, "resourceTrials"},
         {1302, 0, "resourceTrials"},
         {1303, 0, "treasureTrials"},
         {1304, 0, "treasureTrials"},
         {1305, 0, "hall 100"},
         {1306, 0, "hall 102"},
         {1401, 0, "mail 0"},
         {1402, 0, "mail 1"},
         {1403, 0, "mail 2"},
         {1404, 0, "mail 3"},
         {1601, 124, "509 waits"},
         {1602, 124, "509 waits"},
         {1701, 0, "friends 0"},
         {1702, 0, "friends 1"},
         {1703, 0, "friends 2"},
         {1801, 186, "arena 0"},
         {1802, 186, "arena 1"},
         {1803, 186, "arena 2"},
         {1901, 137, "allianceFinder"},
         {2101, 0, "souls 0"},
         {2102, 0, "souls 1"},
         {2200, 126, "escort"},
         {2300, 0, "bloodWar"},
         {2400, 137, "allianceFinder"},
         {2500, 0, "recharge"},
         {2600, 0, "vipPrivileges"},
         {2701, 0, "ranks 1"},
         {2702, 0, "ranks 2"},
         {2703, 0, "ranks 3"},
         {2801, 301, "arenaRecords 1"},
         {2802, 301, "servantRecords 4"},
         {2803, 301, "escortRecords 3"},
         {2804, 301, "plunderRecords 2"},
         {2805, 0, "secretStoreRecords 6"},
         {2806, 0, "recruitRecords 5"}},
        [](int id) { UIModelIDUtil::openViewById(id); });
}

TEST_F(JumpTables, HeedTheGateOfTheIdsRow) {
  // openLevel names gate 7, whose level is 12. A row with isCheck lets the jump through all the
  // same, but still counts as not open.
  tables.add("UIIDConfig", {{"id", 701}, {"openLevel", 7}});
  tables.add("UIIDConfig", {{"id", 702}, {"openLevel", 7}, {"isCheck", true}});
  setGate(7, 12);
  for (int id : {701, 702}) UIModelIDUtil::openViewById(id);
  // The last argument turns the gate off. So 701 is first refused and then opens, after 702, while
  // its toast goes to the end of the text.
  UIModelIDUtil::openViewById(701, {}, false);
  EXPECT_EQ(outcome(), "eliteMap; campaignMap; closed");
  EXPECT_FALSE(UIModelIDUtil::isOpen(702));
  EXPECT_EQ(UIModelIDUtil::openLevel(702), 12);
  EXPECT_FALSE(UIModelIDUtil::isOpen(703));
}

TEST_F(JumpTables, BringTheirHeroAlong) {
  // The text counts places from 1, the index from 0: "3" selects 2.
  UIModelIDUtil::openViewById(UIModelIDType::HERO_BATTLE_EQUIP, "3");
  EXPECT_EQ(BattleModel::instance()->battleSelectIndex, 2);
  const Ref<Hero> mainCard = hero(1, 1);
  mainCard->id = 5;
  tables.add("RoleConfig", {{"id", 1}});
  tables.fill();
  HeroModel::instance()->setListHeros({mainCard});
  UIModelIDUtil::openViewById(UIModelIDType::USER_PHASE);
  EXPECT_EQ(outcome(), "lineup 0,0; heroRankUp");
}

}  // namespace
}  // namespace home
