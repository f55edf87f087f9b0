/*
 * Takes equipment and treasures through their growth screens: strengthening, refining, upgrading
 * and the limits of each. openPiece() and openTreasure() pick a spare one, remember its id and
 * open the page; piece() and treasure() then read the client's copy, player() the server's. Many
 * tests disturb an answer with a fault and check that growth is neither lost nor counted twice.
 * The GearGrowth tests at the end need no screen and call the calculations directly.
 */
#include "features/equipment/bag/TreasureBagPage.h"
#include "features/equipment/growth/EquipRefining.h"
#include "features/equipment/parts/TreasureTexts.h"
#include "game/state/Answer.h"
#include "game/state/Pages.h"
#include "game/state/goods/GoodsTypes.h"
#include "net/commands/EquipCmd.h"
#include "support/GameTest.h"
#include "support/Toasts.h"

namespace features::equipment {
namespace {

constexpr int Fan = 601;      // five stars, of a set; each refinement adds 5, up to 50
constexpr int Mirror = 6301;  // four stars; each refinement adds 48 attack

class GearScreens : public support::GameTest {
 protected:
  /// The last of its kind, which nobody wears.
  template <class Gear>
  static double spare(const ById<Gear>& owned, int baseId) {
    double id = Unset;
    for (const Ref<Gear>& gear : owned.values()) {
      if (gear->baseId == baseId && !isWorn(*gear)) id = gear->id;
    }
    return id;
  }

  // Chooses again at each call and overwrites _id, so everything afterwards speaks of the piece
  // opened last.
  void openPiece(const std::string& button) {
    _id = spare(EquipModel::getInstance()->equipHash(), Fan);
    pages::equipInfo.open(_id, Fan);
    play("tap EquipSuitWin/" + button);
  }

  void openTreasure(const std::string& button) {
    _id = spare(TreasureModel::getInstance()->treasureHash(), Mirror);
    pages::treasureInfo.open(_id, Mirror);
    play("tap TreasureFateInfoPage/" + button);
  }

  // Asks the model each time instead of keeping a reference, since a new list from the server may
  // bring another object for the same id.
  Ref<UserEquip> piece() const { return EquipModel::getInstance()->getEquip(_id); }
  Ref<Treasure> treasure() const { return TreasureModel::getInstance()->getTreasure(_id); }

  void expectRefinedAsOnTheServer() {
    // Without this line two copies that were never refined would pass as equal.
    EXPECT_NE(piece()->refineAttrs, "");
    EXPECT_EQ(piece()->refineAttrs, player().equip(_id)->refineAttrs);
    EXPECT_EQ(piece()->successRate, player().equip(_id)->successRate);
  }

