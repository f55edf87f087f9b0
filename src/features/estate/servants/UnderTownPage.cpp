/*
 * Runs the servant town scene: refresh() asks for its data, and updateData() hands the news to the
 * master and servant widgets by topic. Leaving the scene closes the town's windows too.
 */
#include "features/estate/servants/UnderTownPage.h"

#include "features/estate/servants/DongfuConquerWin.h"
#include "features/estate/servants/DongfuPunishPage.h"
#include "features/estate/servants/DongfuRecordWin.h"
#include "features/estate/servants/RevoltWin.h"
#include "features/estate/servants/SosWin.h"
#include "game/state/Answer.h"
#include "game/state/history/RecordModel.h"
#include "game/state/history/RecordUtil.h"
#include "game/widgets/frames/HeaderBars.h"
#include "net/commands/DongfuCmd.h"

namespace features::estate {

UnderTownPage::UnderTownPage() : BackdropScene("Dongfu.UndertownPanel", UI_BG::DONG_FU_DI_LAO) {
  constexpr int Description = 1554;
  addChild(make<PlayerAttackInfo>());
  _skin.text("descTF")->setHtmlText(textOf(Description));
  _skin.backButton("returnBtn");
  _skin.button("recordBtn", [] { Managers::windows().open<DongfuRecordWin>(); });
  _skin.button("fightRecordBtn", [] { RecordUtil::openRecordView(RecordInfoType::UNDER_TOWN); });
}

void UnderTownPage::refresh(const Value&) {
  request(DongfuCmd::GET_UNDERTOWN_INFO);
}

void UnderTownPage::updateData(const Topics& typeStack) {
  // The full info redraws everything, while the other two topics touch only their part of the
  // servants. Joining the conditions draws each part once, even when several topics arrive
  // together.
  const bool isTold = typeStack.contains(UpdateType::UPDATE_UNDERTOWN_INFO);
  if (isTold) _master->update();
  if (isTold || typeStack.contains(UpdateType::UPDATE_PLAYER_ATTRIBUTES)) _servants->updateInfo();
  if (isTold || typeStack.contains(UpdateType::UPDATE_PUNISH_INFO)) _servants->updateServantList();
}

void UnderTownPage::destroy() {
  // RevoltWin and SosWin are opened by the master widget rather than here, but would otherwise
  // stay open over the next scene. The base class comes last, after the windows are closed.
  WindowMgr& windows = Managers::windows();
  windows.close<DongfuConquerWin>();
  windows.close<RevoltWin>();
  windows.close<SosWin>();
  windows.close<DongfuPunishPage>();
  windows.close<DongfuRecordWin>();
  BackdropScene::destroy();
}

}  // namespace features::estate
