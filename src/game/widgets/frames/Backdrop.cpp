/*
 * Collects the paths to load for a list of animations, in the order of the ids, and can put a
 * background after them.
 */
#include "game/widgets/frames/Backdrop.h"

#include "ui/players/AntDataMgr.h"

namespace game {

Paths effectFiles(const EffectIds& effects) {
  Paths paths;
  for (const int id : effects)
    std::ranges::copy(AntDataMgr::instance().getMateralPathList("ui", id), back_inserter(paths));
  return paths;
}

Paths backdropFiles(const char* background, const EffectIds& effects) {
  Paths paths = effectFiles(effects);
  paths.emplace_back(background);
  return paths;
}

}  // namespace game
