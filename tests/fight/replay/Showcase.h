/*
 * Builds a scripted fight report that shows many kinds of action in one replay. The calls are
 * chained on a ReportBuilder and their order is the order of the replay: act() opens an action and
 * the calls after it add to that action. Attackers stand at positions from 1 and defenders from
 * 51.
 */
#pragma once

#include "server/fights/ReportBuilder.h"

namespace support {

/// A flying attack, a buff, a close-up, a counter, a cure, a team skill, an aid and deaths.
inline runtime::Ref<records::FightReport> showcase() {
  using namespace server;
  Troop heroes = troopOfRoles({1, 405, 101, 302, 404}, 30);
  Troop enemies = troopOfRoles({106, 170, 107, 206, 207, 203}, 30);
  for (Troop* side : {&heroes, &enemies}) {
    for (Fighter& each : *side) each.totals.hp = 5000;
  }
  ReportBuilder fight(heroes, enemies, 2);
  fight.gauge(TroopType::CHLLG, 5, 100).gauge(TroopType::DFEN, 4, 100);
  fight.act(5, 502).hit(53, 1840, EffectState::mark(EffectState::CRIT)).anger(4).power(0, 30);
  fight.act(52, 514).hit(1, 900).hit(2, 760).hit(3, 810).buff(1, 5, 5).buff(3, 2, 2).power(1, 40);
  fight.act(1, 601).tick(5, 120, 0, EffectState::mark(EffectState::BURNING));
  fight.hit(51, 480, EffectState::mark(EffectState::BLOCK)).counter(300).power(0, 60);
  fight.newRound().act(4, 215).cure(1, 600).cure(2, 600).cure(3, 600).cure(4, 600);
  fight.act(5, 513).hit(53, 3400).hit(54, 2100).hit(56, 0, EffectState::mark(EffectState::DODGE));
  // The five zeros leave places 1 to 5 alone, so that 501 comes in at the sixth, which the five
  // heroes left free.
  fight.anger(0).power(0, 100).aid(TroopType::CHLLG, troopOfRoles({0, 0, 0, 0, 0, 501}, 30));
  fight.teamSkill(1, 905).power(0, 0);
  // A hit of 5000 equals the full health given above, so no enemy survives and the victory told by
  // finish(true) holds. Position 53 has already lost 1840 + 3400 = 5240.
  for (int enemy : fight.living(TroopType::DFEN)) fight.hit(enemy, 5000);
  return fight.finish(true);
}

}  // namespace support
