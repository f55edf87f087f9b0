/*
 * Reads the records once and uses them for both parts: the "empty" notice shows just when there
 * are none, and the list is filled either way.
 */
#include "features/estate/servants/DongfuRecordWin.h"

#include "features/estate/tree/FruitRecordRender.h"
#include "game/state/Answer.h"
#include "game/state/estate/DongfuModel.h"

namespace features::estate {

DongfuRecordWin::DongfuRecordWin() : BaseEquipAlertWin("Dongfu.RecordPanel") {
  const DongfuModel::TownRecords records = DongfuModel::instance()->recordList();
  _panel.closeButton("closeBtn");
  _panel.show("empty", records.empty());
  listIn<FruitRecordRender>(_panel, "list", FruitRecordRender::GAP)->updateData(listOf(records));
}

}  // namespace features::estate
