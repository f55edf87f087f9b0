#include "features/alliance/buildings/beast/AllianceDeityBeastPage.h"

#include "features/alliance/buildings/BuildingTexts.h"
#include "game/state/Answer.h"
#include "net/commands/AllianceCmd.h"

namespace features::alliance {

void AllianceDeityBeastPage::buildInside() {
  _skin.image("beast")->setSource(alliancePicture("beast"));
  _buttons = _skin.widget<AllianceDeityBeastBtnComp>("buttons");
  _info = _skin.widget<AllianceDeityBeastInfoComp>("growth");
  request(AllianceCmd::GET_DEITYBEAST_INFO);
}

void AllianceDeityBeastPage::updateData(const Topics& typeStack) {
  _info->updateData(typeStack);
  _buttons->updateData(typeStack);
  BuildingPage::updateData(typeStack);
}

}  // namespace features::alliance
