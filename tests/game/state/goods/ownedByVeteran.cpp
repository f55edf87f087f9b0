/*
 * Drives an account with plenty of goods through goods requests and holds the client's models
 * against the player record on the server's side. A request call only sends; run lets time pass so
 * that the answer can reach the models, so each check comes after a run. Some tests shape the
 * server's record through player() first, then watch what a request does to it. Tests that need
 * particular goods search the models for them instead of naming ids, so they depend on the account
 * owning such goods.
 */
#include "game/state/goods/OwnedTest.h"
#include "game/state/goods/equipment/EquipRequests.h"
#include "game/state/goods/heroes/HeroRequests.h"
#include "game/state/goods/items/ItemRequests.h"
#include "game/state/goods/rules/BagExtension.h"
#include "game/state/goods/rules/EquipUtil.h"
#include "game/state/goods/rules/HeroDressTipUtil.h"
#include "game/state/goods/rules/HeroUtil.h"
#include "game/state/goods/souls/MuhonRequests.h"
#include "game/state/goods/treasures/TreasureRequests.h"
#include "net/commands/UserCmd.h"
#include "support/GameTest.h"

namespace game {

namespace {

using Keys = PlayerAttributeKeys;

/// The real requests on the real wire.
struct VeteransGoods : support::GameTest {
  // Returns the first match in the order of values(), so repeated calls on unchanged goods give
  // the same record. A missing match throws, which ends the test at the search instead of handing
  // a null reference to the request.
  template <class T, class Test>
  static Ref<T> first(const ById<T>& owned, Test test) {
    for (const Ref<T>& record : owned.values()) {
      if (test(*record)) return record;
    }
    throw std::runtime_error("the veteran owns no such thing");
  }
  template <class Gear>
  static Ref<Gear> spare(const ById<Gear>& owned) {
    return first(owned, [](const Gear& gear) { return !isWorn(gear); });
  }
  template <class Gear>
  static Ref<Gear> worn(const ById<Gear>& owned) {
    return first(owned, isWorn<Gear>);
  }
  static Ref<Hero> spareHero() {
    return first(HeroModel::instance()->heroHash(),
                 [](const Hero& hero) { return hero.index == 0; });
  }

  /// The answer changes the models, and fresh lists from the server find nothing to correct.
  void expectFollowed(const char* action) {
    // Names the step in the failure message, as one test calls this helper many times.
    SCOPED_TRACE(action);
    // Call this right after the request and before another run. The snapshot has to precede the
    // answer, or it would already equal the state it is compared with.
    const auto before = ownedState();
    run(500);
    const auto followed = ownedState();
    // The streamed toasts are taken only when the check fails, so a refusal that was told on
    // screen appears in the message.
    EXPECT_TRUE(followed != before) << testing::PrintToString(toasts.take());
    // Asks for the lists anew. They overwrite what the models worked out from the answer, so a
    // model that followed it wrongly now differs from the earlier snapshot.
    for (int cmd : {601, 602, 654, 408, 410, 507, 509, 2107}) requestQuietly(cmd);
    run(1000);
    EXPECT_THAT(followed, testing::ContainerEq(ownedState()));
    // Drops the toasts of this step so that the next step's message does not carry them.
    toasts.take();
  }

