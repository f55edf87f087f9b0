/*
 * Writes the player's own means beside the alliance's fund and member count. The constructor and
 * updateData share show, so the fields are filled at once and again whenever the player's
 * attributes or the alliance's main info change.
 */
#include "features/alliance/buildings/city/AllianceInfoComp.h"

#include "features/alliance/buildings/BuildingTexts.h"
#include "game/state/Texts.h"
#include "game/state/alliance/AllianceUtil.h"
#include "game/state/player/PlayerAttributeKeys.h"

namespace features::alliance {

void AllianceInfoComp::updateData(const Topics& typeStack) {
  if (typeStack.containsAny(
          {UpdateType::UPDATE_PLAYER_ATTRIBUTES, UpdateType::UPDATE_ALLIANCE_MAIN_INFO}))
    show();
}

void AllianceInfoComp::show() {
  _skin.text("goldTF")->setText(heldText(PlayerAttributeKeys::GOLDEN));
  _skin.text("silverTF")->setText(heldText(PlayerAttributeKeys::SILVER));
  _skin.text("contributeTF")->setText(heldText(PlayerAttributeKeys::CONTRIBUTION));
  const Ref<AllianceMainInfoVO> info = AllianceModel::instance()->mainInfo();
  // The player's own fields are written before this, as they need no main info. Until it is there,
  // the alliance's fields stay as they are.
  if (!info) return;
  _skin.text("moneyTF")->setText(StringUtil::formatWithChinese(info->fund));
  _skin.text("memTF")->setText(outOf(info->members, AllianceUtil::getCapacity()));
}

}  // namespace features::alliance
