/*
 * Turns attribute keys into labels and the property text of the tables into lists and back into
 * lines for display. It also supplies the base by which stored percentages are divided.
 */
#include "game/state/goods/rules/Properties.h"

#include "core/utilities/Split.h"
#include "game/state/goods/items/AllItemUtil.h"
#include "game/state/goods/rules/Lookups.h"

namespace game {

std::string labelOf(int key) {
  using Keys = PlayerAttributeKeys;
  // Text ids by attribute key. Keys not listed fall back to the name in the attribute table.
  static const std::map<int, int> Texts{{Keys::HP, 7},
                                        {Keys::ATTACK, 8},
                                        {Keys::PHYSICAL_DEFENSE, 9},
                                        {Keys::SPELL_DEFENSE, 10},
                                        {Keys::CRIT, 40},
                                        {Keys::ANTI_CRIT, 41},
                                        {Keys::HIT, 42},
                                        {Keys::DODGE, 43},
                                        {Keys::BLOCK, 44},
                                        {Keys::STRIKE, 45},
                                        {Keys::CURE, 46},
                                        {Keys::CURED, 47}};
  if (key == Keys::BASE_HP_PERCENT) return labelOf(Keys::HP) + "percent";
  if (key == Keys::BASE_ATK_PERCENT) return labelOf(Keys::ATTACK) + "percent";
  return Texts.contains(key) ? textOf(Texts.at(key)) : AttributeUtil::getAttributeName(key);
}

PropertyList parseProperties(std::string_view text) {
  PropertyList properties;
  // "101_50|102_20" becomes the pairs 101, 50 and 102, 20, in the order of the text. A key that
  // occurs twice stays twice.
  for (const auto& entry : splitEntries(text, 2)) properties.push_back({entry[0], entry[1]});
  return properties;
}

PropertyList withoutZeros(PropertyList properties) {
  std::erase_if(properties, [](const Property& each) { return each.value == 0; });
  return properties;
}

std::string attributeLines(const PropertyList& properties) {
  std::string lines;
  for (auto [key, value] : properties) {
    lines += AttributeUtil::getAttributeName(key) + ":+" + std::to_string(value) + "\n";
  }
  return lines;
}

int percentBase() {
  const int base = lookups::field(lookups::row<KeyConfig>(ConstantType::PRESENT), &KeyConfig::val);
  // Callers divide by this, so it must not be 0. A missing row reads as 0 and, like a negative
  // value, gives 100.
  return base > 0 ? base : 100;
}

}  // namespace game
