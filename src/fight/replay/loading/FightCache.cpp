/*
 * Holds cache references for the files of fights in three sets that last for different times. Each
 * set remembers the paths that it took, so that it gives back exactly those. The sets are shared
 * by the whole program, and a path in two of them has two references, so releasing it from one
 * keeps it for the other.
 */
#include "fight/replay/loading/FightCache.h"

#include <set>

#include "data/AntData.h"
#include "data/ResourceMgr.h"
#include "data/RolePathUtil.h"
#include "fight/replay/FightConst.h"
#include "fight/replay/loading/FightPathUtil.h"
#include "fight/replay/loading/ReportAnalysis.h"

namespace fight {

namespace {

/// Each path in it holds one reference.
class HeldFiles {
 public:
  void retain(const Paths& paths) {
    ResourceMgr& resources = Managers::resources();
    for (const std::string& path : paths) {
      // What is not loaded yet is passed over, so this must be called again after a load. The
      // insert succeeds once per path, and a repeated call takes no second reference.
      if (resources.contains(path) && _paths.insert(path).second)
        resources.getResource(path, false);
    }
  }

  // Gives back the reference of each held path that is not in the list; an empty list frees the
  // whole set.
  void releaseBut(const Paths& kept) {
    std::erase_if(_paths, [&](const std::string& path) {
      if (std::ranges::count(kept, path)) return false;
      Managers::resources().restoreResource(path, true);
      return true;
    });
  }

 private:
  std::set<std::string> _paths;
};

HeldFiles staticFiles, dynamicFiles, temporaryFiles;

}  // namespace

Paths FightCache::getStaticLoads() {
  constexpr int Plates = 6;
  Paths paths{SoundManager::getSoundPath(FightConst::ANT_ANGER_CLOSEUP_SOUND),
              FightPathUtil::featureBgURL(FightConst::CLOSEUP_INK)};
  for (int quality = 1; quality <= Plates; ++quality)
    paths.push_back(RolePathUtil::rolePlatURL(quality));
  // Relies on the close-up ids being consecutive, with both ends included.
  for (int id = FightConst::ANT_CLOSEUP_1; id <= FightConst::ANT_SMALL_CLOSEUP; ++id) {
    ReportAnalysis::aAnimation(AntDataSpace::FEATURE, id, paths);
  }
  return paths;
}

void FightCache::init(const Paths& staticRes) {
  staticFiles.retain(staticRes);
}

void FightCache::cacheDinamic(const Paths& paths) {
  dynamicFiles.retain(paths);
}

void FightCache::cacheTemp(const Paths& paths) {
  temporaryFiles.retain(paths);
}

void FightCache::delDinamic(const Paths& kept) {
  dynamicFiles.releaseBut(kept);
}

void FightCache::delTemp(const Paths& kept) {
  temporaryFiles.releaseBut(kept);
}

void FightCache::clearCache() {
  delDinamic({});
  clearTemp();
}

void FightCache::dispose() {
  staticFiles.releaseBut({});
  clearCache();
}

}  // namespace fight
