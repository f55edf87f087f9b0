/*
 * Puts together the picture of the beast, its buttons and its growth, then asks the server for the
 * beast's state.
 */
#include "features/alliance/buildings/beast/AllianceDeityBeastPage.h"

#include "features/alliance/buildings/BuildingTexts.h"
#include "features/alliance/buildings/beast/AllianceDeityBeastBtnComp.h"
#include "features/alliance/buildings/beast/AllianceDeityBeastInfoComp.h"
#include "game/state/Answer.h"
#include "net/commands/AllianceCmd.h"

namespace features::alliance {

void AllianceDeityBeastPage::buildInside() {
  _skin.image("beast")->setSource(alliancePicture("beast"));
  _skin.widget<AllianceDeityBeastBtnComp>("buttons");
  _skin.widget<AllianceDeityBeastInfoComp>("growth");
  // The growth part fills itself when made, the buttons not before an update; both listen for
  // UPDATE_DEITY_BEAST_INFO.
  request(AllianceCmd::GET_DEITYBEAST_INFO);
}

}  // namespace features::alliance
