/*
 * Shows one caravan in detail and lets the player rob it. The constructor requests the caravan by
 * its owner's id, and the answer is read from UpdateEscort in EscortModel. updateData then keeps
 * _caravan and _kind, on which both the display and attack rely.
 */
#include "features/escort/EscortRobWin.h"

#include "features/escort/EscortRequests.h"
#include "features/escort/Looks.h"
#include "game/state/Texts.h"
#include "game/state/player/UserModel.h"
#include "net/commands/EscortCmd.h"

namespace features::escort {

EscortRobWin::EscortRobWin(double ownerId) : BaseEquipAlertWin("Escort.RobWin"), _ownerId(ownerId) {
  _panel.closeButton("closeBtn");
  // The player's own caravan can be looked at but not robbed.
  _panel.button("robBtn", {this, &EscortRobWin::attack})
      ->setEnabled(ownerId != UserModel::getIns()->playerId);
  request(EscortCmd::VIEW_TARGET, ownerId);
}

/// A late answer may be about a caravan that was looked at before.
void EscortRobWin::updateData(const Topics& typeStack) {
  const Ref<EscortPlayer> caravan = EscortModel::instance()->UpdateEscort;
  if (!typeStack.contains(UpdateType::UPDATE_TARGET_ESCORT) || !caravan ||
      caravan->playerId != _ownerId)
    return;
  _caravan = caravan;
  _kind = LocalDataMgr::getCfg<EscortConfig>(caravan->type);
  showCaravan();
  if (_kind) showLoot();
}

void EscortRobWin::showCaravan() {
  constexpr int ProtectedBy = 16028;
  _panel.text("nameTF")->setText(_caravan->name);
  _panel.text("lvTF")->setText(levelText(_caravan->level));
  if (!(_caravan->protecter > 0)) return;
  _panel.text("protectTF")
      ->setHtmlText(textOf(ProtectedBy, StringUtil::escapeHTML(_caravan->protecterName),
                           _caravan->protecterLevel));
}

void EscortRobWin::showLoot() {
  const EscortUtil::Loot loot = EscortUtil::lootOf(*_caravan, *_kind);
  // Only made pale, not disabled, so that a press still reaches attack, which tells why robbing is
  // not possible.
  _panel.button("robBtn")->setPale(!EscortUtil::isCanRob(*_caravan));
  _panel.image("art")->setSource(caravanPicture(_kind->id));
  // The robberies still open, never below zero: if the kind allows 2 and the caravan has had 3,
  // this shows 0.
  _panel.text("countTF")->setText(std::to_string(std::max(0, _kind->robbeds - _caravan->robbeds)));
  _panel.text("pointTF")->setText(numberToText(loot.score));
  _panel.text("silverTF")->setText(numberToText(loot.silver));
}

void EscortRobWin::attack() {
  constexpr int RobbedOut = 16021;
  // _kind is set only after _caravan, so this check also covers a press before the caravan has
  // arrived.
  if (!_kind) return;
  EscortUtil::isCanRob(*_caravan) ? rob(*_caravan, *_kind) : TipsView::showTips(textOf(RobbedOut));
}

void EscortRobWin::destroy() {
  // The model outlives the window. Emptying the slot keeps a later window for the same owner from
  // showing this old state before its own answer comes.
  EscortModel::instance()->UpdateEscort = nullptr;
  BaseEquipAlertWin::destroy();
}

}  // namespace features::escort
