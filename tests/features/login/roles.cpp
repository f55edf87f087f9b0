/*
 * Plays the role creation scene by script: sex chosen by swipe or button, the turning figure,
 * names turned down, a lost creation answer and random names. The fixture logs a fresh account in
 * and stops at that scene, where the sex is still -1. Checks read UserModel or a part found by its
 * path inside the scene's first child. The prologue is tested on its own, by running time forward.
 */
#include <gmock/gmock.h>

#include "features/login/ProloguePage.h"
#include "features/login/RandomNameUtil.h"
#include "features/login/TurningFigure.h"
#include "game/state/Pages.h"
#include "game/state/player/UserModel.h"
#include "support/GameTest.h"
#include "support/Toasts.h"

namespace features::login {
namespace {

struct RoleCreation : support::GameTest {
  RoleCreation() : GameTest("") {}
  void SetUp() override {
    play("tap accountTF \n type somebody \n tap sureBtn \n tap enterBtn \n wait roleCreation");
  }
  static int sex() { return game::UserModel::getIns()->sex; }
  template <class T>
  Ref<T> part(const std::string& path) {
    return Skin(pages::roleCreation.view()->children().front().as<Clip>()).part<T>(path);
  }
  Ref<TurningFigure> figure() { return part<TurningFigure>("topComp.figure"); }
};

// The threshold is 25: a drag of 25 leaves the sex at -1, one of 26 chooses. Rightward means male,
// leftward female.
TEST_F(RoleCreation, ASwipeChoosesOnlyBeyondItsThreshold) {
  play("drag 300 300 25 0");
  EXPECT_EQ(sex(), -1);
  play("drag 300 300 26 0");
  EXPECT_EQ(sex(), Sex::MALE);
  EXPECT_FALSE(figure()->playing());
  play("drag 300 300 -30 0");
  EXPECT_EQ(sex(), Sex::FEMALE);
}

TEST_F(RoleCreation, TheFigureHaltsOnTheLastChoiceAlsoAfterAChangeInMidTurn) {
  // The rows share one scene, so a turn starts from the pose in which the row before it halted.
  // The last two change the choice before the figure has come to rest.
  const std::pair<const char*, int> haltsAfter[] = {
      {"tap femaleBtn", TurningFigure::LAST_FRAME},
      {"tap maleBtn", TurningFigure::MALE_POSE},
      {"tap femaleBtn \n tap maleBtn", TurningFigure::MALE_POSE},
      {"tap femaleBtn \n rest 1s \n tap maleBtn \n tap femaleBtn", TurningFigure::LAST_FRAME}};
  for (const auto& [taps, pose] : haltsAfter) {
    play(taps + std::string("\n rest 1s"));
    EXPECT_FALSE(figure()->playing()) << taps;
    // currentFrame runs one ahead of the pose constants, hence the + 1.
    EXPECT_EQ(figure()->currentFrame(), pose + 1) << taps;
  }
}

TEST_F(RoleCreation, AnEmptyOrForbiddenNameIsNotSent) {
  support::Toasts toasts;
  for (const char* name : {"", "我是客服", "风_林", "火|山"}) {
    part<TextField>("topComp.inputTxt")->setText(name);
    play("tap createBtn");
    EXPECT_THAT(toasts.take(), testing::ElementsAre(textOf(12500)));
    EXPECT_TRUE(pages::roleCreation.shown());
  }
}

TEST_F(RoleCreation, ARoleIsPlayedAlsoWhenTheAnswerToItsCreationWasLost) {
  play("fault CREATE_PLAYER never \n tap createBtn \n patience 1m \n wait 重发");
  play("mend \n tap 重发 \n wait dialogue");
  EXPECT_EQ(game::UserModel::getIns()->playerName, player().name);
}

TEST_F(RoleCreation, RandomNamesAvoidForbiddenWordsAndEndWithTheScene) {
  const auto names = LocalDataMgr::getAllCfgsByName<RandomNameCfg>().front();
  // Blanks, tabs and line breaks separate the surnames. Of the three, 官 would make the forbidden
  // 官方 and _ is forbidden itself, so twenty draws must give 云方 alone.
  names->surname = "官 \n\t云 _";
  names->maleName = "方";
  names->femaleName = "裳";
  for (int draw = 0; draw < 20; ++draw) EXPECT_EQ(RandomNameUtil::randomName(), "云方");
  names->surname = "官";
  // With no permitted combination left the result is empty, not an endless search.
  EXPECT_EQ(RandomNameUtil::randomName(Sex::MALE), "");
  EXPECT_EQ(RandomNameUtil::randomName(-1), "官裳");

  play("tap createBtn \n wait ProloguePage");
  // 官裳 was still allowed above; the empty result shows that the names went with the scene.
  EXPECT_EQ(RandomNameUtil::randomName(Sex::FEMALE), "");
}

struct Prologue : support::GameTest {};

TEST_F(Prologue, CallsItsContinuationOnceAtItsLastFrame) {
  int calls = 0;
  SceneMgr::instance().visit(&classOf<ProloguePage>(), list(make<core::Action>([&] { ++calls; })));
  run(6800);
  EXPECT_EQ(calls, 0);
  // Runs well past the end, so that a second call would be counted too.
  run(5000);
  EXPECT_EQ(calls, 1);
}

}  // namespace
}  // namespace features::login
