/*
 * Plays the server for a player's goods and checks what its answers do to models, topics, windows
 * and further requests. A table of exchanges drives three tests: an answer in time, one without
 * its request, and a refusal. They differ because an answer often tells only new totals, while
 * what was fed or taken off is known from the request, which comes back as client data. Single
 * tests then cover lists, claims in flight together and results kept for other screens. Reading
 * changes, topics, windows or sent lines also empties them, so the order of checks counts.
 */
#include "game/state/device/AnalyticsMgr.h"
#include "game/state/goods/OwnedTest.h"
#include "game/state/goods/equipment/EquipRequests.h"
#include "game/state/goods/heroes/HeroRequests.h"
#include "game/state/goods/items/ItemRequests.h"
#include "game/state/goods/souls/MuhonRequests.h"
#include "game/state/goods/treasures/TreasureRequests.h"
#include "game/state/shop/RecruitModel.h"
#include "game/state/shop/ShopConfigs.h"
#include "game/state/shop/ShopModel.h"
#include "net/commands/EquipCmd.h"
#include "net/commands/HeroCmd.h"
#include "net/commands/MuhonCmd.h"
#include "net/commands/TreasureCmd.h"

namespace game {

namespace {

using testing::Contains;
using testing::ElementsAre;
using testing::IsEmpty;
using testing::IsSupersetOf;
using testing::UnorderedElementsAreArray;

/// A command, its success, and all that follows.
struct Exchange {
  using Lines = OwnedTest::Lines;

  // Ends up in the name of the test, so it must be unique and made of letters, digits or
  // underscores.
  const char* name;
  int cmd;
  // A function and not a finished request, because the table is built when the tests are
  // registered, before a fixture has filled the configs or logged the player in. CompoundTreasure,
  // for one, looks up a config here.
  void (*send)();
  // Builds new records at each call, so that no test gets objects that a model of an earlier one
  // has changed.
  Ref<List> (*fields)();
  Lines always;       ///< changes that the answer alone allows
  Lines inTime = {};  ///< those that take what was sent
  Lines topics = {};  ///< among others, in time
  Lines shown = {};   ///< windows and then toasts, in time
  // Whether the bag, visited before the scene that sends, is on screen again after the answer.
  bool goesBack = false;
};

// GoogleTest finds this by the namespace of its argument, so it has to stay beside Exchange. The
// names of the tests are made from it too.
void PrintTo(const Exchange& exchange, std::ostream* out) {
  *out << exchange.name;
}

// Brings each exchange to the point where its request is out and unanswered. The tests differ only
// in the answer they give.
struct GoodsExchange : OwnedTest, testing::WithParamInterface<Exchange> {
  static std::vector<Exchange> all();

  void SetUp() override {
    // Ends by emptying topics and changes, so what the tests read later comes from the exchange
    // and not from the login.
    OwnedTest::SetUp();
    // The bag must be visited before the sender's scene, or there would be nothing recognisable to
    // go back to.
    pages::bag.visit();
    visitSender(GetParam().cmd);
    // Drops the windows opened by the two visits; they would otherwise count as shown by the
    // answer.
    spies.take();
    GetParam().send();
    // Exactly one request may go out. Taking it also empties the list, so that a later look at it
    // shows follow-up requests alone.
    ASSERT_THAT(sent(), ElementsAre(testing::StartsWith(std::to_string(GetParam().cmd))));
  }

