#include "features/alliance/pages/AllianceMenuComp.h"

#include "game/state/alliance/AllianceModel.h"
#include "game/state/rules/OpenPageUtil.h"
#include "ui/utilities/LayoutUtil.h"

namespace features::alliance {

AllianceMenuComp::AllianceMenuComp(int type) {
  static constexpr int AllianceChannel = 3;
  _buttons = {
      // AWAITS AllianceManageWin, AllianceMemberPage, AllianceEventPage: open them
      _skin.button("comBtn"),
      _skin.button("memberBtn"),
      _skin.button("chatBtn", [] { pages::chat.open(AllianceChannel, ""); }),
      _skin.button("eventBtn"),
      type == MAIN_PAGE ? _skin.button("mainBtn", [] { OpenPageUtil::openMainScene(); })
                        : _skin.backButton("mainBtn"),
  };
  setY(Mobile::rootHeight() - _size.height);
  layoutButtons();
}

void AllianceMenuComp::updateData(const Topics& typeStack) {
  if (typeStack.contains(UpdateType::UPDATE_ALLIANCE_MEMBER_LIST)) layoutButtons();
}

void AllianceMenuComp::layoutButtons() {
  _skin.show("comBtn", AllianceModel::instance()->isAllianceLeader());
  LayoutUtil::layoutByCount(_buttons, _size.width);
}

}  // namespace features::alliance