  double _id = Unset;
};

TEST_F(GearScreens, RefinementsCountHoweverTheirReplayEnds) {
  openPiece("refineBtn");
  // Goes back after one second, while the replay is still running.
  play("tap refineFiveBtn \n rest 1s \n tap returnBtn");
  expectRefinedAsOnTheServer();

  for (const std::string fault : {"doubled", "late 15s"}) {
    SCOPED_TRACE(fault);
    openPiece("refineBtn");
    // The fault is mended right after the tap, so it hits this one request. The rest covers the 15
    // seconds of delay and the replay behind them.
    play("fault EQUIP_REFINE " + fault + "\n tap refineFiveBtn \n mend \n rest 28s");
    Managers::alerts().close();  // about the time-out
    expectRefinedAsOnTheServer();
    EXPECT_EQ(textAt("refineTimeTF"), plus(EquipRefining(player().equip(_id)).count()));
    play("tap returnBtn");
  }
}

TEST_F(GearScreens, ARefinementThatIsSentAgainCountsToo) {
  openPiece("refineBtn");
  play("fault EQUIP_REFINE late 15s \n tap refineFiveBtn \n mend \n rest 18s");
  play("tap 重发 \n rest 15s");
  expectRefinedAsOnTheServer();
}

// The page is left before the answer comes after two seconds, and three seconds are run. The model
// must take in the result without the screen that asked.
TEST_F(GearScreens, ARefinementWhoseScreenIsGoneIsListed) {
  openPiece("refineBtn");
  play("fault EQUIP_REFINE late 2s \n tap refineFiveBtn");
  SceneMgr::instance().back();
  run(3000);
  expectRefinedAsOnTheServer();
}

TEST_F(GearScreens, RefinementsCountThoughAnOlderListComesBeforeTheirAnswer) {
  openPiece("refineBtn");
  // The list is asked for before the refinement but answered after two seconds, so it brings the
  // old values while the refinement is still under way. The answer after three seconds has to
  // prevail.
  play("fault LIST_USER_EQUIP_BAG late 2s \n fault EQUIP_REFINE late 3s");
  requestQuietly(EquipCmd::LIST_USER_EQUIP_BAG);
  play("tap refineFiveBtn \n mend \n rest 25s");
  expectRefinedAsOnTheServer();
}

TEST_F(GearScreens, ChipsThatMakeNoMorePiecesKeepTheirPlaceAndOfferTheirSources) {
  play("open equipBag \n tap chipBtn");
  const std::string name = textAt("EquipChipComp:1/nameTF");
  EXPECT_EQ(textAt("EquipChipComp:1/countTF"), "37/25");
  // One piece costs 25 of the 37 chips and leaves 12. That is too few for another, so the button
  // for compounding gives way to the one that shows the sources.
  play("tap EquipChipComp:1/compoundBtn \n tap EquipSuitWin/closeBtn");
  EXPECT_EQ(textAt("EquipChipComp:1/nameTF"), name);
  EXPECT_EQ(textAt("EquipChipComp:1/countTF"), "12/25");
  EXPECT_FALSE(shows("EquipChipComp:1/compoundBtn"));
  play("agree \n tap EquipChipComp:1/collectBtn \n wait whereToGet");
}

TEST_F(GearScreens, AnAutomaticRunEndsAtTheCapWithOneToast) {
  support::Toasts toasts;
  openPiece("strengthBtn");
  // Set on both sides, or the client and the server would disagree about the starting level. The
  // page is closed and opened again to show it, and six levels remain to the cap of 120.
  player().equip(_id)->equipLevel = piece()->equipLevel = 114;
  play("tap returnBtn");
  openPiece("strengthBtn");
  play("tap autoStrengthBtn \n rest 12s");
  EXPECT_EQ(textAt("equipLevelTF"), "120");
  play("pale autoStrengthBtn \n pale EquipStrengthPage/strengthBtn");
  EXPECT_EQ(toasts.take(), std::vector{textOf(10008)});
  play("agree");
}

TEST_F(GearScreens, StrengtheningGoesOnAfterARefusalAndCountsADoubledAnswerOnce) {
  openPiece("strengthBtn");
  play("fault EQUIP_STRENG refused \n tap EquipStrengthPage/strengthBtn \n mend");
  EXPECT_EQ(textAt("equipLevelTF"), "0");
  play("fault EQUIP_STRENG doubled \n tap EquipStrengthPage/strengthBtn");
  play("tap autoStrengthBtn \n rest 3s");  // during the replay it does nothing
  EXPECT_EQ(textAt("equipLevelTF"), "1");
  EXPECT_EQ(player().equip(_id)->equipLevel, 1);
}

TEST_F(GearScreens, TheWayBackToAPieceThatIsGoneLeadsPastIt) {
  for (const std::string page : {"upgradeBtn", "refineBtn"}) {
    play("open equipBag");
    openPiece(page);
    play("open bag");
    // The piece disappears while another page covers its own. Going back must skip the page that
    // has nothing left to show and end at the bag.
    EquipModel::getInstance()->deleteEquip({_id});
    SceneMgr::instance().back();
    play("wait EquipBagPage");
  }
}

TEST_F(GearScreens, GrowthIsPaleAtItsLimit) {
  openPiece("refineBtn");
  play("lit refineBtn");
  // Both values stand at their limit of 50. Writing the text alone changes no button; the call to
  // the model below is what lets the page know.
  piece()->refineAttrs = "115_50|114_50";
  EquipModel::getInstance()->updateUserEquip(piece());
  play("pale refineBtn \n pale refineFiveBtn \n tap refineBtn \n wait " + textOf(10025));
  play("tap returnBtn");
  openPiece("upgradeBtn");
  play("lit EquipUpgradePage/upgradeBtn");
  piece()->ranks = LocalDataMgr::getCfg<EquipConfig>(Fan)->updateRankLimit;
  EquipModel::getInstance()->updateUserEquip(piece());
  play("pale EquipUpgradePage/upgradeBtn \n tap EquipUpgradePage/upgradeBtn");
  play("wait " + textOf(10024) + "\n tap returnBtn");
  openTreasure("refineBtn");
  play("lit TreasureRefinePage/refineBtn");
  const int limit = LocalDataMgr::getCfg<TreasureConfig>(Mirror)->refineAtkLimit;
  treasure()->refineAttrs = "102_" + std::to_string(limit);
  TreasureModel::getInstance()->updateTreasure({treasure()}, false);
  play("pale TreasureRefinePage/refineBtn");
}

TEST_F(GearScreens, AnUpgradeIsSentOnceAndShowsTheNewRank) {
  openPiece("upgradeBtn");
  // The second tap comes while the first is being dealt with; a rank of 2 would mean that both
  // were sent.
  play("tap EquipUpgradePage/upgradeBtn \n tap EquipUpgradePage/upgradeBtn \n rest 2s");
  EXPECT_EQ(player().equip(_id)->ranks, 1);
  EXPECT_EQ(textAt("current/phaseTF"), "+1");
  EXPECT_EQ(textAt("preview/phaseTF"), "+2");
}

TEST_F(GearScreens, APieceThatIsNotOwnedOffersNothing) {
  // No piece has the id -1, so the page can show only what the base id tells.
  pages::equipInfo.open(-1, Fan);
  play("wait 扶桑扇");
  for (const char* button : {"strengthBtn", "upgradeBtn", "refineBtn", "changeBtn", "takeOffBtn"})
    EXPECT_FALSE(shows(std::string("EquipSuitWin/") + button)) << button;
}

TEST_F(GearScreens, ThePickerTakesFiveAndOnlyItsConfirmationKeepsThem) {
  support::Toasts toasts;
  openTreasure("strengthBtn");
  play("tap autoAddBtn \n tap slot1 \n tap SelectTreasureWin/TreasureSelcetComp:6");
  EXPECT_EQ(textAt("SelectTreasureWin/countTF"), "5");
  play("tap SelectTreasureWin/closeBtn \n tap TreasureStrengthPage/strengthBtn");
  play("tap slot1 \n tap SelectTreasureWin/okBtn \n tap TreasureStrengthPage/strengthBtn");
  EXPECT_EQ(toasts.take(), (std::vector<std::string>{"请选择消耗的宝物", textOf(7005)}));

  play("tap slot1 \n tap SelectTreasureWin/TreasureSelcetComp \n tap SelectTreasureWin/okBtn");
  // Read before the tap, because the promised gain has to equal the level reached from zero.
  const std::string promised = textAt("levelGainTF");
  play("tap TreasureStrengthPage/strengthBtn");
  EXPECT_EQ(plus(treasure()->level), promised);
  EXPECT_EQ(textAt("info/expTF"), "0");
}

TEST_F(GearScreens, ATreasureIsRefinedOnceForEachAnswer) {
  openTreasure("refineBtn");
  int times = 0;
  for (const std::string fault : {"late 15s", "doubled", "late 100"}) {
    // The price grows with the refinements already made: 4, 8 and 12 stars for the three passes.
    const std::string need =
        "/" + std::to_string(4 * (times + 1));  // its stars, each time once more
    EXPECT_TRUE(textAt("spare/numTF").ends_with(need)) << textAt("spare/numTF");
    play("fault TREASURE_REFINE " + fault +
         "\n tap TreasureRefinePage/refineBtn \n mend \n rest 18s");
    Managers::alerts().close();  // about the time-out
    // The counter goes up inside this check, which evaluates its arguments once, so the line below
    // already compares with the new number. The attack runs through 48, 96 and 144.
    EXPECT_EQ(treasure()->refineAttrs, "102_" + std::to_string(48 * ++times)) << fault;
    EXPECT_EQ(textAt("current/levelTF"), std::to_string(times)) << fault;
  }
}

TEST_F(GearScreens, TheGuideIsGivenTheFirstTreasureWithEnoughStars) {
  play("open treasureBag \n wait TreasureBagComp");
  const auto bag = pages::treasureBag.view().as<TreasureBagPage>();
  // The bag holds a treasure that satisfies four stars but none that satisfies seven; the result
  // tells the guide whether it found one.
  EXPECT_TRUE(bag->switchFun("V3_8", "4"));
  EXPECT_FALSE(bag->switchFun("V3_8", "7"));
}

using GearGrowth = support::TablesTest;

TEST_F(GearGrowth, ARefinementRaisesBothValuesAndThePrice) {
  const auto piece = make<UserEquip>();
  piece->baseId = Fan;
  EquipRefining refining(piece);
  const EquipRefining::Price first = refining.price(RefineType::ORDINARY);

  // A try that does not succeed only moves the success rate and yields no attributes.
  EXPECT_TRUE(refining.apply({.progress = 30}).empty());
  EXPECT_EQ(piece->successRate, 30);
  EXPECT_EQ(piece->refineAttrs, "");

  EXPECT_EQ(refining.apply({.raised = true}), (AttributeSum{{114, 5}, {115, 5}}));
  EXPECT_EQ(piece->refineAttrs, "115_5|114_5");
  // After one refinement silver and stones cost twice the first price.
  EXPECT_EQ(refining.price(RefineType::ORDINARY),
            (EquipRefining::Price{0, 2 * first.silver, 2 * first.stones}));

  piece->refineAttrs = "115_70|114_10";  // above its limit, it goes on from there
  refining.apply({.raised = true});
  // The 70 is first brought down to the limit of 50 and then raised by 5, while 10 simply becomes
  // 15.
  EXPECT_EQ(piece->refineAttrs, "115_55|114_15");
}

TEST_F(GearGrowth, OnlyATreasuresPercentageGrowsAndItsExtrasOpenAtTheirLevels) {
  Treasure mirror;
  mirror.baseId = Mirror;
  mirror.level = 10;
  // For three more levels the flat attack shows no gain, and the percentage gains 1.20, which is
  // 0.40 a level.
  const std::vector<PropertyLine> lines = TreasureTexts::growth(mirror, 3);
  EXPECT_EQ(lines.at(0), (PropertyLine{"攻击", "+128", ""}));
  EXPECT_EQ(lines.at(1), (PropertyLine{"攻击", "+10.00%", "+1.20%"}));
  // At level 10 the first extra is already open, since its level counts as reached; the one for
  // level 20 stays unlit.
  EXPECT_EQ(TreasureTexts::extras(mirror),
            litIf(true, "法防+4%(10级开启)") + "\n" + litIf(false, "生命+4%(20级开启)"));
}

}  // namespace
}  // namespace features::equipment
