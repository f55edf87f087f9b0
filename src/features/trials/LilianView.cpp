/*
 * Shows the trials hub as a row of slots and keeps them up to date. The constructor asks for the
 * activity data, the first refresh builds the slots from the skin and each refresh updates them.
 * Afterwards `updateData` passes on the topics that concern a slot, and the guide finds a slot's
 * button by its type.
 */
#include "features/trials/LilianView.h"

#include "game/state/activities/ActivityRequests.h"
#include "game/widgets/SkinParts.h"
#include "game/widgets/frames/HeaderBars.h"
#include "net/CmdReqMgr.h"
#include "net/commands/ActivityCmd.h"

namespace features::trials {

LilianView::LilianView() : BackdropScene("lilian.lilianView", UI_BG::RI_CHANG_DI_TU) {
  addChild(make<PlayerAttackNailiInfo>());
  if (!isAbovePlayer(ActivityUtil::boss()->openLevel) &&
      ActivityUtil::bossOpenState(ActivityType::ACTIVITY_BOSS_ID))
    ActivityRequests::loadBossInfo();
  CmdReqMgr::instance().cmdReqDailyCheck(ActivityCmd::LOAD_ACTIVTY_INFO);
}

void LilianView::refresh(const Value&) {
  if (_slots.empty()) build();
  for (const auto& slot : _slots) slot->update();
  initView();
}

void LilianView::build() {
  for (int type = 0; type <= LilianListRender::TYPE_RESOURCE; ++type) {
    // A number without a clip is skipped, so a slot's index in `_slots` can differ from its type;
    // look slots up by `type()`.
    if (const Ref<Clip> clip = _skin.find("item_" + std::to_string(type)))
      keepWith(_skin, _slots.emplace_back(make<LilianListRender>(Skin(clip), type)));
  }
}

void LilianView::updateData(const Topics& typeStack) {
  const bool all = typeStack.contains(UpdateType::UPDATE_ACTIVITY_INFO);
  const bool boss = typeStack.containsAny(
      {UpdateType::UPDATE_ACTIVITY_DAMAGE_LIST, UpdateType::UPDATE_ACTIVITY_BOSS_INFO});
  for (const auto& slot : _slots) {
    // News of the boss alone renews just his slot.
    if (all || (boss && slot->type() == LilianListRender::TYPE_BOSS)) slot->update();
  }
}

Ref<Node> LilianView::switchFun(const std::string& key, const std::string& slotName) {
  if (key != LilianStep::VIEW_BTN) return nullptr;
  for (const auto& slot : _slots) {
    if (std::to_string(slot->type()) == slotName) return slot->getBtn();
  }
  return nullptr;
}

}  // namespace features::trials
