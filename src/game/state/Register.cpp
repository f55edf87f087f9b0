#include "game/state/Register.h"

#include "core/Links.h"
#include "game/state/device/AnalyticsMgr.h"

namespace game {

void registerState() {
  core::links().reportActivity = [](bool active) {
    AnalyticsMgr& analytics = AnalyticsMgr::instance();
    active ? analytics.onStart() : analytics.onDeactivate();
  };
}

}  // namespace game
