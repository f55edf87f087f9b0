#include "game/state/Register.h"

#include "core/Links.h"
#include "game/state/device/AnalyticsMgr.h"
#include "game/state/goods/SkillConfig.h"

namespace game {

void registerState() {
  registerSkills();
  core::links().reportActivity = [](bool active) {
    AnalyticsMgr& analytics = AnalyticsMgr::instance();
    active ? analytics.onStart() : analytics.onDeactivate();
  };
}

}  // namespace game
