/*
 * Fills the tiles of the bags from their records and turns taps into info windows or requests.
 * Equipment and treasures share one skin and the helper for name, stars, level and new mark;
 * equipment and chips share the glow of set pieces. Tiles are reused for other records, so showing
 * a record also has to undo what the former one left, such as a glow or a wearer's name.
 */
#include "features/equipment/bag/GearCells.h"

#include "features/equipment/parts/TreasureTexts.h"
#include "game/guide/GuideMgr.h"
#include "game/state/Texts.h"
#include "game/state/goods/equipment/EquipModel.h"
#include "game/state/goods/equipment/EquipRequests.h"
#include "game/state/goods/rules/EquipUtil.h"
#include "game/state/goods/rules/HeroUtil.h"
#include "game/state/goods/treasures/TreasureModel.h"
#include "game/state/rules/OpenPageUtil.h"
#include "game/state/rules/QuickGuideUtil.h"
#include "game/widgets/Touches.h"
#include "game/widgets/cards/StarComp.h"
#include "ui/players/EAnt.h"

namespace features::equipment {

namespace {

// An id that leads to no role gives an empty name, which the tiles treat as not worn.
std::string wearerName(double heroId) {
  const Ref<RoleConfig> role = HeroUtil::getRoleConfigById(heroId);
  return role ? role->name : "";
}

void showOwned(const Skin& cell, const Ref<Counted>& record, int level, bool isNew) {
  const std::optional<GearLook> look = GearLook::of(record);
  // Without a look the name is emptied, and the stars below are set to 0.
  look ? look->showIn(cell) : cell.text("nameTF")->setText("");
  starsIn(cell, "star", look ? look->star : 0);
  cell.text("levelTF")->setText(levelText(level));
  cell.show("newMark", isNew);
}

void hideGlow(const Skin& cell) {
  // The glow is looked up without being made, so tiles that never had one stay without it.
  const Ref<EAnt> glow = cell.find<EAnt>("glow");
  if (!glow) return;
  glow->stop();
  glow->clear();
  glow->setVisible(false);
}

/// The light that runs around the card of a set's piece.
void showGlow(const Skin& cell, const Ref<EquipConfig>& row) {
  constexpr int FirstGlow = 91, FirstStar = 3, LastStar = 6;
  // Pieces outside a set also come through here, which removes the glow of the record that the
  // tile showed before.
  if (!row || row->suitId <= 0) return hideGlow(cell);
  // An existing glow is taken up again, and a new one is made just for the first set piece in this
  // tile.
  Ref<EAnt> glow = cell.find<EAnt>("glow");
  if (!glow) glow = cell.widget<EAnt>("glow");
  const bool hasOwn = row->star >= FirstStar && row->star <= LastStar;
  // Stars 3 to 6 have their own animations: 5 stars give 91 + 2 = 93. A star outside that range
  // falls back to 91.
  glow->updateAnt("ui", FirstGlow + (hasOwn ? row->star - FirstStar : 0));
  // The glow lies on the card, and without this it could catch the taps meant for the tile.
  letTouchesThrough(*glow);
  glow->setScaleX(1.4);
  glow->setScaleY(2.2);
  glow->setVisible(true);
  glow->setLoop(true);
  glow->gotoAndPlay(0);
}

}  // namespace

// Equipment

void EquipBagComp::show(const Ref<UserEquip>& equip) {
  constexpr int WornByText = 10001;
  const Ref<EquipModel> model = EquipModel::getInstance();
  const std::string wearer = wearerName(equip->heroId);
  showOwned(skin(), equip, equip->equipLevel, holds(model->newEquips, equip->id));
  showGlow(skin(), model->getEquipCfg(equip->baseId));
  skin().text("rankTF")->setText(plus(equip->ranks));
  skin().text("owenerTF")->setHtmlText(wearer.empty() ? "" : textOf(WornByText, wearer));
  skin()
      .text("propertiesTF")
      ->setText(
          EquipUtil::getEquipBasePropertiesDesc(equip->equipLevel, equip->ranks, equip->baseId));
}

void EquipBagComp::clear() {
  // A row may be cleared before it was ever built, and then there is no skin to touch.
  if (isInited()) hideGlow(skin());
  ListRow::clear();
}

void EquipBagComp::openInfo() {
  OpenPageUtil::openEquipInfoWin(row()->id, row()->baseId);
}

// Chips

void EquipChipComp::build() {
  skin().onTap("card", {this, &EquipChipComp::openInfo});
  skin().button("compoundBtn", {this, &EquipChipComp::compound});
  skin().button("collectBtn", {this, &EquipChipComp::collect});
}

void EquipChipComp::show(const Ref<EquipChip>& chip) {
  constexpr int ChipSuffixText = 16;
  const Ref<EquipConfig> piece = EquipModel::getInstance()->getEquipCfg(chip->baseId);
  // Exactly one of the two buttons is shown: compound when the chips suffice, otherwise collect.
  const bool isEnough = EquipUtil::canCompound(chip->baseId);
  skin().show("compoundBtn", isEnough);
  skin().show("collectBtn", !isEnough);
  // The count is set against what the piece needs, so 12 chips for a piece of 30 show both
  // numbers.
  skin().text("countTF")->setText(piece ? outOf(chip->amount, piece->chips) : "");
  // Called before the check for a missing row, because a null row is what hides an old glow.
  showGlow(skin(), piece);
  if (!piece) return;
  GearLook look = GearLook::of(*piece);
  // The look is a copy made for this tile, so the suffix for chips does not reach the piece's own
  // name.
  look.name += textOf(ChipSuffixText);
  look.showIn(skin());
}

void EquipChipComp::clear() {
  if (isInited()) hideGlow(skin());
  ListRow::clear();
}

void EquipChipComp::openInfo() {
  // Chips belong to no owned piece yet, so the window gets no record id and works from the base
  // id.
  OpenPageUtil::openEquipInfoWin(Unset, row()->baseId);
}

void EquipChipComp::compound() {
  // The request names the stack by its own id, while the number of chips to use up follows from
  // the piece's base id.
  EquipRequests::compound(row()->id, EquipUtil::getCompoundNeedCount(row()->baseId));
}

void EquipChipComp::collect() {
  constexpr int NoSourceText = 10029;
  // A false result means that no guide was opened for this chip, and the player gets a tip
  // instead.
  if (!QuickGuideUtil::openLevelQuickGuideView(ItemType::EQUIP_CHIP, row()->baseId))
    TipsView::showTips(textOf(NoSourceText));
}

// Treasures

void TreasureBagComp::show(const Ref<Treasure>& treasure) {
  constexpr int WornByText = 7001;
  const std::string wearer = wearerName(treasure->heroId);
  showOwned(skin(), treasure, treasure->level,
            holds(TreasureModel::getInstance()->newTreasures, treasure->id));
  // The label is coloured apart from the name, unlike on equipment, where the name goes into the
  // text itself.
  skin()
      .text("owenerTF")
      ->setHtmlText(wearer.empty() ? "" : colored(textOf(WornByText), ColorType::GREEN) + wearer);
  skin().text("propertiesTF")->setHtmlText(TreasureTexts::summary(*treasure));
}

void TreasureBagComp::openInfo() {
  OpenPageUtil::openTreasureInfoWin(row()->id, row()->baseId);
  // The guide moves on after the window has been asked for.
  GuideMgr::instance().nextStep();
}

}  // namespace features::equipment
