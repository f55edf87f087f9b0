/*
 * Wires the page's buttons and leaves the list, its search and its requests to an
 * AllianceListView, which build() creates and updateData() then relies on. While the player may
 * not join, a countdown runs and the join button is pale.
 */
#include "features/alliance/finder/AllianceCreatePage.h"

#include "features/alliance/finder/AllianceCreateWin.h"
#include "features/alliance/finder/AllianceListComp.h"
#include "game/state/Answer.h"
#include "game/state/alliance/AllianceUtil.h"
#include "game/state/rules/OpenPageUtil.h"
#include "net/commands/AllianceCmd.h"

namespace features::alliance {

void AllianceCreatePage::build() {
  _skin.button("createBtn", [] { Managers::windows().open<AllianceCreateWin>(); });
  _skin.button("joinBtn", [] { request(AllianceCmd::QUICK_TO_JOIN_ALLIANCE); });
  _skin.button("returnBtn", [] { OpenPageUtil::openMainScene(); });
  _alliances.emplace(_skin, listIn<AllianceListComp>(_skin, "list"));
  showCoolDown();
}

void AllianceCreatePage::updateData(const Topics& typeStack) {
  _alliances->updateData(typeStack);
  BaseAlliancePage::updateData(typeStack);
}

void AllianceCreatePage::showCoolDown() {
  // A player who may join keeps the page as the skin has it, and no countdown starts.
  if (AllianceUtil::mayJoin()) return;
  _skin.text("cdDescTF")->setText("冷却：");
  _skin.button("joinBtn")->setPale(true);
  _coolDown.start(AllianceUtil::getQuitAllianceCD(AllianceModel::instance()->quitAllianceCD),
                  _skin.text("cdTF"), {this, &AllianceCreatePage::clearCoolDown});
}

void AllianceCreatePage::clearCoolDown() {
  _skin.text("cdDescTF")->setText("");
  _skin.text("cdTF")->setText("");
  _skin.button("joinBtn")->setPale(false);
  // The rows ask AllianceUtil::mayJoin() only when they are drawn, so their pale apply buttons
  // need a redraw once the wait is over.
  _alliances->redraw();
}

}  // namespace features::alliance
