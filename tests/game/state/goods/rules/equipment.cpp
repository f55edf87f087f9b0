/*
 * Checks the rules for equipment: growth, sets, refinement, costs, order in the bag, and the pages
 * and dots that go with them. The fixture defines seven pieces, and a test adds the further rows
 * it needs. Pieces go into the model through ownEquip(), and the rules then look them up by id, by
 * wearer or by base. Id 404 stands throughout for something that has no row or no owner.
 */
#include "game/state/goods/rules/EquipDressUtil.h"
#include "game/state/goods/rules/EquipUtil.h"
#include "game/state/goods/rules/RulesTest.h"
#include "support/Alert.h"
#include "support/Box.h"

namespace game {
namespace {

struct EquipRules : RulesTest {
  // The values are the row ids in EquipConfig. Axe shares main type 1 with Sword, and Crown shares
  // 2 with Helmet, so the id and the main type can't stand in for each other.
  enum : int { Sword = 1, Helmet, Armour, Jewel, Axe, Crown, Saddle };

  EquipRules() {
    table("RoleConfig", "id", {{11}});
    table("EquipConfig", "id mainType quality star suitId baseAtk addAtk phaseLevel baseHp addHp",
          {{int{Sword}, 1, 3, 3, 7, 100, 5, 3},
           {int{Helmet}, 2, 3, 4, 7, 0, 5, 0, 10, 2},
           {int{Armour}, 3, 3, 3, 7},
           {int{Jewel}, 4, 3, 3, 7},
           {int{Axe}, 1, 3, 3, 0, 130, 0, 0, 100},
           {int{Crown}, 2, 9, 5},
           {int{Saddle}, 5, 1, 2}});
  }
};

TEST_F(EquipRules, GrowsWhatAPieceHasAtAll) {
  // Each rank counts as phaseLevel further levels: 100 + (10 + 2 * 3) * 5 = 180.
  EXPECT_EQ(EquipUtil::getEquipProperties(10, 2, Sword), (PropertyList{{102, 180}}));
  // The helmet has no base attack, so its attack doesn't appear here although it has a growth of
  // 5; health is 10 + 3 * 2 = 16.
  EXPECT_EQ(EquipUtil::getEquipBasePropertiesDesc(3, 1, Helmet), "生命+16\n");
  EXPECT_EQ(EquipUtil::getEquipAddPropertiesDesc(Helmet), "攻击:+5\n生命:+2\n");
  EXPECT_EQ(EquipUtil::getEquipProperties(1, 1, 404), PropertyList{});
}

TEST_F(EquipRules, SumsAndComparesGroups) {
  const Equips sword = EquipUtil::equipsByIds({ownEquip(Sword)->id, 404});
  // The sum starts from the list passed in, so 1 + 100 makes 101, and the unknown id 404 adds
  // nothing.
  EXPECT_EQ(EquipUtil::getEquipsProperty(sword, {{102, 1}}), (AttributeSum{{102, 101}}));
  // The change is the second group minus the first: attack 130 - 100 = 30. A null piece is
  // skipped, and a difference of 0 keeps its entry.
  EXPECT_EQ(EquipUtil::getEquipsChangeProperty(sword, {ownEquip(Axe), nullptr}),
            (AttributeSum{{101, 100}, {102, 30}}));
  EXPECT_EQ(EquipUtil::getEquipsChangeProperty(sword, sword), (AttributeSum{{102, 0}}));
}

TEST_F(EquipRules, OpensTheTiersOfASetThatIsWorn) {
  table("SuitConfig", "id suitId name amount hp attack",
        {{1, 7, "玄武", 2, 50}, {2, 7, "又名", 4, 70, 9}, {3, 8, "别的", 2, 1}});
  EXPECT_EQ(EquipUtil::getSuitNameByBaseId(Jewel), "玄武");
  // The tiers of suit 7 add up, 50 + 70 = 120 health, and the name comes from the first tier.
  EXPECT_EQ(EquipUtil::getSuitTotalProperties(Sword), (PropertyList{{102, 9}, {101, 120}}));
  EXPECT_EQ(EquipUtil::getSuitTotalProperties(Axe), PropertyList{});

  const Ref<Hero> hero = ownHero(11);
  const double sword = ownEquip(Sword, hero)->id;
  for (int piece : {Helmet, Armour}) ownEquip(piece, hero);
  const Ref<UserEquip> jewel = ownEquip(Jewel);
  EXPECT_TRUE(EquipUtil::isOpenSuitPropertiesByCount(3, sword));
  // A count of 0 asks for the full set: false with three pieces worn, true below once the jewel
  // makes four.
  EXPECT_FALSE(EquipUtil::isOpenSuitPropertiesByCount(0, sword));
  EXPECT_FALSE(EquipUtil::isOpenSuitPropertiesByCount(1, jewel->id));
  jewel->heroId = hero->id;
  EXPECT_TRUE(EquipUtil::isOpenSuitPropertiesByCount(0, sword));
}

TEST_F(EquipRules, CountsRefinementsByFinalDamage) {
  table("EquipConfig", "id addHarmLimit harmLimit", {{20, 10, 100}, {21, 0, 100}, {22, 15, 100}});
  table("AttributeConfig", "id name", {{114, "免伤"}, {115, "伤害"}});
  const Ref<UserEquip> equip = ownEquip(20);
  // The times are the value of attribute 115 divided by addHarmLimit, 30 / 10 = 3. A limit of 0, a
  // missing 115 or a 115 without a value gives 0.
  for (auto [refined, base, times] : {std::tuple{"115_30|114_20", 20, 3},
                                      {"115_30|114_20", 21, 0},
                                      {"114_20", 20, 0},
                                      {"115|114_20", 20, 0},
                                      {"", 20, 0}}) {
    equip->refineAttrs = refined;
    EXPECT_EQ(EquipUtil::getRefineTimes(equip->id, cfg<EquipConfig>(base)), times) << refined;
  }
  equip->refineAttrs = "114_20|101_5|115_30";
  EXPECT_EQ(EquipUtil::getRefinePropertiesDesc(equip->id), "伤害:+30\n免伤:+20\n");
  // 100 / 15 is rounded down to 6.
  EXPECT_EQ(EquipUtil::getRefineLimit(cfg<EquipConfig>(22)), 6);
  EXPECT_EQ(EquipUtil::getRefineLimit(cfg<EquipConfig>(21)), 0);

  table("RefineRateConfig", "id starLevel mainType baseRate",
        {{1, 3, 1, 10}, {2, 3, 1, 20}, {3, 3, 2, 30}});
  // Rows 1 and 2 both fit the sword. The rate is taken from the second, while getRefineRateCfg()
  // gives the first.
  EXPECT_EQ(EquipUtil::getBaseRefineRateByUserEquip(ownEquip(Sword)), 20);
  EXPECT_EQ(EquipUtil::getRefineRateCfg(cfg<EquipConfig>(Sword))->id, 1);
  EXPECT_FALSE(EquipUtil::getRefineRateCfg(cfg<EquipConfig>(Helmet)));
}

TEST_F(EquipRules, PaysUpgradesWithUntouchedSpares) {
  const double own = ownEquip(Sword)->id;
  ownEquip(Axe);
  ownEquip(Sword, ownHero(11));
  ownEquip(Sword, nullptr, 1);
  ownEquip(Sword)->ranks = 1;
  ownEquip(Sword)->refineAttrs = "115_1";
  ownEquip(Sword)->heroId = 404;  // a card that is gone
  ownEquip(Sword);
  // The piece whose wearer is gone and the plain last one count. The piece to be upgraded, the
  // axe, and those that are worn, levelled, ranked or refined don't.
  EXPECT_EQ(EquipUtil::getUpgradePayCount(Sword, own), 2);
}

TEST_F(EquipRules, PricesTheNextLevelByMainType) {
  table("ExpConfig", "id weaponSilver equipSilver jewelrySilver", {{7, 10, 20, 30}});
  // The cost is the silver for the main type times the star, plus 1, as in formula 2: 20 * 4 + 1 =
  // 81 for the helmet. The saddle's main type has no silver column and costs 1, and level 8 has no
  // row and costs 0.
  for (auto [piece, cost] :
       {std::pair{Sword, 31}, {Helmet, 81}, {Armour, 61}, {Jewel, 91}, {Saddle, 1}}) {
    EXPECT_EQ(EquipUtil::getEquipStrengthCost(ownEquip(piece, nullptr, 7)), cost) << piece;
  }
  EXPECT_EQ(EquipUtil::getEquipStrengthCost(ownEquip(Sword, nullptr, 8)), 0);
}

TEST_F(EquipRules, OrdersTheBag) {
  const Equips order{ownEquip(Jewel, ownHero(11)),
                     ownEquip(Crown),
                     ownEquip(Sword, nullptr, 2),
                     ownEquip(Axe),
                     ownEquip(Sword),
                     ownEquip(Armour),
                     ownEquip(Helmet),
                     ownEquip(Jewel)};
  // The input is reversed, so pieces that compared as equal would not get back into place by
  // keeping their order.
  EXPECT_EQ(sorted(Equips(order.rbegin(), order.rend()), EquipUtil::sortEquip), order);
  EXPECT_EQ(EquipUtil::sortEquip(ownEquip(Axe), ownEquip(Axe)), 0);
}

TEST_F(EquipRules, SumsWhatIsWorn) {
  const Ref<Hero> hero = ownHero(11);
  const Ref<UserEquip> crown = ownEquip(Crown, hero, 4);
  ownEquip(404, hero, 1)->ranks = 2;
  ownEquip(Sword, nullptr, 50);
  // Spare pieces carry hero id 0, yet asking for hero 0 must not return them.
  EXPECT_EQ(EquipDressUtil::getHeroEquipsByHeroId(0), Equips{});
  EXPECT_EQ(EquipUtil::getHeroEquipIdByMainType(hero->id, 2), crown);
  EXPECT_EQ(
      (Ints{EquipDressUtil::getHeroEquipsTotalCount(), EquipDressUtil::getHeroEquipsTotalLevel(),
            EquipDressUtil::getHeroEquipsTotalQuality(),
            EquipDressUtil::getHeroEquipsTotalPhase()}),
      (Ints{2, 5, 9, 2}));
}

TEST_F(EquipRules, CompoundsFromAllStacksAndShowsTheDotOnceOpen) {
  table("EquipConfig", "id chips", {{20, 10}});
  constants({{77, 11}});
  const Ref<EquipModel> model = EquipModel::getInstance();
  model->updateEquipChip(chips<EquipChip>(20, 9), false);
  EXPECT_FALSE(EquipUtil::canCompound(20));
  model->updateEquipChip(chips<EquipChip>(20, 1), false);
  EXPECT_TRUE(EquipUtil::canCompound(20));

  model->equipChipTips = model->equipTip = true;
  EXPECT_FALSE(EquipUtil::popEquipChipTip());
  // The player is at level 10, so the dot opens when constant 77 falls from 11 to 10.
  constants({{77, 10}});
  EXPECT_TRUE(EquipUtil::popEquipChipTip());
  EXPECT_FALSE(EquipUtil::popEquipTips());  // without any piece
}

TEST_F(EquipRules, OffersRoomOnlyWithAFirstSize) {
  table("LanguageConfig", "id desc", {{10019, "#1格#2金"}});
  support::Alert alert(*stage, steps);
  int answer = 0;
  EquipUtil::extendEquipBag({});
  EXPECT_EQ(alert.message(), "");
  constants({{29, 40}});
  // The price is 25 for each step of 5 begun beyond the first size of 40: 44 is still in the first
  // step, 45 starts the second and costs 50.
  for (auto [size, text] : {std::pair{40, "5格25金"}, {44, "5格25金"}, {45, "5格50金"}}) {
    set(Keys::EQUIP_BAG_SIZE, size);
    EquipUtil::extendEquipBag([&](int flag) { answer = flag; });
    EXPECT_EQ(alert.message(), text);
  }
  alert.answer(AFlagType::SURE);
  EXPECT_EQ(answer, AFlagType::SURE);
  EXPECT_EQ(sent(), Texts{});
}

TEST_F(EquipRules, AStripOfStarsCanBeUsedAgain) {
  const auto strip = make<Container>();
  for (int i = 0; i < 5; ++i) {
    const auto star = support::box(20, 20);
    star->setX(i * 30);
    strip->addChild(star);
  }
  auto placesOf = [&](int stars, bool layout) {
    EquipUtil::setEquipStar(strip, stars, layout);
    Ints places;
    for (const Ref<Node>& star : strip->children()) {
      if (star->visible()) places.push_back(star->x());
    }
    return places;
  };
  // Three stars of width 20 at a step of 25 take 70 of the strip's 140, which leaves 35 on the
  // left.
  EXPECT_EQ(placesOf(3, true), (Ints{35, 60, 85}));
  EXPECT_EQ(placesOf(1, true), Ints{60});
  EXPECT_EQ(placesOf(7, true), (Ints{0, 30, 60, 90, 120}));
  // Without layout the stars stand at their first places again, although the calls before had
  // moved them.
  EXPECT_EQ(placesOf(2, false), (Ints{0, 30}));
}

}  // namespace
}  // namespace game
