/*
 * Writes one bonus as a name and a signed value, with the name looked up by key in `KINDS`.
 */
#include "features/destiny/DestinyAddPropertyRender.h"

#include "game/state/Texts.h"
#include "game/state/player/PlayerAttributeKeys.h"

namespace features::destiny {

// Ties an attribute's key to the number of its name's text and to a skin part for the total. The
// attack key finds text 8.
const std::array<DestinyAddPropertyRender::Kind, 7> DestinyAddPropertyRender::KINDS{{
    {PlayerAttributeKeys::HP, 7, "hpTxt"},
    {PlayerAttributeKeys::ATTACK, 8, "attackTxt"},
    {PlayerAttributeKeys::PHYSICAL_DEFENSE, 9, "defensTxt"},
    {PlayerAttributeKeys::SPELL_DEFENSE, 10, "spellDefensTxt"},
    {PlayerAttributeKeys::VITALITY, 11, "vitalityTxt"},
    {PlayerAttributeKeys::STRENGTH, 12, "strengthTxt"},
    {PlayerAttributeKeys::WAKAN, 13, "wakanTxt"},
}};

void DestinyAddPropertyRender::show(const Property& bonus) {
  // A key missing from the table leaves the name blank, while the value is still shown.
  const auto kind = std::ranges::find(KINDS, bonus.key, &Kind::key);
  skin().text("nameTxt")->setText(kind != KINDS.end() ? textOf(kind->nameText, "：") : "");
  skin().text("valueTxt")->setText(plus(bonus.value));
}

}  // namespace features::destiny
