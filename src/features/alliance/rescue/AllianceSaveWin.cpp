/*
 * Fills the list once, in the constructor, and follows no topics, so a later change of the
 * servants shows only in a newly opened window.
 */
#include "features/alliance/rescue/AllianceSaveWin.h"

#include "features/alliance/rescue/AllianceSaveRender.h"
#include "game/state/Answer.h"
#include "game/state/alliance/AllianceModel.h"
#include "game/widgets/lists/Lists.h"

namespace features::alliance {

AllianceSaveWin::AllianceSaveWin() : BaseEquipAlertWin("Alliance.AllianceSavePanel") {
  _panel.closeButton("closeBtn");
  listIn<AllianceSaveRender>(_panel, "list", 0)
      ->updateData(listOf(AllianceModel::instance()->servantList()));
}

}  // namespace features::alliance
