#pragma once

#include "fight/replay/FightGlobals.h"
#include "fight/replay/FightMand.h"
#include "fight/replay/FightMgr.h"
#include "fight/replay/scene/FightScene.h"
#include "fight/replay/time/FightTimeline.h"
#include "server/fights/Fight.h"
#include "server/fights/ReportBuilder.h"
#include "support/GameTest.h"

namespace support {

using namespace fight;
using server::ReportBuilder;

class ReplayTest : public GameTest {
 protected:
  // Skills of the sample tables
  static constexpr int Cut = 101, Shot = 102, Sweep = 104, Heal = 105, Combo = 111, Storm = 112,
                       TeamStorm = 901;

  /// So many heroes with 1000 HP each.
  static server::Troop troop(int count, int baseId = 301) {
    server::Troop fighters;
    for (int slot = 1; slot <= count; ++slot)
      fighters.push_back({baseId, "甲", slot, {.hp = 1000}});
    return fighters;
  }

  Ref<FightMand> mandOf(const Ref<FightReport>& report, int grade = 3) {
    auto mand = make<FightMand>(report, [this](bool win) { results.push_back(win); });
    mand->quick = grade;
    mand->skipAble = true;
    return mand;
  }
  void start(const Ref<FightMand>& mand) {
    results.clear();
    driver.play(mand);
    await([] { return FightSceneVar->stage() && FightTimelineVar->numAnimate() > 0; });
  }
  void await(const std::function<bool()>& condition) {
    constexpr double LongestFight = 600000;  // ms
    if (!walker().runUntil(condition, LongestFight)) throw walking::Failure("the fight is stuck");
  }
  /// Until the callback, and then until the last grave stands.
  void finish() {
    await([this] { return !results.empty(); });
    run(1500);
  }
  void replay(const Ref<FightReport>& report) {
    start(mandOf(report));
    finish();
  }

  using Health = std::map<int, int>;  // by position
  static Health shownHp() {
    Health shown;
    for (const auto& [position, role] : FightSceneVar->getLiving()) shown[position] = role->hp();
    return shown;
  }
  static Health finalHp(const FightReport& report) {
    Health told;
    for (const Ref<FightUnitRemainHP>& result : report.finalResults)
      told[result->position] = result->hp;
    return told;
  }
  /// What stands in a layer of the scene: 1 roles and graves, 2 effects, 4 numbers.
  static const std::vector<Ref<Node>>& layer(int index) {
    return dynamic_cast<Container&>(*FightSceneVar->childAt(index)).children();
  }

  /// The callback came once; the survivors stand at their places with the report's HP, and nothing
  /// else is left but graves.
  void expectEnded(const FightReport& report) {
    EXPECT_EQ(results, std::vector{report.win});
    EXPECT_EQ(shownHp(), finalHp(report));
    for (const auto& [position, role] : FightSceneVar->getLiving()) {
      EXPECT_EQ(role->matrix(), (Matrix{.tx = role->troopX(), .ty = role->troopY()}))
          << position << " at " << role->x() << ", " << role->y();
      EXPECT_TRUE(role->visible() && role->colorTransform() == ColorTransform()) << position;
    }
    ASSERT_EQ(FightSceneVar->numChildren(), 5);
    EXPECT_EQ(std::ranges::count_if(
                  layer(1), [](const Ref<Node>& live) { return live.as<FightRole>() != nullptr; }),
              std::ssize(report.finalResults));
    EXPECT_TRUE(layer(2).empty() && layer(4).empty());
    EXPECT_EQ(FightSceneVar->y(), 0);
  }

  FightMgr& driver = FightMgr::instance();
  std::vector<bool> results;
};

}  // namespace support
