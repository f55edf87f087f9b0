/*
 * Fills the window where the player readies a caravan, and turns its buttons into requests. The
 * constructor wires the controls and draws both halves once; afterwards updateData redraws the
 * kind, the protector or both, as the topics demand. The choice of speed lives in the model, not
 * in the window, so the check box, the trip time and the start request all follow the same flag.
 */
#include "features/escort/EscortWin.h"

#include "data/types/ConstantType.h"
#include "features/escort/EscortInviteFriendPage.h"
#include "features/escort/EscortRequests.h"
#include "features/escort/Looks.h"
#include "game/formula/FormulaUtil.h"
#include "game/state/Texts.h"
#include "game/state/player/PlayerAttributeKeys.h"
#include "net/commands/EscortCmd.h"
#include "ui/buttons/CheckBox.h"

namespace features::escort {
namespace {

/// The kind on offer; when there is none, 0, and the player has been told.
int kindOnOffer() {
  constexpr int NoKind = 16017;
  const Ref<PlayerEscort> own = EscortModel::instance()->myInfo();
  // A missing record and a base id of 0 or less both count as no kind, so callers need only test
  // the result against 0.
  if (own && own->baseId > 0) return own->baseId;
  TipsView::showTips(textOf(NoKind));
  return 0;
}

}  // namespace

EscortWin::EscortWin() : BaseEquipAlertWin("Escort.EscortWin") {
  _panel.closeButton("closeBtn");
  _panel.button("refreshBtn", &drawAnotherKind);
  _panel.button("friendBtn", {this, &EscortWin::chooseProtector});
  _panel.button("cancelBtn", [] { request(EscortCmd::CANCEL_PROTECT); });
  _panel.button("goBtn", {this, &EscortWin::sendOff});
  _panel.button<CheckBox>("check", {this, &EscortWin::chooseSpeed})
      ->setSelected(EscortModel::instance()->isUseSpeedUp);
  _panel.text("speedCostTF")
      ->setHtmlText(
          priceText(PlayerAttributeKeys::GOLDEN, constant(ConstantType::ESCORT_SPEED_UP)));
  showKind();
  showProtector();
}

void EscortWin::updateData(const Topics& typeStack) {
  if (typeStack.containsAny({UpdateType::UPDATE_ESCORT_TYPE, UpdateType::UPDATE_ESCORT_PLAYER}))
    showKind();
  if (typeStack.contains(UpdateType::UPDATE_ESCORT_INVITE_FRIEND)) showProtector();
}

void EscortWin::showKind() {
  using formula::FormulaUtil;
  const Ref<PlayerEscort> own = EscortModel::instance()->myInfo();
  if (!own) return;
  const Value price =
      FormulaUtil::getFormlua(FormulaUtil::ESCORT_REFRESH_COST, {{"n1", own->freshAmount}});
  _panel.text("costTF")->setHtmlText(priceText(PlayerAttributeKeys::GOLDEN, price.number()));
  _cards->setSelected(own->baseId);
  const Ref<EscortConfig> kind = LocalDataMgr::getCfg<EscortConfig>(own->baseId);
  // The cost and the selected card are drawn by now; without a configuration for the kind, the
  // texts below keep what they showed before.
  if (!kind) return;
  _panel.text("timeTF")->setText(
      std::to_string(kind->tripSeconds(EscortModel::instance()->isUseSpeedUp) / 60) + "分");
  _panel.text("pointTF")->setText(StringUtil::formatWithChinese(kind->score));
  _panel.text("silverTF")->setText(silverOf(*kind));
  _panel.text("nameTF")->setHtmlText(coloured(kind->name, kind->quality));
}

void EscortWin::showProtector() {
  constexpr int Nobody = 16011, Protector = 16012;
  const Ref<EscortInvitee> protector = EscortModel::instance()->inviteFriend();
  // The name is escaped because the text is set as HTML; a `<` in it would otherwise be read as
  // markup.
  _panel.text("friendDescTF")
      ->setHtmlText(protector ? textOf(Protector, StringUtil::escapeHTML(protector->name))
                              : textOf(Nobody));
  _panel.show("cancelBtn", protector != nullptr);
}

void EscortWin::chooseSpeed() {
  EscortModel::instance()->isUseSpeedUp = _panel.find<CheckBox>("check")->selected();
  // showKind reads the flag from the model, so the flag must be stored first for the trip time to
  // follow the check box.
  showKind();
}

void EscortWin::chooseProtector() {
  if (kindOnOffer() > 0) Managers::windows().open<EscortInviteFriendPage>();
}

void EscortWin::sendOff() {
  // With no kind nothing is sent, as kindOnOffer has already shown the tip.
  if (const int kind = kindOnOffer())
    request(EscortCmd::START_ESCORT, kind, EscortModel::instance()->isUseSpeedUp ? 1 : 0);
}

}  // namespace features::escort
