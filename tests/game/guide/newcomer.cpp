/*
 * Plays the real guide from its table, as players of different means and at different points. The
 * tests lead a new account through the first chapter, walk each later lesson, empty the player's
 * purse halfway, refuse a command or restart the game at every step of a chain. They share the
 * fixture's record of shown steps and its follow, which returns true when it stops at one of the
 * given steps and false when the guide leads no further. What is checked in the end is that a
 * player is led on or left free, never held at a step.
 */
#include "GuidedPlayer.h"
#include "game/state/goods/items/ItemModel.h"

namespace game {
namespace {

// The guide fights the stages before number 4 with him. The test fights 4 to 12 itself, and the
// lesson that starts at 500 has to turn up on the way.
TEST_F(GuidedPlayer, IsLedFromTheSplashToTheEndOfTheFirstChapter) {
  constexpr int FirstUnguidedStage = 4, LastStage = 12;
  takesPictures = true;
  play("tap accountTF \n type newcomer \n tap sureBtn \n tap enterBtn \n tap createBtn");
  play("patience 3m \n wait dialogue");
  follow();
  expectSeen(GuideMgr::BASE_ID);

  for (int stage = FirstUnguidedStage; stage <= LastStage; ++stage) fightStage(stage);
  expectSeen(500);
  play("picture end \n agree");
  EXPECT_TRUE(DungeonModel::ins()->getPointInfoArrByBaseID(2)->back()->starLevel > 0);
}

/// By the step that it begins with.
struct Lesson : GuidedPlayer, testing::WithParamInterface<int> {};

// Three lessons get a check of their own: a list must scroll again once the guide has let go of
// it, or a message must still appear.
TEST_P(Lesson, ShowsEveryStep) {
  takesPictures = true;
  begin(GetParam(), "pupil");
  follow();
  expectSeen(GetParam());
  EXPECT_FALSE(row(step())) << "it stands still at " << step();
  if (GetParam() == 500) expectScrolls("LvGiftWin/list");
  if (GetParam() == 1300) play("wait 恭喜达到新的最高排名");
  if (GetParam() == 1400) expectScrolls("RobPage/pages");
}

INSTANTIATE_TEST_SUITE_P(Guide, Lesson,
                         testing::Values(100, 500, 800, 1000, 1200, 1300, 1400, 1500, 1600),
                         testing::PrintToStringParamName());

TEST_F(GuidedPlayer, LearnsOfMountsWhateverHeRides) {
  constexpr int Lesson = 1000, Level = 10, PutItOn = 1004;
  for (const std::string mount : {"worn", "none"}) {
    SCOPED_TRACE(mount);
    // Both passes share one record, so the steps of the first mount would otherwise count as seen
    // in the second.
    shown.clear();
    play("login " + mount);
    prepareLevel(Level);
    if (mount == "none") player().treasureList.clear();
    // With an empty list this does nothing, so the same line serves both passes. In the other one
    // every treasure ends up on the main hero.
    for (const Ref<Treasure>& own : player().treasureList) own->heroId = player().mainCard()->id;
    riseToLesson(mount);
    follow();
    shown.insert(PutItOn);  // which he can't
    expectSeen(Lesson);
    EXPECT_FALSE(GuideMgr::instance().isGuideing());
    play("leave");
  }
}

TEST_F(GuidedPlayer, LearnsOfRanksWithoutTheSilverForOne) {
  constexpr int Lesson = 800, Level = 8;
  play("login poor");
  prepareLevel(Level);
  play("server set-attribute 2 0");
  riseToLesson("poor");
  follow();
  expectSeen(Lesson);
  EXPECT_FALSE(GuideMgr::instance().isGuideing());
}

/// A step whose button may lack what it spends, and the lesson that leads there.
struct Want {
  int lesson, step;
};

// Googletest names the test after this text, so the step alone must tell the wants apart.
void PrintTo(const Want& want, std::ostream* out) {
  *out << want.step;
}

// The purse is emptied only after the step has been reached, so the lesson can begin normally and
// fails at the button.
struct Pauper : GuidedPlayer, testing::WithParamInterface<Want> {
  static void loseAll() {
    using Keys = PlayerAttributeKeys;
    for (int key : {Keys::SILVER, Keys::GOLDEN, Keys::ENERGY, Keys::NAI_LI})
      UserModel::getIns()->updateAttributeKeyByValue(key, 0);
    // The stacks stay in the hash with a count of 0 instead of being removed.
    for (const Ref<UserItem>& stack : ItemModel::instance()->itemHash().values()) stack->num = 0;
  }
};

TEST_P(Pauper, IsNotLockedIn) {
  begin(GetParam().lesson, "pauper");
  ASSERT_TRUE(follow({GetParam().step}));
  run(1000);
  loseAll();
  follow();
  // The count is taken before the first window closes, since leaving changes it. With no window
  // open the player still has to be able to leave once.
  const std::size_t screens = Managers::windows().openWinows().size();
  for (std::size_t i = 0; i < std::max<std::size_t>(screens, 1); ++i) play("rest 2s \n leave");
  if (GetParam().lesson == 1300) expectScrolls("ArenaChallengeRollView/VRollBgList");
}

INSTANTIATE_TEST_SUITE_P(Guide, Pauper,
                         testing::Values(Want{100, 211}, Want{100, 224}, Want{800, 804},
                                         Want{1200, 1203}, Want{1300, 1304}),
                         testing::PrintToStringParamName());

TEST_F(GuidedPlayer, CannotScrollTheGuidedRowAway) {
  begin(500, "pupil");
  ASSERT_TRUE(follow({502}));
  play("wait GuideView \n rest 500");
  expectScrolls("LvGiftWin/list", false);
}

// The refusal is set after begin and before the step is reached, so the page meets it while the
// guide is on.
TEST_F(GuidedPlayer, IsNotLockedInWhereTheStarsAreRefused) {
  begin(1200, "pupil");
  play("fault LOAD_DESTINY_INFO refused");
  ASSERT_TRUE(follow({1203}));
  play("rest 2s \n leave");
}

/// Some steps of a lesson, whose ids rise along its chain.
struct Stretch {
  // A lesson alone covers a hundred ids: {500} stands for 500 to 599.
  int lesson, first = lesson, last = lesson + 99;
};

// Test names allow no hyphen, hence the word between the numbers. The lesson isn't printed, so two
// stretches must not share both ends.
void PrintTo(const Stretch& stretch, std::ostream* out) {
  *out << stretch.first << "to" << stretch.last;
}

struct Restart : GuidedPlayer, testing::WithParamInterface<Stretch> {
  /// Follows the guide and restarts at each untried step that he meets, until he has been led
  /// beyond the stretch or the guide has ended.
  void sendPupil(const std::string& account) {
    std::string restarts = "restarted at";
    begin(GetParam().lesson, account);
    while (follow(stops())) {
      // A stop that isn't among the untried steps lies beyond the stretch, which means the restart
      // has led on and this player is done.
      if (untried.erase(step()) == 0) return;
      restarts += " " + std::to_string(step());
      play("login " + account + " guided");
    }
    // Reached only when the guide has ended. That is fine for a player of level 3 or more, while a
    // lower one would be left alone too early.
    EXPECT_FALSE(GuideMgr::instance().isGuideing()) << restarts;
    EXPECT_GE(player().level(), 3) << "left alone at " << step() << ", " << restarts;
  }

