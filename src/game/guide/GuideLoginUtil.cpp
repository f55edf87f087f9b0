/*
 * Walks the chain from the current step and stops at the first telling condition that holds.
 */
#include "game/guide/GuideLoginUtil.h"

#include <set>

#include "game/guide/GuideMgr.h"

namespace game {

GuideLoginUtil& GuideLoginUtil::getIns() {
  static GuideLoginUtil util;
  return util;
}

void GuideLoginUtil::findReloginID() const {
  auto tellsOfProgress = [](int kind) {
    // Talks must stay out, since checking one opens it.
    return kind != ALWAYS && kind != LV_UP && kind != HERO_POS && kind != CONVERSTATION_BORDER;
  };
  // Ends the walk if the chain loops; the step then stays unchanged.
  std::set<int> seen;
  for (auto row = GuideMgr::instance().currentRow(); row && seen.insert(row->id).second;
       row = LocalDataMgr::getCfg<GuideConfig>(row->nextID)) {
    if (tellsOfProgress(row->condition) && holds(*row))
      return GuideMgr::instance().setCurrentStep(row->id);
  }
}

}  // namespace game
