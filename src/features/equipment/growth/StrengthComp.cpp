/*
 * Shows a piece's level, star rating and properties beside what one more level would give. The
 * caller hands a piece to update(), which redraws the fields from it; the component keeps no copy
 * of the piece.
 */
#include "features/equipment/growth/StrengthComp.h"

#include "features/equipment/parts/GearLook.h"
#include "game/state/goods/rules/EquipUtil.h"
#include "game/widgets/cards/StarComp.h"

namespace features::equipment {

namespace {

// Both lists share rank and base id and differ by one level, so they are paired by index and must
// hold the same properties in the same order.
std::vector<PropertyLine> nextLevelLines(const UserEquip& piece) {
  const PropertyList now =
      EquipUtil::getEquipProperties(piece.equipLevel, piece.ranks, piece.baseId);
  const PropertyList next =
      EquipUtil::getEquipProperties(piece.equipLevel + 1, piece.ranks, piece.baseId);
  std::vector<PropertyLine> lines;
  for (std::size_t i = 0; i < now.size(); ++i)
    lines.push_back({now[i].label() + ":", plus(now[i].value), plus(next[i].value)});
  return lines;
}

}  // namespace

StrengthComp::StrengthComp() {
  constexpr int HintText = 10007;
  _skin.label("descTF", HintText);
}

void StrengthComp::update(const Ref<UserEquip>& piece) const {
  const int level = piece->equipLevel;
  _skin.text("equipLevelTF")->setText(std::to_string(level));
  _skin.text("oldLevelTF")->setText(levelText(level));
  _skin.text("newLevelTF")->setText(levelText(level + 1));
  showLines(_skin, nextLevelLines(*piece));
  // A piece without a config row keeps the card, name and stars drawn before.
  if (const std::optional<GearLook> look = GearLook::of(piece)) {
    look->showIn(_skin);
    starsIn(_skin, "star", look->star, 0, /*centred*/ true);
  }
}

}  // namespace features::equipment
