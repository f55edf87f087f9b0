/*
 * Swipes, taps and opens windows in the lineup scene and checks which entry is selected
 * afterwards. Heroes and partners form one row of entries from 0 to 6, and the selected index
 * lives in the battle model, where the view and the windows above it share it. Other tests dress
 * heroes from the equipment windows, or let the guide hold the scene still.
 */
#include "features/lineup/scene/BattleView.h"
#include "game/guide/GuideMgr.h"
#include "game/state/goods/rules/EquipUtil.h"
#include "game/state/player/UserModel.h"
#include "support/GameTest.h"

namespace features::lineup {

namespace {

struct LineupScene : support::GameTest {
  void SetUp() override {
    GameTest::SetUp();
    play("tap formation \n wait BattleView");
  }

  // Returns a reference, so a test can also set the index behind the view's back.
  static int& selected() { return BattleModel::instance()->battleSelectIndex; }
  static Ref<Node> guideAsks(const std::string& key, const std::string& value = "") {
    return pages::lineup.view().as<BattleView>()->switchFun(key, value);
  }
  // The rest lets one turn finish before the next swipe begins.
  void swipe(int by) { play("drag 320 420 " + std::to_string(by) + " 0 \n rest 800"); }
  void swipeToPartners() {
    // Six turns lead from entry 0 to the last one, 6, where the partners are.
    for (int i = 0; i < 6; ++i) swipe(-200);
  }
};

TEST_F(LineupScene, EachSwipeTurnsOneEntryAcrossBothLists) {
  swipe(200);
  EXPECT_EQ(selected(), 0);
  // The 6 comes twice because a swipe past the end changes nothing, just as the first swipe back
  // stayed at 0.
  for (const int expected : {1, 2, 3, 4, 5, 6, 6}) {
    swipe(-200);
    EXPECT_EQ(selected(), expected);
  }
  for (const int expected : {5, 4, 3}) {
    swipe(200);
    EXPECT_EQ(selected(), expected);
  }
  play("tap cardMC \n wait PartnerInfoView");
}

TEST_F(LineupScene, RollingTheFatesTurnsNoPage) {
  swipeToPartners();
  // The finger goes 90 sideways but 260 upwards, so this must count as scrolling the list and not
  // as a turn.
  play("drag 320 780 90 -260 \n rest 2s");
  EXPECT_EQ(selected(), 6);
  swipe(200);
  EXPECT_EQ(selected(), 5);
}

TEST_F(LineupScene, ComesBackOnItsPositionAndItsGrid) {
  play("tap BattleHeadRender:3 \n tap muhonBtn \n open heroPicker");
  // Changed while the picker lies on top. On return the scene must take this position from the
  // model and still show the grid that was open.
  selected() = 2;
  play("tap BattleSelectHeroView/closeBtn \n wait BattleMuhonGridView");
  EXPECT_EQ(selected(), 2);
}

TEST_F(LineupScene, ADoubledDressingDoesNotLeaveIt) {
  // The answer comes twice, but it may close just the changer and not the scene below it as well.
  play("open changeEquip \n fault USER_DRESS_EQUIP doubled");
  const double hero = BattleModel::instance()->getBattleHeroByIndex(0)->id;
  const Ref<UserEquip> before = EquipUtil::getHeroEquipIdByMainType(hero, 1);
  play("tap ChangeEquipRender:2/equipBtn \n tap 确定 \n rest 2s");
  EXPECT_TRUE(shows("BattleView"));
  EXPECT_NE(EquipUtil::getHeroEquipIdByMainType(hero, 1)->id, before->id);
}

TEST_F(LineupScene, TheChangerDressesTheHeroThatItShows) {
  const auto wornBy = [](const Ref<Hero>& hero) {
    return EquipUtil::getHeroEquipIdByMainType(hero->id, 1);
  };
  const Ref<Hero> leader = BattleModel::instance()->getBattleHeroByIndex(0);
  const Ref<UserEquip> before = wornBy(leader);
  play("open changeEquip \n tap ChangeEquipRender:2/cardMC \n wait EquipSuitWin");
  // That piece's wearer is dressed now, by its window
  play("tap EquipSuitWin/changeBtn \n gone EquipSuitWin \n rest 1s");
  const std::string worn = textAt("ChangeEquipRender:1/describeTxt");
  EXPECT_NE(worn.find(UserModel::getIns()->playerName), worn.npos) << worn;
  play("tap ChangeEquipRender:5/equipBtn \n rest 3s");
  // The changer had gone over to the wearer of the other piece, so this last dressing is not the
  // leader's.
  EXPECT_EQ(wornBy(leader), before);
}

TEST_F(LineupScene, NothingOfAnotherLineupShowsAboveItsHeroes) {
  play("open otherLineup \n rest 1s");
  const Ref<Node> button = sight().find("OtherPlayerBattleView/closeBtn").at(0);
  EXPECT_TRUE(sight().reach(*button));
  play("tap cardMC \n rest 1s");
  // The hero's window now covers the button, which could be reached a moment ago.
  EXPECT_FALSE(sight().reach(*button));
}

TEST_F(LineupScene, HoldsStillWhereTheGuidePoints) {
  constexpr int TapTheCard = 802;  // in the sample guide
  GuideMgr::instance().setCurrentStep(TapTheCard);
  // Sets the view up again so that it takes notice of the step that was set just before.
  pages::lineup.view().as<BattleView>()->initView();
  play("wait GuideView");
  swipe(-200);
  EXPECT_EQ(selected(), 0);
  GuideMgr::instance().skipGuide();
  swipe(-200);
  EXPECT_EQ(selected(), 1);
  // The guide counts heads from 1, so "2" is the entry with index 1. A number beyond the heroes
  // yields the partners' head.
  EXPECT_EQ(guideAsks("V2_1", "2").as<BattleHeadRender>()->row().index, 1);
  EXPECT_EQ(guideAsks("V2_1", "9").as<BattleHeadRender>()->row().state, HeadEntry::PARTNER);
}

TEST_F(LineupScene, TheGuideLetsNoHeadBeTappedUntilTheLastShows) {
  ASSERT_TRUE(guideAsks("V2_13"));
  run();
  play("tap 170 90");
  EXPECT_EQ(selected(), 0);
  // Dragging the row of heads to its end lifts the block, and the tap then selects the last entry.
  play("drag 450 90 -400 0 \n rest 1s \n tap 470 90");
  EXPECT_EQ(selected(), 6);
}

}  // namespace

}  // namespace features::lineup
