/*
 * Draws the picker's cells for heroes, equipment and treasures. Each show takes the owned object
 * from the row's entry, looks up its config by base id and passes both to showCommon; equipment
 * and treasures also share showGear. The mark belongs to the Material, so a cell reads it from
 * there when drawn and again after a tap. getCompByType chooses the cell class for a list.
 */
#include "features/furnace/BoilerSelectComps.h"

#include "data/tables/Configs.h"
#include "game/state/Texts.h"
#include "game/state/goods/GoodsConfigs.h"
#include "game/state/goods/rules/ElementsUtil.h"
#include "game/state/goods/rules/EquipUtil.h"
#include "game/state/goods/rules/TreasureUtil.h"
#include "game/widgets/cards/EquipCard.h"
#include "game/widgets/cards/StarComp.h"
#include "game/widgets/goods/Cells.h"
#include "game/widgets/numbers/NumberComp.h"

namespace features::furnace {

// The stars only choose the colour of the name here; showGear draws them for equipment and
// treasures.
void BoilerBaseSelectComp::showCommon(const std::string& name, int stars, int quality, int ranks) {
  skin().text("compName")->setHtmlText(colored(name, stars));
  skin().text("lv")->setText(levelText(row()->entry->lv));
  skin().text("rank")->setText(plus(ranks));
  numberIn(skin(), "quality", "NUM.YellowNum2")->setValue(quality);
  skin().show("check", row()->isMarked);
}

/// The list may take the mark back.
void BoilerBaseSelectComp::flip() {
  row()->isMarked = !row()->isMarked;
  // The listener runs during dispatch and may reset isMarked, as BoilerMaterialSubView::marked
  // does above its limit. The check is therefore drawn afterwards from the row, not from the value
  // set above.
  dispatch(make<SelectEvent>(SelectEvent::SELECTED, row(), true));
  skin().show("check", row()->isMarked);
}

void BoilerHeroComp::show(const Ref<Material>& material) {
  const Ref<Hero> hero = material->entry->vo.as<Hero>();
  // Name, stars, potential and job come from the config shared by all heroes of this base; ranks
  // and the elements level belong to this hero.
  const Ref<RoleConfig> role = LocalDataMgr::getCfg<RoleConfig>(hero->base);
  showCommon(role->name, role->starLevel, role->potential, hero->ranks);
  cellIn(skin(), "head")->setImgSource(ItemType::CARD, hero->base);
  skin().part("element")->gotoAndStop(role->job);
  skin().text("elementsLv")->setText(std::to_string(ElementsUtil::heroElementsLevel(hero)));
}

void BoilerEquipComp::showGear(const std::string& picture, int star, int mainType,
                               const std::string& properties) {
  // A cell can be shown more than once with different rows. The card is created the first time and
  // found again later, so cards do not pile up in the skin.
  const Ref<EquipCard> card = skin().find<EquipCard>("card") ? skin().part<EquipCard>("card")
                                                             : skin().widget<EquipCard>("card");
  card->setSource(picture);
  card->setStar(star);
  starsIn(skin(), "star", star);
  EquipUtil::getMovieTypeByMainType(skin().part("partMC"), mainType);
  skin().text("attributeDesc")->setHtmlText(properties);
}

void BoilerEquipComp::show(const Ref<Material>& material) {
  const Ref<UserEquip> piece = material->entry->vo.as<UserEquip>();
  const Ref<EquipConfig> kind = LocalDataMgr::getCfg<EquipConfig>(piece->baseId);
  showCommon(kind->name, kind->star, kind->quality, piece->ranks);
  showGear(EquipUtil::getEquipPathl(kind->icon), kind->star, kind->mainType,
           isForRebirth() ? EquipUtil::getRefinePropertiesDesc(piece->id)
                          : EquipUtil::getEquipBasePropertiesDesc(piece->equipLevel, piece->ranks,
                                                                  piece->baseId));
}

// This class inherits the skin and the card of the equipment cell; only the sources of the values
// differ.
void BoilerTreasureComp::show(const Ref<Material>& material) {
  const Ref<Treasure> piece = material->entry->vo.as<Treasure>();
  const Ref<TreasureConfig> kind = LocalDataMgr::getCfg<TreasureConfig>(piece->baseId);
  showCommon(kind->name, kind->star, kind->quality,
             TreasureUtil::getRefineTimes(piece->refineAttrs, piece->baseId));
  showGear(TreasureUtil::getTreasurePathl(kind->icon), kind->star, kind->mainType,
           isForRebirth() ? TreasureUtil::getRefinePropertiesDesc(piece->refineAttrs)
                          : TreasureUtil::getBaseProperties(piece->level, piece->baseId));
}

const ClassInfo& getCompByType(int operateType) {
  if (operateType == RebirthAndRefineType::CARD) return classOf<BoilerHeroComp>();
  if (operateType == RebirthAndRefineType::EQUIP) return classOf<BoilerEquipComp>();
  // Any type other than CARD and EQUIP gets the treasure cell, so a new type needs its own case
  // above.
  return classOf<BoilerTreasureComp>();
}

}  // namespace features::furnace
