/*
 * Checks what becomes of a refusal, be it a server code, a cost that can't be met, an empty
 * equipment slot or a feature gate: a window, a toast, a request or nothing. The fixture fills the
 * config tables with rows whose id or text comes back in the result, so an expectation tells which
 * row was used. The tests write attributes to the shared UserModel and read the outcome through
 * shown() and sent().
 */
#include "game/state/Pages.h"
#include "game/state/player/LevelOpenMgr.h"
#include "game/state/player/PlayerTest.h"
#include "game/state/rules/ErrorCodeUtil.h"
#include "game/state/rules/OpenLevelUtil.h"
#include "game/state/rules/QuickGuideUtil.h"
#include "support/PageSpies.h"

namespace game {
namespace {

using testing::ElementsAre;
using testing::IsEmpty;

struct Refusals : PlayerTest {
  Refusals() {
    for (int id : {-15, -22, -23, -34, -35, -200, -300, -6201, -10301, -231205})
      tables.add("ErrorCfg", {{"errorID", id}, {"errorInfo", std::to_string(id)}});
    // A second row with the same errorID. The case for -200 expects the text of the first one, so
    // a later duplicate must not replace it.
    tables.add("ErrorCfg", {{"errorID", -200}, {"errorInfo", "second"}});
    for (auto [type, id] : {std::pair{2, 2}, {3, 41}, {1100, 1100}, {1500, 1500}})
      tables.add("GainConfig", {{"type", type}, {"baseID", id}});
    // GainConfig has a row for 41 but none for 40, and at level 7 slot 2 leads to 41 while slot 1
    // ends at 1100.
    tables.add("GainEquipConfig", {{"lv", 7}, {"weapon", 40}, {"armet", 41}});
    tables.add("AttributeConfig", {{"id", 6}, {"name", "灵气"}});
    for (auto [id, text] : {std::pair{1, "#1级开放"}, {4, "#1不足"}, {49, "未开放"}, {50, ""}})
      tables.add("LanguageConfig", {{"id", id}, {"desc", text}});
    for (auto [id, level] : {std::pair{90, 999}, {91, 1000}, {93, 20}, {92, 20}, {94, 19}}) {
      tables.add("KeyConfig", {{"id", id}, {"val", level}});
      tables.add("OpenLevelConfig", {{"id", id}, {"desc", "f" + std::to_string(id)}});
    }
    spies.watch<pages::goldShortage, pages::energyShortage>();
    spies.watch<pages::whereToGet>([](const Ref<GainConfig>& row, double) { return row->baseID; });
  }

  /// All that the player is shown, and the windows are closed again.
  std::vector<std::string> shown() {
    std::vector<std::string> all = spies.take();
    for (const std::string& toast : toasts.take()) all.push_back(toast);
    Managers::windows().closeAllWindow();
    return all;
  }
  static void own(int key, double value) {
    UserModel::getIns()->updateAttributeKeyByValue(key, value);
  }

