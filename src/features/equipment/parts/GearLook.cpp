/*
 * Brings equipment and treasures into one form, so that cards, names and property lines are drawn
 * by the same code. A record is turned into a GearLook through its config row, and the show
 * methods then write that into a skin. The free functions colour bonuses and fill property lines,
 * and keep no state.
 */
#include "features/equipment/parts/GearLook.h"

#include "game/state/Texts.h"
#include "game/state/goods/rules/EquipUtil.h"
#include "game/state/goods/rules/TreasureUtil.h"
#include "game/widgets/numbers/NumberComp.h"
#include "ui/pictures/FittedImg.h"

namespace features::equipment {

// Tries the two record types in turn. A missing row ends in the same empty result as an unknown
// type, so callers have one case to handle.
std::optional<GearLook> GearLook::of(const Ref<Counted>& record) {
  if (const auto equip = record.as<UserEquip>()) {
    if (const auto row = LocalDataMgr::getCfg<EquipConfig>(equip->baseId)) return of(*row);
  } else if (const auto treasure = record.as<Treasure>()) {
    if (const auto row = LocalDataMgr::getCfg<TreasureConfig>(treasure->baseId)) return of(*row);
  }
  return {};
}

GearLook GearLook::of(const EquipConfig& row) {
  // The values fill the struct by position, so they must keep the order in which its fields are
  // declared.
  return {row.name, EquipUtil::getEquipPathl(row.icon), row.star, row.quality, row.mainType};
}

GearLook GearLook::of(const TreasureConfig& row) {
  return {row.name, TreasureUtil::getTreasurePathl(row.icon), row.star, row.quality, row.mainType};
}

void GearLook::showIn(const Skin& skin) const {
  showCard(skin.in("card"));
  skin.text("nameTF")->setHtmlText(htmlName());
}

void GearLook::showCard(const Skin& card) const {
  card.image("picture")->setSource(picture);
  // The star number is used directly as the frame of the background.
  card.part("bg")->gotoAndStop(star);
  EquipUtil::getMovieTypeByMainType(card.part("mainType"), mainType);
  numberIn(card, "quality", "Icon.NumberRed", "center", -2)->setValue(quality);
  // Needed because StrengCardComp hides the quality before it calls this method.
  card.show("quality", true);
}

std::string GearLook::htmlName() const {
  // An empty name stays an empty string instead of becoming colour markup around nothing.
  return name.empty() ? "" : colored(name, star);
}

std::string litIf(bool lit, std::string_view text) {
  return colored(text, lit ? ColorType::GREEN : ColorType::GRAY);
}

void showLines(const Skin& skin, const std::vector<PropertyLine>& lines) {
  // The skin sets the number of places: the loop ends at the first "line" number it doesn't have.
  // With four places and two lines, line1 and line2 are filled and line3 and line4 hidden; a fifth
  // line would not be shown.
  for (std::size_t i = 0; const Ref<Clip> place = skin.find("line" + std::to_string(i + 1)); ++i) {
    place->setVisible(i < lines.size());
    if (i < lines.size()) showLine(Skin(place), lines[i]);
  }
}

void showLine(const Skin& place, const PropertyLine& line) {
  place.text("name")->setHtmlText(line.name);
  place.text("now")->setText(line.now);
  place.text("next")->setText(line.next);
}

}  // namespace features::equipment