  /// An answer leaves only the scene that is there to send its command.
  void visitSender(int cmd) {
    spies.watch<pages::heroPicker, pages::changeEquip, pages::changeSoul>();
    if (cmd == HeroCmd::CHANGE_FIGHT_HERO) return pages::heroPicker.visit();
    if (cmd == MuhonCmd::EQUIP_MUHON) return pages::changeSoul.visit();
    // Equipment and treasures share one changer, unlike souls. Commands without a changer or
    // picker of their own are sent from the heroes page.
    const bool dresses =
        cmd == EquipCmd::USER_DRESS_EQUIP || cmd == TreasureCmd::USER_DRESS_TREASURE;
    dresses ? pages::changeEquip.visit() : pages::heroes.visit();
  }
};

// A change belongs in the first list of a row if the answer alone tells it, and in the second if
// the request is needed. In Feed the answer brings hero 2 at level 7, silver 900 and power 520,
// while only the request knows that heroes 3 and 4 were eaten. Values equal to those held, such as
// a power of 500 or silver of 1000, make no line.
std::vector<Exchange> GoodsExchange::all() {
  using Equip = UserEquip;
  return {
      {"Feed",
       603,
       [] { HeroRequests::feed(2, {3, 4}); },
       [] { return list(0, card(2, 10, 2, 2, 7), 900, 520); },
       {"hero 2: place 2 slot 2 +7", "silver: 900", "power: 520"},
       {"hero 3: gone", "hero 4: gone"},
       {"HERO_STRENGTH_ROLE_RESP"}},
      {"Spirit",
       604,
       [] { HeroRequests::strengthenWithSpirit(3, 5); },
       [] { return list(0, card(3, 10, 0, 0, 6), 900, 40, 500); },
       {"hero 3: place 0 slot 0 +6", "silver: 900", "spirit: 40"},
       {},
       {"HERO_STRENGTH_WAKAN_RESP"}},
      {"Combine",
       605,
       [] { HeroRequests::combine(81); },
       [] { return list(0, card(5, 10)); },
       {"hero 5: place 0 slot 0 +1"},
       {"chips 81: 2"},
       {"HERO_COMBINE", "TIP_HERO_POP"},
       {"heroInfo"}},
      {"RankUp",
       606,
       [] { HeroRequests::rankUp(2); },
       [] {
         // One record can take from every kind of goods. Stacks come with the count that is left,
         // so 1 stays as 1 and 0 removes the stack, while equipment, heroes and treasures are
         // named by id and go as a whole. The ids 79, 39, 89 and 59 are not owned and must neither
         // fail nor add anything.
         auto used = make<ChangeVO>();
         used->attrVOList = {makeAttribute(2, 800)};
         used->userItemList = {count(71, 1), count(79, 5)};
         used->userEquipList = {22};
         used->equipChipList = {count(31, 0), count(32, 1), count(39, 5)};
         used->heroList = {3};
         used->heroChipList = {count(81, 0), count(89, 5)};
         used->treasureList = {42};
         used->treasureChipList = {count(52, 1), count(59, 5)};
         return list(0, card(2, 10, 2, 2), used, 500);
       },
       {"silver: 800", "item 71: 1", "equip 22: gone", "chips 31: gone", "chips 32: 1",
        "hero 3: gone", "chips 81: gone", "treasure 42: gone", "chips 52: 1"},
       {},
       {"HERO_PHASE_UP_RESP", "ITEM_LIST", "USER_EQUIP"}},
      {"TrainElement",
       653,
       [] { HeroRequests::trainElement(3, {}); },
       [] { return list(0, list(makeAttribute(2, 900)), list(), 500, card(3, 10, 0, 0, 2)); },
       {"silver: 900", "hero 3: place 0 slot 0 +2"},
       {},
       {"HERO_ELEMENTS_RESP"}},
      {"ChangePosition",
       609,
       [] { HeroRequests::changePosition({2, 0, 0, 0, 1, 0}, {1, 0, 0}); },
       [] { return list(0, 510); },
       {"power: 510"},
       {"grid: 2 0 0 0 1 0", "hero 1: place 5 slot 1 +30", "hero 2: place 1 slot 2 +1"},
       {"BATTLE_LIST_HEROS"}},
      {"ReplaceHero",
       610,
       [] { HeroRequests::changeFightHero(4, 2); },
       [] { return list(0, list(card(4, 11, 2, 2), card(2, 10)), 500); },
       {"grid: 1 4 0 0 0 0", "slots: 1 4", "hero 2: place 0 slot 0 +1",
        "hero 4: place 2 slot 2 +1"},
       {"equip 21: on 4 +0 rank 0", "treasure 41: on 4 +0", "soul 61: on 4 at 1 +0"},
       {"BATTLE_HERO", "TIP_FORMATION_MENU", "HERO_LIST_HEROS"},
       {"bag"},
       true},
      {"FillSlot",
       610,
       [] { HeroRequests::changeFightHero(4, 7); },
       [] { return list(0, list(card(4, 11, 0, 7)), 500); },
       {"slots: 1 2 0 0 0 0 4", "hero 4: place 0 slot 7 +1"},
       {},
       {},
       {"bag"},
       true},
      {"OpenCard",
       651,
       [] { HeroRequests::openFormationCard(5, true); },
       [] { return list(0, list(makeAttribute(1, 60))); },
       {"gold: 60"},
       {"formation: 1 0 0 of 1 5"},
       {"ELEMENTS_OPEN"}},
      {"SetCards",
       652,
       [] { HeroRequests::setFormationCards({0, 1, 0}); },
       [] { return list(0, 490); },
       {"power: 490"},
       {"formation: 0 1 0 of 1"},
       {"ELEMENTS_SETTING"}},

      {"StrengthenEquip",
       401,
       [] { EquipRequests::strengthen(21, 1); },
       [] { return list(0, list(2), 900, gear<Equip>(21, 100, 2, 2), 500, list()); },
       {"silver: 900", "equip 21: on 2 +2 rank 0"},
       {},
       {"USER_EQUIP"},
       {"propertyChange 101=2 102=4"}},
      {"RefineEquip",
       402,
       [] { EquipRequests::refine(21, 3, 1); },
       [] { return list(0, list(list(1, 0, 2)), 900, 90, list(count(71, 0)), 500, list()); },
       {"silver: 900", "gold: 90", "item 71: gone"},
       {},
       {"EQUIP_REFINE"}},
      {"UpgradeEquip",
       403,
       [] { EquipRequests::upgrade(21); },
       [] { return list(0, 900, list(22), 500, list()); },
       {"silver: 900", "equip 22: gone"},
       {"equip 21: on 2 +0 rank 1"},
       {"USER_EQUIP"},
       {"propertyChange 101=5 102=10"}},
      {"DressEquip",
       404,
       [] { EquipRequests::dress(2, 22, 21); },
       [] { return list(0, card(2, 10, 2, 2), 510); },
       {"power: 510"},
       {"equip 21: on 0 +0 rank 0", "equip 22: on 2 +3 rank 0"},
       {"HERO_ONE_EQUIP"},
       {"propertyChange 101=3 102=6", "bag", "10009"},
       true},
      {"TakeOffEquip",
       405,
       [] { EquipRequests::takeOff(21); },
       [] { return list(0, card(2, 10, 2, 2), 500); },
       {},
       {"equip 21: on 0 +0 rank 0"},
       {"HERO_ONE_EQUIP"},
       {"propertyChange 101=-20 102=-10", "10010"}},
      {"CompoundOfTwoStacks",
       409,
       [] { EquipRequests::compound(31, 10); },
       [] { return list(0, gear<Equip>(23, 100)); },
       {"equip 23: on 0 +0 rank 0"},
       {"chips 31: gone", "chips 32: gone"},
       {"EQUIP_CHIP", "TIP_POP_MENU"},
       {"equipInfo 23 100"}},
      {"DressAll",
       411,
       [] { EquipRequests::oneKey(2, 1, 1); },
       [] {
         // The answer names only what was put on. That 21 and 41 came off follows from the
         // request, so a late answer leaves them on. The floater shows new minus old: 22 is of the
         // same base as 21 but three levels higher, at 1 of 101 and 2 of 102 for each level, hence
         // 3 and 6.
         return list(0, card(2, 10, 2, 2), list(gear<Equip>(22, 100, 2, 3)), 1000, list(),
                     list(gear<Treasure>(42, 201, 2)), 500);
       },
       {"equip 22: on 2 +3 rank 0", "treasure 42: on 2 +0"},
       {"equip 21: on 0 +0 rank 0", "treasure 41: on 0 +0"},
       {"BATTLE_LIST_EQUIP", "MUHON_LIST"},
       {"propertyChange 101=3 102=6", "propertyChange 101=30", "10011"}},
      {"DressAllSouls",
       411,
       [] { EquipRequests::oneKey(2, 1, 2); },
       [] {
         // Souls come in a list of their own, after the silver. When nothing better was found the
         // lists are empty for gear and souls alike, and the last argument of the request decides
         // between the toasts 4005 and 4006, as the next two rows show.
         return list(0, card(2, 10, 2, 2), list(), 1000, list(gear<Muhon>(62, 301, 2)), list(),
                     500);
       },
       {"soul 62: on 2 at 1 +0"},
       {"soul 61: on 0 at 0 +0"},
       {"MUHON_LIST"},
       {"propertyChange 102=4", "10011"}},
      {"NoBetterGear",
       411,
       [] { EquipRequests::oneKey(2, 1, 1); },
       [] { return list(0, card(2, 10, 2, 2), list(), 1000, list(), list(), 500); },
       {},
       {},
       {},
       {"4005"}},
      {"NoBetterSouls",
       411,
       [] { EquipRequests::oneKey(2, 1, 2); },
       [] { return list(0, card(2, 10, 2, 2), list(), 1000, list(), list(), 500); },
       {},
       {},
       {},
       {"4006"}},
      {"StrengthenAll",
       411,
       [] { EquipRequests::oneKey(2, 2, 1); },
       [] {
         // The same command and layout as for dressing; the 2 in the middle of the request makes
         // it a strengthening. Hence the result window and the other topic, while the one level
         // gained gives 1 and 2.
         return list(0, card(2, 10, 2, 2), list(gear<Equip>(21, 100, 2, 1)), 700, list(), list(),
                     500);
       },
       {"equip 21: on 2 +1 rank 0", "silver: 700"},
       {},
       {"HERO_LIST_HEROS"},
       {"propertyChange 101=1 102=2", "strengthResult"}},

      {"FeedTreasure",
       501,
       [] { TreasureRequests::strengthen(41, {42}); },
       [] { return list(0, gear<Treasure>(41, 200, 2, 1), list(makeAttribute(2, 900)), list()); },
       {"treasure 41: on 2 +1", "silver: 900"},
       {"treasure 42: gone"},
       {"TREASURE_LIST", "TREASURE_STRENGTH_SELECT", "USER_EQUIP"}},
      {"RefineTreasure",
       502,
       [] { TreasureRequests::refine(41); },
       [] {
         // What was used comes as a count that is left, what was gained as a full record. Item 73
         // is new to the player, and a bare count for an item not owned is ignored, as with 79 in
         // RankUp.
         return list(0, 900, list(count(71, 2)), list(stack<UserItem>(73, 400, 1)), 500, list());
       },
       {"silver: 900", "item 71: 2", "item 73: 1"},
       {},
       {"TREASURE_REFINE_RESULT"}},
      {"DressTreasure",
       503,
       [] { TreasureRequests::dress(2, 42, 41); },
       [] { return list(0, card(2, 10, 2, 2), 500); },
       {},
       {"treasure 41: on 0 +0", "treasure 42: on 2 +0"},
       {"HERO_ONE_EQUIP", "TREASURE_LIST"},
       {"propertyChange 101=30", "bag"},
       true},
      {"TakeOffTreasure",
       504,
       [] { TreasureRequests::takeOff(2, 41); },
       [] { return list(0, card(2, 10, 2, 2), 500); },
       {},
       {"treasure 41: on 0 +0"},
       {"TREASURE_LIST"},
       {"propertyChange 101=-50", "7006"}},
      {"CompoundTreasure",
       508,
       [] { TreasureRequests::compound(LocalDataMgr::getCfg<TreasureConfig>(200)); },
       [] { return list(0, gear<Treasure>(43, 200)); },
       {"treasure 43: on 0 +0"},
       {"chips 51: gone", "chips 52: 1"},
       {"TREASURE_CHIP_COMPOUND"}},

      {"HuntTen",
       2103,
       [] { MuhonRequests::hunt(2); },
       [] {
         // After the souls come the quality, the flags for orange and purple, the chip count and
         // pairs of star and count. They make no line among the changes here;
         // ResultsAndTheHuntReachTheirModels looks at them.
         return list(0, list(makeAttribute(2, 10)), 0, list(gear<Muhon>(63, 302)), 3, false, true,
                     8, list(list(4, 2)));
       },
       {"silver: 10", "soul 63: on 0 at 0 +0"},
       {},
       {"MUHON_LIST", "MUHON_HUNT_INFO", "MUHON_CHIP_COUNT"},
       {"soulTenResult"}},
      {"ExchangeSoul",
       2104,
       [] { MuhonRequests::exchange(302); },
       [] { return list(0, 3, gear<Muhon>(63, 302)); },
       {"soul 63: on 0 at 0 +0"},
       {},
       {"MUHON_LIST", "MUHON_CHIP_COUNT"}},
      {"FeedSoul",
       2105,
       [] { MuhonRequests::strengthen(61, {62}); },
       [] { return list(0, gear<Muhon>(61, 300, 2, 4), 500, list()); },
       {"soul 61: on 2 at 1 +4"},
       {"soul 62: gone"},
       {"MUHON_LIST"}},
      {"DressSoul",
       2106,
       [] { MuhonRequests::dress(2, 62, 61, 1); },
       [] { return list(0, 500, list()); },
       {},
       {"soul 61: on 0 at 0 +0", "soul 62: on 2 at 1 +0"},
       {"MUHON_LIST"},
       {"bag", "propertyChange 102=4"},
       true},

      {"UseItem",
       301,
       [] { ItemRequests::useItem(*ItemModel::instance()->getItem(71), 3); },
       [] {
         // Totals again, but the window shows gains: silver goes from 1000 to 1250 and is listed
         // as 2_2_250. Each entry there reads as kind, id and number, so the soul of base 302
         // becomes 9_302_1.
         return list(0, list(count(71, 2)), bundle({makeAttribute(2, 1250), gear<Muhon>(63, 302)}));
       },
       {"item 71: 2", "silver: 1250", "soul 63: on 0 at 0 +0"},
       {},
       {"ITEM_LIST", "USE_ITEM", "GET_ITEM"},
       {"goodsReceived 2_2_250 9_302_1", "9008 60energy"}},
      {"SellCoupons",
       303,
       [] { ItemRequests::sellItems({72}); },
       [] { return list(0, 1300, list(count(72, 0))); },
       {"silver: 1300", "item 72: gone"},
       {},
       {"ITEM_LIST"},
       {"38 300silver"}},
      {"Claim",
       322,
       [] { ItemRequests::claimRewards({2}); },
       [] { return list(0, bundle({makeAttribute(1, 110)})); },
       {},
       {"gold: 110", "reward 2: gone"},
       {"RECEIVE_REWARD_CENTER"},
       {"goodsReceived 2_1_10"}},
  };
}

// Every row runs through each of the three tests below, so a new row needs no test of its own.
INSTANTIATE_TEST_SUITE_P(Each, GoodsExchange, testing::ValuesIn(GoodsExchange::all()),
                         testing::PrintToStringParamName());

// The answer comes back with the data of its request, so both lists of changes must appear and
// nothing else. Changes may come in any order, windows and toasts only in the order of the row,
// and further topics are allowed.
TEST_P(GoodsExchange, InTime) {
  const Exchange& exchange = GetParam();
  answer(exchange.cmd, exchange.fields());
  Lines expected = exchange.always, seen = shown();
  append(expected, exchange.inTime);
  // The floater of the power is the player model's own affair.
  std::erase_if(seen,
                [](const std::string& page) { return page.starts_with("propertyChange 80="); });
  // Toasts go behind the windows whatever the real order was, which is why a row lists them last.
  append(seen, toasts.take());
  EXPECT_THAT(changes(), UnorderedElementsAreArray(expected));
  EXPECT_THAT(topics(), IsSupersetOf(exchange.topics));
  EXPECT_EQ(seen, exchange.shown);
  EXPECT_EQ(pages::bag.shown(), exchange.goesBack);
  // An answer that was understood must not lead to another request.
  EXPECT_THAT(sent(), IsEmpty());
}

TEST_P(GoodsExchange, ASecondAnswerStoresWhatItTells) {
  const Exchange& exchange = GetParam();
  // Goes past the fixture's own helper, so no client data comes along. Only what the answer itself
  // tells may be stored, and no scene may go back, since the player may be somewhere else by now.
  connector->answer(exchange.cmd, exchange.fields());
  EXPECT_THAT(changes(), UnorderedElementsAreArray(exchange.always));
  EXPECT_FALSE(pages::bag.shown());
}

TEST_P(GoodsExchange, RefusedChangesNothingAndCutShortHarmsNothing) {
  const int cmd = GetParam().cmd;
  answer(cmd, list(-1));
  EXPECT_THAT(changes(), IsEmpty());
  EXPECT_THAT(toasts.take(), ElementsAre("refused"));
  // Only a refused feeding and a refused combination ask for a list again, the heroes by 601 and
  // the hero chips by 602. The other commands stay silent.
  EXPECT_EQ(sent(), cmd == 603 ? Lines{"601 waits"} : cmd == 605 ? Lines{"602 waits"} : Lines{});
  // Nothing is compared after these two: it is enough that an answer without fields, or with the
  // bare success, is survived.
  answer(cmd, nullptr);
  answer(cmd, list(0));
}

using GoodsAnswers = OwnedTest;

// What the login brings must not be marked as new, or every piece would carry a mark at the start.
TEST_F(GoodsAnswers, NothingOfTheLoginIsNewButAllThatFollows) {
  const auto news = [] {
    return std::tuple(ItemModel::instance()->newItems, EquipModel::getInstance()->newEquips,
                      TreasureModel::getInstance()->newTreasures,
                      HeroModel::instance()->heroNewList);
  };
  EXPECT_EQ(news(), std::tuple(Ids{}, Ids{}, Ids{}, Ids{}));
  EXPECT_EQ(UserModel::getIns()->sex, Sex::MALE);

  // Item 71 is marked because its count rises from 5 to 6. Equipment 22 is already owned and gets
  // no mark, unlike 23.
  answer(301, list(0, list(),
                   bundle({stack<UserItem>(71, 400, 6), gear<UserEquip>(23, 100),
                           gear<UserEquip>(22, 100), gear<Treasure>(43, 200), card(5, 10)})));
  EXPECT_EQ(news(), std::tuple(Ids{71}, Ids{23}, Ids{43}, Ids{5}));
  EXPECT_TRUE(ItemModel::instance()->itemTip && EquipModel::getInstance()->equipTip &&
              TreasureModel::getInstance()->treasureTips);
  // No request to use an item was sent, so the answer must not be announced as one.
  EXPECT_THAT(topics(),
              testing::AllOf(Contains("TIP_POP_MENU"), testing::Not(Contains("USE_ITEM"))));
}

// A list that was asked for may replace what is held, while a pushed one may only add to it, but
// the kinds differ. Heroes, hero chips and souls follow that rule. Equipment and treasures are
// replaced even by a push, and missing fields leave equipment as it was.
TEST_F(GoodsAnswers, ListsReplaceOrMergeByTheirKind) {
  struct Case {
    int cmd, type;
    Ref<List> fields;
    Lines changes;
  };
  constexpr int Push = MessageType::PUSH, Asked = MessageType::RECIEVE;
  // The rows share one set of models and each starts from what the one before left, so they can't
  // be reordered freely. An asked item list of coupons alone leaves 71 and 73 in place, while the
  // next one, which also names 73, removes even the unlisted 71.
  for (const Case& each : std::vector<Case>{
           {601, Push, list(0, list(card(5, 10))), {"hero 5: place 0 slot 0 +1"}},
           {601,
            Asked,
            list(0, list(card(1, 1, 1, 1, 30), card(3, 10))),
            {"grid: 1 0 0 0 0 0", "slots: 1", "hero 2: gone", "hero 4: gone", "hero 5: gone"}},
           {602, Push, list(0, list(stack<HeroChip>(82, 11, 1))), {"chips 82: 1"}},
           {602, Asked, list(0, list(stack<HeroChip>(82, 11, 1))), {"chips 81: gone"}},
           {2107, Push, list(list(gear<Muhon>(63, 302))), {"soul 63: on 0 at 0 +0"}},
           {2107, Asked, list(list(gear<Muhon>(63, 302))), {"soul 61: gone", "soul 62: gone"}},
           {410, Asked, nullptr, {}},
           {410, Push, list(list(gear<UserEquip>(21, 100, 2))), {"equip 22: gone"}},
           {408, Asked, list(list(stack<EquipChip>(31, 100, 4))), {"chips 32: gone"}},
           {507, Push, list(list(gear<Treasure>(42, 201))), {"treasure 41: gone"}},
           {509,
            Asked,
            list(list(stack<TreasureChip>(51, 210, 1), stack<TreasureChip>(52, 211, 0))),
            {"chips 52: gone", "chips 53: gone"}},
           {302, Push, list(list(stack<UserItem>(73, 400, 1))), {"item 73: 1"}},
           {302, Asked, list(list(stack<UserItem>(72, 401, 1))), {"item 72: 1"}},  // the coupons
           {302,
            Asked,
            list(list(stack<UserItem>(72, 401, 0), stack<UserItem>(73, 400, 0))),
            {"item 71: gone", "item 72: gone", "item 73: gone"}},
           {321, Push, list(0, list(make<RewardEntity>())), {}},
           {321,
            Asked,
            list(0, list(make<RewardEntity>())),
            {"reward 1: gone", "reward 2: gone", "reward 3: gone"}},
           {610, Push, list(0, list(card(3, 10, 2, 2)), 900), {}},
       }) {
    // Handed in directly, since the type of the message is what matters here.
    connector->receive(each.cmd, Message(each.type, each.fields));
    EXPECT_THAT(changes(), UnorderedElementsAreArray(each.changes)) << each.cmd;
  }
}

TEST_F(GoodsAnswers, ARefusalGivesTheScreenBack) {
  int givenBack = 0;
  const Callback<> refused = [&] { ++givenBack; };
  // The comma sends the request before the answer is made, so each answer carries the data of its
  // own request. Upgrading gets no fields at all instead of a refusal, and that must call back
  // too.
  EquipRequests::strengthen(21, 1, refused), answer(401, list(-1));
  EquipRequests::refine(21, 1, 1, refused), answer(402, list(-1));
  EquipRequests::upgrade(21, refused), answer(403, nullptr);
  TreasureRequests::strengthen(41, {}, refused), answer(501, list(-1));
  TreasureRequests::refine(41, refused), answer(502, list(-1));
  ItemRequests::sellItems({72}, refused), answer(303, list(-1));
  EXPECT_EQ(givenBack, 6);
}

// Starts where two of three claims are answered. Item 71 goes from 5 to 7 and then to 9, so each
// answer gives 2, and nothing may be shown before the third is settled.
struct ClaimAll : OwnedTest {
  void SetUp() override {
    OwnedTest::SetUp();
    pages::rewardCentre.open();
    spies.take();
    ItemRequests::claimRewards({1, 2, 3});
    claim(1, list(0, bundle({stack<UserItem>(71, 400, 7)})));
    claim(2, list(0, bundle({stack<UserItem>(71, 400, 9)})));
    EXPECT_THAT(shown(), IsEmpty());
  }
  // Builds the client data by hand. Three claims are under way at once, and the fixture's helper
  // knows only the last one sent.
  void claim(int id, const Ref<List>& fields) {
    connector->answer(322, fields, box(ItemRequests::Claim{id}));
  }
};

TEST_F(ClaimAll, ShowsOneListAndClosesTheCentre) {
  claim(3, list(0, bundle({makeAttribute(1, 110)})));
  // Equal gains stay separate entries, in the order of the answers. Gold is listed as 10, the step
  // from 100 to 110.
  EXPECT_THAT(shown(), ElementsAre("goodsReceived 0_400_2 0_400_2 2_1_10"));
  EXPECT_FALSE(pages::rewardCentre.shown());
}

// A refusal also settles a claim, so the list appears with what the first two gave. Entry 3 is
// still waiting, and the centre stays open for it.
TEST_F(ClaimAll, KeepsWhatWasGivenWhenTheLastIsRefused) {
  claim(3, list(-1));
  EXPECT_THAT(shown(), ElementsAre("goodsReceived 0_400_2 0_400_2"));
  EXPECT_THAT(changes(), ElementsAre("item 71: 9", "reward 1: gone", "reward 2: gone"));
  EXPECT_TRUE(pages::rewardCentre.shown());
}

TEST_F(ClaimAll, WaitsForTheLastAlsoWhenAnAnswerComesTwice) {
  // This repeat names no claim. It must not pass for the missing third answer, nor add a gain, as
  // 71 is at 9 already.
  connector->answer(322, list(0, bundle({stack<UserItem>(71, 400, 9)})));
  EXPECT_THAT(shown(), IsEmpty());
  claim(3, list(0, bundle({makeAttribute(1, 110)})));
  EXPECT_THAT(shown(), ElementsAre("goodsReceived 0_400_2 0_400_2 2_1_10"));
}

TEST_F(ClaimAll, KeepsWhatWasGivenWhenTheLastIsNeverAnswered) {
  // A new round begins while claim 3 is still open; the goods of the first round must survive
  // that.
  ItemRequests::claimRewards({4});
  EXPECT_THAT(changes(), Contains("item 71: 9"));
}

TEST_F(GoodsAnswers, AnEntryThatWasClaimedTwiceLeavesTheCentre) {
  const auto waiting = ItemModel::instance()->getRewardHashArray();
  // Without its claim the answer can't tell which entry is done. The list that comes next settles
  // it: entries 1 and 3 are still named, so 2 goes.
  connector->answer(322, list(0, bundle({})));
  answer(321, list(0, list(waiting[0], waiting[2])));
  EXPECT_THAT(changes(), ElementsAre("reward 2: gone"));

  connector->answer(322, list(0, bundle({})));
  // Drops the earlier topics, so that the one expected below comes from the empty list.
  topics();
  answer(321, list(0, list()));
  EXPECT_THAT(changes(), ElementsAre("reward 1: gone", "reward 3: gone"));
  EXPECT_THAT(topics(), Contains("LIST_REWARD_CENTER"));
}

// The player has already left the changer when the three answers arrive. Going back then would
// close the heroes page, which has nothing to do with them.
TEST_F(GoodsAnswers, DressingLeavesNoScreenButItsChanger) {
  pages::bag.visit();
  pages::heroes.visit();
  MuhonRequests::dress(2, 62, 61, 1), answer(2106, list(0, 500, list()));
  EquipRequests::dress(2, 22, 21), answer(404, list(0, card(2, 10, 2, 2), 500));
  TreasureRequests::dress(2, 42, 41), answer(503, list(0, card(2, 10, 2, 2), 500));
  EXPECT_TRUE(pages::heroes.shown());
}

TEST_F(GoodsAnswers, ListsGearAnewWhenAChangeLeavesTwoPiecesInOneSlot) {
  // The 0 says that nothing was worn there, yet hero 2 wears soul 61 at that place. With two
  // pieces in one slot the model can't know which is right, so it asks for the list. Taking sent()
  // in between removes the request itself and leaves only that follow-up.
  MuhonRequests::dress(2, 62, 0, 1), sent(), answer(2106, list(0, 500, list()));
  EXPECT_THAT(sent(), ElementsAre("2107"));
  EquipRequests::dress(2, 22, 0), sent(), answer(404, list(0, card(2, 10, 2, 2), 500));
  EXPECT_THAT(sent(), ElementsAre("410"));
  TreasureRequests::dress(2, 42, 0), sent(), answer(503, list(0, card(2, 10, 2, 2), 500));
  EXPECT_THAT(sent(), ElementsAre("507"));
}

// Piece 21 grows by three levels, which is 3 of 101 and 6 of 102. The total under 100 rises from
// 300 to 303, while the growth of 102 finds no total here and must not create one. Piece 22 is
// worn by nobody and raises nothing.
TEST_F(GoodsAnswers, GrowthOfAWornPieceRaisesOnlyTotalsThatTheWearerHas) {
  const Ref<Hero> wearer = HeroModel::instance()->getHeroById(2);
  wearer->attrs = {makeAttribute(100, 300), makeAttribute(103, 7)};
  answer(401, list(0, list(1, 2), 900, gear<UserEquip>(21, 100, 2, 3), 500, list()));
  answer(401, list(0, list(4), 800, gear<UserEquip>(22, 100, 0, 7), 500, list()));
  ASSERT_EQ(wearer->attrs.size(), 2u);
  EXPECT_EQ(wearer->attrs[0]->value, 303);
  EXPECT_EQ(wearer->attrs[1]->value, 7);
  // The second answer has replaced the steps of the first, and reading them takes them away, so
  // the next read finds none.
  EXPECT_EQ(EquipModel::getInstance()->getEquipResult<EquipModel::LevelSteps>(), std::vector{4});
  EXPECT_FALSE(EquipModel::getInstance()->getEquipResult<EquipModel::LevelSteps>());
}

// Stack 31 holds 4 and 32 now 17 chips of the same base, together 21. The first piece leaves 11,
// enough for another ten, so the dot stays; the second leaves 1 and the dot goes.
TEST_F(GoodsAnswers, TheChipDotGoesWithTheLastPieceThatCanBeMade) {
  const Ref<EquipModel> model = EquipModel::getInstance();
  model->updateEquipChip(stack<EquipChip>(32, 100, 17));
  for (bool oneMore : {true, false}) {
    EquipRequests::compound(32, 10);
    answer(409, list(0, gear<UserEquip>(23, 100)));
    EXPECT_EQ(model->equipChipTips, oneMore);
  }
  EXPECT_EQ(model->getChipCountByBaseId(100), 1);
}

TEST_F(GoodsAnswers, FormationCardsFollowNewPlacesOnceTheyAreOpen) {
  // The new places are accepted at both levels, but only at 30 does a request for the cards
  // follow. The first sent() drops the change of places itself, so that the count below covers the
  // follow-up alone.
  for (int level : {19, 30}) {
    UserModel::getIns()->updateAttributeKeyByValue(50, level);
    HeroRequests::changePosition({1, 2, 0, 0, 0, 0}, {1, 0, 1});
    sent();
    answer(609, list(0, 500));
    EXPECT_EQ(sent().size(), level == 30 ? 1u : 0u);
  }
  // The wanted cards become the model's only when their own answer comes.
  answer(652, list(0, 500));
  EXPECT_THAT(HeroModel::instance()->elementsIds(), ElementsAre(1, 0, 1));
}

TEST_F(GoodsAnswers, ResultsAndTheHuntReachTheirModels) {
  // Each step begins with 0 or 1, which is stored as false or true; its two numbers follow in the
  // same order.
  answer(402, list(0, list(list(0, 30, 1), list(1, 5, 3)), 1000, 100, list(), 500, list()));
  EXPECT_THAT(*EquipModel::getInstance()->getEquipResult<EquipModel::RefineSteps>(),
              ElementsAre(testing::FieldsAre(false, 30, 1), testing::FieldsAre(true, 5, 3)));

  const Ref<MuhonModel> souls = MuhonModel::instance();
  const auto hunt = [&] {
    return std::tuple(souls->muhonQuility, souls->vipUsedTimes, souls->canCallOrangeMuhon,
                      souls->canCallPurpleMuhon, souls->muhonChipCount(),
                      souls->muhonStarCount.getValue(4), souls->muhonStarCount.getValue(5));
  };
  answer(2101, list(0, 3, 1, list(), true, false, 8, list(list(4, 2), list(5, 6))));
  EXPECT_EQ(hunt(), std::tuple(3, 1, true, false, 8, 2, 6));
  // Here the attributes come first and the quality stands behind the souls, unlike in 2101. Star 5
  // isn't named this time and keeps its 6, so the star counts are merged and not replaced.
  answer(2103, list(0, list(), 2, list(), 4, false, true, 9, list(list(4, 3))));
  EXPECT_EQ(hunt(), std::tuple(4, 2, false, true, 9, 3, 6));
}

// The plunder opens once the list is there, even an empty one. The chip it is for is taken from
// the request, as the answer doesn't name it.
TEST_F(GoodsAnswers, ChipsAreListedOnTheWayToThePlunder) {
  TreasureRequests::listChipsAndRob({.chipBaseId = 210});
  answer(509, list(list()));
  EXPECT_THAT(shown(), ElementsAre("plunder 210"));
}

TEST_F(GoodsAnswers, ACouponCountsAsAPurchaseInTheShop) {
  registerShopConfigs();
  tables.add("MallConfig", {{"id", 7}, {"type", 1}});
  tables.fill();
  const Ref<MallItemVO> bought = mallItem(7, 2);
  ShopModel::instance()->updateItem({bought});
  // The shop's own count has to follow, from 2 to 3, although the purchase went through the items
  // and no shop answer came. The empty bundle leaves nothing to tell, so no toast appears.
  ItemRequests::useCoupon(*ItemModel::instance()->getItem(72), 8);
  answer(301, list(0, list(count(72, 1)), bundle({})));
  EXPECT_EQ(bought->amount, 3);
  EXPECT_THAT(toasts.take(), IsEmpty());
}

TEST_F(GoodsAnswers, OnlyGoldThatWasSpentIsReported) {
  struct Noting : Analytics {
    // Sends both ways of reporting into one list, so the test needn't know which of them a
    // spending takes.
    void OnPurchase(Text item, int, double price) override { OnUse(item, toInt32(price)); }
    void OnUse(Text item, int number) override {
      told.push_back(item + " " + std::to_string(number));
    }
    Lines told;
  };
  const auto analytics = make<Noting>();
  AnalyticsMgr::instance().setAnalytics(analytics);
  // The first answer repeats the 100 gold already held and reports nothing; the second brings it
  // to 70, so 30 is reported.
  for (int gold : {100, 70}) answer(651, list(0, list(makeAttribute(1, gold))));
  // Silver alone is not reported.
  answer(2103, list(0, list(makeAttribute(2, 10))));
  // Only one of the two grades is reported, and its 100 can't come from a new total, as the answer
  // holds none.
  for (int grade : {RefineType::MEDIUM, RefineType::ADVANCED}) {
    EquipRequests::refine(21, grade, 10);
    answer(402, list(0));
  }
  EXPECT_THAT(analytics->told, ElementsAre("五行阵法开启 30", "装备精炼10次 100"));
  // The manager outlives the test and would go on reporting to this listener.
  AnalyticsMgr::instance().setAnalytics(make<Analytics>());
}

TEST_F(GoodsAnswers, ALateDrawTakesItsKindFromTheAnswer) {
  // Takes the place of the loader and doesn't call back, so the draw can't wait for or load
  // pictures here.
  core::links().load = [](const Paths&, const Callback<const Paths&>&) {};
  const auto info = make<RecruitInfo>();
  info->type = RecruitType::BIG_RECRUIT;
  // No request comes with this answer, so the kind of the draw has to be read from the info at its
  // end.
  connector->answer(608, list(0, list(card(5, 11)), 20, list(count(71, 4)), info));
  EXPECT_THAT(changes(), ElementsAre("gold: 20", "hero 5: place 0 slot 0 +1", "item 71: 4"));
  EXPECT_EQ(RecruitModel::instance()->curResultType, RecruitType::BIG_RECRUIT);
}

}  // namespace

}  // namespace game
