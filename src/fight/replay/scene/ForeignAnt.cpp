/*
 * Brings hidden roles in one at a time by a loop of callbacks. showNext reveals a role and plays
 * its entrance, entered shakes the scene and lets a dialogue trigger, and its end leads to
 * showNext again. When the index reaches the end of the list, the caller is called back.
 */
#include "fight/replay/scene/ForeignAnt.h"

#include "data/AntData.h"
#include "fight/replay/FightConst.h"
#include "fight/replay/FightGlobals.h"
#include "fight/replay/FightMgr.h"
#include "fight/replay/Links.h"
#include "fight/replay/effects/FightEffect.h"
#include "fight/replay/scene/FightScene.h"

namespace fight {

void ForeignAnt::start(Roles foreigns, Callback<> callback) {
  if (!_foreigns.empty()) return;
  _foreigns = std::move(foreigns);
  _callback = std::move(callback);
  _foreignIdx = 0;
  std::ranges::sort(_foreigns, {}, [](const Ref<FightRole>& role) { return role->position(); });
  showNext();
}

void ForeignAnt::showNext() {
  if (_foreignIdx >= std::ssize(_foreigns)) {
    // Copied because clear empties the member. Clearing comes before the call, as start refuses
    // new roles while the list is not empty.
    const Callback<> callback = _callback;
    clear();
    return callback();
  }
  FightRole& role = *_foreigns[_foreignIdx];
  FightEffect::at(role.home())->act(AntDataSpace::FEATURE, FightConst::ANT_FOREIGN_AID);
  role.setVisible(true);
  role.doAction(FightConst::A_FOREIGN_AID, {}, later(&ForeignAnt::entered));
}

void ForeignAnt::entered() {
  const FightMgr& driver = FightMgr::instance();
  FightSceneVar->shake();
  // The index is raised as it is passed, so the first to enter is reported as 1, and showNext then
  // takes the next role.
  checkTrrigger({DialogueTriggerType::TRIGGER_FOREIGN_AID, -1, driver.fightIndex(),
                 driver.fightAttack(), ++_foreignIdx},
                later(&ForeignAnt::showNext));
}

void ForeignAnt::clear() {
  // Dropped first, so that stopping a motion below cannot bring in the next role.
  abandonSteps();
  _callback = {};
  for (const Ref<FightRole>& role : std::exchange(_foreigns, {})) role->stopAction();
}

}  // namespace fight
