#include "fight/replay/FightMgr.h"
#include "game/guide/GuideConditionUtil.h"
#include "game/guide/GuideMgr.h"
#include "game/guide/GuideView.h"
#include "game/state/Pages.h"
#include "game/state/campaign/DungeonModel.h"
#include "game/state/player/UserModel.h"
#include "support/GameTest.h"

namespace game {
namespace {

/// Somebody who knows nothing of the game: taps where the guide points, reads what is said, and
/// confirms results.
struct GuidedPlayer : support::GameTest {
  GuidedPlayer() : GameTest("") {}

  static int step() { return GuideMgr::instance().getCurrentStep(); }
  static Ref<GuideConfig> row(int id) { return LocalDataMgr::getCfg<GuideConfig>(id); }

  /// Until nothing has asked for a tap for a while; or until one of `stops` is current: then true.
  bool follow(const std::set<int>& stops = {}) {
    constexpr double Look = 1000, Patience = 9000, Longest = 400000;  // ms
    for (double idle = 0, all = 0; idle < Patience; all += Look) {
      if (all > Longest) fail("the guide goes round in circles");
      if (stops.contains(step())) return true;
      run(Look);
      if (stops.contains(step())) return true;
      idle = obey() || fight::FightMgr::instance().fighting() ? 0 : idle + Look;
    }
    if (sight().tappable().empty()) fail("the screen is blocked");
    return false;
  }

  void fightStage(int id) {
    const auto stage = LocalDataMgr::getCfg<PointConfig>(id);
    if (!pages::chapter.shown()) play("open newestChapter");
    follow();
    play("tap " + stage->name + "\n tap atk");
    follow();
  }

  [[noreturn]] void fail(const std::string& why) {
    throw walking::Failure(why + " at step " + std::to_string(step()) + "\n" + sight().listing());
  }

  /// The steps from there to the end of their chain; a level-up step shows nothing itself.
  static std::set<int> chainFrom(int first) {
    std::set<int> chain;
    for (auto next = row(first); next; next = row(next->nextID)) {
      if (next->condition != GuideConditionUtil::LV_UP) chain.insert(next->id);
    }
    return chain;
  }

  void expectSeen(int first) {
    for (int id : chainFrom(first)) EXPECT_TRUE(shown.contains(id)) << "step " << id;
  }

  /// A new account as far as the step that begins a lesson. For a later lesson the player has what
  /// it needs, and wins the fight that brings its level.
  void begin(int lesson, const std::string& account) {
    if (lesson == GuideMgr::BASE_ID) return play("login " + account + " guided");
    play("login " + account);
    prepareLevel(Value(row(lesson)->cValue).integer());
    play("login " + account + " guided \n open chapter");
    follow();
    play("open plainStage \n tap atk");
  }

  void prepareLevel(int level) {
    play("server campaign-progress 13 0 \n server set-attribute 26 399");
    play("server give 2_2_50000|0_2019_4|4_5101_1|1_201_1|1_202_1");
    int exp = -1;
    for (int below = 1; below < level; ++below) exp += LocalDataMgr::getCfg<ExpConfig>(below)->exp;
    play("server give 2_" + std::to_string(int{PlayerAttributeKeys::PLAYER_EXP}) + "_" +
         std::to_string(exp));
  }

  std::set<int> shown;  ///< the steps that the player has seen
  bool takesPictures = false;

 private:
  bool obey() {
    const walking::Sight now = sight();
    for (const char* plain : {"dialogue", "LevelBattleWin/ok", "bonusReward/ok"}) {
      if (tapIfThere(now, plain)) return true;
    }
    if (pages::guideTalk.shown()) return tapForGuide({320, 800});
    if (const auto place = pointedPlace()) return tapForGuide(*place);
    return std::ranges::any_of(std::array{"LevelUpSysWin/ok", "LevelUpWin/ok", "GetItemPage/okBtn",
                                          "chapterPassed/ok", "starBox/reward", "starBox/close"},
                               [&](const char* button) { return tapIfThere(now, button); });
  }

  std::optional<Point> pointedPlace() {
    if (!pages::guideOverlay.shown()) return {};
    const auto overlay = pages::guideOverlay.view().as<GuideView>();
    const Ref<Node> control = overlay->control();
    if (!overlay->visible() || overlay->delayShow() || !control || !control->stage()) return {};
    const Rect area = sight().areaOf(*control);
    // The middle of a row may hold a picture that has its own use
    const double down = std::exchange(_tappedStep, step()) == step() ? 0.25 : 0.5;
    return Point{area.x + area.width / 2, area.y + area.height * down};
  }

  bool tapForGuide(Point place) {
    if (shown.insert(step()).second && takesPictures) play("picture " + std::to_string(step()));
    return tap(place);
  }

  bool tapIfThere(const walking::Sight& now, const std::string& path) {
    const walking::Sight::Nodes found = now.find(path);
    const std::optional<Point> place = found.empty() ? std::nullopt : now.reach(*found.front());
    return place && tap(*place);
  }

  bool tap(Point place) {
    play("tap " + std::to_string(int(place.x)) + " " + std::to_string(int(place.y)));
    return true;
  }

  int _tappedStep = 0;
};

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

TEST_P(Lesson, ShowsEveryStep) {
  takesPictures = true;
  begin(GetParam(), "pupil");
  follow();
  expectSeen(GetParam());
  EXPECT_FALSE(row(step())) << "it stands still at " << step();
}

INSTANTIATE_TEST_SUITE_P(Guide, Lesson,
                         testing::Values(100, 500, 800, 1000, 1200, 1300, 1400, 1500, 1600),
                         testing::PrintToStringParamName());

/// Some steps of a lesson, whose ids rise along its chain.
struct Stretch {
  int lesson, first = lesson, last = lesson + 99;
};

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
      if (untried.erase(step()) == 0) return;
      restarts += " " + std::to_string(step());
      play("login " + account + " guided");
    }
    EXPECT_FALSE(GuideMgr::instance().isGuideing()) << restarts;
    EXPECT_GE(player().level(), 3) << "left alone at " << step() << ", " << restarts;
  }

  /// The step that a restart has jumped to is none of them: it has yet to show that it leads on.
  std::set<int> stops() const {
    std::set<int> ids = chainFrom(GetParam().lesson);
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
  ASSERT_FALSE(untried.empty());
  while (!untried.empty()) {
    const int first = *untried.begin();
    sendPupil("pupil" + std::to_string(first));
    ASSERT_FALSE(untried.contains(first)) << "never reached: " << first;
  }
}

constexpr Stretch Stretches[] = {{100, 100, 199}, {100, 200, 209}, {100, 210, 219}, {100, 220, 299},
                                 {100, 300, 309}, {100, 310, 399}, {500},           {800},
                                 {1000},          {1200},          {1300},          {1400},
                                 {1500},          {1600}};
INSTANTIATE_TEST_SUITE_P(Guide, Restart, testing::ValuesIn(Stretches),
                         testing::PrintToStringParamName());

}  // namespace
}  // namespace game
