/*
 * Writes short lessons over the rows of the guide's own table, lets a scripted player follow them
 * and then checks in the models that the control at the end did its work. Most tests log in, note
 * a value, call teach and compare the value afterwards. Where a step wants a drag, the test calls
 * write, followUntil and followToTheEnd itself, in that order, because followUntil looks up row
 * ids that write has noted. One test begins on an inner page instead and has a command refused, to
 * see when the guide gives up.
 */
#include "GuidedPlayer.h"
#include "game/state/destiny/DestinyModel.h"
#include "game/state/goods/lineup/BattleModel.h"
#include "game/state/goods/rules/ElementsUtil.h"
#include "game/state/goods/rules/EquipUtil.h"
#include "game/state/goods/treasures/TreasureModel.h"

namespace game {
namespace {

/// Lessons for the controls that the sample guide never points at. They are written over its rows.
struct OtherLesson : GuidedPlayer {
  // The key and the value together name the control that a view is asked for, and the condition
  // with its argument becomes the row's condition and cValue. Left at their defaults, they ask for
  // nothing more than a tap.
  struct Step {
    const char *key, *view, *value = "";
    int condition = GuideConditionUtil::ALWAYS;
    const char* argument = "";
  };

  /// Begins on the main screen.
  void write(const std::vector<Step>& steps) {
    const auto rows = LocalDataMgr::getAllCfgsByName<GuideConfig>();
    // Each row keeps its id and only its contents change. With three steps, rows 0 and 1 get the
    // ids of rows 1 and 2 as nextID, and row 2 gets 0, which ends the lesson. A lesson longer than
    // the table throws in at().
    for (std::size_t i = 0; i < steps.size(); ++i) {
      GuideConfig& written = *rows.at(i);
      written.nextID = i + 1 < steps.size() ? rows.at(i + 1)->id : 0;
      written.compName = steps[i].key;
      written.viewName = steps[i].view;
      written.compValue = steps[i].value;
      written.condition = steps[i].condition;
      written.cValue = steps[i].argument;
      // The sample row's own second condition and talk have to go, or they would still apply to
      // the new step.
      written.cValue2 = written.conversation = "";
      written.resetID = 0;
      written.arrowType = 101;
      written.arrowOffset = "48_8";
      // A key that occurs twice in a lesson keeps the id of its last row only, so followUntil
      // can't stop at the first one.
      _ids[steps[i].key] = written.id;
    }
    takesPictures = true;
    // The lesson is entered by id and not by index, so the first row of the table has to be the
    // one with BASE_ID.
    GuideMgr::instance().setCurrentStep(GuideMgr::BASE_ID);
    pages::mainScene.view().as<IGuide>()->initView();
  }

  /// For a step that asks for more than a tap.
  void followUntil(const std::string& key) {
    // A true result means that follow has stopped at the step without carrying it out. The test
    // does that itself.
    if (!follow({_ids.at(key)})) fail("it never asks for " + key);
    play("wait GuideView \n picture " + key);
    // The test's own drag isn't recorded by follow, and expectSeen would miss the step at the end.
    shown.insert(step());
  }

  // The chain has run out when the current step has no row any more. If a row is still found, the
  // player was left standing in the middle of the lesson.
  void followToTheEnd() {
    follow();
    expectSeen(GuideMgr::BASE_ID);
    if (row(step())) fail("it stands still");
    play("picture end \n agree");
  }

  void teach(const std::vector<Step>& steps) {
    write(steps);
    followToTheEnd();
  }

  static Ref<Hero> heroAt(int slot) { return BattleModel::instance()->getBattleHeroByIndex(slot); }
  // Treasures that nobody wears count as 0, so using them up as food doesn't lower the sum that
  // FeedsATreasure compares.
  static int treasureLevels() {
    return sumOver(TreasureModel::getInstance()->treasureHash(),
                   [](const Treasure& each) { return isWorn(each) ? each.level : 0; });
  }

