/*
 * Links five buttons to their pages and keeps them laid out along the bottom edge. The page type
 * matters only for the last button, which either opens the main scene or acts as a back button.
 * Whether the management button shows is settled at construction and again with each member list
 * topic.
 */
#include "features/alliance/pages/AllianceMenuComp.h"

#include "features/alliance/events/AllianceEventPage.h"
#include "features/alliance/manage/AllianceManageWin.h"
#include "features/alliance/members/AllianceMemberPage.h"
#include "game/state/alliance/AllianceModel.h"
#include "game/state/rules/OpenPageUtil.h"
#include "game/state/social/ChatUtil.h"
#include "ui/utilities/LayoutUtil.h"

namespace features::alliance {

AllianceMenuComp::AllianceMenuComp(int type) {
  _buttons = {
      _skin.button("comBtn", [] { Managers::windows().open<AllianceManageWin>(); }),
      _skin.button("memberBtn", [] { visitAside<AllianceMemberPage>(); }),
      _skin.button("chatBtn", [] { ChatOpenUtil::openChatWin(ChannelType::ALLIANCE); }),
      _skin.button("eventBtn", [] { visitAside<AllianceEventPage>(); }),
      type == MAIN_PAGE ? _skin.button("mainBtn", [] { OpenPageUtil::openMainScene(); })
                        : _skin.backButton("mainBtn"),
  };
  // The bar's lower edge meets the root's: a root 960 high and a ground 90 high give y 870.
  setY(Mobile::rootHeight() - _size.height);
  layoutButtons();
}

void AllianceMenuComp::updateData(const Topics& typeStack) {
  if (typeStack.contains(UpdateType::UPDATE_ALLIANCE_MEMBER_LIST)) layoutButtons();
}

void AllianceMenuComp::layoutButtons() {
  // Visibility is set before the layout, which is handed the whole row, the hidden button
  // included.
  _skin.show("comBtn", AllianceModel::instance()->isAllianceLeader());
  LayoutUtil::layoutByCount(_buttons, _size.width);
}

}  // namespace features::alliance