  support::Toasts toasts;
};

TEST_F(VeteransGoods, AreAllThereAfterTheLogin) {
  const auto expectAll = [](const auto& held, const auto& owned) {
    // Two empty lists would have equal sizes and prove nothing.
    EXPECT_FALSE(owned.empty());
    EXPECT_EQ(held.size(), owned.size());
  };
  expectAll(HeroModel::instance()->listHeros(), player().heroList);
  expectAll(HeroModel::instance()->listHeroClips(), player().heroChipList);
  expectAll(EquipModel::getInstance()->equipHash().values(), player().userEquipList);
  expectAll(EquipModel::getInstance()->equipChipHash().values(), player().equipChipList);
  expectAll(TreasureModel::getInstance()->treasureHash().values(), player().treasureList);
  expectAll(TreasureModel::getInstance()->treasureChipHash().values(), player().treasureChipList);
  expectAll(MuhonModel::instance()->muhonList(), player().muhonList);
  expectAll(ItemModel::instance()->itemHash().values(), player().userItemList);
  expectAll(ItemModel::instance()->getRewardHashArray(), player().rewardCenterInfo);
  EXPECT_EQ(BattleModel::instance()->getBattleHeroByIndex(0),
            HeroModel::instance()->getMainRoleCard());
}

TEST_F(VeteransGoods, GiveTheTotalsThatTheScreensPromise) {
  // Compares two ways to a hero's totals, value by value. They may differ by up to 1, and a
  // failure names the hero's base id.
  for (const Ref<Hero>& hero : HeroModel::instance()->heroHash().values()) {
    const Properties counted = *HeroUtil::cardTotalPropertyValuesByHero(hero);
    const Properties told = HeroUtil::cardTotalPropertyByHero(hero);
    for (std::size_t i = 0; i < told.size(); ++i) EXPECT_NEAR(told[i], counted[i], 1) << hero->base;
  }
}

// The steps share one account and build on each other: each starts from the goods that the one
// before left. The references to equips and treasures stay bound to the models, so every search
// sees the current state.
TEST_F(VeteransGoods, StayAsTheServerHasThem) {
  const Ref<HeroModel> heroes = HeroModel::instance();
  const Ref<BattleModel> lineup = BattleModel::instance();
  const ById<UserEquip>& equips = EquipModel::getInstance()->equipHash();
  const ById<Treasure>& treasures = TreasureModel::getInstance()->treasureHash();

  HeroRequests::feed(lineup->heroIdInSlot(1), {spareHero()->id});
  expectFollowed("feed");
  HeroRequests::combine(heroes->listCombineClips().at(0));
  expectFollowed("combine");
  HeroRequests::changeFightHero(heroes->heroNewList.at(0), 2);
  expectFollowed("change a hero");
  // The reverse iterators hand over the same hero ids from the last place to the first.
  HeroRequests::changePosition({lineup->battleHeroIds.rbegin(), lineup->battleHeroIds.rend()},
                               heroes->elementsIds());
  expectFollowed("change places");

  EquipRequests::strengthen(spare(equips)->id, StrengType::ORDINARY_STRENG);
  expectFollowed("strengthen a piece");
  const Ref<UserEquip> piece = worn(equips);
  // Copied before the piece is taken off, because the later requests need the former wearer's id
  // and the record's own heroId is due to change.
  const double wearer = piece->heroId;
  EquipRequests::takeOff(piece->id);
  expectFollowed("take off a piece");
  EquipRequests::dress(wearer, piece->id);
  expectFollowed("put it on");
  // Both searches find the same treasure, since nothing runs between them.
  TreasureRequests::takeOff(worn(treasures)->heroId, worn(treasures)->id);
  expectFollowed("take off a treasure");
  // Two requests go out, one for each target, before the one check that follows them.
  for (int target : {DressType::EQUIP, DressType::MUHON})
    EquipRequests::oneKey(wearer, OneKeyType::ONE_KEY_EQUIP, target);
  expectFollowed("put on the best");

  const ById<Muhon>& souls = MuhonModel::instance()->muhonHash();
  MuhonRequests::strengthen(worn(souls)->id, {spare(souls)->id});
  expectFollowed("feed a soul");
  ItemRequests::claimRewards({ItemModel::instance()->getRewardHashArray().at(0)->id});
  expectFollowed("claim");
}

TEST_F(VeteransGoods, AreGivenRoomAtThePriceThatIsAsked) {
  struct Bag {
    int type, sizeKey, firstSizeId;
  };
  for (const Bag& bag :
       {Bag{BagType::EQUIP, Keys::EQUIP_BAG_SIZE, ConstantType::PLAYER_EQUIP_MAX},
        {BagType::HERO, Keys::HERO_BAG_SIZE, ConstantType::PLAYER_ROLE_MAX},
        {BagType::TREASURE, Keys::TREASURE_BAG_SIZE, ConstantType::PLAYER_TREASURE_MAX}}) {
    // Price and gold are both read before the request, while the bag still has its old size.
    const int price = BagExtension::cost(bag.sizeKey, bag.firstSizeId);
    const int gold = player().value(Keys::GOLDEN);
    requestWith(int{bag.type}, UserCmd::EXTEND_BAG, int{bag.type});
    run();
    EXPECT_EQ(player().value(Keys::GOLDEN), gold - price) << bag.type;
  }
}

TEST_F(VeteransGoods, CompoundWhileTheBagShowsRoom) {
  const auto idle = [&] {
    return static_cast<int>(std::ranges::count(player().userEquipList, 0, &UserEquip::heroId));
  };
  const int before = idle();
  // Leaves room for exactly one more idle piece. With 7 idle pieces the size becomes 8: the first
  // compound fills it, and the second must be refused, so the count ends at 8 and not 9.
  player().attributes[Keys::EQUIP_BAG_SIZE] = before + 1;
  for (int i = 0; i < 2; ++i) {
    // Searched again in each round, because the first compound uses up fragments. Without a second
    // stack that is large enough, the search throws.
    const Ref<EquipChip> chips = first(EquipModel::getInstance()->equipChipHash(), [](auto& stack) {
      return EquipUtil::canCompound(stack.baseId);
    });
    EquipRequests::compound(chips->id, EquipUtil::getCompoundNeedCount(chips->baseId));
    run();
  }
  EXPECT_EQ(idle(), before + 1);
}

TEST_F(VeteransGoods, LiftACompanionAsFarAsTheScreensPromise) {
  const int top = player().mainCard()->level;
  const Ref<Hero> hero = player().lineup().at(1);
  const Ref<Hero> food = player().heroList.back();
  // Five levels from two below the main card end three above it: with a main card at 50, the
  // companion goes from 48 to 53. Passing the main card within one request is allowed.
  hero->level = top - 2;
  hero->exp = 0;
  HeroRequests::strengthenWithSpirit(hero->id, 5);
  run();
  EXPECT_EQ(hero->level, top + 3);

  hero->level = top - 1;
  food->level = top;
  // Worked out before feeding, while the eaten card still exists: the experience within its level
  // plus the amount set for its base.
  const int exp =
      HeroUtil::cardCurLevelExp(food) + LocalDataMgr::getCfg<RoleConfig>(food->base)->exp;
  const int promised = HeroUtil::cardExpGetToLevel(hero, exp);
  EXPECT_GT(promised, top);
  HeroRequests::feed(hero->id, {food->id});
  run();
  EXPECT_EQ(hero->level, promised);

  // Until the main card has caught up, and nothing is paid for a refusal
  const Ref<Hero> spare = player().heroList.back();
  // Gathers what a refused request could change: growth, silver, spirit, and the last card, which
  // would be gone if it had been eaten.
  const auto owned = [&] {
    return std::tuple(hero->level, hero->exp, player().value(Keys::SILVER),
                      player().value(Keys::LING_QI), player().heroList.back());
  };
  const auto before = owned();
  HeroRequests::strengthenWithSpirit(hero->id, 1);
  HeroRequests::feed(hero->id, {spare->id});
  run();
  EXPECT_EQ(owned(), before);
  toasts.take();
}

TEST_F(VeteransGoods, LoseTheLeastGrownCopiesToARank) {
  const int base = player().lineup().at(1)->base;
  // Removes the other copies outside the lineup, so that payment has just the three cards given
  // below to choose from.
  std::erase_if(player().heroList, [&](auto& hero) { return hero->base == base && !hero->index; });
  const auto copies = player().give({{ItemType::CARD, base, 3}})->heros;
  copies[0]->level = 2;
  copies[2]->ranks = 1;
  // The untouched copy goes first, then the one at level 2, and the one with a rank last, so a
  // rank outweighs a level.
  for (int eaten : {1, 0, 2})
    EXPECT_EQ(player().pay({{ItemType::CARD, base}})->heroList.at(0), copies[eaten]->id);
}

TEST_F(VeteransGoods, AreExchangedForTheSoulsThatTheGreenArrowsMean) {
  // Of one quality, but the last has more potential. Two slots are open
  constexpr int Hit = 505, Dodge = 506, Attack = 501;
  player().attributes[Keys::PLAYER_LEVEL] = constant(ConstantType::MUHON_GRID_OPEN_LEVEL);
  player().muhonList.clear();
  // Hit and Dodge go to the main card at positions 1 and 2. Attack skips the rest of the loop and
  // stays unworn, as the better soul that the arrow must point to.
  for (int position = 0; int soul : {Hit, Dodge, Attack}) {
    Muhon& given = *player().give({{ItemType::MUHON, soul}})->muhons.at(0);
    if (soul == Attack) continue;
    given.heroId = player().mainCard()->id;
    given.position = ++position;
  }
  // Logs in only now, so that the client loads the record as altered above.
  play("login veteran");
  const Ref<Hero> hero = HeroModel::instance()->getMainRoleCard();
  EXPECT_TRUE(HeroDressTipUtil::betterMuhonByHero(hero));
  EquipRequests::oneKey(hero->id, OneKeyType::ONE_KEY_EQUIP, DressType::MUHON);
  run();
  // The exchange has to settle the arrow: if it still pointed to a better soul, the hint and the
  // server would disagree on what is best.
  EXPECT_FALSE(HeroDressTipUtil::betterMuhonByHero(hero));
}

}  // namespace

}  // namespace game