 private:
  std::map<std::string, int> _ids;
};

// The condition argument 1_2 matches the move that is checked, from position 1 to position 2. Only
// the sideways drag fulfils it.
TEST_F(OtherLesson, MovesAHeroInTheFormation) {
  play("login pupil \n login pupil");
  ASSERT_EQ(heroAt(0)->position, 1);
  write({{"V2", "MainMenuView"},
         {"V2_4", "BattleView"},
         {"V2_5", "BattleChangeView", "", GuideConditionUtil::HERO_POS, "1_2"},
         {"V2_6", "ChangeBattleView"}});
  followUntil("V2_5");
  // The step is noted before the vain gestures, so that a guide which moved on too early is
  // noticed.
  const int dragging = step();
  play("tap modelMC_0 \n drag modelMC_0 0 294 \n rest 1s");  // neither leads anywhere
  EXPECT_EQ(step(), dragging);
  play("drag modelMC_0 207 0");
  followToTheEnd();
  EXPECT_EQ(heroAt(0)->position, 2);
}

// The lesson goes on behind the drag: partner 7 can only be tapped once the heads have been moved,
// and that tap has to bring up the refining view.
TEST_F(OtherLesson, DragsTheHeadsToThePartners) {
  play("login veteran");
  write({{"V2", "MainMenuView"}, {"V2_13", "BattleView"}, {"V2_1", "BattleView", "7"}});
  followUntil("V2_13");
  const int dragging = step();
  play("tap heads \n rest 2s");  // leads nowhere, and must not end the lesson
  EXPECT_TRUE(GuideMgr::instance().isGuideing());
  EXPECT_EQ(step(), dragging);
  play("drag heads -300 0");
  followToTheEnd();
  EXPECT_TRUE(shows("BattleRefineView"));
}

TEST_F(OtherLesson, FeedsAHero) {
  play("login veteran");
  // This is a copy of the hero and not a reference, since the lesson changes the live record.
  const Hero before = *heroAt(5);
  teach({{"V2", "MainMenuView", "", GuideConditionUtil::HERO_EXP_CARD},
         {"V2_1", "BattleView", "6"},
         {"V2_2", "BattleView"},
         {"V2_14", "PartnerInfoView"},
         {"V2_15", "StrengthRoleView"},
         {"V2_16", "StrengthRoleView"},
         {"V2_17", "HeroStrengthView"}});
  // Pairs compare the level first, so a hero who rises from level 10 with 900 experience to level
  // 11 with 0 still counts as fed.
  EXPECT_GT(std::pair(heroAt(5)->level, heroAt(5)->exp), std::pair(before.level, before.exp));
}

// Views count heroes from 1 and heroAt counts from 0, so the value 2 in the lesson goes with slot
// 1 in the checks.
TEST_F(OtherLesson, RaisesAHerosElement) {
  play("login veteran");
  const int before = ElementsUtil::heroElementsLevel(heroAt(1));
  teach({{"V2", "MainMenuView"},
         {"V2_1", "BattleView", "2"},
         {"V2_2", "BattleView"},
         {"V2_10", "PartnerInfoView"},
         {"V2_11", "HeroElementsView"}});
  EXPECT_EQ(ElementsUtil::heroElementsLevel(heroAt(1)), before + 1);
}

TEST_F(OtherLesson, ChangesAPieceAndRefinesIt) {
  play("login veteran");
  // The piece is looked up anew at each call, because the lesson puts another one in its place.
  // The veteran must wear one from the start, as its id is read before the lesson.
  const auto weapon = [] { return EquipUtil::getHeroEquipIdByMainType(heroAt(0)->id, 1); };
  const double former = weapon()->id;
  teach({{"V2", "MainMenuView"},
         {"V2D_1", "BattleEquipGridView", "1"},
         {"V2_11", "EquipSuitWin"},
         {"V2_12", "ChangeEquipView", "-1"},
         {"V2D_1", "BattleEquipGridView", "1"},
         {"V3_5", "EquipSuitWin"},
         {"V3_6", "EquipRefinePage"}});
  EXPECT_NE(weapon()->id, former);
  EXPECT_NE(weapon()->refineAttrs, "");
}

// The gift is made between two logins, so the lesson starts from a state that was loaded after it.
TEST_F(OtherLesson, DressesAHeroAtOneTap) {
  play("login pupil \n server give 3_101_1 \n login pupil");
  teach({{"V2", "MainMenuView"}, {"V2_9", "BattlePartnerView"}});
  EXPECT_TRUE(EquipUtil::getHeroEquipIdByMainType(heroAt(0)->id, 1));
}

TEST_F(OtherLesson, FeedsATreasure) {
  play("login veteran");
  const int before = treasureLevels();
  teach({{"V6", "MainMenuView"},
         {"V3_7", "MainPopMenuView"},
         {"V3_71", "TreasureBagPage"},
         {"V3_8", "TreasureBagPage", "4"},
         {"V8_9", "TreasureFateInfoPage"},
         {"V3_8", "TreasureBagPage", "4"},
         {"V3_1", "TreasureFateInfoPage"},
         {"V3_2", "TreasureStrengthPage"},
         {"V3_3", "TreasureStrengthPage"},
         {"V3_4", "TreasureStrengthPage"}});
  EXPECT_GT(treasureLevels(), before);
}

TEST_F(OtherLesson, RefinesAMount) {
  play("login veteran");
  const auto silver = playerHas(PlayerAttributeKeys::SILVER);
  teach({{"V6", "MainMenuView", "", GuideConditionUtil::TREARSURE_REFINEATTRS, "5"},
         {"V3_7", "MainPopMenuView"},
         {"V3_8", "TreasureBagPage", "4"},
         {"V3_9", "TreasureFateInfoPage"},
         {"V3_10", "TreasureRefinePage"}});
  EXPECT_LT(playerHas(PlayerAttributeKeys::SILVER), silver);
}

TEST_F(OtherLesson, BuysAVipPack) {
  play("login veteran");
  const auto gold = playerHas(PlayerAttributeKeys::GOLDEN);
  teach({{"ShopBtn", "MainMenuView"},
         {"V11_1", "ShopTabCtrl", "2"},
         {"V11_2", "VipLibaoView", "4"},
         {"V8_11", "GetItemPage"}});
  // The exact price is checked, so a second purchase or another pack would show.
  EXPECT_EQ(playerHas(PlayerAttributeKeys::GOLDEN), gold - 288);
}

TEST_F(OtherLesson, ChoosesADestinySkill) {
  play("login veteran");
  teach({{"V6", "MainMenuView"},
         {"V7", "MainPopMenuView"},
         {"V7_2", "DestinySkillRender"},
         {"V7_3", "DestinyChangeSkillView"}});
  EXPECT_EQ(DestinyModel::instance()->curSkillId, DestinyModel::instance()->destinySkills().at(1));
}

TEST_F(OtherLesson, RobsARobot) {
  play("login veteran");
  const auto stamina = playerHas(PlayerAttributeKeys::NAI_LI);
  teach({{"V8", "MainMenuView"},
         {"V8_1", "LilianView", "1"},
         {"V8_2", "RobPage", "5501"},
         {"V8_3", "RobPage", "5501_5"},
         {"V8_4", "RobChipInfoWin"},
         {"V8_6", "RobListPage"}});
  EXPECT_LT(playerHas(PlayerAttributeKeys::NAI_LI), stamina);
}

// The lesson has a single row for a page deep inside, so the test opens that page by script and
// can't use teach.
TEST_F(OtherLesson, GivesWayOnlyWhereTheButtonOfARowRefuses) {
  play("login veteran");
  write({{"V8_5", "RobListPage"}});
  play("open plunder \n tap RobChipItemBox/0 \n tap robBtn \n wait GuideView");
  play("tap RobTargetRender/nameTF \n rest 2s");  // does nothing, and must not end the lesson
  EXPECT_TRUE(GuideMgr::instance().isGuideing());
  // From here on the server refuses the robbery. Unlike the tap on the name, this one reaches the
  // button that the step points at, and its failure has to free the player.
  play("fault RobCmd::ROB refused \n tap RobTargetRender/robBtn \n rest 2s");
  EXPECT_FALSE(GuideMgr::instance().isGuideing());
}

TEST_F(OtherLesson, MakesATreasureOfItsChips) {
  play("login veteran \n server give 8_5516_1 \n login veteran");
  const int owned = TreasureModel::getInstance()->getTreasureCount();
  teach({{"V8", "MainMenuView", "", GuideConditionUtil::TREARSURE_CHIP, "5501_0"},
         {"V8_1", "LilianView", "1"},
         {"V8_7", "RobPage"},
         {"V8_9", "TreasureFateInfoPage"}});
  EXPECT_EQ(TreasureModel::getInstance()->getTreasureCount(), owned + 1);
}

}  // namespace
}  // namespace game