  support::PageSpies spies;
};

TEST_F(Refusals, AreToldByTheirRow) {
  using Shown = std::vector<std::string>;
  // Below -200 the expected row joins the command without its last two digits to the code: 1001
  // and -301 give -10301, 654 and -201 give -6201. Command 52 has nothing left to put in front, so
  // -300 stays. INT32_MIN has no positive counterpart in an int, so negating it would overflow.
  for (const auto& [cmd, code, expected] :
       std::vector<std::tuple<int, Value, Shown>>{{1001, -301, {"-10301"}},
                                                  {2302, -1205, {"-231205"}},
                                                  {654, -201, {"-6201"}},
                                                  {52, -300, {"-300"}},
                                                  {1001, -200, {"-200"}},
                                                  {1001, -23, {"whereToGet 2"}},
                                                  {1001, -35, {}},  // nothing tells where it is had
                                                  {1001, -36, {}},  // no row
                                                  {1001, 200, {}},
                                                  {1001, Value(), {}},
                                                  {1001, INT32_MIN, {}}}) {
    ErrorCodeUtil::handlerErrorCode(cmd, list(code));
    EXPECT_EQ(shown(), expected) << code.text();
  }
  ErrorCodeUtil::handlerErrorCode(1001, nullptr);
  EXPECT_THAT(sent(), IsEmpty());
}

TEST_F(Refusals, ForAShortageAskForTheAttributeEveryTenSeconds) {
  steps.clock->time += 1e7;
  for (int code : {-22, -15, -34}) ErrorCodeUtil::handlerErrorCode(701, list(code));
  EXPECT_THAT(shown(), ElementsAre("goldShortage", "energyShortage 4"));
  EXPECT_THAT(sent(), ElementsAre("204 1 waits", "204 4 waits", "204 5 waits"));
  // Exactly ten seconds are still too short, and the one millisecond added below lets the request
  // out again. The window opens either way.
  steps.clock->time += 10000;
  ErrorCodeUtil::handlerErrorCode(701, list(-22));
  EXPECT_THAT(shown(), ElementsAre("goldShortage"));
  EXPECT_THAT(sent(), IsEmpty());
  steps.clock->time += 1;
  ErrorCodeUtil::handlerErrorCode(701, list(-22));
  EXPECT_THAT(sent(), ElementsAre("204 1 waits"));
}

TEST_F(Refusals, AreForestalledByTheCostCheck) {
  own(Keys::GOLDEN, 499);
  // Owning exactly the cost is enough; one more is refused.
  EXPECT_TRUE(ErrorCodeUtil::handlerResourceError(Keys::GOLDEN, 499));
  for (int key : {Keys::GOLDEN, Keys::NAI_LI, Keys::SILVER, Keys::LING_QI})
    EXPECT_FALSE(ErrorCodeUtil::handlerResourceError(key, 500));
  EXPECT_THAT(shown(), ElementsAre("goldShortage", "energyShortage 5", "whereToGet 2", "灵气不足"));
  EXPECT_THAT(sent(), IsEmpty());
}

TEST_F(Refusals, OfAnEmptySlotLeadToGearThatSuitsTheLevel) {
  own(Keys::PLAYER_LEVEL, 7);
  for (auto [slot, entry] :
       {std::pair{1, "whereToGet 1100"}, {2, "whereToGet 41"}, {5, "whereToGet 1500"}}) {
    QuickGuideUtil::openLevelQuickGuideViewByEquipType(slot);
    EXPECT_THAT(shown(), ElementsAre(entry));
  }
}

TEST_F(Refusals, AtAGateNameItsLevel) {
  own(Keys::PLAYER_LEVEL, 20);
  EXPECT_TRUE(OpenLevelUtil::isOpened(92));
  EXPECT_TRUE(OpenLevelUtil::isOpened(9999));
  // The two calls with more arguments leave nothing in the list. Gate 90 names its level 999,
  // while 91, at 1000, gets the text of row 49 instead of a number.
  EXPECT_FALSE(OpenLevelUtil::isOpened(90, false));
  EXPECT_FALSE(OpenLevelUtil::isOpened(90, true, 50));
  EXPECT_FALSE(OpenLevelUtil::isOpened(90));
  EXPECT_FALSE(OpenLevelUtil::isOpened(91));
  EXPECT_THAT(shown(), ElementsAre("999级开放", "未开放"));
}

TEST_F(Refusals, EndAtLevelsThatAreKnownFromTheLoginOn) {
  own(Keys::PLAYER_LEVEL, 20);
  LevelOpenMgr& features = LevelOpenMgr::instance();
  features.init();
  auto named = [](const char* name) { return testing::Field(&LevelOpenMgr::Feature::desc, name); };
  // Both gates open at 20 and come back by id, though 93 was added first. Row 94 opens at 19,
  // below the level held when init ran, and isn't listed.
  EXPECT_THAT(features.getOpenByLevel(20), ElementsAre(named("f92"), named("f93")));
  EXPECT_THAT(features.getOpenByLevel(19), IsEmpty());
}

}  // namespace
}  // namespace game
