/*
 * Shows a piece at its present rank beside the next one, and asks for the upgrade. refresh()
 * builds the widgets once and draws the piece. A tap sets _isUpgrade and sends the request; the
 * update of the equipment then starts the effect and redraws, and the effect's end clears the
 * flag. _piece and _row are read anew on each redraw, and an empty _row means that there is
 * nothing to upgrade.
 */
#include "features/equipment/growth/EquipUpgradePage.h"

#include "features/equipment/parts/GearLook.h"
#include "game/formula/ExpressionUtil.h"
#include "game/state/Texts.h"
#include "game/state/goods/equipment/EquipModel.h"
#include "game/state/goods/equipment/EquipRequests.h"
#include "game/state/goods/rules/EquipUtil.h"
#include "game/state/player/PlayerAttributeKeys.h"
#include "game/state/rules/QuickGuideUtil.h"
#include "game/widgets/goods/Cells.h"
#include "game/widgets/goods/EquipItemBox.h"

namespace features::equipment {

using formula::ExpressionUtil;

namespace {

/// A piece at a rank. Above its own, it tells what that rank adds.
class UpgradeComp : public View {
 public:
  // Both property lists are read by the same index, so they must hold the same properties in the
  // same order. With 100 now and 120 at the previewed rank, the line shows 100 and a gain of 20.
  // At the piece's own rank the gain stays blank.
  void update(const UserEquip& piece, const EquipConfig& row, int rank) const {
    const bool isPreview = rank != piece.ranks;
    const PropertyList now = EquipUtil::getEquipProperties(piece.equipLevel, piece.ranks, row.id);
    const PropertyList then = EquipUtil::getEquipProperties(piece.equipLevel, rank, row.id);
    std::vector<PropertyLine> lines;
    for (std::size_t i = 0; i < now.size(); ++i) {
      lines.push_back({now[i].label(), std::to_string(now[i].value),
                       isPreview ? plus(then[i].value - now[i].value) : ""});
    }
    showLines(_skin, lines);
    GearLook::of(row).showIn(_skin);
    _skin.text("phaseTF")->setHtmlText(isPreview ? litIf(true, plus(rank)) : plus(rank));
    _skin.text("levelTF")->setText(std::to_string(piece.equipLevel));
  }

 private:
  const Skin _skin{*this, "Equip.UpgradeComp"};
};

}  // namespace

void EquipUpgradePage::refresh(const Value& sceneData) {
  _cardID = sceneData.number();
  if (!EquipModel::getInstance()->hasEquipById(_cardID)) {
    SceneMgr::instance().back();
    return;
  }
  // The effect is the last thing that build() makes, so having it means that all the widgets
  // exist.
  if (!_effect) build();
  showPiece();
}

void EquipUpgradePage::build() {
  _skin.backButton("returnBtn");
  _skin.button("upgradeBtn", {this, &EquipUpgradePage::upgrade});
  for (const char* side : {"current", "preview"}) _skin.widget<UpgradeComp>(side);
  cellIn<EquipItemBox>(_skin, "cost.spare")->clickToOpenView();
  _effect =
      _skin.widget<OneShotEffect>("effect", EFFECT, Callback<>{this, &EquipUpgradePage::unlock});
}

void EquipUpgradePage::updateData(const Topics& typeStack) {
  if (!_effect || !typeStack.contains(UpdateType::UPDATE_USER_EQUIP)) return;
  // An update that comes while the request is out counts as its success. The flag stays set until
  // the effect ends, which keeps further taps out meanwhile.
  if (_isUpgrade) _effect->start();
  showPiece();
}

// Must cope with a piece that has just gone: the row is then empty, the costs and the limit note
// are hidden, the button is pale, and the two panels keep what they showed.
void EquipUpgradePage::showPiece() {
  _piece = EquipModel::getInstance()->getEquip(_cardID);
  _row = _piece ? EquipModel::getInstance()->getEquipCfg(_piece->baseId) : nullptr;
  const bool canRise = _row && _piece->ranks < _row->updateRankLimit;
  _skin.show("cost.spare", canRise);
  _skin.show("cost.atLimit", _row && !canRise);
  _skin.show("silver.price", _row != nullptr);
  _skin.button("upgradeBtn")->setPale(!canRise);
  if (!_row) return;
  _skin.part<UpgradeComp>("current")->update(*_piece, *_row, _piece->ranks);
  // At the limit the preview gets the piece's own rank, so it shows plain values without gains. At
  // rank 2 of 5 it gets 3.
  _skin.part<UpgradeComp>("preview")->update(*_piece, *_row, _piece->ranks + (canRise ? 1 : 0));
  showCost();
}

// Reads both _piece and _row unchecked, so it may be called only once showPiece has found a row.
void EquipUpgradePage::showCost() const {
  const int owned = sparesOwned(), needed = sparesNeeded();
  const Ref<EquipItemBox> spare = cellIn<EquipItemBox>(_skin, "cost.spare");
  spare->update(_piece);
  // Owning 2 where 3 are needed gives "2/3" with the 2 in red; it is white from 3 on.
  spare->updateText(
      colored(std::to_string(owned), owned >= needed ? ColorType::WHITE : ColorType::RED) + "/" +
      std::to_string(needed));
  priceIn(_skin, "silver.price", PlayerAttributeKeys::SILVER,
          ExpressionUtil::expression(ExpressionUtil::UPGRADE_COST, _piece->ranks, _row->star));
}

int EquipUpgradePage::sparesOwned() const {
  return EquipUtil::getUpgradePayCount(_row->id, _cardID);
}

// Depends on the present rank, so the need has to be worked out again after each upgrade.
int EquipUpgradePage::sparesNeeded() const {
  return ExpressionUtil::expression(ExpressionUtil::EQUIP_UPGRADE, _piece->ranks, _row->baseAmount,
                                    _row->addRankAmount);
}

/// Where spares are lacking and have no source to show, the refusal is left to the server.
void EquipUpgradePage::upgrade() {
  constexpr int CannotUpgradeText = 10024;
  // Keeps a second request from going out before the first is refused or its effect has ended.
  if (_isUpgrade || !_row) return;
  if (_piece->ranks >= _row->updateRankLimit) return TipsView::showTips(textOf(CannotUpgradeText));
  // The guide is tried only when spares are lacking. If it opens, no request is sent; if it has
  // nothing to open, the request goes out all the same.
  if (sparesOwned() < sparesNeeded() &&
      QuickGuideUtil::openLevelQuickGuideView(ItemType::EQUIP, _row->id))
    return;
  // Set before the request, as updateData plays the effect only with this flag. On a refusal the
  // callback clears it, with no effect played.
  _isUpgrade = true;
  EquipRequests::upgrade(_cardID, {this, &EquipUpgradePage::unlock});
}

}  // namespace features::equipment
