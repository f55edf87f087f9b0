/*
 * Checks the panel around a fight: the round counter, the speed button, the damage passed to a
 * feature's own view and the gauges of both sides. Each test builds a report, wraps it in a
 * FightMand, sets its options and calls open(), which returns once the buttons are shown. finish()
 * then plays to the end, after which the panel is expected to be gone.
 */
#include "fight/replay/ITeamDmgUI.h"
#include "fight/replay/ReplayTest.h"
#include "fight/replay/panel/FightUI.h"

namespace {

using namespace support;

class BattlePanel : public ReplayTest {
 protected:
  // Stands for a feature's view that follows the attacking side, and keeps the numbers in the
  // order they come.
  struct Tally : Gui, ITeamDmgUI {
    int teamType() const override { return TroopType::CHLLG; }
    void newDamage(double dmg) override { hits.push_back(dmg); }
    std::vector<double> hits;
  };

  template <class T>
  static Ref<T> shown() {
    return Managers::guis().getGuiByClass<T>(true);
  }
  static Container& bodyOf(TeamAngerUI& gauge) {
    return dynamic_cast<Container&>(*gauge.childAt(0));
  }
  static Ref<Node> barOf(TeamAngerUI& gauge) {
    return Skin(dynamic_cast<Clip*>(bodyOf(gauge).childAt(0))).part<Node>("angerBar");
  }
  void open(const Ref<FightMand>& mand) {
    start(mand);
    // The buttons may come later than the scene, and a test that looked for a gauge or tapped too
    // early would miss them.
    await([] { return shown<FightBtnView>() != nullptr; });
  }
};

TEST_F(BattlePanel, CountsRoundsChangesSpeedAndFeedsAFeaturesView) {
  ReportBuilder fight(troop(2), troop(1));
  fight.act(1, Cut).hit(51, 300).act(51, Cut).hit(1, 200).newRound().act(2, Heal).cure(1, 50);
  const Ref<FightMand> mand = mandOf(fight.finish(true), 1);
  const auto tally = make<Tally>();
  // Set before the fight opens, as the panel has to take the view in with the mand.
  mand->businessUIList = {tally};
  open(mand);
  // The fight starts at speed 1, so two taps reach 3, and the picture must stand at the same
  // frame.
  play("wait \"1/30\" \n tap quickenBtn \n tap quickenBtn");
  EXPECT_EQ(FightTimelineVar->quickGrade(), 3);
  EXPECT_EQ(dynamic_cast<Clip&>(*sight().find("quickenMc").at(0)).currentFrame(), 3);
  play("wait \"2/30\"");
  finish();
  // The tally holds the 300 dealt to the enemy and the 50 cured by the attacking side, but not the
  // 200 it suffered from the enemy's action.
  EXPECT_EQ(tally->hits, (std::vector<double>{-300, 50}));
  EXPECT_FALSE(tally->stage() || shown<FightTopView>() || shown<FightBtnView>());
}

TEST_F(BattlePanel, ShowsAGaugeOnlyWithItsFlagAnElementAndTheCommandsLeave) {
  struct Case {
    int status, wuxing;
    bool allowed, attacking, defending;
  };
  // The status is a set of bits, 1 for the attacker and 2 for the defender, so 3 allows both. An
  // element counts from 1 to 5; 0 and 6 hide the gauge, and so does a mand that does not allow it.
  for (const Case& each : {Case{3, 5, true, true, true}, Case{1, 1, true, true, false},
                           Case{2, 1, true, false, true}, Case{3, 0, true, false, false},
                           Case{3, 6, true, false, false}, Case{3, 2, false, false, false}}) {
    const Ref<FightMand> mand = mandOf(ReportBuilder(troop(1), troop(1)).finish(true));
    mand->report->wuxingStatus = each.status;
    mand->report->attackWuxing = mand->report->defenseWuxing = each.wuxing;
    mand->showChllgAnger = mand->showDfenAnger = each.allowed;
    open(mand);
    EXPECT_EQ(shown<ChllgAngerUI>() != nullptr, each.attacking) << each.status << each.wuxing;
    EXPECT_EQ(shown<DefenAngerUI>() != nullptr, each.defending) << each.status << each.wuxing;
    finish();
  }
}

TEST_F(BattlePanel, AGaugeFollowsItsValueBreaksWithTheLeaderAndIsWholeInTheNextFight) {
  constexpr int MainHero = 1;
  ReportBuilder fight(troop(2, MainHero), troop(1));
  // A value of 50 fills half the bar, and 130 must stop at a scale of 1. The hit of 1000 takes the
  // leader's whole health, which makes the gauge break.
  fight.gauge(TroopType::CHLLG, 1, 100).act(1, Cut).hit(51, 1).power(TroopType::CHLLG, 50);
  fight.act(51, Cut).hit(1, 1000).power(TroopType::CHLLG, 130).act(2, Cut).hit(51, 1);
  const Ref<FightReport> report = fight.finish(true);
  open(mandOf(report));
  const Ref<ChllgAngerUI> gauge = shown<ChllgAngerUI>();
  // Taken before the gauge breaks, to compare with its place in the next fight.
  const Matrix atRest = gauge->matrix();
  await([&] { return barOf(*gauge)->scaleY() == 0.5; });
  await([&] { return barOf(*gauge)->scaleY() == 1; });
  EXPECT_LT(bodyOf(*gauge).alpha(), 1);
  finish();

  open(mandOf(report));
  // The same object is shown again, so whatever the first fight left on it, the full bar, the
  // faded body or a shifted place, has to be put back.
  EXPECT_EQ(shown<ChllgAngerUI>(), gauge);
  EXPECT_EQ(barOf(*gauge)->height(), 0);
  EXPECT_EQ(bodyOf(*gauge).alpha(), 1);
  EXPECT_EQ(gauge->matrix(), atRest);
}

}  // namespace
