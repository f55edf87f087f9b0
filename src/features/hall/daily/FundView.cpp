/*
 * Shows the funds through one routine that finds skin parts by name and fund id, such as buy1 and
 * gift1. The buttons only send requests; what is shown changes when update() reads the model
 * again.
 */
#include "features/hall/daily/FundView.h"

#include "data/types/ResPath.h"
#include "game/state/Answer.h"
#include "game/state/Texts.h"
#include "game/state/activities/ActivityConfigs.h"
#include "game/state/activities/ActivityModel.h"
#include "game/state/player/PlayerAttributeKeys.h"
#include "net/commands/ActivityCmd.h"

namespace features::hall {

void FundView::build() {
  for (const int id : FUNDS) {
    const std::string n = std::to_string(id);
    skin().button("buy" + n, [id] { request(ActivityCmd::BUY_FUND, id); });
    skin().button("gift" + n, [id] { request(ActivityCmd::FUND_INCOME, id); });
    skin().image("picture" + n)->setSource(ResPath::UI_ACTIVITY_BMP_IMG + ("fund" + n) + ".img");
  }
  update();
}

void FundView::update() {
  for (const int id : FUNDS) showFund(id);
}

void FundView::showFund(int id) {
  constexpr int DaysLeftText = 8502;
  const std::string n = std::to_string(id);
  const auto row = LocalDataMgr::getCfg<FundConfig>(id);
  const Ref<FundInfo> fund = ActivityModel::ins()->getFundById(id);
  // A fund with days at 0 and its gift received no longer runs, so the buy button returns. With
  // days at 0 but the gift not received it still runs, and the gift can be claimed.
  const bool isRunning = fund && !(fund->days == 0 && fund->received);
  skin().show("buy" + n, row && !isRunning);
  skin().show("gift" + n, row && isRunning);
  // Without a config row both buttons are hidden and the texts stay as they were.
  if (!row) return;
  skin().text("price" + n)->setHtmlText(priceText(PlayerAttributeKeys::GOLDEN, row->price));
  skin().text("days" + n)->setText(std::to_string(row->days));
  skin().text("golden" + n)->setText(std::to_string(row->golden));
  skin().button("gift" + n)->setEnabled(isRunning && !fund->received);
  skin().text("txt" + n)->setText(isRunning ? textOf(DaysLeftText, row->days - fund->days) : "");
}

}  // namespace features::hall
