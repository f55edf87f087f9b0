/*
 * Takes a name and asks the server to found an alliance, with the pressed button deciding the
 * currency. The window stays open after the request and closes when updateData() hears of the new
 * alliance. A countdown keeps both buttons pale while the player still has to wait after quitting.
 */
#include "features/alliance/finder/AllianceCreateWin.h"

#include "data/tables/ForbidWordMgr.h"
#include "game/state/Answer.h"
#include "game/state/alliance/AllianceUtil.h"
#include "game/state/player/PlayerAttributeKeys.h"
#include "game/widgets/goods/Cells.h"
#include "net/commands/AllianceCmd.h"

namespace features::alliance {

AllianceCreateWin::AllianceCreateWin() : BaseEquipAlertWin("Alliance.CreateWin") {
  priceIn(_panel, "silverTF", PlayerAttributeKeys::SILVER, AllianceUtil::getCreateSilver());
  priceIn(_panel, "goldTF", PlayerAttributeKeys::GOLDEN, AllianceUtil::getCreateGold());
  // Both buttons lead to create() and differ only in the bound type.
  _panel.button("silverBtn", {this, &AllianceCreateWin::create, CreateType::SILVER_CREATE});
  _panel.button("goldBtn", {this, &AllianceCreateWin::create, CreateType::GOLD_CREATE});
  _panel.closeButton("closeBtn");
  _coolDown.start(AllianceUtil::getQuitAllianceCD(AllianceModel::instance()->quitAllianceCD),
                  {this, &AllianceCreateWin::showCoolDown});
}

void AllianceCreateWin::updateData(const Topics& typeStack) {
  if (typeStack.containsAny(
          {UpdateType::UPDATE_CREATE_ALLIANCE_SUCCEED, UpdateType::UPDATE_ALLIANCE_MAIN_INFO}))
    close();
}

void AllianceCreateWin::showCoolDown(double left) {
  // Runs for each report of the countdown: 5 left makes both buttons pale, 0 restores them.
  for (const char* button : {"silverBtn", "goldBtn"}) _panel.button(button)->setPale(left > 0);
}

void AllianceCreateWin::create(int createType) {
  constexpr int ForbiddenName = 2525, EnterAName = 2520;
  const std::string chosen = _allianceName->text();
  if (ForbidWordMgr::instance().hasForbid(chosen)) return TipsView::showTips(textOf(ForbiddenName));
  // An untouched field holds its hint as text, so testing for an empty string alone would send the
  // hint as a name.
  if (chosen.empty() || _allianceName->isInDefaultDesc())
    return TipsView::showTips(textOf(EnterAName));
  request(AllianceCmd::CREATE_ALLIANCE, chosen, createType);
}

}  // namespace features::alliance
