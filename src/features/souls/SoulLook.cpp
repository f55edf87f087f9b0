/*
 * Joins a soul's record with its table row and turns the two into names, amounts and filled skins
 * for the other views. The constructor puts empty objects in place of a missing soul or row, so
 * the methods read both without checking. `showIn` draws the icon and name, and the row and panel
 * forms build on it.
 */
#include "features/souls/SoulLook.h"

#include "data/tables/Configs.h"
#include "data/types/ConstantType.h"
#include "game/state/Texts.h"
#include "game/state/goods/heroes/HeroModel.h"
#include "game/state/goods/rules/HeroUtil.h"
#include "game/state/goods/rules/MuhonUtil.h"
#include "game/state/goods/rules/PropertyChangeUtil.h"
#include "game/state/goods/rules/TreasureUtil.h"
#include "game/widgets/cards/StarComp.h"
#include "game/widgets/goods/Cells.h"
#include "game/widgets/goods/MuhonIconItemBox.h"
#include "game/widgets/numbers/NumberComp.h"
#include "ui/utilities/NumberUtil.h"

namespace features::souls {
namespace {

Ref<MuhonConfig> rowOrZeros(int baseId) {
  const Ref<MuhonConfig> row = LocalDataMgr::getCfg<MuhonConfig>(baseId);
  return row ? row : make<MuhonConfig>();
}

}  // namespace

// The row is looked up through the member `soul`, not the parameter, so `soul` must be declared
// before `row`.
SoulLook::SoulLook(Ref<Muhon> given)
    : soul(given ? given : make<Muhon>()), row(rowOrZeros(soul->baseId)) {}

std::string SoulLook::htmlName() const {
  return colored(row->name, row->quality);
}

std::string SoulLook::attributeName() const {
  const auto attribute = LocalDataMgr::getCfg<AttributeConfig>(row->attr);
  return attribute ? attribute->name : "";
}

// If `percentBase()` were 10000, an amount of 250 would become 250 * 100 / 10000, so 2.5 percent;
// other attributes show the plain number.
std::string SoulLook::amountText(double amount) const {
  if (!PropertyChangeUtil::isMustPercent(row->attr)) return numberToText(amount);
  return NumberUtil::toFixed(amount * 100 / percentBase(), 2) + "%";
}

int SoulLook::nextExp() const {
  return MuhonUtil::muhonNextLevelExp(soul);
}

// Empty when no hero is found for the soul or the hero has no role row; `showInRow` then hides
// "descTxt1".
std::string SoulLook::wearerName() const {
  const Ref<Hero> wearer = HeroModel::instance()->getHeroById(soul->heroId);
  const Ref<RoleConfig> role = wearer ? HeroUtil::getRoleConfig(wearer) : nullptr;
  return role ? role->name : "";
}

void SoulLook::showIn(const Skin& skin) const {
  cellIn<MuhonIconItemBox>(skin, "icon")->setImgSource(ItemType::MUHON, row->id);
  skin.text("nameTxt")->setHtmlText(htmlName());
}

void SoulLook::showInRow(const Skin& skin) const {
  showIn(skin);
  skin.text("phaseTxt")->setText(std::to_string(row->quality));
  skin.text("levelTxt")->setText(levelText(soul->level));
  numberIn(skin, "potential", "battle.potentialNumber")->setValue(row->potential);
  skin.text("descTxt")->setHtmlText(wearerName());
  skin.show("descTxt1", !wearerName().empty());
}

void SoulLook::showInPanel(const Skin& skin) const {
  // An id of 0 marks the empty row, for which level and attribute stay blank. An `expMuhon` soul
  // does show its level, but no attribute.
  const bool hasAttribute = row->id != 0 && !row->expMuhon;
  showIn(skin);
  starsIn(skin, "starMC", row->quality, 0, true);
  skin.text("typeTxt")->setText(row->typeDesc);
  skin.text("levelTxt")->setText(row->id ? outOf(soul->level, row->maxLevel) : "");
  skin.text("propertyTxt")->setText(hasAttribute ? attributeName() + "：" : "");
  skin.text("propertyValueTxt")->setText(hasAttribute ? attributeText() : "");
}

}  // namespace features::souls