  /// The step that a restart has jumped to is none of them: it has yet to show that it leads on.
  std::set<int> stops() const {
    std::set<int> ids = chainFrom(GetParam().lesson);
    // In the stretch 200 to 209, a restart that jumps to 212 makes 212 the limit. Then only
    // untried steps and those above 212 stop him, so he must get past 212 first.
    const int passed = std::max(GetParam().last, step());
    std::erase_if(ids, [&](int id) { return id <= passed && !untried.contains(id); });
    return ids;
  }

  std::set<int> untried;
};

/// A restart passes over some steps, so it takes several players to restart at them all.
TEST_P(Restart, AtAnyStepLetsTheGuideGoOnOrEnd) {
  walker().loadTables();
  untried = chainFrom(GetParam().lesson);
  std::erase_if(untried, [](int id) { return id < GetParam().first || id > GetParam().last; });
  // A stretch without steps would otherwise pass without testing anything.
  ASSERT_FALSE(untried.empty());
  while (!untried.empty()) {
    const int first = *untried.begin();
    sendPupil("pupil" + std::to_string(first));
    // Each round has to strike out at least the step it was started for. This is also what makes
    // the loop end.
    ASSERT_FALSE(untried.contains(first)) << "never reached: " << first;
  }
}

// The chain from 100 is long and is cut into six stretches that adjoin without a gap, from 100 to
// 399.
constexpr Stretch Stretches[] = {{100, 100, 199}, {100, 200, 209}, {100, 210, 219}, {100, 220, 299},
                                 {100, 300, 309}, {100, 310, 399}, {500},           {800},
                                 {1000},          {1200},          {1300},          {1400},
                                 {1500},          {1600}};
INSTANTIATE_TEST_SUITE_P(Guide, Restart, testing::ValuesIn(Stretches),
                         testing::PrintToStringParamName());

}  // namespace
}  // namespace game
