/*
 * Checks how the guide leads a new player: which conditions hold, which control may be touched,
 * when the overlay steps aside and which step comes next. The tests drive the real screens with
 * written commands, and change rows of the guide's table where they need a certain step. Most of
 * them call showStep, wait for the bubble and then look at the current step, which the GuideMgr
 * instance holds for the whole game. The last tests cover talks, level-ups and going on after a
 * new login.
 */
#include <gmock/gmock.h>

#include "game/guide/GuideConditionUtil.h"
#include "game/guide/GuideMgr.h"
#include "game/guide/GuideView.h"
#include "game/state/Pages.h"
#include "game/state/goods/heroes/HeroModel.h"
#include "game/state/player/UserModel.h"
#include "support/GameTest.h"

namespace game {
namespace {

using Kinds = GuideConditionUtil;

/// A player of level 1 on the main screen; the tests write over the sample guide's rows.
struct Guiding : support::GameTest {
  Guiding() : GameTest("newcomer") {}
  void SetUp() override {
    GameTest::SetUp();
    play("login newcomer");
  }
  // This is the row that the guide itself reads, so a change made through it takes effect in the
  // game.
  static Ref<GuideConfig> row(int id) { return LocalDataMgr::getCfg<GuideConfig>(id); }
  // The step is built here and stands in no table, so a condition can be asked about without
  // touching the current step.
  static bool holdsWith(int kind, const std::string& value, const std::string& level = "") {
    GuideConfig step;
    step.condition = kind;
    step.cValue = value;
    step.cValue2 = level;
    return Kinds::getIns().holds(step);
  }
  static GuideMgr& guide() { return GuideMgr::instance(); }
  static void showStep(int id) {
    // cValue2 can demand a level, as the ALWAYS cases below show; cleared, it cannot keep the step
    // from a player of level 1.
    row(id)->cValue2.clear();
    // The step must be current before the main scene sets up its guide.
    guide().setCurrentStep(id);
    pages::mainScene.view().as<IGuide>()->initView();
  }
};

TEST_F(Guiding, ConditionsReadThePlayersState) {
  // The cases below count on these gifts: three of item 2001 satisfy a demand for 3 but not for 4.
  play("server give 0_2001_3|3_101_1|1_901_1");
  const std::tuple<int, const char*, bool> cases[] = {{Kinds::DUNGEON_POINT, "1_0", true},
                                                      {Kinds::DUNGEON_POINT, "1_3", false},
                                                      {Kinds::DUNGEON_POINT, "2_0", false},
                                                      {Kinds::ITEM, "0_2001_3|0_2002_9", true},
                                                      {Kinds::ITEM, "0_2001_4", false},
                                                      {Kinds::ITEM, "0_2001", false},
                                                      {Kinds::HERO_NUM, "2", true},
                                                      {Kinds::HERO_NUM, "3", false},
                                                      {Kinds::HERO_POS, "1_2", true},
                                                      {Kinds::HERO_POS, "", false},
                                                      {Kinds::HERO_IN_FORMATION, "1", true},
                                                      {Kinds::HERO_IN_FORMATION, "2", false},
                                                      {Kinds::ELEMENTS, "0_0", false},
                                                      {Kinds::EQUIP_LV, "1_7", true},
                                                      {Kinds::DESTINY, "0", true},
                                                      {Kinds::DESTINY, "1", false},
                                                      {Kinds::DESTINY_SKILL, "", true},
                                                      {Kinds::ELITE_LEVEL, "1_3", false},
                                                      {Kinds::ATTRIBUTE, "50_1", true},
                                                      {Kinds::ATTRIBUTE, "50_2", false},
                                                      {Kinds::EQUIP, "1", true},
                                                      {Kinds::TREARSURE_CHIP, "5101_-1", true},
                                                      {Kinds::TREARSURE, "5", false},
                                                      {Kinds::TREARSURE_LV, "5_0", false},
                                                      {Kinds::EQUIP_REFINEATTRS, "1", true},
                                                      {Kinds::EQUIP_REFINEATTRS, "2", false},
                                                      {Kinds::TREARSURE_REFINEATTRS, "5", false},
                                                      {Kinds::HERO_EXP_CARD, "", true},
                                                      {Kinds::HERO_BAG, "901", true},
                                                      {Kinds::HERO_BAG, "902", false},
                                                      {Kinds::LV_UP, "1", false},
                                                      {77, "", false}};
  for (const auto& [kind, value, holds] : cases)
    EXPECT_EQ(holdsWith(kind, value), holds) << kind << " " << value;
  // Even ALWAYS asks for the level in cValue2: a player of level 1 passes with 1 and not with 15.
  EXPECT_TRUE(holdsWith(Kinds::ALWAYS, "", "1"));
  EXPECT_FALSE(holdsWith(Kinds::ALWAYS, "", "15"));
  EXPECT_FALSE(Kinds::getIns().hanlderCondition(Kinds::ALWAYS, false, {}, 7));
}

TEST_F(Guiding, OnlyTheGuidedControlTakesATouch) {
  const auto guided = dynamic_cast<Button*>(sight().find("formation").front());
  ASSERT_TRUE(guided);
  // Made pale first, so that the check below shows the guide taking it off.
  guided->setPale(true);
  showStep(206);
  play("wait GuideBubble");
  EXPECT_FALSE(guided->pale());
  // The tap is meant to fail, and the shorter patience keeps the test from waiting long for that.
  EXPECT_THROW(play("patience 1s \n tap popMenu"), walking::Failure);

  // This takes the bubble away but not the guidance: popMenu stays out of reach, and the guided
  // button still leads to step 207.
  pages::guideOverlay.view().as<GuideView>()->guideVis(true);
  EXPECT_FALSE(shows("GuideBubble"));
  EXPECT_THROW(play("tap popMenu"), walking::Failure);
  play("tap formation");
  EXPECT_EQ(guide().getCurrentStep(), 207);
}

TEST_F(Guiding, TheOverlayMakesWayForAWindowOverItsControl) {
  showStep(206);
  pages::rules.open("规则");
  // The close button can be tapped only because the overlay has made way for the window. Once that
  // is closed, the bubble returns and the same step goes on.
  play("gone GuideBubble \n tap DeclareDetailView/closeBtn \n wait GuideBubble \n tap formation");
  EXPECT_EQ(guide().getCurrentStep(), 207);
}

TEST_F(Guiding, TheOverlayMakesWayWhenItsControlLeavesTheHole) {
  showStep(206);
  play("wait GuideBubble");
  // The control moves off the screen while the overlay is already up. popMenu, which the overlay
  // blocks otherwise, must then take a tap.
  pages::guideOverlay.view().as<GuideView>()->control()->setY(-300);
  play("gone GuideBubble \n tap popMenu");
}

TEST_F(Guiding, TheOverlayMakesWayWhileItsControlIsHidden) {
  showStep(206);
  play("wait GuideBubble");
  const Ref<Node> control = pages::guideOverlay.view().as<GuideView>()->control();
  control->setVisible(false);
  // Other controls can be used as long as the guided one is hidden; showing it again brings the
  // bubble back without a new showStep.
  play("gone GuideBubble \n tap infoArea \n leave");
  control->setVisible(true);
  play("wait GuideBubble");
}

TEST_F(Guiding, TheAskedMoveInTheFormationLeadsOn) {
  row(206)->condition = Kinds::HERO_POS;
  // Places count from 1 here but from 0 in the formation array, so place 3 is index 2, the last
  // one tried.
  row(206)->cValue = "1_3";
  showStep(206);
  const Ref<Hero> hero = HeroModel::instance()->getMainRoleCard();
  for (const int place : {0, 1, 2}) {
    // A fresh array each time, so the hero stands in one place only.
    std::array<Ref<Hero>, 6> formation;
    formation[place] = hero;
    EXPECT_EQ(Kinds::getIns().hanlderCondition(Kinds::HERO_POS, false, formation), place == 2);
    // A formation that does not match must leave the step alone; the matching one moves it from
    // 206 to 207.
    EXPECT_EQ(guide().getCurrentStep(), place == 2 ? 207 : 206);
  }
}

TEST_F(Guiding, ATalkFollowsATalkAndLeavesOutBubblesWithoutWords) {
  // Puts the second talk directly behind the first, so that one tap leads from talk to talk.
  row(201)->nextID = 213;
  row(213)->cValue = "1_2";
  guide().nextStep(201, true);
  EXPECT_TRUE(shows("GuideBubble:2"));
  play("tap 320 100");
  EXPECT_EQ(textAt("GuideBubble/info"), row(213)->conversation);
  // The first talk had two bubbles, so the second one has to be taken away, not just left
  // unfilled.
  EXPECT_FALSE(shows("GuideBubble:2"));
}

TEST_F(Guiding, ALevelUpBeginsItsSequenceUnlessTheGuideWasSkipped) {
  play("server set-attribute 50 2");
  // Nothing may begin here: the guide counts as skipped until a step is set below.
  Kinds::setGuideStepByLv();
  EXPECT_TRUE(guide().isSkipped());
  // With a step current the guide is no longer skipped, and the same call now prepares the
  // level-up sequence.
  guide().setCurrentStep(100);
  Kinds::setGuideStepByLv();
  EXPECT_TRUE(Kinds::getIns().hanlderCondition(Kinds::LV_UP, false));
  EXPECT_EQ(guide().getCurrentStep(), 200);

  // With a view named in the row, the level-up step opens the campaign map and passes on to 201,
  // instead of staying at 200.
  row(200)->cView = "LevelView2";
  Kinds::getIns().hanlderCondition(Kinds::LV_UP);
  run();
  EXPECT_TRUE(pages::campaignMap.shown());
  EXPECT_EQ(guide().getCurrentStep(), 201);
}

TEST_F(Guiding, TheSampleGuideGoesOnAfterALoginWithWhatIsUndone) {
  play("login newcomer guided");
  EXPECT_EQ(guide().getCurrentStep(), 100);
  // These commands change the player's state without going through the guide, so the next login
  // has to find the step from that state: 202 instead of 100.
  play("server campaign-progress 1 0 \n server set-attribute 50 2 \n server give 0_3003_1");
  play("login newcomer guided");
  EXPECT_EQ(guide().getCurrentStep(), 202);
  // Here the steps are played by tapping, and the login after them goes on at 206, not at 202
  // again.
  play("tap popMenu \n tap bag \n tap userBtn \n login newcomer guided");
  EXPECT_EQ(guide().getCurrentStep(), 206);
  EXPECT_TRUE(guide().isGuideing());
}

}  // namespace
}  // namespace game
