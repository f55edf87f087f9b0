#pragma once

#include "fight/replay/FightMgr.h"
#include "game/guide/GuideConditionUtil.h"
#include "game/guide/GuideMgr.h"
#include "game/guide/GuideView.h"
#include "game/state/Pages.h"
#include "game/state/campaign/DungeonModel.h"
#include "game/state/player/UserModel.h"
#include "net/commands/ActivityCmd.h"
#include "support/GameTest.h"

namespace game {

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

  /// The player himself, also a list in which a lesson has pointed at a row.
  void expectScrolls(const std::string& list, bool able = true) {
    const walking::Sight::Nodes found = sight().find(list, /*alsoCovered*/ true);
    ASSERT_FALSE(found.empty()) << list << "\n" << sight().listing();
    EXPECT_EQ(dynamic_cast<ui::AbsRoll&>(*found.front()).rollTriggleAble(), able) << list;
  }

  /// A new account as far as the step that begins a lesson. For a later lesson the player has what
  /// it needs, and wins the fight that brings its level.
  void begin(int lesson, const std::string& account) {
    if (lesson == GuideMgr::BASE_ID) return play("login " + account + " guided");
    play("login " + account);
    prepareLevel(Value(row(lesson)->cValue).integer());
    riseToLesson(account);
  }
  void riseToLesson(const std::string& account) {
    play("login " + account + " guided \n open chapter");
    follow();
    play("open plainStage \n tap atk");
  }

  void prepareLevel(int level) {
    play("server campaign-progress 13 0 \n server set-attribute 26 399");
    play("server give 2_2_50000|0_2019_4|1_201_1|1_202_1");
    int exp = -1;
    for (int below = 1; below < level; ++below) exp += LocalDataMgr::getCfg<ExpConfig>(below)->exp;
    play("server give 2_" + std::to_string(int{PlayerAttributeKeys::PLAYER_EXP}) + "_" +
         std::to_string(exp));
    constexpr int Gift = 1, GiftLevel = 5;
    if (level > GiftLevel) requestQuietly(ActivityCmd::LEVE_REWARD, Gift);
    run(1000);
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

}  // namespace game
