/*
 * Plays made-up fight reports and goes back to the former scene through the callback given to the
 * fight. One report comes from the shared showcase, the other is scripted here blow by blow.
 */
#include "fight/replay/FightMandUtil.h"
#include "fight/replay/FightMgr.h"
#include "fight/replay/Showcase.h"
#include "support/walking/Samples.h"

namespace {

using namespace fight;

void playAndLeave(const Ref<FightReport>& report) {
  FightMgr::instance().play(
      FightMandUtil::createNormalFightMand(report, [] { SceneMgr::instance().back(); }));
}

/// Each kind of skill once, in changing elements.
Ref<FightReport> everySkill() {
  server::Troop troop = server::troopOfRoles({301, 302, 303, 304, 305, 306}, 30);
  // The script deals at most 1000 to one place (51 and 53, twice 500 each), far below 9000.
  for (server::Fighter& each : troop) each.totals.hp = 9000;
  server::ReportBuilder fight(troop, troop, 3);
  fight.act(1, 101).hit(51, 500).act(5, 202).hit(53, 500).act(6, 403).hit(54, 500);
  fight.act(2, 304).hit(51, 500).hit(52, 500).hit(53, 500).act(52, 611).hit(2, 900);
  fight.act(55, 412).hit(1, 900).hit(3, 900).hit(5, 900).buff(1, 4, 4).act(4, 205).cure(2, 700);
  return fight.finish(true);
}

const walking::Samples fightSamples{
    {"showcase", [] { playAndLeave(support::showcase()); }},
    {"everySkill", [] { playAndLeave(everySkill()); }},
};

}  // namespace
