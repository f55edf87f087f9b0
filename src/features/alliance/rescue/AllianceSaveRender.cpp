/*
 * Draws one held member per row and sends the rescue request for the member the row currently
 * shows. What is the same for every servant, the button, the caption and the price, is set once in
 * build(); show() rewrites the rest.
 */
#include "features/alliance/rescue/AllianceSaveRender.h"

#include "data/tables/Configs.h"
#include "data/types/ConstantType.h"
#include "features/alliance/AllianceRequests.h"
#include "game/state/player/PlayerAttributeKeys.h"
#include "game/widgets/goods/Cells.h"

namespace features::alliance {

void AllianceSaveRender::build() {
  constexpr int MastersPower = 2577;
  skin().button("attackBtn", {this, &AllianceSaveRender::attack});
  skin().label("eFightDescTF", MastersPower);
  priceIn(skin(), "nailiTF", PlayerAttributeKeys::NAI_LI,
          constant(ConstantType::ALLIANCE_SAVE_NAILI));
}

void AllianceSaveRender::show(const Ref<AllianceServantVO>& servant) {
  constexpr int HeldBy = 2578;
  cellIn(skin(), "head")->setImgSource(ItemType::CARD, servant->icon);
  skin().text("nameTF")->setText(servant->name);
  skin().text("descTF")->setText(textOf(HeldBy, servant->masterName));
  skin().text("eFightTF")->setText(std::to_string(servant->masterFightCapcity));
  const Ref<Clip> badge = skin().part("vipMC");
  badge->setVisible(servant->vipLevel > 0);
  // Frame 1 belongs to level 0, so level 3 stops at frame 4. The clamp keeps a level beyond the
  // artwork on the last frame and a negative one on the first.
  badge->gotoAndStop(std::clamp(servant->vipLevel + 1, 1, badge->totalFrames()));
}

void AllianceSaveRender::attack() {
  requestRescue(*row());
}

}  // namespace features::alliance
