/*
 * Searches upward from the player's level and turns the first feature marked for display into a
 * line of html.
 */
#include "home/LevelTip.h"

#include "data/tables/Configs.h"
#include "data/types/ConstantType.h"
#include "game/state/player/LevelOpenMgr.h"
#include "game/state/player/UserModel.h"

namespace home {

std::string nextFeatureTip() {
  const int highest = constant(ConstantType::PLAYER_MAX_LEVEL);
  const int own = std::min(std::max(playerLevel(), 0), highest);
  for (int level = own + 1; level < highest; ++level) {
    for (const LevelOpenMgr::Feature& feature : LevelOpenMgr::instance().getOpenByLevel(level)) {
      const auto row = LocalDataMgr::getCfg<OpenLevelConfig>(feature.id);
      if (!row || row->show != 1) continue;
      // At level 10, a feature of level 11 reads "下一级开放" and one of level 13 reads "3级后开放".
      const std::string when =
          level == own + 1 ? "下一级开放" : std::to_string(level - own) + "级后开放";
      return when + "<font color='#00ff00'>" + row->desc + "</font>";
    }
  }
  return "";
}

}  // namespace home
