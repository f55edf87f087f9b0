// Records the prologue's three fights into assets/reports. Run it after a change to their story:
//     build/development/tools/record build/development/game assets/reports
#include <filesystem>
#include <fstream>
#include <iostream>

#include "fight/replay/FightUtil.h"
#include "fight/story/HavocFightMgr.h"
#include "runtime/formats/Amf3.h"
#include "runtime/formats/Compress.h"
#include "server/Tables.h"
#include "server/fights/ReportBuilder.h"

namespace {

using namespace server;

constexpr int HeavensGate = 1;                                    // the background
// An enemy's position is its slot plus 50: the boss stands in slot 2, so it is hit as 52.
constexpr int Hero = 2, Frost = 1, Bird = 3, Fox = 5, Boss = 52;  // positions
const int Crit = EffectState::mark(EffectState::CRIT),
          Block = EffectState::mark(EffectState::BLOCK),
          Dodge = EffectState::mark(EffectState::DODGE);

// The name comes from the tables, so main has to read them before any wave is built.
Fighter fighterOf(int baseId, int slot, int hp, int status = 0) {
  return {baseId, rowOf<RoleConfig>(baseId)->name, slot, {.hp = hp}, status};
}

// Every wave starts with the same four heroes at 48000 hit points; only the enemies and the gauge
// differ. The gauge must start where the wave before left it: 0 to 35, 35 to 70, then from 70.
ReportBuilder waveAgainst(const Troop& enemies, int gauge) {
  constexpr int Metal = 1, Full = 100, Hp = 48000;
  ReportBuilder fight({fighterOf(405, Frost, Hp), fighterOf(1, Hero, Hp), fighterOf(402, Bird, Hp),
                       fighterOf(407, Fox, Hp)},
                      enemies, HeavensGate);
  return fight.gauge(TroopType::CHLLG, Metal, Full).power(TroopType::CHLLG, gauge);
}

/// The guards at the gate: a cut, a shot, and the first anger skill.
Ref<FightReport> firstWave() {
  ReportBuilder fight =
      waveAgainst({fighterOf(207, 1, 9000), fighterOf(308, 2, 12000), fighterOf(210, 3, 9000)}, 0);
  // The damage has to cover what fighterOf gave: 52 takes 5200 + 8600 against 12000, 53 takes 9800
  // and 51 takes 9400 against 9000 each, so all have fallen at finish(true).
  fight.act(Hero, 101).hit(52, 5200).anger(4).power(TroopType::CHLLG, 15);
  fight.act(52, 301).hit(Hero, 0, Dodge);
  fight.act(Bird, 202).hit(53, 9800, Crit).power(TroopType::CHLLG, 25);
  fight.act(Frost, 414).hit(51, 9400).hit(52, 8600).anger(0).power(TroopType::CHLLG, 35);
  return fight.finish(true);
}

/// The generals: they strike back, and fall to a storm.
Ref<FightReport> secondWave() {
  ReportBuilder fight = waveAgainst(
      {fighterOf(403, 1, 16000), fighterOf(408, 3, 16000), fighterOf(501, 5, 21000)}, 35);
  fight.act(Hero, 101).hit(51, 3100, Block).counter(2400).anger(4).power(TroopType::CHLLG, 45);
  fight.act(55, 113).hit(Frost, 9200).hit(Hero, 12600, Crit).hit(Bird, 8800);
  fight.act(Fox, 515).cure(Frost, 8000).cure(Hero, 8000).cure(Bird, 8000).anger(0);
  // 51 has lost 3100 before, so 15200 more is enough for its 16000; 55 keeps 6200 of 21000 for the
  // last blow.
  fight.act(Bird, 212).hit(51, 15200).hit(53, 22400, Crit).hit(55, 14800).anger(0);
  fight.act(Hero, 111).hit(55, 18600, Crit).anger(0).power(TroopType::CHLLG, 70);
  return fight.finish(true);
}

/// The god of fire, whom only the whole troop together brings down.
Ref<FightReport> thirdWave() {
  constexpr int Fire = 5;
  const int giant = fight::FightUtil::setState(0, fight::FightUnitStatus::ZOOM, 1);
  ReportBuilder fight = waveAgainst({fighterOf(505, 2, 99000, giant)}, 70);
  // Bird has 48000 and falls here, so it must not act below; the others keep at least 21000.
  fight.act(Boss, 512).hit(Frost, 26000).hit(Hero, 24000).hit(Bird, 51000, Crit).hit(Fox, 27000);
  fight.buff(Hero, Fire, Fire).anger(0);
  fight.act(Frost, 411).hit(Boss, 21000).anger(0).power(TroopType::CHLLG, 85);
  fight.act(Hero, 101).tick(Fire, 3000, 0, EffectState::mark(EffectState::BURNING));
  fight.hit(Boss, 9000).power(TroopType::CHLLG, 100);
  // The boss has 69000 of 99000 left, less than this blow; the gauge was filled to 100 first,
  // because the skill empties it.
  fight.teamSkill(Hero, 901).hit(Boss, 88888, Crit).power(TroopType::CHLLG, 0);
  return fight.finish(true);
}

}  // namespace

int main(int argc, char** argv) {
  if (argc != 3) return std::cerr << "record GAME FOLDER\n", 2;
  LocalDataMgr::Tables tables = readTables(argv[1]);
  const OwnTables own(tables);
  int wave = 0;
  // The list builds all three reports, in order, before the first file is written.
  for (const Ref<FightReport>& report : {firstWave(), secondWave(), thirdWave()}) {
    const auto name = std::filesystem::path(fight::HavocFightMgr::reportPath(++wave)).filename();
    std::ofstream file(argv[2] / name, std::ios::binary);
    // Flushed at once, so that the test below sees a failed write.
    file << runtime::deflated(runtime::writeAmf3(report)) << std::flush;
    if (!file) return std::cerr << "Cannot write " << name << '\n', 1;
  }
}
