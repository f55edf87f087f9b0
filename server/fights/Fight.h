#pragma once

#include "records/FightReport.h"
#include "server/fights/Troop.h"

namespace server {

struct FightOptions {
  int background = 1;                      ///< a picture in img/fight/scene
  std::optional<bool> win = {};            ///< for the attackers, in place of the stronger troop
  std::optional<std::uint32_t> seed = {};  ///< the same seed gives the same fight
  Troop aid = {};                          ///< joins the attackers in the second round
};

/// A whole fight of a few rounds, with the skills that the tables give the fighters. The stronger
/// troop wins, the attacking one among equals.
///
///     Ref<FightReport> report = fightOut(troopOf(player), troopOfMonsters({10001, 0, 10002}, 5));
Ref<FightReport> fightOut(const Troop& attack, const Troop& defense,
                          const FightOptions& options = {});

}  // namespace server
